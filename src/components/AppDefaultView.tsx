import { DefaultEnum as BasicKind, DefaultView } from 'kiv-app-basic-module/DefaultView';
import { Images } from '@/config/pictures/images';
import { text } from '@/i18n/TranslateFactory';

export enum DefaultEnum {
  No_Network,
  No_Data,
  No_Message,
  No_Carrier_Order,
  No_Waybill_Order,
  No_Return_Order,
  No_Driver,
  No_Car,
}

/** Picture and title of each kind; a kind without a row is shown as a lost connection. */
const kinds = new Map([
  [DefaultEnum.No_Data, ['no_data', 'components.pic_75']],
  [DefaultEnum.No_Message, ['no_message', 'components.def_90']],
  [DefaultEnum.No_Carrier_Order, ['no_order', 'components.def_100']],
  [DefaultEnum.No_Waybill_Order, ['no_order', 'components.def_110']],
  [DefaultEnum.No_Return_Order, ['no_order', 'components.def_120']],
  [DefaultEnum.No_Driver, ['no_driver', 'components.def_130']],
  [DefaultEnum.No_Car, ['no_car', 'components.def_140']],
] as const);

/** Says what there is none of. */
export function AppDefaultView({ defaultConfig = {} }: { defaultConfig?: { readonly type?: DefaultEnum } }) {
  const kind = defaultConfig.type && kinds.get(defaultConfig.type);
  if (!kind) return <DefaultView defaultConfig={{ type: BasicKind.No_Network }} />;
  const [picture, title] = kind;
  return (
    <DefaultView
      defaultConfig={{
        type: BasicKind.CUSTROM,
        image: Images.default[picture],
        title: text(title),
      }}
    />
  );
}
