import { observer } from 'mobx-react';
import { NetWorkStore } from '@/network/NetWorkStore';
import { AppBasicModule } from './AppBasicModule';
import { BasicModuleImages } from './BasicModuleImages';
import { Notice, type NoticeProps } from './Notice';

export enum DefaultEnum {
  No_Network,
  No_Data,
  /** The caller's own picture, texts and button. */
  CUSTROM,
}

export interface DefaultConfig extends NoticeProps {
  readonly type?: DefaultEnum;
}

/** What stands in place of an empty list; without a connection it says so, whatever it was asked to say. */
export const DefaultView = observer(function DefaultView({ defaultConfig = {} }: { defaultConfig?: DefaultConfig }) {
  const { type, ...custom } = defaultConfig;
  const { networkConnectionFailed, checkYourNetwork, noDataYet } = AppBasicModule.appData;
  if (NetWorkStore.isConnected) {
    if (type === DefaultEnum.CUSTROM) return <Notice {...custom} />;
    if (type === DefaultEnum.No_Data) return <Notice image={BasicModuleImages.default.no_data} title={noDataYet} />;
  }
  return (
    <Notice image={BasicModuleImages.default.no_network} title={networkConnectionFailed} content={checkYourNetwork} />
  );
});
