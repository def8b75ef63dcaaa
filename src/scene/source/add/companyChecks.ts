import { demand } from '@/components/form/demand';
import type { MapPlace } from '@/components/map/addressHelpers';
import type { RegionChoice } from '@/components/region/RegionRow';
import type { StockFormTypeEnum } from '@/config/enums/contacts';
import { Regular } from '@/config/rules/Regular';
import { BusinessSettingStore } from '@/config/settings/BusinessSettingStore';
import type { TextKey } from '@/i18n/builtInTexts';
import type { WarehouseArea } from '@/services/auth/stockRoom';
import { AuthFieldSettingStore as settings } from '@/stores/certification/AuthFieldSettingStore';

export interface CompanyFields {
  privateCompany?: boolean;
  name: string;
  idCardNo: string;
  companyConect: string;
  companyPhone: string;
  shortAddress: string;
  storageConfig: StockFormTypeEnum;
  reservoirAreaConfig?: WarehouseArea;
}

/** A unit as it has been entered. Each check answers whether its part is sound, and has told the user if not. */
interface Entered {
  readonly fields: CompanyFields;
  readonly region: RegionChoice | undefined;
  readonly place: Pick<MapPlace, 'address' | 'longitude' | 'latitude'> | undefined;
}

export const checkUnit = ({ fields: { privateCompany, name, idCardNo } }: Entered): boolean =>
  demand(
    !BusinessSettingStore.storeObj.PrivateCompany || privateCompany !== undefined,
    'appLogisticsHint:toast.pleasechoosewhetherprivate',
  ) &&
  Regular.chineseCompany(name) &&
  ((!idCardNo && !settings.IdCardNo.isRequired) || Regular.creditCode(idCardNo));

export const checkContact = ({ fields: { companyConect, companyPhone } }: Entered): boolean =>
  demand(Regular.name(companyConect), 'appLogisticsHint:toast.contactpersonreg') &&
  (!settings.PhoneNumber.isRequired ||
    (demand(companyPhone !== '', 'appLogisticsHint:toast.pleaseentercontactphonenumber') &&
      settings.check(settings.PhoneNumber, companyPhone)));

const addressCheck =
  (noRegion: TextKey, noAddress: TextKey) =>
  ({ fields: { shortAddress }, region, place }: Entered): boolean => {
    const isFree = !settings.AreaName.isRequired;
    const hasRegion = [region?.province, region?.city, region?.district].every((part) => part?.id && part.name);
    const { address = '', longitude, latitude } = place ?? {};
    return (
      demand(isFree || hasRegion, noRegion) &&
      demand(isFree || (address.length >= 2 && address.length <= 256), noAddress) &&
      demand(!shortAddress || Regular.checkShortAddress(shortAddress), 'appLogisticsHint:toast.addressabbreviation') &&
      demand(isFree || !!(longitude && latitude), 'appLogisticsHint:toast.addresspositioninginformationiswrong')
    );
  };

/** The first address of a new unit. */
export const checkUnitAddress = addressCheck(
  'appLogisticsHint:toast.regionaldataerror',
  'appLogisticsHint:toast.pleasecompleteaddressinformation',
);

export const checkAddress = addressCheck(
  'appLogisticsHint:toast.pleaseselectcorrectaddress',
  'appLogisticsHint:toast.detailedaddressreg',
);
