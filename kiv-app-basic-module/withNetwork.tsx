import { observer } from 'mobx-react';
import type { ComponentType } from 'react';
import { NetWorkStore } from '@/network/NetWorkStore';

/** Hands a component whether the phone is connected. The app's own are observers, and read `NetWorkStore` themselves. */
export const withNetwork = <Props extends { isConnected?: boolean }>(Component: ComponentType<Props>) =>
  observer(function WithNetwork(props: Props) {
    return <Component isConnected={NetWorkStore.isConnected} {...props} />;
  });
