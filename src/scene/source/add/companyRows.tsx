import { idNumberKeys } from '@/components/certification/certificationRows';
import { alike, fieldsOf, row } from '@/components/form/row';
import { IconButton } from '@/components/form/rows/IconButton';
import type { RegionChoice } from '@/components/region/RegionRow';
import { TestSource } from '@/components/TestIds';
import { ContactUnitTypeEnum, StockFormTypeEnum } from '@/config/enums/contacts';
import { Images } from '@/config/pictures/images';
import { Regular } from '@/config/rules/Regular';
import { BusinessSettingStore } from '@/config/settings/BusinessSettingStore';
import { ServerConfigStore } from '@/config/settings/ServerConfigStore';
import { text } from '@/i18n/TranslateFactory';
import { mayReadContacts, type ContactEntry } from '@/platform/contacts';
import { Actions } from '@/platform/router';
import { AuthFieldSettingStore as settings } from '@/stores/certification/AuthFieldSettingStore';
import { AddType, type AddCompanyStore } from './AddCompanyStore';

const storageTexts = {
  [StockFormTypeEnum.None]: 'source.add_73',
  [StockFormTypeEnum.Create]: 'source.add_74',
  [StockFormTypeEnum.ChangeRoom]: 'source.add_75',
  [StockFormTypeEnum.ChangeArea]: 'source.add_76',
} as const;

/** Nobody could fill a locked row, so only an open one must be. */
const openWhile = (isOpen: () => boolean) => ({ editable: isOpen, isRequired: isOpen, labelWidth: 104 });

/** What the map is to hear of. */
interface MapListener {
  onRegion: (region: RegionChoice) => void;
  onShortAddress: () => void;
}

export function companyRows(store: AddCompanyStore, { onRegion, onShortAddress }: MapListener) {
  const field = fieldsOf(() => store.fields, store.change);
  const isNew = () => store.addType === AddType.Unit;
  const linksTo = (...links: StockFormTypeEnum[]) => links.includes(store.fields.storageConfig);

  const takeContact = ({ familyName, givenName, phoneNumbers }: ContactEntry) =>
    store.setContactInfo(familyName + givenName, phoneNumbers[0]?.number);
  const getAdd = async () => (await mayReadContacts()) && Actions.open('MailList', { itemClick: takeContact });

  return [
    ...alike(openWhile(isNew), [
      row('picker', {
        ...field('privateCompany'),
        label: 'source.add_243',
        placeholder: 'source.add_246',
        isShown: () => isNew() && BusinessSettingStore.storeObj.PrivateCompany,
        entries: [true, false],
        text: (isPrivate) => text(isPrivate ? 'source.add_247' : 'source.add_247_1'),
      }),
      row('input', {
        ...field('name'),
        label: store.companyType === ContactUnitTypeEnum.Receivor ? 'source.sou_359' : 'source.sou_252',
        placeholder: 'source.add_260',
        maxLength: 50,
      }),
      row('input', {
        ...field('idCardNo'),
        ...idNumberKeys,
        label: 'source.add_267',
        placeholder: 'source.cre_383',
        isShown: () => settings.IdCardNo.isRequired && (isNew() || store.fields.idCardNo),
        maxLength: 20,
        multiline: true,
        regular: Regular.creditCodeNoTip,
      }),
    ]),
    ...alike(
      openWhile(() => !store.conectFlag),
      [
        row('input', {
          ...field('companyConect'),
          label: 'source.add_278',
          placeholder: 'source.add_282',
          maxLength: 20,
          endView: () =>
            !store.conectFlag && (
              <IconButton label={text('message.mai_147')} icon={Images.common.icon_add} onPress={getAdd} />
            ),
        }),
        row('input', {
          ...field('companyPhone'),
          serverName: 'mobileNo',
          label: 'source.add_226',
          placeholder: 'source.add_230',
          isShown: () => settings.PhoneNumber.isRequired,
          keyboardType: 'numeric',
          maxLength: () => settings.PhoneNumber.maxLength || 20,
          regular: (typed) => settings.getInputIngPhoneRegExp()?.(typed) ?? true,
        }),
      ],
    ),
    ...alike(
      openWhile(() => !store.addressFlag),
      [
        row('pickerAddr', {
          name: 'zone',
          testID: TestSource.address,
          label: 'source.upd_166',
          placeholder: 'source.upd_168',
          isShown: () => store.hasAddresses,
          value: () => store.regionNames,
          onChange: onRegion,
        }),
        row('input', {
          ...field('shortAddress'),
          label: 'source.add_304',
          placeholder: 'source.add_307',
          isShown: () => store.hasAddresses && ServerConfigStore.isShowShortArea,
          maxLength: 9,
          regular: Regular.shortAddress,
          onBlurText: onShortAddress,
        }),
      ],
    ),
    ...alike({ ...openWhile(isNew), isShown: () => isNew() && store.hasAddresses && ServerConfigStore.isOpenStorage }, [
      row('picker', {
        ...field('storageConfig'),
        label: 'source.add_327',
        placeholder: 'source.add_330',
        entries: Object.values(StockFormTypeEnum),
        text: (link) => text(storageTexts[link]),
      }),
      row('picker', {
        name: 'warehouseConfig',
        label: 'source.add_338',
        placeholder: 'source.add_341',
        isShown: () => linksTo(StockFormTypeEnum.ChangeRoom, StockFormTypeEnum.ChangeArea),
        entries: () => store.warehouseConfigList,
        awaitEntries: () => store.questions.awaiting('warehouses'),
        value: () => store.warehouseConfig,
        onChange: store.chooseWarehouse,
      }),
      row('picker', {
        ...field('reservoirAreaConfig'),
        label: 'source.add_349',
        placeholder: 'source.add_352',
        isShown: () => linksTo(StockFormTypeEnum.ChangeArea),
        entries: () => store.reservoirAreaConfigList,
        awaitEntries: () => store.questions.awaiting('areas'),
      }),
    ]),
  ];
}
