/*
 * Holds the record of one ship owner while it is created, corrected or viewed, and sends it to the
 * server. `recordOf` prepares the record from the props, photos of the ID card fill in fields
 * through `readings`, and `effects` adjusts fields that depend on another. `send` then creates or
 * updates the owner, and the base class reports the success, has the list refreshed and closes the
 * form. Dates are kept as text and parsed only for comparison.
 */
import { filledFrom, type RecordVisit } from '@/components/certification/CertificationRecord';
import type { Effects, Readings } from '@/components/certification/tables';
import { idCardBack, idCardFront } from '@/components/certification/idCard';
import { AuditState } from '@/config/enums/certification';
import { DriverCreateChannel, Sex } from '@/config/enums/drivers';
import { CertificateTypeEnum, ShipOwnerAscriptionType } from '@/config/enums/ships';
import { TimeUtil } from '@/config/time/TimeUtil';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { readTime } from '@/platform/chinaTime';
import type { ShipOwnerDetail, ShipOwnerRecord } from '@/services/auth/shipOwner';
import { ShipApi } from '@/services/facades';
import { LoginStore } from '@/stores/account/LoginStore';
import { ShippingRecord, type ShippingFormProps } from '../ShippingRecord';

/**
 * Two certificate classes share these four jobs.
 */
const smallCrew = ['stores.cre_332', 'stores.cre_334', 'stores.cre_332_4', 'stores.cre_334_1'] as const;

/** The jobs that each class of certificate qualifies for. */
const jobs: Readonly<Partial<Record<ShipOwnerRecord['certificateType'], readonly TextKey[]>>> = {
  [CertificateTypeEnum.一]: [
    'stores.cre_332',
    'stores.cre_332_1',
    'stores.cre_332_2',
    'stores.cre_332_3',
    'stores.cre_332_4',
    'stores.cre_332_5',
  ],
  [CertificateTypeEnum.二]: smallCrew,
  [CertificateTypeEnum.三]: smallCrew,
};

/**
 * The blank record: a new owner starts from it, and a loaded one is filled into it.
 */
const initAuthData: ShipOwnerRecord = {
  id: '',
  auditState: AuditState.None,
  refuseInfo: '',
  isDetails: false,
  isBelongLogin: false,
  ascriptionName: '',
  loginAccountName: '',
  name: '',
  sex: Sex.None,
  sexName: '',
  idNo: '',
  idNoFaceURL: '',
  idNoBackURL: '',
  idCardStrTime: '',
  idCardEndTime: '',
  certificateNo: '',
  authority: '',
  certificateType: '',
  jobCategoryName: '',
  qianFaStrDate: '',
  qianFaEndDate: '',
  customAttachment: [],
};

/** A loaded owner keeps its own. */
const newOwner = {
  createChannel: DriverCreateChannel.EnterpriseAPP,
  ascriptionType: ShipOwnerAscriptionType.Enterprise,
};

function recordOf(data: ShipOwnerDetail | undefined): ShipOwnerRecord {
  // Without data it is a new owner, who is assigned to the enterprise of the logged-in user.
  if (!data) {
    const { enterpriseId: ascriptionEnterpriseID, orgCode: ascriptionEnterpriseOrgCode } = LoginStore.userInfo;
    return { ...initAuthData, ...newOwner, ascriptionEnterpriseID, ascriptionEnterpriseOrgCode };
  }
  // The form shows the server's `_Str` dates and `sex_Text`, not the raw fields; a missing date
  // becomes empty text.
  return filledFrom(initAuthData, data, {
    sexName: data.sex_Text,
    idCardStrTime: data.idCardStrTime_Str ?? '',
    idCardEndTime: data.idCardEndTime_Str ?? '',
    qianFaStrDate: data.qianFaStrDate_Str ?? '',
    qianFaEndDate: data.qianFaEndDate_Str ?? '',
  });
}

/** Whether the server or a photo wrote it as 2016-3-5, 2016年3月5日 or 2016-03-05; no time where there is none. */
const dayOf = (date: string) => readTime(TimeUtil.handleRegisterTime(date));

/** A ship owner whom the enterprise creates, corrects or views. */
export class CreateShipownerStore extends ShippingRecord<ShipOwnerRecord> {
  /**
   * `as const` keeps the literal types, without which the texts would widen to `string` and no
   * longer fit `TextKey`.
   */
  protected readonly titles = {
    create: 'stores.cre_103_2',
    edit: 'stores.cre_103_1',
    details: 'stores.cre_103',
  } as const;

  /**
   * Each entry names the record field for its photo and the message for when it is missing.
   */
  protected readonly photos = [
    { ...idCardFront, field: 'idNoFaceURL', title: 'stores.cre_172', missing: 'appLogisticsHint:toast.driveridcard' },
    {
      ...idCardBack,
      field: 'idNoBackURL',
      title: 'stores.cre_184',
      missing: 'appLogisticsHint:toast.reversedriveridcard',
    },
  ] as const;

  protected override readonly readings: Readings<ShipOwnerRecord> = {
    // The `id` read from the card is the ID number, not the record's own `id`.
    IdcardFront: ({ name, id }) => ({ name, idNo: id }),
    IdcardBack: ({ valid_from, valid_to }) => {
      // A day that can't be read must not be left over from another card.
      this.set({ idCardStrTime: '', idCardEndTime: '' });
      return { idCardStrTime: TimeUtil.dateIsValid(valid_from), idCardEndTime: TimeUtil.dateIsValid(valid_to) };
    },
  };

  /**
   * Maps a field to the changes that its own change brings about in others.
   */
  protected override readonly effects: Effects<ShipOwnerRecord> = {
    // The job has to be chosen again, since the new class may not qualify for the old one.
    certificateType: () => ({ jobCategoryName: '' }),
  };

  constructor(visit: RecordVisit, props: ShippingFormProps<ShipOwnerDetail>) {
    // `recordOf` stands outside the class because its result is needed for the `super` call,
    // before `this` may be used.
    super(visit, recordOf(props.data), props);
  }

  get positionQualificationList(): string[] {
    // A type without an entry in `jobs`, including one not chosen yet, gives an empty list.
    return jobs[this.authData.certificateType]?.map((job) => text(job)) ?? [];
  }

  /** The ID card ends after it begins; a missing day fails. */
  checkTime = (end: string): boolean => dayOf(end).isAfter(dayOf(this.authData.idCardStrTime));

  protected send(owner: ShipOwnerRecord) {
    const service = ShipApi.getShipOwnerService();
    // An owner passed in through `props.data` is updated; otherwise a new one is created.
    return this.isUpdateAuth ? service.updateAppShipOwner(owner) : service.craeteShipOwner(owner);
  }
}
