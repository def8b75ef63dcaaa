import type { ReactNode } from 'react';
import { Image, Text, View, type ImageSourcePropType } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { SubmitButton } from '@/components/buttons/SubmitButton';
import type { InfoRow } from '@/components/card/cardFields';
import { DeliveryInfoCard } from '@/components/card/DeliveryInfoCard';
import { CardColumn } from '@/components/card/InfoCard';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { Actions } from '@/platform/router';
import { PayStore } from '@/stores/pay/PayStore';

export function backToWallet(): void {
  void PayStore.getBalance();
  if (!Actions.popTo('MineWallet')) Actions.pop();
}

interface TradeDetailProps {
  /** What stands above the rows. */
  children: ReactNode;
  rows: readonly InfoRow[];
  /** The text of the button that leads back to the wallet, for a trade that has just been made. */
  doneText?: TextKey | false;
}

/** The page of one recharge or withdrawal. */
export const TradeDetail = ({ children, rows, doneText }: TradeDetailProps) => (
  <CardColumn>
    <View style={styles.head}>{children}</View>
    <DeliveryInfoCard isHideHeader source={rows} />
    {doneText && <SubmitButton buttonText={text(doneText)} style={styles.button} requestPromise={backToWallet} />}
  </CardColumn>
);

interface TradeAmountHeaderProps {
  sourceUri: ImageSourcePropType;
  typeText: string;
  amountText: string;
}

export const TradeAmountHeader = ({ sourceUri, typeText, amountText }: TradeAmountHeaderProps) => (
  <>
    <View style={styles.kind}>
      <Image source={sourceUri} style={styles.logo} />
      <Text style={styles.kindText}>{typeText}</Text>
    </View>
    <Text style={styles.amount}>{amountText}</Text>
  </>
);

/** A white mark on a disc in the colour of a state. */
export const StatusMark = ({ mark, color, size }: { mark: ImageSourcePropType; color: string; size: number }) => (
  <View style={[styles.disc, { width: size, height: size, borderRadius: size, backgroundColor: color }]}>
    <Image source={mark} style={styles.mark} />
  </View>
);

const styles = StylesUtil.create({
  head: {
    alignItems: 'center',
    gap: 12,
    marginVertical: 12,
    paddingVertical: 28,
    borderRadius: 12,
    backgroundColor: Colors.card,
  },
  kind: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16 },
  logo: { width: 30, height: 30 },
  kindText: { flexShrink: 1, fontSize: 16, color: Colors.text },
  amount: { fontSize: 32, fontWeight: '600', color: Colors.text, fontVariant: ['tabular-nums'] },
  disc: { alignItems: 'center', justifyContent: 'center' },
  mark: { width: '62%', height: '62%' },
  button: { marginTop: 24, marginHorizontal: 0 },
});
