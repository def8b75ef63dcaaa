import type { ComponentProps, ReactNode } from 'react';
import { Image, Text, View, type ImageSourcePropType } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { CommonUtil } from '@/config/CommonUtil';
import { SourceOrderCarrierBiddingStatus } from '@/config/enums/bidding';
import { SourceOrderPattern } from '@/config/enums/plans';
import { Images } from '@/config/pictures/images';
import { TimeUtil } from '@/config/time/TimeUtil';
import { TranslateFactory } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { ExpandableText } from '../ExpandableText';
import { CardLabels } from './CardLabels';
import { isShow, type CardAddress, type CardSections, type SectionKind, type SingleRow } from './CardSection';
import { CardTextStyles } from './CardTextStyles';
import { DeadlineCountdown } from './DeadlineCountdown';
import { StatusColorUtil } from './StatusColorUtil';

const biddingResults: Readonly<Record<string, number>> = {
  [SourceOrderCarrierBiddingStatus.Winning]: Images.icon_bidding_success_new,
  [SourceOrderCarrierBiddingStatus.Bidders]: Images.icon_bidding_fail,
};

const GoodsTitle = ({ value, orderPattern }: CardSections['goodsTitle']) => (
  <View style={styles.title}>
    {orderPattern === SourceOrderPattern.CityDelivery && <Text style={styles.cityDelivery}>城配</Text>}
    <Text style={[CardTextStyles.billCardTitle, styles.shrink]}>{value}</Text>
  </View>
);

const Status = ({ name, color }: { name?: string | null; color?: string | null }) => (
  <Text style={[CardTextStyles.billCardStatusNormal, !!color && { color }]}>{name}</Text>
);

interface HeadingProps extends ComponentProps<typeof GoodsTitle> {
  /** The lines under the title. */
  children: ReactNode;
  autoEndTime?: string | null;
  /** How it stands: a word, or a stamp. */
  status?: ComponentProps<typeof Status>;
  stamp?: ImageSourcePropType;
}

const Heading = ({ children, autoEndTime, status, stamp, ...title }: HeadingProps) => (
  <View style={styles.header}>
    <View style={styles.headerText}>
      <GoodsTitle {...title} />
      {children}
    </View>
    <View style={styles.headerEnd}>
      {!!autoEndTime && <DeadlineCountdown autoEndTime={autoEndTime} />}
      {status && <Status {...status} />}
      {!!stamp && <Image source={stamp} resizeMode="contain" style={styles.result} />}
    </View>
  </View>
);

const Address = ({ type, addrName, addr, phone }: CardAddress) => {
  const isEnd = type === 'end';
  return (
    <View style={[styles.address, isEnd ? styles.lowerAddress : styles.upperAddress]}>
      <View style={[styles.row, styles.above]}>
        <View style={[styles.dot, isEnd && styles.endDot]} />
        <Text numberOfLines={1} style={[CardTextStyles.billCardSubTitle, styles.fill]}>
          {TranslateFactory.getI18nTextByStr(isEnd ? 'components.ind_445' : 'components.ind_445_1')}
          {addrName}
        </Text>
        {!!phone && (
          <OnceTouch activeOpacity={0.7} style={styles.phone} onPress={() => void CommonUtil.nativeCall(phone)}>
            <Text style={CardTextStyles.billCardPhoneNumber}>{phone}</Text>
          </OnceTouch>
        )}
      </View>
      <Text style={CardTextStyles.billCardContent}>{addr}</Text>
    </View>
  );
};

const SingleText = ({ text, ...style }: SingleRow) => (text ? <Text style={style}>{text}</Text> : null);

/** How each kind of section is drawn. */
export const renderFun: {
  readonly [Kind in SectionKind]: (section: CardSections[Kind], source: object | null | undefined) => ReactNode;
} = {
  line: ({ height, backgroundColor }) => <View style={{ height, backgroundColor }} />,

  goodsTitle: GoodsTitle,

  statusHeader: ({ title, orderPattern, subtitle, texts = [], autoEndTime, status, badge }) => (
    <Heading value={title} orderPattern={orderPattern} autoEndTime={autoEndTime?.name} status={status} stamp={badge}>
      {!!subtitle && <Text style={CardTextStyles.billCardUnit}>{subtitle}</Text>}
      {texts.map(({ name, color }, index) =>
        name ? (
          <Text key={index} style={[CardTextStyles.billCardTime, { color }]}>
            {name}
          </Text>
        ) : null,
      )}
    </Heading>
  ),

  goodsInfo: (items, source) => (
    <Text style={CardTextStyles.billCardUnit}>
      {items
        .filter((item) => CommonUtil.isNotEmpty(item.value) && isShow(item, source))
        .map(({ value }) => value)
        .join(' · ')}
    </Text>
  ),

  goodsAddress: ({ value }) => (
    <View style={styles.row}>
      <View style={styles.fill}>
        {value.address?.map((address, index) => (
          <Address key={index} {...address} />
        ))}
      </View>
      <View style={styles.divider} />
    </View>
  ),

  biddingInfo: ({ value }) => {
    const { shipperName, orderPattern, autoEndTime, runStatus_Text: name } = value;
    const stamp = biddingResults[value.biddingStatus ?? ''];
    const status = stamp ? undefined : { name, color: value.statusColor || StatusColorUtil.handleStatusColor(name) };
    return (
      <Heading value={shipperName} {...{ orderPattern, autoEndTime, status, stamp }}>
        {!!value.carrierName && <Text style={styles.carrier}>{value.carrierName}</Text>}
        <Text style={CardTextStyles.billCardTime}>
          {TimeUtil.convertBusinessTime(value.startTime, value.endTime, value.orderDate)}
        </Text>
      </Heading>
    );
  },

  bddingPrice: ({ value: { bddingPrice, priceUnit_txt } }) =>
    bddingPrice ? (
      <Text style={styles.ownPrice}>
        {TranslateFactory.getI18nTextByStr('components.ind_319')}:
        <Text style={styles.themed}>
          <Text style={styles.bold}>{bddingPrice}</Text>
          {priceUnit_txt}
        </Text>
      </Text>
    ) : null,

  label: CardLabels,

  address: ({ value }) => <Address {...value} />,

  bottomGoods: ({ adPrice, priceUnit_txt, label, status }) => (
    <View style={styles.bottom}>
      {!!adPrice && (
        <Text style={styles.themed}>
          ¥<Text style={styles.price}>{adPrice}</Text>
          {priceUnit_txt}
        </Text>
      )}
      <View style={styles.bottomEnd}>
        {label && <CardLabels {...label} />}
        {status && <SingleText {...status} />}
      </View>
    </View>
  ),

  remark: ({ text, style }) =>
    text ? (
      <ExpandableText
        numberOfLines={1}
        containerStyle={[styles.remark, style]}
        expandTextStyle={styles.remarkText}
        lead={<Text style={styles.remarkName}>{`${TranslateFactory.getI18nTextByStr('components.est_26')}：`}</Text>}
      >
        {text}
      </ExpandableText>
    ) : null,

  base: ({ render }) => render?.(),

  singleRow: SingleText,
};

const styles = StylesUtil.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  fill: { flex: 1 },
  shrink: { flexShrink: 1 },
  themed: { color: Colors.theme, fontSize: 12 },
  bold: { fontWeight: 'bold', fontSize: 15 },

  title: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 6 },
  cityDelivery: {
    paddingHorizontal: 5,
    borderRadius: 4,
    overflow: 'hidden',
    fontSize: 11,
    lineHeight: 18,
    color: Colors.white,
    backgroundColor: Colors.theme,
  },
  header: { flexDirection: 'row', gap: 8 },
  headerText: { flex: 1, gap: 4 },
  headerEnd: { alignItems: 'flex-end', gap: 4 },
  carrier: { fontSize: 12, color: '#4C678F' },
  result: { width: 60, height: 50 },

  address: { gap: 2, paddingHorizontal: 10, paddingVertical: 8, backgroundColor: Colors.page },
  above: { zIndex: 1 },
  upperAddress: { borderTopLeftRadius: 8, borderTopRightRadius: 8 },
  lowerAddress: { borderBottomLeftRadius: 8, borderBottomRightRadius: 8 },
  dot: { width: 6, height: 6, marginRight: 6, borderRadius: 3, backgroundColor: Colors.success },
  endDot: { backgroundColor: Colors.warning },
  phone: { height: 44, marginVertical: -13, paddingLeft: 8, justifyContent: 'center' },
  divider: { width: 1, height: '80%', marginLeft: 8, backgroundColor: Colors.line },

  ownPrice: { marginTop: 4, fontSize: 12, textAlign: 'right', color: Colors.dimText },
  bottom: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', gap: 8, marginTop: 6 },
  bottomEnd: { flex: 1, alignItems: 'flex-end' },
  remark: { marginTop: 6 },
  remarkText: { fontSize: 13 },
  remarkName: { color: Colors.theme },
  price: { fontSize: 26, fontWeight: 'bold' },
});
