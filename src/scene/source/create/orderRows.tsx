import { AgreementRow } from '@/components/AgreementRow';
import { alike, fieldsOf, row } from '@/components/form/row';
import { clearButton } from '@/components/form/rows/IconButton';
import { TestSource } from '@/components/TestIds';
import { AgreementTemplateTypeEnums } from '@/config/enums/agreements';
import { GoodsUnitTypeEnum } from '@/config/enums/goods';
import { CreateChannelEnum, IsStrictEnum } from '@/config/enums/plans';
import { FormatDecimal } from '@/config/money/FormatDecimal';
import { showProportionUnitText } from '@/config/money/unitTexts';
import { Regular } from '@/config/rules/Regular';
import { text } from '@/i18n/TranslateFactory';
import { Actions } from '@/platform/router';
import { LoginStore } from '@/stores/account/LoginStore';
import { AuthFieldSettingStore } from '@/stores/certification/AuthFieldSettingStore';
import type { PlanDraft } from '@/stores/source/planForm/PlanDraft';
import { distanceTypes, showPriceList, strictEnums, taxModes } from './choiceTexts';
import { addButton, distanceButton, mayAdd } from './endViews';
import { MUST } from './publishingRows';
import { isUpTo, sideRows } from './sideRows';

const MOST_TONS = 9_999_999;

function goodsRows(draft: PlanDraft) {
  const { cargo, terms } = draft;
  const isStrict = () => terms.isStrict === IsStrictEnum.Strict;
  const isCounted = () => !cargo.typeUnit || cargo.typeUnit.unitCompany === GoodsUnitTypeEnum.Cube;
  return alike(MUST, [
    row('comPicker', {
      serverName: 'orderDetails.goodsName',
      label: 'source.sou_163',
      placeholder: 'source.sou_167',
      testID: TestSource.goodsType,
      value: () => cargo.goodsType?.name,
      onPress: () =>
        Actions.open('SelectGoods', {
          chooseBack: cargo.chooseBack,
          orgCode: draft.orgCode,
          createType: draft.isPlan ? CreateChannelEnum.SourceOrder : CreateChannelEnum.CarrierOrder,
        }),
      endView: () => mayAdd(draft, 'CreateGoods') && addButton('source.sou_163', () => Actions.open('AddGoods')),
    }),
    row('picker', {
      serverName: 'orderDetails.unitType',
      label: 'source.sou_189',
      placeholder: 'source.cre_139',
      editable: () => !!cargo.goodsType,
      entries: () => cargo.goodsUnitTypeList,
      awaitEntries: cargo.awaitUnits,
      text: ({ proportion, unitName }) => showProportionUnitText(proportion, unitName),
      value: () => cargo.typeUnit,
      onChange: cargo.chooseUnit,
    }),
    row('picker', {
      ...strictEnums,
      serverName: 'orderDetails.IsStrictEnum',
      label: 'source.sou_204',
      placeholder: 'source.sou_207',
      editable: draft.isPlan,
      select: () => strictEnums.text(terms.isStrict),
      onChange: (isStrict) => draft.change({ isStrict }),
    }),
    row('input', {
      serverName: 'orderDetails.planQty',
      label: 'source.sou_216',
      placeholder: 'source.sou_220',
      unit: () => cargo.unitName,
      isRequired: isStrict,
      isStar: isStrict,
      keyboardType: 'numeric',
      maxLength: 12,
      regular: (typed) => (isCounted() ? Regular.checkInt : FormatDecimal.weightNumber)(typed),
      submitReg: (typed) =>
        typed === '' || isUpTo(cargo.unitName === text('source.sou_226') ? MOST_TONS : Infinity)(typed),
      submitTip: 'source.sou_248',
      value: () => cargo.planNumber,
      onChange: cargo.setPlanNumber,
    }),
  ]);
}

/** Who ships what, from where to where. */
export function orderRows(draft: PlanDraft, showDistance: () => unknown) {
  const { publishing, route, distance, deliver, receive, terms } = draft;
  const field = fieldsOf(() => terms, draft.change);
  return [
    row('createGoodsHeader', {
      label: 'source.sou_132',
      isGroup: true,
      rightText: 'source.sou_133',
      rightClick: () =>
        Actions.open('SelectAddressLine', {
          projectId: route.chosenProjectId,
          enterpriseId: draft.shipperId,
          chooseBack: route.chooseAddressLine,
        }),
    }),
    row('comPicker', {
      name: 'shipper',
      label: 'source.sou_144',
      placeholder: 'source.sen_39_1',
      isShown: () => LoginStore.userInfo.isBusiness,
      value: () => publishing.shipperInfo?.enterPriseName,
      onPress: () => Actions.open('ShipperList', { chooseBack: draft.chooseShipperBack }),
      endView: () => publishing.shipperInfo && clearButton('source.sou_144', draft.chooseShipperBack),
    }),
    ...goodsRows(draft),
    ...sideRows(draft, deliver),
    ...sideRows(draft, receive),
    row('input', {
      name: 'distance',
      label: 'source.cre_126',
      isShown: () =>
        deliver.unit && receive.unit && (distance.fixedPriceNumber || (distance.isEstimated && distance.way)),
      editable: false,
      isAside: true,
      value: () => distance.chosen.receivingDistance,
      endView: () => distanceButton(showDistance),
    }),
    ...alike(MUST, [
      row('picker', {
        serverName: 'taxValueMode',
        label: 'source.sou_481',
        placeholder: 'source.sou_484',
        isShown: () => publishing.asksForTax,
        editable: () => !publishing.fixedTax,
        entries: () => publishing.taxModes,
        awaitEntries: publishing.awaitOffers,
        text: taxModes.text,
        value: () => publishing.taxType,
        onChange: (taxType) => publishing.wish({ taxType }),
      }),
      row('input', {
        serverName: 'handwrittenDistance',
        label: 'source.sou_502',
        placeholder: 'source.sou_506',
        unit: () => 'KM',
        isShown: () => AuthFieldSettingStore.HandwrittenDistance.isRequired,
        keyboardType: 'numeric',
        maxLength: 12,
        submitReg: isUpTo(99_999.99),
        submitTip: 'source.sou_514',
        value: () => route.handwrittenDistance,
        onChange: route.setHandwrittenDistance,
      }),
      row('picker', {
        ...distanceTypes,
        serverName: 'distanceType',
        label: 'source.sou_520',
        placeholder: 'source.sou_523',
        setting: () => AuthFieldSettingStore.DistanceWay,
        value: () => distance.type,
        onChange: (type) => distance.setType(type),
      }),
      row('picker', {
        ...showPriceList,
        ...field('isTransportPriceShow'),
        serverName: 'showPrice',
        label: 'source.sou_519',
        placeholder: 'source.sou_522',
      }),
    ]),
    row('none', {
      isShown: () => publishing.needsAgreement,
      endView: () => (
        <AgreementRow
          TypeId={AgreementTemplateTypeEnums.ShipperPlatformtoCarrierAgreement}
          testID={TestSource.contract}
          value={terms.agreeMent}
          clickAgreenMentBack={(agreeMent) => draft.change({ agreeMent })}
        />
      ),
    }),
  ];
}
