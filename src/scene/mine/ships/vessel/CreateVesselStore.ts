/*
 * Holds the record behind the ship form and sends it. recordOf starts it, either from defaults and
 * the login for a new ship or from loaded data. The titles, photos and firstChecks are handed to
 * ShippingRecord as protected fields, and send picks the create or the update request. The load
 * limit comes from the global settings, which may still be on their way when a ship is checked.
 */
import { filledFrom, type RecordVisit } from '@/components/certification/CertificationRecord';
import type { Check } from '@/components/certification/tables';
import { CameraMantleType } from '@/components/photo/CameraMantleType';
import { AuditState } from '@/config/enums/certification';
import {
  CockpitTypeEnum,
  SealingEquipmentTypeEnum,
  ShipAscriptionTypeEnum,
  ShipCreateChannelEnum,
  ShipTypeEnum,
} from '@/config/enums/ships';
import { Images } from '@/config/pictures/images';
import { GlobalData } from '@/config/settings/GlobalData';
import { text } from '@/i18n/TranslateFactory';
import { isSure } from '@/network/take';
import { Toast } from '@/platform/toast';
import type { ShipDetail, ShipRecord } from '@/services/auth/ship';
import { ShipApi } from '@/services/facades';
import { LoginStore } from '@/stores/account/LoginStore';
import { AuthFieldSettingStore } from '@/stores/certification/AuthFieldSettingStore';
import { ShippingRecord, type ShippingFormProps } from '../ShippingRecord';

/**
 * A function rather than a constant, so the names are looked up on each call and not once at
 * import.
 */
export const shipTypeList = () => [
  { name: text('stores.cre_70'), id: ShipTypeEnum.Distribution },
  { name: text('stores.cre_71'), id: ShipTypeEnum.OriginalTanker },
  { name: text('stores.cre_72'), id: ShipTypeEnum.DryBulkCarrier },
];

const initAuthData: ShipRecord = {
  id: '',
  auditState: AuditState.None,
  refuseInfo: '',
  isDetails: false,
  isBelongLogin: false,
  ascriptionTypeName: '',
  parentId: '',
  orgcodeName: '',
  shipNumber: '',
  shipName: '',
  englishShipName: '',
  shipType: ShipTypeEnum.None,
  shipTypeName: '',
  tripartiteId: '',
  imo: '',
  recordingNumber: '',
  shipCertificateUrl: '',
  shipProjectUrl: '',
  certificateEnTime: '',
  customAttachment: [],
};

/** What no row of the form edits: a loaded ship keeps its own. */
const newShip = {
  createChannel: ShipCreateChannelEnum.EnterpriseAPP,
  ascriptionType: ShipAscriptionTypeEnum.Enterprise,
  sealingEquipmentType: SealingEquipmentTypeEnum.None,
  cockpitType: CockpitTypeEnum.Front,
  hasMonitor: false,
  hasHole: false,
};

function recordOf(data: ShipDetail | undefined): ShipRecord {
  const { enterpriseId: ascriptionEnterpriseID, orgName: ascriptionName, orgCode: orgcode } = LoginStore.userInfo;
  // A new ship gets newShip's defaults and belongs to the enterprise that is logged in.
  if (!data) return { ...initAuthData, ...newShip, ascriptionEnterpriseID, ascriptionName, orgcode };
  const shipTypeName = shipTypeList().find(({ id }) => id === data.shipType)?.name ?? '';
  // newShip is left out on purpose of the rule above: a loaded ship without a cockpitType keeps
  // undefined and isn't turned into 'front'. A type that isn't in the list gets an empty name.
  return filledFrom(initAuthData, data, { shipTypeName });
}

/** A load that is no number is left to its row. A limit that hasn't come yet refuses nothing. */
function checkLoad({ loadCapacity }: ShipRecord): boolean {
  const limit = GlobalData.getVessetMaximumTonnage();
  const tons = Number(loadCapacity);
  // With a limit of 5000, '5001' is refused and '5000' passes. An empty text becomes 0 and is
  // refused. A load that was never set becomes NaN, for which both comparisons are false, so it
  // passes on to its row. isSure guards the upper limit alone; a load of 0 or less is refused even
  // before the settings are there.
  const isWrong =
    !!AuthFieldSettingStore.LoadCapacity.isRequired && (tons <= 0 || (tons > limit && isSure('settings')));
  if (isWrong) Toast.info(text('appLogisticsHint:toast.loadlimit', { num: limit }));
  return !isWrong;
}

const page = { picture: Images.ship_certificate, outline: CameraMantleType.ChapterJust };

/** A ship that the enterprise creates, corrects or views. */
export class CreateVesselStore extends ShippingRecord<ShipRecord> {
  protected readonly titles = {
    create: 'stores.cre_120_2',
    edit: 'stores.cre_120_1',
    details: 'stores.cre_120',
  } as const;

  protected readonly photos = [
    {
      ...page,
      field: 'shipCertificateUrl',
      title: 'stores.cre_202',
      missing: 'appLogisticsHint:toast.shipinspectioncertificate',
    },
    {
      ...page,
      field: 'shipProjectUrl',
      title: 'stores.cre_210',
      missing: 'appLogisticsHint:toast.mainitemsofshipinspection',
    },
  ] as const;

  /**
   * Counts towards checkImageUrl: a ship with both photos still fails there when its load is too
   * large.
   */
  protected override readonly firstChecks: readonly Check<ShipRecord>[] = [checkLoad];

  /**
   * recordOf runs before super, so it can't use the instance and is a plain function. The fields
   * above are set after super returns, so the base constructor can't read them yet.
   */
  constructor(visit: RecordVisit, props: ShippingFormProps<ShipDetail>) {
    super(visit, recordOf(props.data), props);
  }

  protected send(ship: ShipRecord) {
    const service = ShipApi.getShipService();
    return this.isUpdateAuth ? service.updateShipInfo(ship) : service.createShip(ship);
  }
}
