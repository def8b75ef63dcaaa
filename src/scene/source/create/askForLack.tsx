import { observable, runInAction, when } from 'mobx';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { RequestRunner } from '@/components/buttons/RequestRunner';
import { idNumberKeys } from '@/components/certification/certificationRows';
import { CommonRow } from '@/components/form/CommonRow';
import { alike, row } from '@/components/form/row';
import type { RowDescriptor } from '@/components/form/RowDescriptor';
import { ModalEnum } from '@/components/modal/ModalConfig';
import { Modals } from '@/components/modal/Modals';
import { Regular } from '@/config/rules/Regular';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { Toast } from '@/platform/toast';
import type { Lack, PlanSide, SideType } from '@/stores/source/planForm/PlanSide';

interface Question {
  readonly title: Readonly<Record<SideType, TextKey>>;
  rows(side: PlanSide, typed: { value: () => string; onChange: (text: string) => void }): RowDescriptor[];
  isRight(typed: string): boolean;
  readonly wrong: TextKey;
  /** The entry of the books that is completed. */
  subject(side: PlanSide): string | undefined;
  save(side: PlanSide, typed: string): Promise<boolean>;
  readonly unsaved: TextKey;
}

const questions: Readonly<Record<Lack, Question>> = {
  idCardNo: {
    title: { delivery: 'source.cre_378', receivor: 'source.cre_378_1' },
    rows: (_, typed) => [
      row('input', {
        ...typed,
        ...idNumberKeys,
        placeholder: 'source.cre_383',
        regular: Regular.creditCodeNoTip,
        maxLength: 20,
        multiline: true,
      }),
    ],
    isRight: (typed) => typed !== '',
    wrong: 'appLogisticsHint:toast.pleaseenteryouridnumber',
    subject: ({ unit }) => unit?.id,
    save: (side, typed) => side.saveIdCarNo(typed),
    unsaved: 'appLogisticsHint:toast.failedtosaveidnumber',
  },
  shortAddress: {
    title: { delivery: 'source.cre_486', receivor: 'source.cre_486_1' },
    rows: ({ address }, typed) =>
      alike({ labelWidth: 96 }, [
        row('input', { label: 'source.cre_461', editable: false, multiline: true, value: () => address?.address }),
        row('input', {
          ...typed,
          label: 'source.cre_474',
          placeholder: 'source.cre_478',
          isStar: true,
          maxLength: 9,
          multiline: true,
          isChineseInput: true,
        }),
      ]),
    isRight: Regular.checkShortAddress,
    wrong: 'appLogisticsHint:toast.addressabbreviation',
    subject: ({ address }) => address?.id,
    save: (side, typed) => side.saveAddressAbbreviation(typed),
    unsaved: 'appLogisticsHint:toast.failedtosaveaddressabbreviation',
  },
};

/**
 * Has the user complete a unit or its address, and saves that in the books. Who gives up loses the unit from the form.
 * Resolves when the dialog has gone.
 */
export async function askForLack(lack: Lack, side: PlanSide, opening?: number): Promise<void> {
  const { title, rows, isRight, wrong, subject, save, unsaved } = questions[lack];
  const asked = subject(side);
  const typed = observable.box('');
  const runner = new RequestRunner();
  const submit = () => {
    if (!isRight(typed.get())) return void Toast.fail(text(wrong));
    return runner.run({
      requestPromise: () => save(side, typed.get()),
      dealResponse: (isSaved) => (isSaved ? modal.hide() : Toast.info(text(unsaved))),
    });
  };
  const array = rows(side, { value: () => typed.get(), onChange: (next) => runInAction(() => typed.set(next)) });
  const modal = Modals.show(
    {
      type: ModalEnum.Confirm,
      title: text(title[side.type]),
      width: 330,
      content: <CommonRow array={array} containerStyle={styles.form} />,
      cancelText: text('source.cre_390'),
      submitText: text('source.cre_391'),
      btnAutoHide: false,
      onSubmit: submit,
      onCancel() {
        modal.hide();
        side.clear();
      },
    },
    opening,
  );
  // A late line may bring another unit, which must not get what was typed for this one.
  await when(() => !modal.isShown || subject(side) !== asked);
  modal.hide();
}

const styles = StylesUtil.create({ form: { alignSelf: 'stretch', marginHorizontal: -12 } });
