/*
 * Turns a loaded evaluation into cards: one for stars and remarks, one for the state of a
 * complaint. Both tabs use them and pass their own titles. Scores come in two scales: those for
 * the platform are divided by 20, so 40 gives 2 stars, while the others are star counts already,
 * so 3 stays 3. Texts that are missing are replaced by a fixed word, so their rows remain.
 */
import { Text, View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { infoRows } from '@/components/card/cardFields';
import { color } from '@/components/card/CardTextStyles';
import { InfoCard } from '@/components/card/InfoCard';
import { InfoRows } from '@/components/card/InfoRows';
import { EvaluateDirectionEnum } from '@/config/enums/evaluation';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import type { EvaluationDetail } from '@/services/bill/evaluation';
import { EvaluateStarRow } from './EvaluateStarRow';

/** The platform is rated from 0 to 100. */
export const POINTS_OF_A_STAR = 20;

/**
 * The title is a key, translated inside the card, so a caller can't pass finished text by mistake.
 */
interface CardProps {
  title: TextKey;
  evaluation: EvaluationDetail;
}

/**
 * Uses `||` because an empty string must count as missing too: joining an empty list of judgements
 * gives one.
 */
const orNone = (value: string | undefined) => value || text('manage.car_120');

/** The stars and the words of an evaluation. */
export function ScoresCard({ title, evaluation }: CardProps) {
  // A missing or empty title becomes an empty array, which `flatMap` drops. Titles "a", "" and "b"
  // are thus joined as "a,b", without a double comma.
  const judgements = evaluation.listEvaluateConsignmentDetail?.flatMap((judgement) => judgement.title || []);
  return (
    <InfoCard title={text(title)}>
      <View style={styles.rows}>
        {evaluation.listEvaluateConfigOutPut?.map(({ name, score, evaluateDirection }, index) => (
          <EvaluateStarRow
            key={index}
            title={name}
            star={(score ?? 0) / (evaluateDirection === EvaluateDirectionEnum.ToPlatform ? POINTS_OF_A_STAR : 1)}
          />
        ))}
        <InfoRows
          rows={infoRows([
            ['manage.car_139', orNone(evaluation.otherOpinions)],
            ['manage.car_144', orNone(judgements?.join(','))],
          ])}
        />
      </View>
    </InfoCard>
  );
}

/** How far the platform is with a complaint, and why it has decided so. */
export const HandlingCard = ({ title, result, evaluation }: CardProps & { result: string | undefined }) => (
  <InfoCard
    title={
      <>
        {text(title)}：<Text style={styles.result}>{result}</Text>
      </>
    }
  >
    <InfoRows rows={infoRows([['manage.car_119', orNone(evaluation.examineReason)]])} />
  </InfoCard>
);

/**
 * The result stands in the warning colour inside the title, whatever the decision was.
 */
const styles = StylesUtil.create({ rows: { gap: 8 }, result: { color: color.warn_color } });
