import { AuditState } from '@/config/enums/certification';
import { text } from '@/i18n/TranslateFactory';
import type { CustomAttachment } from '@/services/auth/certification';
import { AuthFieldSettingStore } from '@/stores/certification/AuthFieldSettingStore';
import { row } from '../form/row';
import type { ButtonSpec, RowSpecs, Words } from '../form/RowSpec';
import type { AttachmentSetting } from '../photo/customAttachments';
import type { EnclosureResult } from '../picker/enclosures';
import type { CertificationRecord } from './CertificationRecord';
import type { FieldName } from '@/stores/certification/fieldGroups';

type AnyRecord<Name extends keyof CertificationRecord<object>> = Pick<CertificationRecord<object>, Name>;
interface Holding<Fields> {
  readonly authData: Partial<Fields>;
  readonly set: (changes: Fields) => void;
}

/** The `setting` of a row. */
export const settingOf = (name: FieldName) => () => AuthFieldSettingStore[name];

/** For a "picker": the setting's rule holds for the text that is shown. */
export const pickedUnder = (name: FieldName) => ({
  setting: settingOf(name),
  submitReg: (shown: string) => !AuthFieldSettingStore.faultOf(AuthFieldSettingStore[name], shown),
});

/** Why the staff have rejected the record. */
export const refusalRow = ({ authData }: { readonly authData: { auditState?: AuditState; refuseInfo?: string } }) =>
  row('refuseText', {
    yellowBackgroundText: () => `${text('stores.bro_432')}：${authData.refuseInfo}`,
    isShown: () => authData.auditState === AuditState.AuditReject && authData.refuseInfo,
  });

/** The photos of the record's table. */
export const photoRow = (
  store: AnyRecord<'imageConfig' | 'isCanEdit' | 'isUpdateAuth' | 'setImageUrl' | 'handleOcrData'>,
  more?: Partial<RowSpecs['imgPicker']>,
) =>
  row('imgPicker', {
    imageConfig: () => store.imageConfig,
    isShown: () => store.imageConfig.length,
    editable: () => store.isCanEdit,
    isDeleteImg: !store.isUpdateAuth,
    onChange: store.setImageUrl,
    ocrCall: store.handleOcrData,
    ...more,
  });

/** For `photoRow`: the further files that the operator asks for. */
export const attachmentsOf = (
  store: Holding<{ customAttachment: CustomAttachment[] }>,
  attachmentConfig: () => readonly AttachmentSetting[] | undefined,
) => ({
  attachmentConfig,
  attachmentData: () => store.authData.customAttachment,
  attachmentChange: (customAttachment: CustomAttachment[]) => store.set({ customAttachment }),
});

/** For an "uploadFileRow": the record's one document. */
export const enclosureOf = (store: Holding<EnclosureResult>) => ({
  serverName: 'propertyEnclosure',
  value: () => store.authData,
  onChange: store.set,
});

/** For a "date": the day until which a paper holds. */
export const validUntil = { futureTime: 50, showLongTerm: true } as const;

/** For an "input": an ID number may end in X, which a keyboard of digits lacks. */
export const idNumberKeys = { keyboardType: 'ascii-capable' } as const;

/** Checks and sends the record; afterwards the files of removed photos are deleted. */
export const submitButton = (
  store: AnyRecord<'questions' | 'checkImageUrl' | 'isCanRequest' | 'submitEvent' | 'dealCatch'>,
  words: Words,
  more?: Pick<ButtonSpec, 'isShown' | 'testID'> & { readonly deletesImages?: boolean },
): ButtonSpec => ({
  text: words,
  type: 'main',
  questions: store.questions,
  checkImage: store.checkImageUrl,
  isCanRequest: store.isCanRequest,
  submit: store.submitEvent,
  dealCatch: store.dealCatch,
  deletesImages: true,
  ...more,
});
