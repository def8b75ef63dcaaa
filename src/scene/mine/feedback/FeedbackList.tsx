import { createRef } from 'react';
import { Image, Text, View } from 'react-native';
import { CommonList } from 'kiv-app-basic-module/CommonList';
import type { PageRequest } from 'kiv-app-basic-module/CommonListController';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { BaseScreen } from '@/components/BaseScreen';
import { NavBar } from '@/components/NavBar';
import { decodeHtml } from '@/components/textUtils';
import { CommonUtil } from '@/config/CommonUtil';
import { FeedBackSpeed, FeedBackStatus } from '@/config/enums/feedback';
import { Images } from '@/config/pictures/images';
import { text } from '@/i18n/TranslateFactory';
import { TimeViewType } from '@/platform/ListDateUtils';
import { Actions } from '@/platform/router';
import type { FeedBack } from '@/services/auth/feedBack';
import { AuthApi } from '@/services/facades';

function Status({ item }: { item: FeedBack }) {
  if (item.feedBackStatus === FeedBackStatus.Solved) return <Text style={styles.note}>{item.feedBackStatus_Text}</Text>;
  if (item.feedBackSpeed !== FeedBackSpeed.PlateReply) return null;
  return <Text style={[styles.note, styles.answered]}>{item.feedBackSpeed_Text}</Text>;
}

/** The threads that the enterprise has begun. */
export class FeedbackList extends BaseScreen<object, { count: number }> {
  override state = { count: 0 };
  private readonly list = createRef<CommonList<FeedBack>>();
  private lastRequest?: PageRequest<FeedBack>;

  private onFetch = async (request: PageRequest<FeedBack>) => {
    const size = CommonUtil.PAGE_SIZE_TEN;
    this.lastRequest = request;
    const answer = await AuthApi.getFeedBackService().getList.byKey({
      'Condition.StartTime': request.startTime,
      'Condition.EndTime': request.endTime,
      SkipCount: request.page * size,
      MaxResultCount: size,
    });
    if (request === this.lastRequest && request.page <= 1) this.setState({ count: answer?.totalCount ?? 0 });
    request.successCallback(answer?.items, size);
  };

  private renderItem = ({ item }: { item: FeedBack }) => (
    <OnceTouch
      style={styles.card}
      onPress={() => Actions.open('FeedbackProcess', { item, callback: () => this.list.current?.onRefresh() })}
    >
      <View style={styles.lines}>
        <Text numberOfLines={1} style={styles.contents}>
          {decodeHtml(item.contents)}
        </Text>
        <Text style={styles.note}>{item.operTime}</Text>
      </View>
      <Status item={item} />
      <Image source={Images.common.icon_right_arrow} style={styles.arrow} />
    </OnceTouch>
  );

  override renderView() {
    const { count } = this.state;
    const total = `${text('app.total')}${count}${text('app.strip')}${text('app.feedBack')}`;
    return (
      <View style={styles.screen}>
        <NavBar title={text('app.feedBack') + text('app.record')} />
        <CommonList<FeedBack>
          ref={this.list}
          timeViewType={TimeViewType.按天视图}
          isShowEmptyWithHeader
          header={() => (count ? <Text style={styles.total}>{total}</Text> : null)}
          createKey={({ item }) => item.feedBackID}
          onFetch={this.onFetch}
          renderItem={this.renderItem}
        />
      </View>
    );
  }
}

const styles = StylesUtil.create({
  screen: { flex: 1 },
  total: { marginTop: 12, marginHorizontal: 16, fontSize: 13, color: '#999' },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: 10,
    marginHorizontal: 12,
    padding: 14,
    gap: 4,
    borderRadius: 12,
    backgroundColor: '#FFF',
  },
  lines: { flex: 1, marginRight: 8, gap: 6 },
  contents: { fontSize: 15, color: '#333' },
  note: { fontSize: 13, color: '#999' },
  answered: { color: '#FFA632' },
  arrow: { width: 16, height: 16 },
});
