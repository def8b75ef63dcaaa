import { observer } from 'mobx-react';
import type { ReactNode } from 'react';
import { ActivityIndicator, Text, View } from 'react-native';
import { Colors } from '@/platform/colors';
import { AppBasicModule } from './AppBasicModule';
import { BasicModuleImages } from './BasicModuleImages';
import type { CommonListController } from './CommonListController';
import { DefaultEnum, DefaultView } from './DefaultView';
import { LoadingSpinner } from './LoadingSpinner';
import { OnceTouch } from './OnceTouch';
import { StylesUtil } from './StylesUtil';

interface NoticeProps {
  list: Pick<CommonListController<unknown>, 'rows' | 'footer' | 'failedPage' | 'isRefreshing' | 'retry'>;
}

/** Stands where rows would: until they come, when they can't be had, when there are none. */
export const EmptyList = observer(({ list, emptyView }: NoticeProps & { emptyView?: () => ReactNode }) => (
  <View style={styles.empty}>
    {list.isRefreshing ? (
      <LoadingSpinner />
    ) : list.failedPage === undefined ? (
      emptyView?.()
    ) : (
      <DefaultView
        defaultConfig={{
          type: DefaultEnum.CUSTROM,
          image: BasicModuleImages.default.no_network,
          title: AppBasicModule.appData.loadFailed,
          content: AppBasicModule.appData.checkYourNetwork,
          buttonText: AppBasicModule.appData.tryAgain,
          onClick: () => list.retry(),
        }}
      />
    )}
  </View>
));

export const NoData = () => <DefaultView defaultConfig={{ type: DefaultEnum.No_Data }} />;

/** Above rows that are older than what the user asked for. */
export const FailedRefresh = observer(({ list }: NoticeProps) =>
  list.failedPage === 0 && list.rows.length > 0 ? <TryAgain list={list} /> : null,
);

/** Below the last row. */
export const ListEnd = observer(
  ({ list, waitingText, endText }: NoticeProps & { waitingText?: string; endText?: string }) => {
    switch (list.footer) {
      case 'more':
        // The room of what will stand here, so that the rows don't jump.
        return <View style={styles.row} />;
      case 'loading':
        return (
          <View style={styles.row}>
            <ActivityIndicator />
            <Text style={styles.text}>{waitingText ?? `${AppBasicModule.appData.loadingNow}...`}</Text>
          </View>
        );
      case 'failed':
        return <TryAgain list={list} />;
      case 'end':
        return (
          <View style={styles.row}>
            <Text style={styles.text}>{endText ?? `${AppBasicModule.appData.notData}~`}</Text>
          </View>
        );
      default:
        return null;
    }
  },
);

const TryAgain = ({ list }: NoticeProps) => (
  <OnceTouch onceTouchTime={0} style={styles.row} onPress={() => list.retry()}>
    <Text style={styles.text}>{AppBasicModule.appData.loadFailed}</Text>
    <Text style={styles.action}>{AppBasicModule.appData.tryAgain}</Text>
  </OnceTouch>
);

const styles = StylesUtil.create({
  empty: { flexGrow: 1, justifyContent: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6, minHeight: 55 },
  text: { fontSize: 13, color: Colors.faintText },
  action: { fontSize: 13, color: Colors.theme },
});
