/*
 * Shows balance and usedMoeny from CreditStore side by side, in one of two colour sets. The card
 * appears when credit is open, the pay node for it is granted and the balance is above zero. All
 * of this is read while rendering, so the observer draws the card again, or drops it, as the
 * stores change.
 */
import { observer } from 'mobx-react';
import { Text, View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { asGiven } from '@/config/money/amounts';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { JurisdictionNode } from '@/stores/pay/channels';
import { PayNodeStore } from '@/stores/pay/PayNodeStore';
import { CreditStore } from '@/stores/settlement/CreditStore';

/**
 * Keyed by the values that look can take: a new entry here widens the prop's type by itself.
 */
const looks = {
  white: { ground: Colors.card, line: Colors.line, title: Colors.faintText, amount: Colors.dimText },
  blue: { ground: '#005EFF', line: '#4D8EFF', title: Colors.white, amount: Colors.white },
};

/** What is left of the platform's credit, and what has been used. Nothing for an enterprise that has none left. */
export const CreditCard = observer(function CreditCard({ look }: { look: keyof typeof looks }) {
  const { balance, usedMoeny } = CreditStore.enterPriseCredit;
  const isOpen = CreditStore.isOpenCredit && PayNodeStore.getNodeJurisdiction(JurisdictionNode.Credit);
  // A balance that hasn't come counts as 0. With a balance of 0 and 500 used, the used amount
  // isn't shown either.
  if (!isOpen || (balance ?? 0) <= 0) return null;
  const colors = looks[look];
  // Called as a function, not mounted as a component, so it can use the colours chosen above.
  const half = (title: string, amount?: number) => (
    <View style={styles.half}>
      <Text style={[styles.title, { color: colors.title }]}>{`${title}（${text('components.cre_9_1')}）`}</Text>
      <Text style={[styles.amount, { color: colors.amount }]}>{`¥${asGiven(amount)}`}</Text>
    </View>
  );
  return (
    <View style={[styles.card, { backgroundColor: colors.ground }]}>
      {half(text('components.cre_9'), balance)}
      <View style={[styles.line, { backgroundColor: colors.line }]} />
      {half(text('components.cre_14'), usedMoeny)}
    </View>
  );
});

const styles = StylesUtil.create({
  card: { flexDirection: 'row', marginTop: 12, marginHorizontal: 16, paddingVertical: 14, borderRadius: 12 },
  half: { flex: 1, alignItems: 'center', gap: 4 },
  line: { width: 1, marginVertical: 4 },
  title: { fontSize: 12 },
  amount: { fontSize: 17, fontWeight: '600' },
});
