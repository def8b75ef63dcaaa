/*
 * Answers requests for look-up data: areas, containers, operators, dictionaries, enum labels and
 * advertisement pictures. The tables at the top hold bare labels, and small helpers give them ids,
 * aliases or values when a request arrives. Everything is registered through serveGuests, and no
 * handler here uses an account, so callers get the same lists whoever they are.
 */
import { DicTypeEnum } from '@/config/enums/dictionaries';
import { GoodsUnitTypeEnum } from '@/config/enums/goods';
import { AdvertisementNodeTypeEnum, AdvertisementPortTypeEnum } from '@/config/enums/messages';
import { PreMoneySplitPointEnum } from '@/config/enums/prepayment';
import { AdvertisementServiceServiceProxy } from '@/services/auth/advertisement';
import { AreaServiceProxy } from '@/services/auth/area';
import { ContainerServiceServiceProxy } from '@/services/auth/container';
import { DataDictionaryServiceProxy } from '@/services/auth/dataDictionary';
import { EnterpriseServiceProxy } from '@/services/auth/enterprise';
import { LoginServiceProxy } from '@/services/auth/login';

import { areaTree } from '../areas';
import { operators } from '../model/operator';
import { adPictures } from '../seed/news';
import { serveGuests } from '../routes';

const containers = ['20尺普柜', '40尺普柜', '40尺高柜', '45尺高柜', '20尺冷藏柜'];

const plateTypes = ['大型汽车', '小型汽车', '挂车', '新能源大型车', '新能源小型车'];
const energies = ['柴油', '汽油', '新能源(纯电动)', '天然气', '混合动力'];

/**
 * Partial makes a look-up of an unlisted type undefined for the compiler, which is why
 * getDataDictionaries needs its fallback.
 */
const dictionaries: Readonly<Partial<Record<string, readonly string[]>>> = {
  [DicTypeEnum.CarNoType]: plateTypes,
  [DicTypeEnum.CarType]: ['普通货车', '厢式货车', '栏板货车', '罐式货车', '平板货车', '牵引车', '挂车', '自卸货车'],
  [DicTypeEnum.CarNoColor]: ['黄色', '蓝色', '黄绿色', '渐变绿色'],
  [DicTypeEnum.CarLength]: ['4.2米', '6.8米', '7.6米', '9.6米', '13米', '17.5米'],
  [DicTypeEnum.DrivingLicenseType]: ['A1', 'A2', 'B1', 'B2', 'C1'],
  [DicTypeEnum.Bank]: ['中国工商银行', '中国农业银行', '中国银行', '中国建设银行', '招商银行', '成都银行'],
  [DicTypeEnum.CarEnergySourceType]: energies,
  [DicTypeEnum.PackType]: ['散装', '袋装', '箱装', '托盘', '桶装'],
  [DicTypeEnum.JobCategory]: ['货运驾驶员', '押运员', '装卸工'],
};

/**
 * Ids come from the position, counted from 1, so putting a name in the middle of a list changes
 * the id of every name after it. New names belong at the end if ids have to stay the same.
 */
const entriesOf = (type: string, names: readonly string[]) =>
  names.map((name, index) => ({ id: `${type}-${index + 1}`, name, alias: '' }));

/**
 * The keys double as the list of colours, in the order written here. The values must be spelled
 * exactly as in plateTypes, because a name that matches nothing there silently drops out of the
 * answer.
 */
const colorsWithPlates: Readonly<Record<string, readonly string[]>> = {
  黄色: ['大型汽车', '挂车'],
  蓝色: ['小型汽车'],
  黄绿色: ['新能源大型车'],
  渐变绿色: ['新能源小型车'],
};

const aliased = (type: string, names: readonly string[]) =>
  entriesOf(type, names).map((entry) => ({ ...entry, alias: entry.name }));

const paymentNodes = {
  [PreMoneySplitPointEnum.None]: '无',
  [PreMoneySplitPointEnum.GoingLoad]: '待装货',
  [PreMoneySplitPointEnum.OnRoad]: '已装货',
  [PreMoneySplitPointEnum.ShipperConfirm]: '货主确认',
  [PreMoneySplitPointEnum.Acceptance]: '已签收',
  [PreMoneySplitPointEnum.PayImmediately]: '立即支付',
};

const goodsUnits = {
  [GoodsUnitTypeEnum.None]: '无',
  [GoodsUnitTypeEnum.Ton]: '吨',
  [GoodsUnitTypeEnum.Cube]: '车',
  [GoodsUnitTypeEnum.Square]: '方',
  [GoodsUnitTypeEnum.Other]: '其他',
};

/**
 * Object.entries gives keys as text, so each value is a string even where the enum member is a
 * number.
 */
const itemsOf = (labels: Readonly<Record<string, string>>) =>
  Object.entries(labels).map(([value, label]) => ({ value, label }));

/** What pickers and banners offer to everybody. */
export const reference = () => [
  ...serveGuests(AreaServiceProxy, { getTreeArea: () => areaTree() }),
  ...serveGuests(ContainerServiceServiceProxy, {
    getDropDownBoxList: () =>
      containers.map((containerType, index) => ({ id: `container-${index + 1}`, containerType })),
  }),
  ...serveGuests(LoginServiceProxy, { getLoginArea: () => '四川省成都市' }),
  ...serveGuests(EnterpriseServiceProxy, {
    getOperatorList: () => ({ nodes: operators }),
  }),
  ...serveGuests(DataDictionaryServiceProxy, {
    // A type without a dictionary gets an empty list instead of a failure.
    getDataDictionaries: ({ query }) => entriesOf(query.dicType, dictionaries[query.dicType] ?? []),
    // Plate types get their ids before the filter and their default after it. For 黄色 the filter
    // keeps 大型汽车 and 挂车, with the ids plate-1 and plate-3, and the first of them becomes the
    // default.
    getCarEnergy_Color_NoType: () => ({
      energyList: aliased('energy', energies),
      colorList: aliased('color', Object.keys(colorsWithPlates)).map((color) => ({
        ...color,
        carNoTypeList: aliased('plate', plateTypes)
          .filter(({ name }) => colorsWithPlates[color.name]?.includes(name))
          .map((type, index) => ({ ...type, isDefault: index === 0 })),
      })),
    }),
    // The first two types share one table, so a changed label shows up in both.
    getEnums: () => ({
      enums: [
        { type: 'PreMoneySplitPointEnum', items: itemsOf(paymentNodes) },
        { type: 'ArrivalNodeEnum', items: itemsOf(paymentNodes) },
        { type: 'GoodsUnitTypeEnum', items: itemsOf(goodsUnits) },
      ],
    }),
  }),
  ...serveGuests(AdvertisementServiceServiceProxy, {
    getAdverMentInfoByType: ({ query, request }) => {
      // The link takes the origin of the request itself, so it leads back to whichever host and
      // port the app has called.
      const link = `${new URL(request.url).origin}/help/page?type=aboutUs`;
      const start = [{ imgId: adPictures.start.id, imgPaht: link }];
      const banners = [
        { imgId: adPictures.banner.id, imgPaht: link },
        // The only way to the board of winners.
        { imgId: adPictures.publicity.id, imgPaht: 'native.public' },
      ];
      // Other port types get an empty list, not an error.
      return query.type === AdvertisementPortTypeEnum.Enterprise
        ? [
            { advertisementNode: AdvertisementNodeTypeEnum.StartPage, imgList: start },
            { advertisementNode: AdvertisementNodeTypeEnum.MyPage, imgList: banners },
          ]
        : [];
    },
  }),
];
