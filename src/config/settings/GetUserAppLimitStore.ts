/*
 * Holds which pages an account may open and which actions it may take there, filled from the
 * server's answer. One table maps the server's keys to field names, and the limit fields and their
 * types are derived from it. getUserAppLimit asks the service and passes each page to applyPage,
 * which writes only what the table knows. When a login ends, clearData puts the starting values
 * back into the one exported store.
 */
import { action } from 'mobx';
import { ApiTokenService } from '@/network/ApiTokenService';
import { onLoginEnd } from '@/network/loginSession';
import type { PageLimit } from '@/services/auth/account';
import { AuthApi } from '@/services/facades';
import { connectedStores } from '../connectedStores';
import { RoleEnum } from '../enums/account';
import { withFields } from './settingReadings';

/** Each page with what can be done on it: the server's limit point and the field that holds it. */
const limitPoints = {
  /** The shipper's plans */
  SourceOrderIndexForShipper: {
    'SourceOrderLimit.Create': 'SourceOrderLimitCreate',
    'SourceOrderLimit.Edit': 'SourceOrderLimitEdit',
    'SourceOrderLimit.Assign': 'SourceOrderLimitAssign',
    'SourceOrderLimit.Dispatch': 'SourceOrderLimitDispatch',
    'SourceOrderLimit.Scrabmle': 'SourceOrderLimitScrabmle',
    'SourceOrderLimit.Bidding': 'SourceOrderLimitBidding',
    'SourceOrderLimit.CloseScrabmle': 'SourceOrderLimitScrabmleClose',
    'SourceOrderLimit.CloseBidding': 'SourceOrderLimitBiddingClose',
  },
  /** Return receipts */
  ReceiptIndexForOrder: {
    'ReceiptLimit.UpdateStatusToShipperConfirm': 'ReceiptLimitUpdateStatusToShipperConfirm',
    'ReceiptLimit.UpdateStatusToShipperRefusing': 'ReceiptLimitUpdateStatusToShipperRefusing',
    'ReceiptLimit.UpdateStatusToCarrierConfirm': 'ReceiptLimitUpdateStatusToCarrierConfirm',
    'ReceiptLimit.UpdateStatusToCarrierRefusing': 'ReceiptLimitUpdateStatusToCarrierRefusing',
  },
  /** Carrier orders */
  TransportOrderIndexForOrder: {
    'CarrierOrderLimit.AcceptCarrierOrder': 'BillReviewLimitAcceptCarrierOrder',
    'CarrierOrderLimit.DisallowCarrierOrder': 'BillReviewLimitDisallowCarrierOrder',
    'CarrierOrderLimit.AssignConsignments': 'CarrierOrderLimitAssignConsignments',
    'CarrierOrderLimit.UpdateStatusToEnd': 'CarrierOrderLimitUpdateStatusToEnd',
    'BiddingLimit.Bidding': 'CarrierOrderLimitBidding',
    'CarrierOrderLimit.PublicOrder': 'CarrierOrderLimitPublicOrder',
    'CarrierOrderLimit.ClosePublicOrder': 'CarrierOrderLimitClosePublicOrder',
  },
  /** Waybills */
  ConsignmentIndexForOrder: {},
  /** Refused waybills */
  RefusedIsCar: {},
  RefusedIsCarDetails: {},
  ExceptionIndex: {
    'AbnormalLimit.DriverExceptionList': 'ExceptionDriverExceptionList',
    'AbnormalLimit.CarrierOrderList': 'ExceptionCarrierOrderList',
    'AbnormalLimit.ConsignmentList': 'ExceptionConsignmentList',
    'AbnormalLimit.UpdateExceptionToIgnore': 'UpdateExceptionToIgnore',
    'AbnormalLimit.UpdateExceptionToRebilling': 'UpdateExceptionToRebilling',
    'AbnormalLimit.UpdateExceptionToNoGoods': 'UpdateExceptionToNoGoods',
    'AbnormalLimit.UpdateExceptionToShipperConfirm': 'UpdateExceptionToShipperConfirm',
    'AbnormalLimit.UpdateStatusToBackout': 'UpdateStatusToBackout',
    'AbnormalLimit.AddCarrierAcceptance': 'AddCarrierAcceptance',
    'AbnormalLimit.UpdateConsignmentToCarrierBackout': 'UpdateConsignmentToCarrierBackout',
  },
} as const;

/**
 * The table is declared as const, so its field names stay literal types. A point added there
 * extends Limit, the list of limits and the starting values without a further edit.
 */
type LimitPoints = typeof limitPoints;
type Page = keyof LimitPoints;
type ValueOf<Points> = Points[keyof Points];
/**
 * A page or one of the fields under it. The values are looked up page by page because keyof on the
 * union of the tables would keep only the keys they share. A page with an empty table adds nothing
 * but its own name.
 */
type Limit = Page | { [Key in Page]: ValueOf<LimitPoints[Key]> }[Page];

/**
 * Only the table's own keys count, so an inherited name such as "toString" is no page.
 */
const isPage = (key: string): key is Page => Object.hasOwn(limitPoints, key);
/**
 * Each page is followed by its fields: ReceiptIndexForOrder gives five entries,
 * ConsignmentIndexForOrder just itself.
 */
const limits = Object.entries(limitPoints).flatMap(([page, points]) => [page, ...Object.values(points)]) as Limit[];

/**
 * The order matters: the entries after the spread override its undefined, so
 * SourceOrderIndexForShipper and CarrierOrderLimitBidding start as true until an answer says
 * otherwise.
 */
const nothingKnown = {
  /** What is not known counts as refused. */
  ...(Object.fromEntries(limits.map((limit) => [limit, undefined])) as Record<Limit, boolean | undefined>),
  SourceOrderIndexForShipper: true as boolean | undefined,
  CarrierOrderLimitBidding: true as boolean | undefined,
  /** These two come from the account's pattern set. */
  CarrierBidding: undefined as boolean | undefined,
  /** 1 opens the app on the order list. */
  ShipperAppFirstPage: 0,
};

/** Which pages the account may open and what it may do there. */
class UserAppLimits extends withFields(nothingKnown) {
  /**
   * Undefined until an answer names the page, and again after clearData.
   */
  get isHasChengYunLimit(): boolean | undefined {
    return this.TransportOrderIndexForOrder;
  }
  get isHasYunDanLimit(): boolean | undefined {
    return this.ConsignmentIndexForOrder;
  }
  get isHasHuiDanLimit(): boolean | undefined {
    return this.ReceiptIndexForOrder;
  }
  /** The account carries goods. */
  get isDeliverGoods(): boolean {
    // The role is read from the login store at each access, so clearData has no effect on it.
    const role = connectedStores.LoginStore.getAuthType();
    return role === RoleEnum.Carrier || role === RoleEnum.CarrierAndBroker;
  }
  /**
   * Carriers and brokers alike; a plain broker has orders without carrying goods.
   */
  get isHasOrder(): boolean {
    return this.isDeliverGoods || connectedStores.LoginStore.getAuthType() === RoleEnum.Broker;
  }

  /** The callback runs once the limits are in force; not when there is no login, nor when the request fails. */
  getUserAppLimit(callback?: () => void, errorCallback: (reason: unknown) => void = () => {}): void {
    // Without a token the error callback isn't called either.
    if (!ApiTokenService.getToken()) return;
    // One action covers all pages and the callback, so observers react once, after both. An answer
    // without pages changes no field but still runs the callback.
    const apply = action((pages?: readonly PageLimit[]) => {
      pages?.forEach((page) => this.applyPage(page));
      callback?.();
    });
    // The error callback is the second argument of then, so it hears of a failed request but not
    // of an error thrown while the answer is applied.
    AuthApi.getAccountService()
      .getUserAppLimit()
      .then((answer) => apply(answer?.pages), errorCallback);
  }

  /** What the answer doesn't name stays as it is. */
  @action applyPage({ pageKey = '', isHad, limitPoints: answered }: PageLimit): void {
    // A page that the table doesn't know is dropped with all its points; a missing key becomes an
    // empty string and ends here too.
    if (!isPage(pageKey)) return;
    this[pageKey] = isHad;
    const fields: Readonly<Record<string, Limit>> = limitPoints[pageKey];
    for (const { key = '', isHad: isAllowed } of answered ?? []) {
      // A point counts only under its own page: "BiddingLimit.Bidding" sets
      // CarrierOrderLimitBidding under TransportOrderIndexForOrder and is ignored under
      // ReceiptIndexForOrder.
      const field = fields[key];
      if (field) this[field] = isAllowed;
    }
  }

  /**
   * Overwrites the fields in place, so whoever holds the store sees the reset. The first page goes
   * back to 0 as well.
   */
  @action clearData(): void {
    Object.assign(this, nothingKnown);
  }
}

export const GetUserAppLimitStore = new UserAppLimits();

onLoginEnd(() => GetUserAppLimitStore.clearData());
