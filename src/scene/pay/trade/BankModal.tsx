import { observer } from 'mobx-react';
import { Text, View } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { TabPagedList } from '@/components/list/TabPagedList';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import type { BankCard } from '@/services/payCenter/wallet';
import { BankCardManager } from '@/stores/pay/BankCardManager';
import { PayNodeStore } from '@/stores/pay/PayNodeStore';
import { BankItem } from './BankItem';

interface BankModalProps {
  curItem: BankCard;
  onClickBank: (card: BankCard) => void;
  onAdd: () => void;
}

/** The content of the sheet in which another card is chosen. */
export const BankModal = observer(function BankModal({ curItem, onClickBank, onAdd }: BankModalProps) {
  return (
    <View style={styles.sheet}>
      <TabPagedList<BankCard>
        isShowSearch={false}
        requestApi={BankCardManager.getBankCardList}
        renderItem={(card) => (
          <BankItem
            item={card}
            iconType={card.cardNumber === curItem.cardNumber ? 'gou' : 'none'}
            onClickBank={() => onClickBank(card)}
          />
        )}
      />
      {PayNodeStore.isBindBank() && (
        <OnceTouch style={styles.add} onPress={onAdd}>
          <Text style={styles.addText}>{text('pay.ban_44')}</Text>
        </OnceTouch>
      )}
    </View>
  );
});

const styles = StylesUtil.create({
  sheet: { height: 340 },
  add: { height: 52, alignItems: 'center', justifyContent: 'center', borderTopWidth: 1, borderColor: Colors.line },
  addText: { fontSize: 15, color: Colors.theme },
});
