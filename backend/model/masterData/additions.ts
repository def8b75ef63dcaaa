/*
 * Adds companies, their contact persons and addresses, and goods to the books of an organisation.
 * Each function reads the texts of a request, checks them, and only then puts a record with a new
 * id. A company is stored first and then passed on to addPerson and addAddress, which copy its id
 * and `orgCode` into their records. An address may in turn be tied to a warehouse, which storesFor
 * finds or creates.
 */
import { ContactUnitTypeEnum, StockFormTypeEnum } from '@/config/enums/contacts';
import type { NewContactAddress, NewContactUnit, NewUnitAddress } from '@/services/auth/contact';
import type { NewGoods } from '@/services/auth/goods';

import { amountOf, check, refuse, textsOf } from '../../answers';
import type { Documents } from '../../documents';
import { newId } from '../../secrets';
import { isPhone } from '../accounts';
import type { Account } from '../accounts';
import { addressesOf, companiesOf, personsOf, storesOf } from './contacts';
import type { Company } from './contacts';
import { categoriesOf, goodsOf } from './goods';
import { booksOf, isIn } from './owners';

/** What a shipper adds to its books. */

export const addPerson = (documents: Documents, company: Company, entry: { isDefault?: boolean; name: string }) => {
  // The phone may be left out, but one that is given has to pass isPhone.
  const { name, mobileNo } = textsOf(entry, 'name', 'mobileNo');
  check({ name: name !== '' || '请输入联系人姓名', mobileNo: !mobileNo || isPhone(mobileNo) || '请输入正确的手机号' });
  const { id: companyId, orgCode } = company;
  personsOf(documents).put({ id: newId(), orgCode, companyId, name, mobileNo, isDefault: !!entry.isDefault });
};

/** The warehouse, and the area of it, that a new address is tied to. */
const storesFor = (documents: Documents, { name, orgCode }: Company, entry: Partial<NewUnitAddress>) => {
  const stores = storesOf(documents);
  // Finds a store of the same organisation by both its id and its parent. Without a second
  // argument it matches warehouses only, as an area carries a `stockRoomId`; with one, it matches
  // an area only inside that warehouse, so an area of W1 is refused when the entry names W2.
  const known = (id = '', stockRoomId?: string) =>
    stores.list(isIn(orgCode)).find((store) => store.id === id && store.stockRoomId === stockRoomId)?.id ??
    refuse('仓库或库区不存在');
  switch (entry.stockFormType) {
    case StockFormTypeEnum.Create:
      // The new warehouse is stored at once and takes its name from the company: 华东 gives 华东仓库.
      return { stockRoomId: stores.put({ id: newId(), orgCode, name: `${name}仓库`, isEnabled: true }).id };
    case StockFormTypeEnum.ChangeRoom:
      return { stockRoomId: known(entry.stockRoomId) };
    case StockFormTypeEnum.ChangeArea:
      return {
        stockRoomId: known(entry.stockRoomId),
        warehouseAreaId: known(entry.warehouseAreaId, entry.stockRoomId),
      };
    default:
      return {};
  }
};

export const addAddress = (documents: Documents, company: Company, entry: NewUnitAddress | NewContactAddress) => {
  const place = textsOf(entry, 'provinceID', 'cityID', 'districtID', 'areaName', 'address', 'addressAbbreviation');
  const [longitude, latitude] = [Number(entry.longitude), Number(entry.latitude)];
  // Missing or unreadable coordinates become NaN and fail here, and so does a 0 in either of them.
  check({
    address: place.address !== '' || '请输入详细地址',
    longitude: !!(longitude && latitude) || '地址定位信息错误',
  });
  // storesFor runs while this record is being built, so after the check and before the put: an
  // entry that fails the check creates no warehouse, and an unknown warehouse stops the address
  // from being stored. An entry without `stockFormType` spreads false, which adds no fields.
  addressesOf(documents).put({
    id: newId(),
    orgCode: company.orgCode,
    companyId: company.id,
    ...place,
    longitude,
    latitude,
    isDefault: 'isDefault' in entry && entry.isDefault,
    ...('stockFormType' in entry && storesFor(documents, company, entry)),
  });
};

export const addCompany = (documents: Documents, account: Account, body: NewContactUnit) => {
  const { name, idCardNo, orgCode: named } = textsOf(body, 'name', 'idCardNo', 'orgCode');
  const [orgCode, companies] = [booksOf(documents, account, named), companiesOf(documents)];
  const { type } = body;
  // Name and type together count as the duplicate, so one company can be in the books both as
  // sender and as receiver.
  const isKnown = companies.list(isIn(orgCode)).some((other) => other.name === name && other.type === type);
  check({
    name: name === '' ? '请输入单位名称' : !isKnown || '该单位已存在',
    type: type === ContactUnitTypeEnum.Delivery || type === ContactUnitTypeEnum.Receivor || '请选择单位类型',
  });
  const company = companies.put({ id: newId(), orgCode, name, type, idCardNo });
  for (const person of body.person ?? []) addPerson(documents, company, person);
  for (const address of body.address ?? []) addAddress(documents, company, address);
  return company.id;
};

export const addGoods = (documents: Documents, account: Account, body: NewGoods) => {
  const { goodsName: name, orgCode: named } = textsOf(body, 'goodsName', 'orgCode');
  const [orgCode, goods] = [booksOf(documents, account, named), goodsOf(documents)];
  const category = categoriesOf(documents).get(body.goodsCategoryId) ?? refuse('货品类目不存在');
  // The same name may occur again under another category.
  const isKnown = goods.list(isIn(orgCode)).some((other) => other.name === name && other.categoryId === category.id);
  // A missing loss rate becomes NaN, which is not >= 0 and is refused like -1, while 0 passes.
  check({
    goodsName: name === '' ? '请输入货品名称' : !isKnown || '该货品已存在',
    lossRate: Number(body.lossRate) >= 0 || '请输入允许损耗',
  });
  // These rules, like the two switches below, come from the category and not from the request.
  // They are copied into the goods, whereas the rates and amounts are the shipper's own.
  const { cargoDamageType, cargoDamageVerifyType, moreVerifyType, riseWeightVerifyType } = category;

  return goods.put({
    id: newId(),
    orgCode,
    name,
    categoryId: category.id,
    ...{ cargoDamageType, cargoDamageVerifyType, moreVerifyType, riseWeightVerifyType },
    lossRate: amountOf(body.lossRate),
    lossUnit: body.lossUnit,
    isRiseWeight: category.isRiseWeight,
    riseWeight: amountOf(body.riseWeight),
    riseWeightUnit: body.riseWeightUnit,
    isMoreCompensation: category.isMoreCompensation,
    moreCompensation: amountOf(body.moreCompensation),
    moreCompensationMultiple: amountOf(body.moreCompensationMultiple),
  }).id;
};
