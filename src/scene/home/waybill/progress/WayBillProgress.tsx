import { View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { AppDefaultView, DefaultEnum } from '@/components/AppDefaultView';
import { CardColumn } from '@/components/card/InfoCard';
import { RecordScreen } from '@/components/RecordScreen';
import { OrderIdentityEnum } from '@/config/enums/documents';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { Actions } from '@/platform/router';
import { BillReview } from '@/services/facades';
import { receiptSideOf } from '../receipt/receiptSides';
import { ReceiptButtons, StoredReceipt, type ListedReceipt, type ReceiptReading } from './ReceiptButtons';
import { WayBillProgressItem } from './WayBillProgressItem';

interface WayBillProgressProps extends ListedReceipt {
  /** Opened for the waybill's receipt, which can be answered here. */
  isFromReturnbill?: boolean;
  /** The receipt waits in an approval flow. */
  isChecking?: boolean;
  /** Told when the receipt has been confirmed or refused. */
  refreshCallback?: () => unknown;
}

declare module '@/platform/router' {
  interface SceneProps {
    WayBillProgress: WayBillProgressProps;
  }
}

/** The stored receipt is read for its buttons alone. */
type Reading = Pick<ReceiptReading, 'progress'> & Partial<ReceiptReading>;

/** All that has happened to a waybill, the latest first. */
export class WayBillProgress extends RecordScreen<WayBillProgressProps, Reading> {
  protected override readonly looksAgain = true;

  protected override async load() {
    const { consignmentId, isFromReturnbill } = this.props;
    const stored = isFromReturnbill ? new StoredReceipt(consignmentId) : undefined;
    const progress = await BillReview.getConsignmentService().getConsignmentProgress(consignmentId);
    return progress && { progress, stored };
  }

  protected override navigation() {
    const { consignmentId, isFromReturnbill } = this.props;
    return {
      title: text('manage.ret_182'),
      rightTitle: isFromReturnbill ? text('manage.way_132') : undefined,
      onRight: () => Actions.open('WayBillDetail', { consignmentId }),
    };
  }

  private finish = () => {
    this.props.refreshCallback?.();
    this.close();
  };

  private waitsFor(role: OrderIdentityEnum): boolean {
    const { isFromReturnbill = false, isChecking, receiptStatus } = this.props;
    const isParty = role === OrderIdentityEnum.Carrier || role === OrderIdentityEnum.Shipper;
    return isFromReturnbill && !isChecking && isParty && receiptSideOf(role).answers.includes(receiptStatus);
  }

  protected override renderRecord({ progress, stored }: Reading) {
    const { items, orderIdentity: role, driverDeliveryTime } = progress;
    return (
      <>
        <CardColumn>
          <View style={styles.timeline}>
            {!items?.length && <AppDefaultView defaultConfig={{ type: DefaultEnum.No_Data }} />}
            {items?.map((item, index) => (
              <WayBillProgressItem
                key={index}
                item={item}
                isFirstItem={index === 0}
                notLastItem={index < items.length - 1}
                driverDeliveryTime={driverDeliveryTime}
              />
            ))}
          </View>
        </CardColumn>
        {role && stored && this.waitsFor(role) && (
          <ReceiptButtons
            {...this.props}
            role={role}
            getReading={() => ({ progress, stored, ...this.state.record })}
            readAgain={this.reload}
            onDone={this.finish}
          />
        )}
      </>
    );
  }
}

const styles = StylesUtil.create({
  timeline: { marginTop: 8, paddingTop: 20, paddingHorizontal: 16, borderRadius: 12, backgroundColor: Colors.card },
});
