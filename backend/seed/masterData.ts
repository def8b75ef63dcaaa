/*
 * Fills the master data: categories of goods for the whole platform, then a set of books for each
 * certified shipper, then a company of the platform's own. The constants describe the entries in
 * short form, and `addBooks` and `addCompany` turn them into documents under one organization
 * code. Ids are built from that code, a key and a position, so documents refer to one another by
 * ids that are composed again rather than looked up. A changed key or order therefore has to be
 * followed wherever such an id is written out.
 */
import type { ContactUnitTypeEnum } from '@/config/enums/contacts';
import type { GoodsUnit, LossChecks } from '@/services/auth/goods';

import type { Documents } from '../documents';
import { enterprisesOf } from '../model/accounts';
import { addressesOf, companiesOf, personsOf, storesOf } from '../model/masterData/contacts';
import { categoriesOf, goodsOf } from '../model/masterData/goods';
import type { Category } from '../model/masterData/goods';
import { linesOf, projectsOf } from '../model/masterData/lines';
import { agenciesOf, PLATFORM_ORG } from '../model/masterData/owners';
import type { Platform } from '../model/platform';

const ton: GoodsUnit = { id: 'unit-ton', unitName: '吨', unitCompany: 'ton' };
const truck: GoodsUnit = { id: 'unit-truck', unitName: '车', unitCompany: 'cube' };
const cubicMetre: GoodsUnit = { id: 'unit-square', unitName: '方', unitCompany: 'square', proportion: 1.5 };
const coil: GoodsUnit = { id: 'unit-coil', unitName: '卷', unitCompany: 'other', proportion: 5 };

/**
 * `satisfies` checks the fields against `LossChecks` but keeps the type of the literal, so that a
 * spread adds just the fields that are written here.
 */
const usualRules = {
  lossRate: 3,
  lossUnit: 'milli',
  cargoDamageType: 'some',
  cargoDamageVerifyType: 'daYu',
  moreVerifyType: 'daYuDeng',
  riseWeightVerifyType: 'xiaoYu',
} satisfies LossChecks;

/**
 * Spread after `usualRules`, so these win: the loss rate of 3 "milli" becomes 50 "kg" and the
 * damage type "some" becomes "all", while the three verify types stay as usual.
 */
const steelRules = {
  lossRate: 50,
  lossUnit: 'kg',
  cargoDamageType: 'all',
  isMoreCompensation: true,
  moreCompensation: 200,
  moreCompensationMultiple: 1.5,
  isRiseWeight: true,
  riseWeight: 2,
  riseWeightUnit: 'milli',
} satisfies LossChecks;

/** Each with the goods that every shipper has of it. */
const categories: readonly [Category, goods: readonly string[]][] = [
  [{ id: 'category-grain', name: '粮食', typeCode: '1400', units: [ton], ...usualRules }, ['玉米', '小麦']],
  [
    {
      id: 'category-sand',
      name: '砂石',
      typeCode: '0600',
      units: [ton, truck, cubicMetre],
      isFixedPrice: true,
      ...usualRules,
    },
    ['机制砂'],
  ],
  [
    { id: 'category-steel', name: '钢材', typeCode: '0400', units: [ton, coil], ...usualRules, ...steelRules },
    ['热轧卷板'],
  ],
  [{ id: 'category-coal', name: '煤炭', typeCode: '0100', units: [ton, truck], ...usualRules }, []],
];

/** District code, its names, longitude, latitude. */
const districts = {
  qingbaijiang: ['510113', '四川省-成都市-青白江区', 104.251, 30.879],
  xindu: ['510114', '四川省-成都市-新都区', 104.159, 30.824],
  jiangbei: ['500105', '重庆市-重庆市-江北区', 106.574, 29.607],
  jingyang: ['510603', '四川省-德阳市-旌阳区', 104.417, 31.143],
  fucheng: ['510703', '四川省-绵阳市-涪城区', 104.757, 31.455],
  jiangyang: ['510502', '四川省-泸州市-江阳区', 105.435, 28.878],
} as const;

/**
 * A company in short form. `key` becomes part of the ids of the company, its persons and its
 * addresses, so it must be unique within one organization.
 */
interface CompanySeed {
  readonly key: string;
  readonly name: string;
  readonly type: ContactUnitTypeEnum;
  readonly idCardNo?: string;
  /** The first of each is the usual one. */
  readonly persons: readonly (readonly [name: string, mobileNo: string])[];
  /**
   * The fourth entry ties the address to the open or the closed store of the same organization.
   * Without it the address has no store.
   */
  readonly addresses: readonly (readonly [
    keyof typeof districts,
    address: string,
    short: string,
    store?: 'open' | 'closed',
  ])[];
}

/**
 * The lines in `addBooks` refer to these keys and to positions in these lists: the depot's second
 * person and first address, for instance. Reordering them changes whom a line points to.
 */
const companies: readonly CompanySeed[] = [
  {
    key: 'depot',
    name: '青白江粮食储备库',
    type: 'delivery',
    idCardNo: '91510113MA6C000011',
    persons: [
      ['刘库管', '13700000001'],
      ['马调度', '13700000002'],
    ],
    addresses: [
      ['qingbaijiang', '香岛大道 1509 号', '青白江一库', 'open'],
      ['xindu', '物流大道 88 号', '新都老库', 'closed'],
    ],
  },
  {
    key: 'mill',
    name: '重庆江北饲料厂',
    type: 'receivor',
    idCardNo: '91500105MA6C000022',
    persons: [['杨收货', '13700000003']],
    addresses: [['jiangbei', '港城东路 18 号', '江北饲料厂']],
  },
  {
    key: 'yard',
    name: '德阳建材堆场',
    type: 'deliveryAndReceivor',
    idCardNo: '91510603MA6C000033',
    persons: [['黄场长', '13700000004']],
    addresses: [['jingyang', '泰山北路 300 号', '德阳堆场']],
  },
  // It lacks what some platforms ask for: an ID number and a short name of its address.
  {
    key: 'site',
    name: '绵阳涪城工地',
    type: 'receivor',
    persons: [['罗工长', '13700000005']],
    addresses: [['fucheng', '长虹大道 66 号', '']],
  },
];

/** The platform's own. It lacks the same, and nobody can add it. */
const port: CompanySeed = {
  key: 'port',
  name: '泸州港公共码头',
  type: 'deliveryAndReceivor',
  persons: [['码头值班室', '13700000006']],
  addresses: [['jiangyang', '港口路 1 号', '']],
};

/**
 * Stores the company first, then its persons and addresses, which carry its id. An ID number that
 * is left out is stored as an empty string.
 */
const addCompany = (documents: Documents, orgCode: string, seed: CompanySeed) => {
  const { key, name, type, idCardNo = '' } = seed;
  const { id: companyId } = companiesOf(documents).put({
    id: `company-${orgCode}-${key}`,
    orgCode,
    name,
    type,
    idCardNo,
  });
  // The part that persons and addresses share. Index 0 gives an id that ends in 1 and marks the
  // entry as the default, so each list has one default at most.
  const entry = (kind: string, index: number) => ({
    id: `${kind}-${orgCode}-${key}-${index + 1}`,
    orgCode,
    companyId,
    isDefault: index === 0,
  });
  seed.persons.forEach(([name, mobileNo], index) =>
    personsOf(documents).put({ ...entry('person', index), name, mobileNo }),
  );
  seed.addresses.forEach(([district, address, addressAbbreviation, store], index) => {
    const [districtID, areaName, longitude, latitude] = districts[district];
    // Province and city come from the district code by cutting it and filling up with zeros:
    // 510113 gives 510000 and 510100. The store ids must match those that `addBooks` makes, and an
    // area is set for the open store alone, since the closed one has none.
    addressesOf(documents).put({
      ...entry('address', index),
      provinceID: `${districtID.slice(0, 2)}0000`,
      cityID: `${districtID.slice(0, 4)}00`,
      districtID,
      areaName,
      address,
      addressAbbreviation,
      longitude,
      latitude,
      stockRoomId: store && `room-${orgCode}-${store}`,
      warehouseAreaId: store === 'open' ? `area-${orgCode}` : undefined,
    });
  });
};

/**
 * The books of one shipper: stores, companies, goods, projects and lines. All ids contain the
 * organization code, so the same entries can be put for many shippers without overwriting one
 * another.
 */
const addBooks = (documents: Documents, orgCode: string) => {
  const { id: stockRoomId } = storesOf(documents).put({
    id: `room-${orgCode}-open`,
    orgCode,
    name: '一号仓',
    isEnabled: true,
  });
  // An area lives in the same collection as the stores and differs by its `stockRoomId`, which
  // names the store that it is part of.
  storesOf(documents).put({ id: `area-${orgCode}`, orgCode, name: 'A 区', isEnabled: true, stockRoomId });
  storesOf(documents).put({ id: `room-${orgCode}-closed`, orgCode, name: '老仓', isEnabled: false });
  for (const company of companies) addCompany(documents, orgCode, company);

  for (const [{ id: categoryId }, names] of categories) {
    // Spreading `false` adds nothing, so goods of other categories keep the usual rules. The goods
    // carry a copy of the rules of their own, next to the category's.
    const rules = { ...usualRules, ...(categoryId === 'category-steel' && steelRules) };
    names.forEach((name, index) => {
      // The category's prefix is swapped for the goods' one: "category-grain" of O1E101 becomes
      // "goods-O1E101-grain", and the first name gets "-1". Coal has no names, so it gets no
      // goods.
      const id = `${categoryId.replace('category', `goods-${orgCode}`)}-${index + 1}`;
      goodsOf(documents).put({ id, orgCode, name, categoryId, ...rules });
    });
  }

  // `from` and `to` are keys of `companies`, from which the ids of the line's unit, person and
  // address are composed. A key that is not there would leave the line pointing at nothing.
  const ways = [
    { key: 'grain', project: '秋粮调运', name: '青白江至重庆', from: 'depot', to: 'mill', fixedMileage: 320 },
    { key: 'sand', project: '绵阳工地供料', name: '德阳至绵阳', from: 'yard', to: 'site', fixedMileage: 58 },
  ];
  for (const { key, project, name, from, to, fixedMileage } of ways) {
    const { id: projectId } = projectsOf(documents).put({ id: `project-${orgCode}-${key}`, orgCode, name: project });
    linesOf(documents).put({
      id: `line-${orgCode}-${key}`,
      orgCode,
      name,
      projectId: [projectId],
      deliveryContactUnitId: `company-${orgCode}-${from}`,
      deliveryContactPersonId: `person-${orgCode}-${from}-${from === 'depot' ? 2 : 1}`,
      deliveryContactAddressId: `address-${orgCode}-${from}-1`,
      receivorContactUnitId: `company-${orgCode}-${to}`,
      receivorContactPersonId: `person-${orgCode}-${to}-1`,
      receivorContactAddressId: `address-${orgCode}-${to}-1`,
      fixedMileage,
      isFixedPrice: key === 'sand',
    });
  }
};

/** Every certified shipper has the same books: "company-O1E101-depot", "goods-O1E101-grain-1", "line-O1E101-sand". */
export const seedMasterData = ({ documents }: Platform) => {
  for (const [category] of categories) categoriesOf(documents).put(category);
  // Enterprises without a shipper's part, or with one that is not audited, get no books. One
  // without an organization code is skipped too, as the ids could not be built.
  for (const { info } of enterprisesOf(documents).list(({ shipper }) => shipper?.auditState === 'audited')) {
    if (info.orgcode) addBooks(documents, info.orgcode);
  }
  addCompany(documents, PLATFORM_ORG, port);
  agenciesOf(documents).put({ id: 'agency-1', agentId: 'enterprise-business', shipperId: 'enterprise-shipper' });
};
