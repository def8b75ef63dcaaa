/*
 * Offers the written feedback and the service line as two rows of a menu, the first marked when
 * the staff have answered. That mark comes from FeedbackStore, so the menu follows it while it is
 * shown.
 */
import { observer } from 'mobx-react';
import { StyleSheet } from 'react-native';
import { BaseScreen } from '@/components/BaseScreen';
import { Gate } from '@/components/Gate';
import { ModalEnum } from '@/components/modal/ModalConfig';
import { CommonUtil } from '@/config/CommonUtil';
import { GetAppInfoUtils } from '@/config/settings/GetAppInfoUtils';
import { text } from '@/i18n/TranslateFactory';
import { ApiTokenService } from '@/network/ApiTokenService';
import { Colors } from '@/platform/colors';
import { Actions } from '@/platform/router';
import { MenuCard } from '../../account/MenuCard';
import { FeedbackStore } from './FeedbackStore';

/** The two ways to the platform's staff: in writing, and by telephone. */
@observer
export class FeedbackCenter extends BaseScreen {
  override fetchData() {
    // A guest has no token, so no request is made for them.
    return ApiTokenService.getToken() && FeedbackStore.hasNewFeedMessage();
  }

  private offerCall = () => {
    // Read once, so the number that the user confirms is the number dialled.
    const number = GetAppInfoUtils.getSerivceTel();
    this.showModal({
      type: ModalEnum.Confirm,
      title: text('mine.fee_46'),
      content: number,
      submitText: text('mine.fee_58'),
      cancelText: text('mine.too_14'),
      onSubmit: () => CommonUtil.nativeCall(number),
    });
  };

  override renderView() {
    const rows = [
      {
        labelText: text('mine.fee_66'),
        statusText: FeedbackStore.newMsgText,
        statusStyle: styles.news,
        // Each step runs only if the one before it held: a guest gets no further than the login,
        // and an account without a certified role no further than the question about
        // certification.
        onPress: () => Gate.login('back') && Gate.certified() && Actions.open('Feedback'),
      },
      { labelText: text('mine.fee_46'), onPress: this.offerCall },
    ];
    return <MenuCard navigation={{ title: text('mine.fee_66_1') }} cellData={rows} />;
  }
}

const styles = StyleSheet.create({ news: { color: Colors.warning } });
