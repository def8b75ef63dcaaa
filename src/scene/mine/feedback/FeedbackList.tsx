/*
 * Lists the enterprise's feedback threads page by page, with their total above them, and opens one
 * at a press. CommonList drives the loading: it hands each request to onFetch, which asks the
 * server and answers through the request's own callback. A thread that has changed calls back and
 * has the list loaded again.
 */
import { createRef } from 'react';
import { Text, View } from 'react-native';
import { CommonList } from 'kiv-app-basic-module/CommonList';
import type { PageRequest } from 'kiv-app-basic-module/CommonListController';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { BaseScreen } from '@/components/BaseScreen';
import { RowCard, rowTexts } from '@/components/list/RowCard';
import { NavBar } from '@/components/NavBar';
import { decodeHtml } from '@/components/textUtils';
import { CommonUtil } from '@/config/CommonUtil';
import { FeedBackSpeed, FeedBackStatus } from '@/config/enums/feedback';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { TimeViewType } from '@/platform/ListDateUtils';
import { Actions } from '@/platform/router';
import type { FeedBack } from '@/services/auth/feedBack';
import { AuthApi } from '@/services/facades';

/**
 * Solved is tested first, so a closed thread shows that even if the staff's reply was the last
 * step. An open thread without a reply shows nothing.
 */
function Status({ item }: { item: FeedBack }) {
  if (item.feedBackStatus === FeedBackStatus.Solved) return <Text style={styles.note}>{item.feedBackStatus_Text}</Text>;
  if (item.feedBackSpeed !== FeedBackSpeed.PlateReply) return null;
  return <Text style={[styles.note, styles.answered]}>{item.feedBackSpeed_Text}</Text>;
}

/** The threads that the enterprise has begun. */
export class FeedbackList extends BaseScreen<object, { count: number }> {
  override state = { count: 0 };
  /**
   * Needed to refresh the list from outside, when an opened thread reports a change.
   */
  private readonly list = createRef<CommonList<FeedBack>>();
  /**
   * The newest request, by which onFetch recognises an answer that comes too late.
   */
  private lastRequest?: PageRequest<FeedBack>;

  private onFetch = async (request: PageRequest<FeedBack>) => {
    const size = CommonUtil.PAGE_SIZE_TEN;
    // This must be noted before the wait, since another request may start during it.
    this.lastRequest = request;
    const answer = await AuthApi.getFeedBackService().getList.byKey({
      'Condition.StartTime': request.startTime,
      'Condition.EndTime': request.endTime,
      SkipCount: request.page * size,
      MaxResultCount: size,
    });
    // An answer overtaken by a newer request must not set the total, or a slow answer for an
    // earlier period would replace the present one. Further pages leave the total alone, and a
    // missing answer counts as 0.
    if (request === this.lastRequest && request.page <= 1) this.setState({ count: answer?.totalCount ?? 0 });
    request.successCallback(answer?.items, size);
  };

  /**
   * The whole item is handed on, so the opened thread takes its id and status from here. The
   * callback looks the list up when it is called, not when the row is drawn.
   */
  private renderItem = ({ item }: { item: FeedBack }) => (
    <RowCard
      hasArrow
      end={<Status item={item} />}
      onPress={() => Actions.open('FeedbackProcess', { item, callback: () => this.list.current?.onRefresh() })}
    >
      <Text numberOfLines={1} style={rowTexts.name}>
        {decodeHtml(item.contents)}
      </Text>
      <Text style={styles.note}>{item.operTime}</Text>
    </RowCard>
  );

  /**
   * A total of 0 shows no header text, which also covers the time before the first answer.
   */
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
  total: { marginHorizontal: 4, fontSize: 13, color: Colors.faintText },
  note: { fontSize: 13, color: Colors.faintText },
  answered: { color: Colors.theme },
});
