import { useEffect, useState } from 'react';
import { type Question, titled } from '@/components/buttons/ask';
import { join } from '@/components/card/cardFields';
import { ModalContent } from '@/components/modal/Dialog';
import { decimal } from '@/config/money/decimal';
import { isOfferedByTruck, showFindUnitNameText, showUnitNameText } from '@/config/money/unitTexts';
import { text } from '@/i18n/TranslateFactory';
import { quietly } from '@/network/quietly';
import { BillReview } from '@/services/facades';
import type { SourceOrder } from '@/services/bill/sourceOrder';

function wordsOf(plan: SourceOrder, left: number | undefined): string {
  const price = `${plan.scramblePrice}${text('source.ord_296')}/${showUnitNameText(plan)}`;
  const offer = [
    left !== undefined && join(text('source.ord_294_1'), left, showFindUnitNameText(plan)),
    // An offer that is priced by telephone, or by the drivers' bids, has none.
    plan.scramblePrice && price,
  ];
  const facts = offer.filter(Boolean).join('，');
  const consequence = `${text('source.ord_299')}，${text('source.ord_299_1')}`;
  return facts ? `${text('source.ord_294')}：${facts}\n${consequence}` : consequence;
}

/** A plan says how much of its goods has left, but not in how many trucks: the offer does. */
function TrucksLeft({ plan }: { plan: SourceOrder }) {
  const [left, setLeft] = useState<number>();
  useEffect(() => {
    const offer = quietly(() => BillReview.getScrambleService().getScrambleDetail(plan.scrambleInfoId ?? ''));
    offer.then(
      (now) => setLeft(now?.qty),
      () => {},
    );
  }, [plan.scrambleInfoId]);
  return <ModalContent content={wordsOf(plan, left)} />;
}

/** What the publisher gives up who closes an offer. */
export function closeGrabQuestion(plan: SourceOrder): Question {
  const left = decimal(plan.publishQty).minus(decimal(plan.dispatchQty)).toNumber();
  return titled('source.ord_292', isOfferedByTruck(plan) ? <TrucksLeft plan={plan} /> : wordsOf(plan, left));
}
