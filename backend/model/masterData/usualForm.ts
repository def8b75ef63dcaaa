/*
 * Fills a plan form from what an enterprise has in its books. The two ends are found first, their
 * coordinates give the distance, and then the first goods that can be counted in the wanted unit
 * are taken. Whatever is missing on the way ends in a refusal, so a result is complete.
 */
import type { GoodsUnitTypeEnum } from '@/config/enums/goods';
import type { OrderGoods, OrderParty } from '@/services/bill/sourceOrder';

import { refuse } from '../../answers';
import type { Documents } from '../../documents';
import { enterprisesOf } from '../accounts';
import { addressesOf, companiesOf, personsOf, usualOf } from './contacts';
import { categoriesOf, goodsOf } from './goods';
import { distancesBetween } from './lines';

/**
 * A given name decides alone, whatever the type of the company; without one, or with '', the first
 * company of that type is taken. The person and the place are then chosen among those of this
 * company.
 */
const endOf = (documents: Documents, orgCode: string | undefined, type: 'delivery' | 'receivor', name?: string) => {
  const company =
    companiesOf(documents).find((one) => one.orgCode === orgCode && (name ? one.name === name : one.type === type)) ??
    refuse('没有往来单位');
  const person = usualOf(personsOf(documents).list(), company.id) ?? refuse('没有联系人');
  const place = usualOf(addressesOf(documents).list(), company.id) ?? refuse('没有地址');
  const { provinceID, cityID, districtID, areaName, address, addressAbbreviation } = place;
  const party: OrderParty = {
    contactUnitId: company.id,
    name: company.name,
    idCardNo: company.idCardNo,
    contactId: person.id,
    contacts: person.name,
    mobileNo: person.mobileNo,
    contactAddressId: place.id,
    provinceID,
    cityID,
    districtID,
    areaName,
    address,
    addressAbbreviation,
    shortArea: addressAbbreviation,
    longitude: String(place.longitude),
    latitude: String(place.latitude),
  };
  // The party goes into the form with its coordinates as strings; the place is returned as well
  // because distancesBetween needs them as numbers.
  return { party, place };
};

/** Ends, goods and distance of a plan form that a shipper has filled from its books: with what is named, else the first. */
export const usualFormOf = (
  documents: Documents,
  enterpriseId: string,
  unitType: GoodsUnitTypeEnum = 'ton',
  wanted: { goods?: string; from?: string; to?: string } = {},
) => {
  // An unknown enterprise leaves this undefined. No company has such a code, so the first endOf
  // refuses.
  const books = enterprisesOf(documents).get(enterpriseId)?.info.orgcode;
  const [from, to] = [endOf(documents, books, 'delivery', wanted.from), endOf(documents, books, 'receivor', wanted.to)];
  const distances = distancesBetween(from.place, to.place);
  // Without a wanted name each name is compared with itself, which lets all goods of these books
  // through. The default refuses only when nothing is left after the flatMap.
  const [orderDetails = refuse('没有货品')] = goodsOf(documents)
    .list(({ orgCode, name }) => orgCode === books && name === (wanted.goods ?? name))
    .flatMap(({ id, name, categoryId, orgCode: _, ...rules }): OrderGoods[] => {
      const category = categoriesOf(documents).get(categoryId);
      const unit = category?.units.find(({ unitCompany }) => unitCompany === unitType);
      // Goods without a category, or whose category lacks the unit, are passed over. If the first
      // goods have no 'ton' and the second do, the second are used.
      if (!category || !unit) return [];
      const named = { goodsId: id, goodsName: name, goodsCategoryId: categoryId, goodsCategoryName: category.name };
      const counted = { goodsUnitId: unit.id, unitName: unit.unitName, unitType, proportion: unit.proportion };
      return [{ ...rules, ...named, ...counted, typeCode: category.typeCode }];
    });
  return {
    orderDelivery: from.party,
    orderReceiving: to.party,
    orderDetails,
    receivingDistance: distances.thruwayFristDistanceDescribe,
    receivingDistanceMetre: distances.thruwayFristDistance,
  };
};
