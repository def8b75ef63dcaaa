import { observer } from 'mobx-react';
import type { ComponentType } from 'react';
import { NetWorkStore } from '@/network/NetWorkStore';

/** Hands a component whether the phone is connected, and draws it again when that changes. */
export const withNetwork = <Props extends { isConnected?: boolean }>(Component: ComponentType<Props>) =>
  observer(function WithNetwork(props: Props) {
    return <Component isConnected={NetWorkStore.isConnected} {...props} />;
  });
