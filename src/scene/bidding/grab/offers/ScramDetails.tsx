/*
 * Loads one offer by its id and lays it out as a column of cards, with a button below when
 * canBeGrabbed allows it. The record that load fetches is the one that renderRecord receives and
 * that a press on the button hands on. It reaches the confirmation screen through GrabOrderStore
 * and not through the route, so the store has to be filled before that screen opens.
 */
import { ButtonBar } from '@/components/buttons/ButtonBar';
import { FlexButton } from '@/components/buttons/FlexButton';
import { CardDataUtil } from '@/components/card/CardDataUtil';
import { DeliveryInfoCard } from '@/components/card/DeliveryInfoCard';
import { CardColumn } from '@/components/card/InfoCard';
import { LineInfoCard } from '@/components/card/LineInfoCard';
import { CarrierInfoCard, ShipperInfoCard } from '@/components/card/partyCards';
import { RecordScreen } from '@/components/RecordScreen';
import { text } from '@/i18n/TranslateFactory';
import { Actions } from '@/platform/router';
import type { Scramble } from '@/services/bill/scramble';
import { BillReview } from '@/services/facades';
import { GrabOrderStore } from '../confirm/GrabOrderStore';
import { canBeGrabbed, getButtonText } from './offerKinds';
import { ScrambleCard } from './ScrambleCard';

interface ScramDetailsProps {
  /** The offer. */
  orderId: string;
  /** Told when a grab has been made. */
  onRefresh?: () => void;
}

declare module '@/platform/router' {
  interface SceneProps {
    ScramDetails: ScramDetailsProps;
  }
}

/** An offer in full, and the way to grab it. The shipper's phone and contract stay with the publisher. */
export class ScramDetails extends RecordScreen<ScramDetailsProps, Scramble> {
  protected override readonly looksAgain = true;

  protected override load() {
    return BillReview.getScrambleService().getScrambleDetail(this.props.orderId);
  }

  protected override navigation() {
    return { title: text('manage.scr_63') };
  }

  /**
   * The route carries only the callback, so the offer goes into the store first. The callback is
   * undefined when the opener gave none, as the history lists do.
   */
  private clickButton(offer: Scramble) {
    GrabOrderStore.setOrderData(offer);
    Actions.open('GrabOrderConfirm', { onRefresh: this.props.onRefresh });
  }

  /**
   * In the shipper's data showPhone comes after the spread, so false wins over a value from the
   * helper. A missing carrier becomes an empty object, which keeps the card's data defined.
   */
  protected override renderRecord(offer: Scramble) {
    return (
      <>
        <CardColumn>
          <ScrambleCard item={offer} />
          <DeliveryInfoCard source={CardDataUtil.handleDeliveryInfo(offer)} />
          <ShipperInfoCard data={{ ...CardDataUtil.handleShipperInfo(offer), showPhone: false }} />
          <CarrierInfoCard carrierInfo={CardDataUtil.handleScramCarrierInfo(offer) ?? {}} />
          <LineInfoCard data={offer} />
        </CardColumn>
        {canBeGrabbed(offer) && (
          <ButtonBar>
            <FlexButton type="main" text={getButtonText(offer)} onClick={() => this.clickButton(offer)} />
          </ButtonBar>
        )}
      </>
    );
  }
}
