/*
 * Provides the choice lists that forms share: organisations, banks, and types of qualification and
 * certificate. getOperatorList asks for the organisation tree and the login area side by side, and
 * the default organisation is computed from whatever both have left in the store, in either order
 * of arrival.
 */
import { action, computed, observable, observableRef } from 'mobx';
import { text } from '@/i18n/TranslateFactory';
import { noneIfRefused } from '@/network/refusals';
import { allOf, take } from '@/network/take';
import type { OperatingOrganisation, OrganisationTree } from '@/services/auth/enterprise';
import { AuthApi } from '@/services/facades';
import { QualificationTypeEnum } from '../enums/drivers';
import { CertificateTypeEnum } from '../enums/ships';

/** The newest organisation of the province in which the user logged in, else the first. */
function chooseByArea(organisations: readonly OperatingOrganisation[], loginArea: string) {
  // "四川省-成都市" gives "四川省", which has to occur in the login area. An empty province is ruled out
  // first, since every string includes the empty one.
  const local = organisations.filter(({ areaName }) => {
    const province = areaName?.split('-', 1)[0];
    return province && loginArea.includes(province);
  });
  // Dates are compared as text, newest first, and a missing one goes last. Sorting in place is
  // harmless to the store's list because filter has made a new array.
  const [newest] = local.sort((a, b) => (b.createTime ?? '').localeCompare(a.createTime ?? ''));
  return newest ?? organisations[0];
}

/** The choice lists that forms share. */
class PickerData {
  /** The operating organisations as the server nests them. */
  @observableRef accessor organizeList: OrganisationTree | undefined;
  /** The platform's own organisation, then those right below it. */
  @observableRef accessor operatorList: readonly OperatingOrganisation[] = [];
  /** Where the user has logged in; absent until that is known. */
  @observable accessor loginArea: string | undefined;
  @observableRef accessor bankList: readonly { bankNumber: number; bankName: string; bankTips: string }[] | undefined;

  /** The organisation that a new certification begins with. */
  @computed get defaultOperatorItem(): OperatingOrganisation | undefined {
    // An empty area is a known one: it matches no province and leads to the first organisation.
    return this.loginArea === undefined ? undefined : chooseByArea(this.operatorList, this.loginArea);
  }

  /**
   * A getter, so the texts are looked up at each access.
   */
  get qualificationTypeList() {
    return [
      { name: text('stores.pic_86'), id: QualificationTypeEnum.Jyxdlhwys },
      { name: text('stores.pic_87'), id: QualificationTypeEnum.Dlwxhwys },
      { name: text('stores.pic_88'), id: QualificationTypeEnum.Qt },
      { name: text('stores.dis_164'), id: QualificationTypeEnum.Wu },
    ];
  }

  get certificateNoTypeList() {
    return [
      { name: text('stores.pic_93'), id: CertificateTypeEnum.一 },
      { name: text('stores.pic_94'), id: CertificateTypeEnum.二 },
      { name: text('stores.pic_95'), id: CertificateTypeEnum.三 },
    ];
  }

  /**
   * The banks are there at once; the returned promise stands for the organisations and the login
   * area.
   */
  getDataDictionaries() {
    this.getBankList();
    return this.getOperatorList();
  }

  getOperatorList() {
    return allOf(
      take(AuthApi.getEnterpriseService().getOperatorList(true), (tree) => {
        this.organizeList = tree;
        const root = tree?.nodes?.[0];
        // Without a first organisation the old list stays, though organizeList is replaced. The
        // root is copied, so its children remain in the tree.
        if (root) this.operatorList = [{ ...root, childrens: [] }, ...(root.childrens ?? [])];
      }),
      take(AuthApi.getLoginService().getLoginArea().catch(noneIfRefused), (area) => (this.loginArea = area ?? '')),
    );
  }

  /**
   * The callback runs before this method returns.
   */
  @action getBankList(callback?: () => void) {
    const bankTips = text('stores.pic_61');
    this.bankList = [
      { bankNumber: 6793, bankName: text('stores.pic_60'), bankTips },
      { bankNumber: 3824, bankName: text('stores.pic_67'), bankTips },
      { bankNumber: 5869, bankName: text('stores.pic_74'), bankTips },
    ];
    callback?.();
  }
}

export const PickerDataStore = new PickerData();
