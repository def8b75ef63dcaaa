import { createRef } from 'react';
import { Image, ScrollView, StyleSheet, Text, View, type HostInstance } from 'react-native';
import QRCode from 'react-native-qrcode-svg';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { BaseScreen } from '@/components/BaseScreen';
import { infoRows, isAmount, join } from '@/components/card/cardFields';
import { InfoRows } from '@/components/card/InfoRows';
import { NavBar } from '@/components/NavBar';
import { Images } from '@/config/pictures/images';
import { text } from '@/i18n/TranslateFactory';
import { serviceConfig } from '@/network/serviceConfig';
import { BuildConfig } from '@/platform/buildSettings';
import { Colors } from '@/platform/colors';
import { saveViewAsPhoto } from '@/platform/photoLibrary';
import { px2dp } from '@/platform/screen';
import { Toast } from '@/platform/toast';
import type { OfferableOrder } from '@/services/bill/order';

interface OrderQRCodeProps {
  /** A plan or a carrier order. */
  dataSource: OfferableOrder & { comment?: string };
  scrambleIdentify: string;
  enterpriseName?: string;
  /** What its number is called. */
  orderLabel: string;
}

declare module '@/platform/router' {
  interface SceneProps {
    OrderQRCode: OrderQRCodeProps;
  }
}

/** The scan page takes the identity as the server gave it, not encoded again. */
const scanLink = (scrambleIdentify: string) =>
  `${serviceConfig.serviceWebURL}/scan_code/scan_code.html?orderId=${scrambleIdentify}&packageName=${BuildConfig.application_id}`;

/** An offer whose price is agreed by telephone, or left to the bids, has none to show. */
function priceOf({ publicPrice, freightPrice, priceUnit_txt }: OfferableOrder) {
  const price = publicPrice || freightPrice;
  return isAmount(price) && join(price, ' ', priceUnit_txt);
}

const rowsOf = ({ dataSource: order, orderLabel }: OrderQRCodeProps) => [
  ...infoRows([['manage.ord_84', order.goodsName]]),
  { title: orderLabel, value: order.billCode },
  ...infoRows([
    ['manage.ord_87', join(order.deliveryAddress, '  -  ', order.receivingAddress)],
    ['manage.ord_90', order.isTransportPriceShow && priceOf(order)],
    ['manage.pay_56', order.comment],
  ]),
];

/** The code that a driver scans to grab an offer, to show or to save as a picture. */
export class OrderQRCode extends BaseScreen<OrderQRCodeProps> {
  private readonly picture = createRef<HostInstance>();

  private saveQrToDisk = async () => {
    if (!this.picture.current) return;
    try {
      const saving = saveViewAsPhoto(this.picture.current);
      const isSaved = await Toast.during(text('appLogisticsHint:toast.savingnow'), saving);
      if (isSaved) Toast.success(text('appLogisticsHint:toast.qrcodesavedsuccessfully'));
    } catch {
      Toast.fail(text('appLogisticsHint:toast.qrcodesavedfailed'));
    }
  };

  override renderView() {
    const { enterpriseName, scrambleIdentify } = this.props;
    return (
      <View style={[styles.screen, styles.themed]}>
        <NavBar
          title={text('manage.ord_66')}
          rightTitle={text('manage.ord_66_1')}
          onRight={this.saveQrToDisk}
          isShowTitleLine={false}
          style={styles.themed}
          titleStyle={styles.white}
          rightTextStyle={styles.white}
          leftImageStyle={styles.arrow}
        />
        <ScrollView>
          <View ref={this.picture} collapsable={false} style={[styles.picture, styles.themed]}>
            <View style={styles.card}>
              <Text style={styles.enterprise}>{enterpriseName}</Text>
              <View style={styles.badge}>
                <Image source={Images.auth_bg_icon} style={[StyleSheet.absoluteFill, styles.badgeSize]} />
                <Text style={styles.badgeText}>{text('manage.ord_74')}</Text>
              </View>
              <View style={styles.code}>
                <QRCode value={scanLink(scrambleIdentify)} size={px2dp(250)} />
              </View>
              <InfoRows rows={rowsOf(this.props)} />
            </View>
          </View>
          <Text style={styles.hint}>{`${text('manage.ord_66')}，${text('manage.ord_96')}`}</Text>
        </ScrollView>
      </View>
    );
  }
}

const styles = StylesUtil.create({
  screen: { flex: 1 },
  themed: { backgroundColor: Colors.theme },
  white: { color: Colors.white },
  arrow: { tintColor: Colors.white },
  // With a ground of its own: a JPEG would have black corners.
  picture: { padding: 20 },
  card: { padding: 20, borderRadius: 16, backgroundColor: Colors.card },
  enterprise: { fontSize: 18, fontWeight: 'bold', textAlign: 'center', color: Colors.text },
  badge: { alignSelf: 'center', marginTop: 8 },
  badgeSize: { width: 64, height: 20 },
  badgeText: { width: 64, fontSize: 11, lineHeight: 20, textAlign: 'center', color: Colors.white },
  code: { alignItems: 'center', paddingVertical: 24 },
  hint: { marginBottom: 20, fontSize: 14, textAlign: 'center', color: Colors.white },
});
