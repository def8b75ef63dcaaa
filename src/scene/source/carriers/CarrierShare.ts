import { action, actionBound, observableRef, runInAction } from 'mobx';
import { changeFreight, type Freight } from '@/config/money/freight';
import type { CarrierContact } from '@/services/auth/contact';
import type { AvailableEnterprise } from '@/services/bill/sourceOrder';
import { AuthApi } from '@/services/facades';

/** What one chosen carrier is to carry, at which price, and whom to call there. */
export class CarrierShare {
  @observableRef accessor freight: Freight = { quantity: '', price: '', total: '' };
  /** Absent until they have come. */
  @observableRef accessor contactsList: readonly CarrierContact[] | undefined;
  @observableRef accessor contact: CarrierContact | undefined;

  private latest?: object;

  /** `orgCode`: of the side that publishes, whose notes name the contacts. */
  constructor(
    readonly carrier: AvailableEnterprise,
    private readonly orgCode: string | undefined,
  ) {}

  @action change(change: Partial<Freight>): void {
    this.freight = changeFreight(this.freight, change);
  }

  @actionBound chooseContact(contact: CarrierContact): void {
    this.contact = contact;
  }

  /** Chooses the one that was just added; else the choice stays, or begins with the first. */
  async getContacts(added?: CarrierContact): Promise<void> {
    const request = (this.latest = AuthApi.getOurContactServiceProxy().getList.byKey({
      'Condition.EnterpriseId': this.carrier.id,
      'Condition.DaiOrgCoee': this.orgCode,
      SkipCount: 0,
      MaxResultCount: 1000,
    }));
    const list = await request.then(
      (page) => page?.items ?? [],
      () => undefined,
    );
    if (!list || request !== this.latest) return;
    const like = (one?: CarrierContact) =>
      one && list.find(({ contacts, mobileNo }) => contacts === one.contacts && mobileNo === one.mobileNo);
    runInAction(() => {
      this.contactsList = list;
      this.contact = like(added) ?? like(this.contact) ?? this.contact ?? list[0];
    });
  }
}
