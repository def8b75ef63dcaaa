/*
 * Shows the average price above a pool of bids and opens a panel from the top to choose their
 * order. The current sort belongs to the parent: it comes in as a prop, marks the chosen chip, and
 * changes only through onSort. firstSort supplies a starting value from the operator's settings,
 * which can be undefined.
 */
import { Image, Text, View } from 'react-native';
import { OnceTouch, Touch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { Chips } from '@/components/Chips';
import { ModalEnum, PositionEnum } from '@/components/modal/ModalConfig';
import { Modals } from '@/components/modal/Modals';
import { DriverScrambleOrderTypeEnum as Sort } from '@/config/enums/grabbing';
import { Images } from '@/config/pictures/images';
import { BusinessSettingStore } from '@/config/settings/BusinessSettingStore';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { useInsets } from '@/platform/insets';

/**
 * Pairs of a text key and a sort, in the order in which the chips appear. The keys are translated
 * only when the panel opens.
 */
const sorts = [
  ['source.sub_57', Sort.TimeAsc],
  ['source.sub_62', Sort.TimeDesc],
  ['source.sub_67', Sort.PriceAsc],
  ['source.sub_72', Sort.PriceDesc],
  ['source.sub_77', Sort.AverageDisAsc],
  ['source.sub_82', Sort.AverageDesc],
] as const;

/**
 * Translates the operator's setting into a sort: 1 gives TimeDesc, for example. A value outside 0
 * to 2 finds nothing and yields undefined, which the Partial type makes callers reckon with.
 */
const orderTypeMap: Partial<Record<string, Sort>> = { 0: Sort.PriceAsc, 1: Sort.TimeDesc, 2: Sort.AverageDisAsc };

/** The operator may have chosen none. */
export const firstSort = () => orderTypeMap[BusinessSettingStore.storeObj.defaultBinddingPriceOrder];

interface PriceHeadProps {
  averagePrice: number;
  unit: string;
  /**
   * While undefined, it matches none of the chips, so the panel opens without a choice marked.
   */
  sort: Sort | undefined;
  onSort: (sort: Sort) => void;
}

/** Above a pool of bids: their average, and how they are sorted. */
export function PriceHead({ averagePrice, unit, sort, onSort }: PriceHeadProps) {
  const { top } = useInsets();
  const yuan = text('source.ord_296');

  const showSorts = () => {
    // It refers to panel, which is declared further down. That works because a chip can be pressed
    // only after Modals.show has returned and panel is set.
    const choose = (chosen: Sort) => {
      panel.hide();
      onSort(chosen);
    };
    // The outer Touch closes the panel on a press that no chip takes. It is not accessible itself,
    // since it would otherwise group the chips into one element for a screen reader. Its top
    // padding adds to the panel's margin: with an inset of 44 the panel starts 44 + 89 = 133 below
    // the top of the content.
    const panel = Modals.show({
      type: ModalEnum.Custom,
      position: PositionEnum.Top,
      modalStyle: styles.modal,
      content: (
        <Touch accessible={false} tabIndex={-1} style={{ paddingTop: top }} onPress={() => panel.hide()}>
          <View style={styles.panel}>
            <Chips chips={sorts.map(([key, value]) => ({ label: text(key), value }))} chosen={sort} onChoose={choose} />
          </View>
        </Touch>
      ),
    });
  };

  return (
    <View style={styles.head}>
      <Text style={styles.words}>
        {`${text('source.sub_139')}(${yuan}):`}
        <Text style={styles.average}>{averagePrice}</Text>
        {` ${yuan}/${unit}`}
      </Text>
      <OnceTouch style={styles.sort} onPress={showSorts}>
        <Text style={styles.words}>{text('source.sub_144')}</Text>
        <Image source={Images.icon_iconfont_up} resizeMode="contain" style={styles.arrow} />
      </OnceTouch>
    </View>
  );
}

const styles = StylesUtil.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingLeft: 16,
    backgroundColor: Colors.card,
  },
  words: { fontSize: 14, color: Colors.dimText },
  average: { fontSize: 17, fontWeight: 'bold', color: Colors.theme },
  sort: { flexDirection: 'row', alignItems: 'center', gap: 4, height: 44, paddingHorizontal: 16 },
  arrow: { width: 10, height: 10 },
  modal: { width: '100%', backgroundColor: 'transparent' },
  // Below the bar and the head.
  panel: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, marginTop: 89, padding: 16, backgroundColor: Colors.card },
});
