/*
 * Collects a text and sends it as the answer to one evaluation. The button gets its steps as
 * separate callbacks: a check of the input, the request, and what follows a success. The parent
 * decides what happens next through `onAppealed`.
 */
import { useState } from 'react';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { SubmitButton } from '@/components/buttons/SubmitButton';
import { Editable } from '@/components/Editable';
import { demand } from '@/components/form/demand';
import { text } from '@/i18n/TranslateFactory';
import { Toast } from '@/platform/toast';
import { BillReview } from '@/services/facades';
import { OpinionCard } from './OpinionCard';

/** The user's answer to a driver's complaint. */
export function EvaluateAppealForm({ evaluateId, onAppealed }: { evaluateId: string; onAppealed: () => void }) {
  // The variable's name is also the name of the field in the request, through the shorthand `{
  // evaluateId, cotent }`. Renaming it alone would change what is sent.
  const [cotent, setContent] = useState('');
  return (
    <>
      <Editable>
        <OpinionCard value={cotent} onChange={setContent} />
      </Editable>
      <SubmitButton
        buttonText={text('manage.com_83')}
        style={styles.button}
        checkParam={() =>
          demand(!!cotent, 'appLogisticsHint:toast.pleaseinthereason', 'info') &&
          demand(!!evaluateId, 'appLogisticsHint:toast.evaluationiddoesnotexist', 'info')
        }
        requestPromise={() => BillReview.getEvaluateService().updateEvaluateInfo({ evaluateId, cotent })}
        dealSuccess={() => {
          // The toast comes first because `onAppealed` may take this form away.
          Toast.success(text('appLogisticsHint:toast.successfulappeal'));
          onAppealed();
        }}
      />
    </>
  );
}

const styles = StylesUtil.create({ button: { marginHorizontal: 0, marginTop: 16 } });
