import { Image, Text, View } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { Images } from '@/config/pictures/images';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { getImageUrl, ImageFileType } from '@/services/files';
import type { BankCard } from '@/services/payCenter/wallet';

/** "招商银行(6688)" */
export const cardName = (bankName: string | undefined, number: string | undefined) =>
  `${bankName ?? ''}${number ? `(${number.slice(-4)})` : ''}`;

interface BankItemProps {
  item: BankCard;
  /** An arrow, or the tick of the chosen card. */
  iconType: 'right' | 'gou' | 'none';
  onClickBank: () => void;
}

/** A card that money comes from or goes to. */
export const BankItem = ({ item, iconType, onClickBank }: BankItemProps) => (
  <OnceTouch style={styles.row} onPress={onClickBank}>
    <Image source={{ uri: getImageUrl(ImageFileType.Bank, item.bankIcon ?? '') }} style={styles.logo} />
    <View style={styles.lines}>
      <Text style={styles.name}>{cardName(item.bankName, item.cardNumber)}</Text>
      <Text style={styles.hint}>{text('app.bankHandleTimetDesc')}</Text>
    </View>
    {iconType !== 'none' && (
      <Image
        source={iconType === 'gou' ? Images.common.icon_check_selected : Images.common.icon_right_arrow}
        style={styles.icon}
      />
    )}
  </OnceTouch>
);

const styles = StylesUtil.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 14 },
  logo: { width: 32, height: 32 },
  lines: { flex: 1, gap: 3 },
  name: { fontSize: 16, color: Colors.text },
  hint: { fontSize: 13, color: Colors.faintText },
  icon: { width: 18, height: 18 },
});
