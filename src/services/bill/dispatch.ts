import type { AgreementStatus } from '@/config/enums/agreements';
import type { VehiclesType } from '@/config/enums/cars';
import type { GoodsUnitTypeEnum, TransportPriceTypeEnum } from '@/config/enums/goods';
import type { SettleAccountPayWayEnum } from '@/config/enums/settlement';
import type { ConsignmentDataFrom } from '@/config/enums/waybills';
import type { OrderContainer, Quantity } from './order';

export interface PrePayment {
  dataFrom?: ConsignmentDataFrom;
  payWay: SettleAccountPayWayEnum;
  splitPoint?: string;
  payDate: string;
  bankTradeNo: string;
  remark: string;
  payWayCode?: string;
  isNeedPlatformHelpPay: boolean;
  isUseBalancePay?: boolean;
  /** The digest of the pay password, never the password. */
  payPassword?: string;
}

export interface TruckAssignment {
  isPrePay: boolean;
  preMoney: number;
  splitPoint?: string;
  total: number;
  planQty: number;
  price: number;
  priceUnit?: TransportPriceTypeEnum;
  driverId: string;
  driverName: string;
  driverMobileNo: string;
  deputyDriverId: string;
  deputyDriverName: string;
  deputyDriverMobileNo: string;
  carId: string;
  carType: string;
  plateNumber: string;
  trailerCarId: string;
  trailerPlateNumber: string;
  vehiclesType: VehiclesType;
  containerList: OrderContainer[];
  comment: string;
  /** The whole record of the fleet captain, or an empty text. */
  carCaptain: object | '';
  driverTeamId: string;
  driverTeamName: string;
  driverTeamTel: string;
  realReceiverId?: string;
  realReceiverName?: string;
  publishUnitType?: GoodsUnitTypeEnum;
}

export interface Dispatch {
  id: string;
  sourceOrderId: string;
  truckList: TruckAssignment[];
  prePayInfo: PrePayment | null;
  carrierId?: string;
}

/** A payment that a web page of the bank has to complete. */
export interface PaymentOutcome {
  redirectUrl?: string;
}

export interface CarrierAllocation {
  carrierId: string;
  carrierName: string;
  carrierTel: string;
  carrierContacts: string;
  carrierOrgcode?: string;
  planQty: Quantity;
  unitType: GoodsUnitTypeEnum;
  price: Quantity;
  priceUnit: TransportPriceTypeEnum;
  total: Quantity;
  comment: string;
  summary: string;
}

/** Hands a plan, or the carrier order `billId` under it, to carriers. */
export interface CarrierAssignment {
  sourceOrderId: string;
  billId?: string;
  carrierInfoList: CarrierAllocation[];
  agreementStatus?: AgreementStatus;
}
