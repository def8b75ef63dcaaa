import { observableRef, runInAction } from 'mobx';
import type { PageRequest } from 'kiv-app-basic-module/CommonListController';
import { CommonUtil } from '@/config/CommonUtil';
import { text } from '@/i18n/TranslateFactory';
import { isOutcomeUnknown } from '@/network/transformResult';
import { Toast } from '@/platform/toast';
import type { NewCarrier } from '@/services/auth/enterprise';
import { AuthApi } from '@/services/facades';

/** One search for enterprises that are to become carriers. */
export class SearchcarrierStore {
  @observableRef private accessor addedIds: readonly string[] = [];

  /** `dropShipId`: the shipper on whose behalf the plan is published, if any. */
  constructor(private readonly dropShipId: string | undefined) {}

  getCarrierList = async ({ page, queryKey, successCallback, failureCallback }: PageRequest<NewCarrier>) => {
    const pageSize = CommonUtil.PAGE_SIZE_TWENTY;
    const answer = await AuthApi.getEnterpriseService().getNoUseEnterpriseList.byKey({
      'Condition.Name': queryKey,
      'Condition.IsDai': !!this.dropShipId,
      'Condition.EnterpriseId': this.dropShipId,
      SkipCount: page * pageSize,
      MaxResultCount: pageSize,
    });
    if (answer) successCallback(answer.items, pageSize);
    else failureCallback();
  };

  isAdded({ id }: NewCarrier): boolean {
    return this.addedIds.includes(id);
  }

  /** Resolves with whether it has been added; the user knows of a failure. */
  async createAvailableCarrier({ id }: NewCarrier): Promise<boolean> {
    const body = { enterpriseID: id, belongEnterpriseId: this.dropShipId };
    try {
      await Toast.during(
        text('appLogisticsHint:toast.savingnow'),
        AuthApi.getEnterpriseService().createAvailableCarrier(body),
      );
    } catch (reason) {
      if (!isOutcomeUnknown(reason)) Toast.fail(text('appLogisticsHint:toast.failedtoadd'));
      return false;
    }
    runInAction(() => (this.addedIds = [...this.addedIds, id]));
    return true;
  }
}
