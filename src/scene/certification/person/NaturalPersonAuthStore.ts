import { observable } from 'mobx';
import { filledFrom, type RecordVisit } from '@/components/certification/CertificationRecord';
import type { Effects, Readings } from '@/components/certification/tables';
import { KIVScope } from '@/config/enums/account';
import { EnterpriseAuthTypeEnum } from '@/config/enums/certification';
import { TimeUtil } from '@/config/time/TimeUtil';
import type { NaturalPersonCertification } from '@/services/auth/enterprise';
import { AuthApi } from '@/services/facades';
import { NIL_GUID } from '@/services/nilGuid';
import { AuthStore } from '@/stores/certification/AuthStore';
import { Application, blankApplication, dayOf, type ApplicationProps } from '../Application';
import { idCardBack, idCardFront } from '@/components/certification/idCard';

type Person = NaturalPersonCertification;

const enterpriseAuthType = EnterpriseAuthTypeEnum.ShipperInNaturalPerson;

/** A private person who ships. */
export class NaturalPersonAuthStore extends Application<Person> {
  /** Only shown: the account has taken it when it was registered. */
  @observable accessor recommendCode = '';

  protected readonly photos = [
    {
      ...idCardFront,
      setting: 'naturalPersonIdCardPhotoA',
      title: 'stores.nat_71',
      missing: 'appLogisticsHint:toast.picturefrontofyouridcard',
      scope: KIVScope.ShipperRegister,
    },
    {
      ...idCardBack,
      setting: 'naturalPersonIdCardPhotoB',
      title: 'stores.nat_85',
      missing: 'appLogisticsHint:toast.picturefrontofyouridreversecard',
      scope: KIVScope.ShipperRegister,
    },
  ] as const;

  protected override readonly readings: Readings<Person> = {
    IdcardFront: ({ name, id }) => ({ name, legalpersonIDNo: id }),
    IdcardBack: ({ valid_to }) => ({ legalpersonIdCardEndTime: TimeUtil.dateIsValid(valid_to) }),
  };

  protected override readonly effects: Effects<Person> = {
    // The server has this day as 2030-1-5.
    legalpersonIdCardEndTime: (day) => ({ legalpersonIdCardEndTime: day.replace(/-0/g, '-') }),
    idCardSide: () => this.emptyEnded('legalpersonIdCardEndTime'),
  };

  constructor(visit: RecordVisit, { isFromAuth }: ApplicationProps) {
    const held = isFromAuth ? undefined : AuthStore.authData;
    const blank = blankApplication();
    const record = filledFrom<Person>(
      { ...blank, enterpriseAuthType, loginAccountName: blank.contactPhone, roleId: '' },
      held?.enterpriseDetail,
      held?.shipperDetail,
    );
    super(
      visit,
      { ...record, enterpriseAuthType, legalpersonIdCardEndTime: dayOf(record.legalpersonIdCardEndTime) },
      held?.enterpriseDetail?.enterpriseAuthType === enterpriseAuthType,
    );
  }

  override fetchData(): void {
    super.fetchData();
    void this.questions.ask(
      'promoter code',
      () => AuthApi.getPromoterService().getCodeByAcceptedAccountId(),
      (code) => (this.recommendCode = code ?? ''),
    );
  }

  protected request(record: Person) {
    const service = AuthApi.getEnterpriseService();
    return this.isUpdateAuth
      ? service.reSubmitNaturalPerson({ ...record, roleId: NIL_GUID })
      : service.submitNaturalPerson(record);
  }
}
