import { alike, row } from '@/components/form/row';
import { TestSource } from '@/components/TestIds';
import { decimal } from '@/config/money/decimal';
import { Regular } from '@/config/rules/Regular';
import { ServerConfigStore } from '@/config/settings/ServerConfigStore';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { Actions } from '@/platform/router';
import type { ContactUnit } from '@/services/auth/contact';
import { AuthFieldSettingStore } from '@/stores/certification/AuthFieldSettingStore';
import type { PlanDraft } from '@/stores/source/planForm/PlanDraft';
import { PLATFORM_ORG, type PlanSide } from '@/stores/source/planForm/PlanSide';
import { addButton, mayAdd } from './endViews';
import { MUST } from './publishingRows';

const sides = {
  delivery: {
    block: 'orderDelivery',
    testID: TestSource.deliverUnit,
    adderID: undefined,
    label: 'source.sou_252',
    placeholder: 'source.sou_256',
    noAddress: 'source.sou_322',
    chooseAddress: 'appLogisticsHint:toast.pickupunitaddress',
    radiusHint: 'source.sou_346',
  },
  receivor: {
    block: 'orderReceiving',
    testID: TestSource.receiveUnit,
    // Its place among the receivers, of which a plan has one.
    adderID: `${TestSource.addReceiveUnit}0`,
    label: 'source.sou_359',
    placeholder: 'source.sou_363',
    noAddress: 'source.sou_428',
    chooseAddress: 'appLogisticsHint:toast.deliveryunitaddress',
    radiusHint: 'source.sou_452',
  },
} as const;

/** Whether a typed number is above 0 and no more than `most`. */
export const isUpTo = (most: number) => (typed: string) => decimal(typed).gt(0) && decimal(typed).lte(most);

/** One end of the way: unit, address, warehouse, contact, radius. */
export function sideRows(draft: PlanDraft, side: PlanSide) {
  const { block, testID, adderID, label, placeholder, noAddress, chooseAddress, radiusHint } = sides[side.type];
  const adder = (what: TextKey, addType?: 1 | 2, id?: string) =>
    mayAdd(draft, 'CreateContactCompany') &&
    addButton(what, () => Actions.open('AddCompany', { companyType: side.type, addType }), id);
  const isOwn = (entry?: { orgCode?: string }) =>
    side.unit && ![side.unit.orgCode, entry?.orgCode].includes(PLATFORM_ORG);
  // The address that a saved plan begins with has been read, so a change of it has to be, too.
  const isAside = () => !side.recordIds.includes(side.address?.id);
  const lacksPhone = () => AuthFieldSettingStore.PhoneNumber.isRequired && !side.contact?.mobileNo;
  const warehouse = () => [side.address?.roomName, side.address?.wareAreaName].filter(Boolean).join('/');

  return alike(MUST, [
    row('comPicker', {
      serverName: `${block}.name`,
      label,
      placeholder,
      testID,
      value: () => side.unit?.name,
      onPress: () =>
        Actions.open('SelectUnit', {
          orgCode: draft.orgCode,
          isDelivery: side.isDelivery,
          chooseBack: (unit: ContactUnit) => draft.selectUnit(side.type, unit),
        }),
      endView: () => adder(label, undefined, adderID),
    }),
    row('picker', {
      serverName: `${block}.contactAddressId`,
      label: 'source.upd_274_3',
      isAside,
      submitTip: () => text(side.addresses.length > 0 ? chooseAddress : noAddress),
      emptyShow: noAddress,
      setting: () => AuthFieldSettingStore.AreaName,
      editable: () => !!side.unit,
      entries: () => side.addresses,
      awaitEntries: () => side.awaiting('addresses'),
      text: ({ address, areaName }) => address || areaName,
      value: () => side.address,
      onChange: side.chooseAddress,
      endView: () => isOwn(side.address) && adder('source.upd_274_3', 2),
    }),
    row('input', {
      name: `${block}.roomName`,
      label: 'source.sou_419',
      isAside,
      isShown: () => ServerConfigStore.isOpenStorage && warehouse(),
      isRequired: false,
      isStar: false,
      editable: false,
      multiline: true,
      value: warehouse,
    }),
    row('picker', {
      serverName: `${block}.contacts`,
      label: 'source.sou_276',
      isAside: true,
      emptyShow: 'source.sou_282',
      submitReg: () => !lacksPhone(),
      submitTip: () => text(lacksPhone() ? 'source.sou_304' : 'source.sou_305'),
      editable: () => !!side.unit,
      entries: () => side.contacts,
      awaitEntries: () => side.awaiting('contacts'),
      secondText: ({ mobileNo }) => mobileNo,
      value: () => side.contact,
      onChange: side.chooseContact,
      endView: () => isOwn(side.contact) && adder('source.sou_276', 1),
    }),
    row('input', {
      serverName: `${block}.vlmRadius`,
      label: 'source.sou_342',
      placeholder: radiusHint,
      unit: 'source.sou_348',
      isShown: () => draft.velmoraDeviceIsOpen,
      keyboardType: 'numeric',
      maxLength: 12,
      regular: Regular.checkInt,
      submitReg: isUpTo(1_000_000),
      submitTip: 'source.sou_354',
      value: () => side.vlmRadius,
      onChange: side.setRadius,
    }),
  ]);
}
