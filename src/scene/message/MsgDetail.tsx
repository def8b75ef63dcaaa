/*
 * Shows a single refused-order message from the props alone, without fetching anything. The
 * content is split at a translated label into what happened and why, and the route, goods and time
 * follow below. When the screen goes away, the opener is told through two optional callbacks.
 */
import { Image, ScrollView, Text, View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { BaseScreen } from '@/components/BaseScreen';
import { NavBar } from '@/components/NavBar';
import { Images } from '@/config/pictures/images';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';

/** A message about a refused order. */
export interface RefusedOrderMessage {
  /** What has happened and, behind its label, the reason. */
  readonly content?: string;
  /**
   * This and the fields below may be missing. An absent address or time leaves its text blank,
   * while goods and weight keep the bar between them: goods without a weight end in " | ".
   */
  readonly StartingAddress?: string;
  readonly DestinationAddress?: string;
  readonly GoodsName?: string;
  readonly Weight?: string;
  readonly AddTime?: string;
}

interface MsgDetailProps {
  readonly item: RefusedOrderMessage;
  /** Both run when the screen is left, whichever way. */
  readonly goback?: () => void;
  readonly freshback?: () => void;
}

/**
 * Adds the screen's props to the router's own type, so they are known under the scene's name.
 */
declare module '@/platform/router' {
  interface SceneProps {
    MsgDetail: MsgDetailProps;
  }
}

/** One message, as its opener hands it over. */
export class MsgDetail extends BaseScreen<MsgDetailProps> {
  /**
   * Tied to the end of the screen rather than to the back arrow, so the callbacks also run when it
   * is removed in another way. goback comes before freshback.
   */
  override clearData() {
    this.props.goback?.();
    this.props.freshback?.();
  }

  override renderView() {
    const { content, StartingAddress, DestinationAddress, GoodsName, Weight, AddTime } = this.props.item;
    // The label itself is dropped by the split. Without it, reason is undefined and its line is
    // left out; with nothing behind it, reason is an empty string and the line still appears. A
    // second label cuts the reason short: "A, label, B, label, C" gives A and B, and C is not
    // shown.
    const [statement, reason] = (content ?? '').split(text('message.msg_87'));
    return (
      <>
        <NavBar title={text('message.msg_123')} />
        <ScrollView>
          <View style={styles.card}>
            <Text style={styles.statement}>{statement}</Text>
            {reason !== undefined && (
              <Text style={styles.reason}>
                {text('message.msg_97')}: {reason}
              </Text>
            )}
            <View style={styles.route}>
              <Text style={styles.address}>{StartingAddress}</Text>
              <Image source={Images.newbroker.leftArrow} resizeMode="contain" style={styles.arrow} />
              <Text style={styles.address}>{DestinationAddress}</Text>
            </View>
            <Text style={styles.goods}>{`${GoodsName ?? ''} | ${Weight ?? ''}`}</Text>
            <Text style={styles.time}>{AddTime}</Text>
          </View>
        </ScrollView>
      </>
    );
  }
}

const styles = StylesUtil.create({
  card: { margin: 16, padding: 16, borderRadius: 12, backgroundColor: Colors.card },
  statement: { fontSize: 16, lineHeight: 24, fontWeight: '500', color: Colors.text },
  reason: { marginTop: 8, fontSize: 14, lineHeight: 21, color: Colors.warning },
  route: { marginTop: 16, flexDirection: 'row', alignItems: 'center', gap: 8 },
  address: { flexShrink: 1, fontSize: 14, lineHeight: 20, color: Colors.text },
  arrow: { width: 24, height: 12 },
  goods: { marginTop: 8, fontSize: 13, color: Colors.dimText },
  time: { marginTop: 16, fontSize: 12, color: Colors.faintText },
});
