import { Image, Text, View } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { handleBankListCardCardData } from '@/components/card/billCards';
import { Images } from '@/config/pictures/images';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import type { BankCard } from '@/services/payCenter/wallet';

interface BankCardItemProps {
  item: BankCard;
  onPress?: () => unknown;
  onEditPress?: () => unknown;
}

/** A bound card: blue once it has been audited, grey until then. */
export function BankCardItem({ item, onPress, onEditPress }: BankCardItemProps) {
  const card = handleBankListCardCardData(item);
  if (!card) return null;
  const ink = { color: card.isNormal ? Colors.white : '#555' };
  const face = (
    <View style={[styles.card, !card.isNormal && styles.grey]}>
      <View style={styles.circle}>
        <Image source={{ uri: card.bankIcon }} resizeMode="contain" style={styles.icon} />
      </View>
      <View style={styles.lines}>
        <Text numberOfLines={1} style={[styles.name, ink]}>
          {card.bankName}
        </Text>
        <Text style={[styles.kind, ink]}>{card.bankDescribe}</Text>
        <Text numberOfLines={1} adjustsFontSizeToFit style={[styles.number, ink]}>
          {card.bankCardNumber}
        </Text>
      </View>
      {onEditPress && (
        <OnceTouch aria-label={text('pay.ban_edit')} style={styles.edit} onPress={onEditPress}>
          <Image source={Images.bank_edit_bg} tintColor={ink.color} style={styles.pen} />
        </OnceTouch>
      )}
    </View>
  );
  return onPress ? (
    <OnceTouch activeOpacity={0.8} onPress={onPress}>
      {face}
    </OnceTouch>
  ) : (
    face
  );
}

const styles = StylesUtil.create({
  card: { flexDirection: 'row', gap: 12, marginTop: 12, padding: 18, borderRadius: 12, backgroundColor: '#5083F0' },
  grey: { backgroundColor: '#CCCCCC' },
  circle: {
    width: 42,
    height: 42,
    borderRadius: 42,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.card,
  },
  icon: { width: 28, height: 28 },
  lines: { flex: 1 },
  name: { marginRight: 28, fontSize: 17, lineHeight: 24, fontWeight: '600' },
  kind: { minHeight: 18, fontSize: 13, opacity: 0.85 },
  number: { marginTop: 16, fontSize: 21, letterSpacing: 1.5, fontVariant: ['tabular-nums'] },
  edit: {
    position: 'absolute',
    top: 6,
    right: 6,
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
  },
  pen: { width: 20, height: 20 },
});
