/*
 * Lets the shipper give stars per criterion and an opinion in words, then sends them as a rating
 * or as a complaint. `Evaluate` loads the criteria and hands them to `Rating`, which holds the
 * answers until they are submitted. The waybill isn't a prop: it is read from the shared
 * `CommonUtil`, which has to be filled before this is drawn. After a successful submission the
 * list's `evaluateOver` is told first, and then the screen closes.
 */
import { useState } from 'react';
import { Image, Text, View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { SubmitButton } from '@/components/buttons/SubmitButton';
import { join } from '@/components/card/cardFields';
import { CardColumn, InfoCard } from '@/components/card/InfoCard';
import { Editable } from '@/components/Editable';
import { RecordScreen } from '@/components/RecordScreen';
import { CommonUtil } from '@/config/CommonUtil';
import { EvaluateDirectionEnum, EvaluateStatusEnum } from '@/config/enums/evaluation';
import { Images } from '@/config/pictures/images';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { Toast } from '@/platform/toast';
import type { EvaluationCriterion } from '@/services/bill/evaluation';
import { BillReview } from '@/services/facades';
import { EvaluateStarRow } from './EvaluateStarRow';
import { OpinionCard } from './OpinionCard';

/** Where every criterion begins. Fewer stars in all of them are a complaint. */
const FAIR = 3;

/** Rates the waybill that the list has handed over. It stands under the bar of the evaluation details. */
export class Evaluate extends RecordScreen<object, readonly EvaluationCriterion[]> {
  /**
   * A null answer becomes an empty list. The form then has no star rows but can still send an
   * opinion.
   */
  protected override async load() {
    return (await BillReview.getEvaluateService().evaluateConfigOuput(EvaluateDirectionEnum.Shipper)) ?? [];
  }

  /**
   * No bar of its own, since the surrounding screen already draws one.
   */
  protected override navigation() {
    return undefined;
  }

  /**
   * `close` serves as the end of a rating, so a finished one leads back to the list instead of
   * showing the form again.
   */
  protected override renderRecord(criteria: readonly EvaluationCriterion[]) {
    return <Rating criteria={criteria} onRated={this.close} />;
  }
}

/**
 * A component of its own because the answers live in hooks, which the class above can't use.
 */
function Rating({ criteria, onRated }: { criteria: readonly EvaluationCriterion[]; onRated: () => void }) {
  // Shared state read at each render. A missing id is sent as an empty string, and a missing
  // `order` leaves the driver's name and time blank.
  const { order, ConsignmentId: consignmentId = '', evaluateOver } = CommonUtil;
  // Holds just the criteria that were touched, keyed by their position in `criteria`. The order of
  // that array must therefore stay the same while the form is open.
  const [stars, setStars] = useState<Readonly<Record<number, number>>>({});
  const [otherOpinions, setOpinions] = useState('');

  // An untouched criterion counts as `FAIR`, both on the screen and in what is sent.
  const starOf = (index: number) => stars[index] ?? FAIR;
  // Every criterion must be below 3. Stars of 1, 2 and an untouched third give 1, 2, 3 and so a
  // plain rating; 1, 1, 1 is a complaint. The length is checked because `every` is true for an
  // empty list, which would make a form without criteria a complaint.
  const isComplaint = criteria.length > 0 && criteria.every((_, index) => starOf(index) < FAIR);

  // The status is worked out from the same `isComplaint` as the button's label, so the user sees
  // beforehand which of the two will be sent. Each score goes with its criterion's id, or with 0
  // where the configuration is absent.
  const submit = () =>
    BillReview.getEvaluateService().addEvaluateInfo({
      consignmentId,
      evaluateDirection: EvaluateDirectionEnum.Shipper,
      evaluateStatus: isComplaint ? EvaluateStatusEnum.Complaint : EvaluateStatusEnum.Evaluate,
      otherOpinions,
      scores: criteria.map(({ evaluateConfig }, index) => ({
        evaluateConfigId: evaluateConfig?.id ?? 0,
        score: starOf(index),
      })),
    });
  // The list is informed before closing, while this form is still there.
  const submitCB = () => {
    Toast.success(text('appLogisticsHint:toast.evaluationsuccess'));
    evaluateOver?.(consignmentId);
    onRated();
  };

  return (
    <>
      <CardColumn>
        <Editable>
          <View style={styles.head}>
            <InfoCard>
              <View style={styles.driver}>
                <Image source={Images.icon_my_defautp} style={styles.avatar} />
                <View style={styles.names}>
                  <Text style={styles.name}>{order?.driverName}</Text>
                  <Text style={styles.time}>{join(text('manage.eva_184'), ':', order?.acceptanceTime)}</Text>
                </View>
              </View>
              {criteria.map(({ evaluateConfig }, index) => (
                <EvaluateStarRow
                  key={index}
                  title={evaluateConfig?.name}
                  star={starOf(index)}
                  onClick={(count) => setStars((before) => ({ ...before, [index]: count }))}
                />
              ))}
            </InfoCard>
          </View>
          <OpinionCard value={otherOpinions} onChange={setOpinions} />
        </Editable>
      </CardColumn>
      <SubmitButton
        buttonText={text(isComplaint ? 'manage.eva_152' : 'manage.eva_152_1')}
        style={styles.button}
        requestPromise={submit}
        dealResponse={submitCB}
      />
    </>
  );
}

const styles = StylesUtil.create({
  head: { marginTop: 8 },
  driver: { flexDirection: 'row', alignItems: 'center', gap: 12, marginBottom: 8 },
  avatar: { width: 48, height: 48, borderRadius: 24 },
  names: { flex: 1, gap: 4 },
  name: { fontSize: 16, fontWeight: '600', color: Colors.text },
  time: { fontSize: 12, color: Colors.faintText },
  button: { marginHorizontal: 16, marginVertical: 8 },
});
