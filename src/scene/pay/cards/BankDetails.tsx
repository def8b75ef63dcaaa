import { observer } from 'mobx-react';
import { Text, View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { BaseScreen } from '@/components/BaseScreen';
import { SubmitButton } from '@/components/buttons/SubmitButton';
import { replacepos } from '@/components/card/billCards';
import { NavBar } from '@/components/NavBar';
import { PubCardTypeEnum } from '@/config/enums/bankCards';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { Actions } from '@/platform/router';
import type { BankCard } from '@/services/payCenter/wallet';
import { BankCardManager } from '@/stores/pay/BankCardManager';
import { PayNodeStore } from '@/stores/pay/PayNodeStore';
import { BankCardItem } from './BankCardItem';

interface BankDetailsProps {
  item: BankCard;
  /** The card has been changed or unbound. */
  refreshCall: () => void;
}

declare module '@/platform/router' {
  interface SceneProps {
    BankDetails: BankDetailsProps;
  }
}

/** One bound card, with what the bank allows: to change it, or to unbind it. */
@observer
export class BankDetails extends BaseScreen<BankDetailsProps> {
  private updateBank = () => {
    this.props.refreshCall();
    if (!this.isUnmount) Actions.popTo('BankList');
  };

  private editBank = () =>
    PayNodeStore.editBank({ editBank: true, bankData: this.props.item, updateBank: this.updateBank });

  override renderView() {
    const { item } = this.props;
    // An enterprise's public account stays.
    const isPersonal = (item.pubCardType ?? PubCardTypeEnum.None) === PubCardTypeEnum.None;
    const question = (
      <Text style={styles.question}>
        {text('pay.ban_80_3')}
        <Text style={styles.number}>{replacepos(item.cardNumber)}</Text>
        {text('pay.ban_84')}？
      </Text>
    );
    return (
      <>
        <NavBar title={text('pay.ban_62')} />
        <View style={styles.content}>
          <BankCardItem item={item} onEditPress={PayNodeStore.isEditBank() ? this.editBank : undefined} />
          {isPersonal && PayNodeStore.isUnBindBank() && (
            <SubmitButton
              buttonText={text('pay.ban_96')}
              style={styles.unbind}
              textStyle={styles.unbindText}
              confirmModalConfig={{ hideTitle: false, content: question }}
              requestPromise={() => BankCardManager.relieve(item.id)}
              dealSuccess={this.updateBank}
            />
          )}
        </View>
      </>
    );
  }
}

const styles = StylesUtil.create({
  content: { gap: 16, paddingHorizontal: 16 },
  unbind: { marginHorizontal: 0, backgroundColor: Colors.card },
  unbindText: { color: Colors.warning },
  question: { fontSize: 15, lineHeight: 22, color: Colors.dimText },
  number: { fontWeight: '500', color: Colors.text },
});
