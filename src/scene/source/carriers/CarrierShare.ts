import { action, actionBound, observableRef } from 'mobx';
import { changeOpenFreight, type Freight, noFreight } from '@/config/money/freight';
import type { CarrierContact } from '@/services/auth/contact';
import type { AvailableEnterprise } from '@/services/bill/sourceOrder';
import { AuthApi } from '@/services/facades';
import type { Questions } from '@/stores/Questions';

/** What one chosen carrier is to carry, at which price, and whom to call there. */
export class CarrierShare {
  @observableRef accessor freight = noFreight;
  @observableRef accessor contactsList: readonly CarrierContact[] = [];
  @observableRef accessor contact: CarrierContact | undefined;

  /** `orgCode`: of the side that publishes, whose notes name the contacts. */
  constructor(
    readonly carrier: AvailableEnterprise,
    private readonly orgCode: string | undefined,
    private readonly questions: Questions,
  ) {}

  private get topic(): string {
    return `contacts of ${this.carrier.id}`;
  }

  @action change(change: Partial<Freight>): void {
    this.freight = changeOpenFreight(this.freight, change);
  }

  @actionBound chooseContact(contact: CarrierContact): void {
    this.contact = contact;
  }

  /** Chooses the one that was just added; else the choice stays, or begins with the first. */
  getContacts(added?: CarrierContact): Promise<boolean> {
    const request = () =>
      AuthApi.getOurContactServiceProxy().getList.byKey({
        'Condition.EnterpriseId': this.carrier.id,
        'Condition.DaiOrgCoee': this.orgCode,
        SkipCount: 0,
        MaxResultCount: 1000,
      });
    if (added) this.contact = added;
    return this.questions.ask(this.topic, request, (page) => {
      const list = (this.contactsList = page?.items ?? []);
      const like = (one?: CarrierContact) =>
        one && list.find(({ contacts, mobileNo }) => contacts === one.contacts && mobileNo === one.mobileNo);
      this.contact = like(added) ?? like(this.contact) ?? this.contact ?? list[0];
    });
  }

  awaitContacts = () => this.questions.awaiting(this.topic);

  dropContacts = () => this.questions.drop(this.topic);
}
