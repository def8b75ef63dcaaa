import { client, get, post } from '@/network/operation';

export const ContactUnitServiceProxy = client('Auth/ContactUnit', {
  getCombox: get(
    'Condition.Type!',
    'Condition.IsDai',
    'Condition.Id',
    'Condition.IsPrivate',
    'Condition.FilterKey',
    'Condition.OrgCode',
    'Condition.GoodsCategoryId',
    'SkipCount',
    'MaxResultCount',
  ).result(),
  batchSave: post().body().result(),
  saveIdCarNo: post().body().result(),
});

export const ContactAddressServiceProxy = client('Auth/ContactAddress', {
  add: post().body().result(),
  getCombox: get(
    'Condition.ContactUnitId',
    'Condition.FilterKey',
    'Condition.OrgCode',
    'Condition.GoodsCategoryId',
    'SkipCount',
    'MaxResultCount',
  ).result(),
  saveAddressAbbreviation: post().body().result(),
});

export const ContactPersonServiceProxy = client('Auth/ContactPerson', {
  addContactPerson: post().body().result(),
  getCombox: get(
    'Condition.ContactUnitId',
    'Condition.FilterKey',
    'Condition.OrgCode',
    'Condition.GoodsCategoryId',
    'SkipCount',
    'MaxResultCount',
  ).result(),
});

export const OurContactServiceServiceProxy = client('Auth/OurContactService', {
  addOurContact: post().body().result(),
  getList: get(
    'Condition.EnterpriseId',
    'Condition.DaiOrgCoee',
    'Condition.Contacts',
    'Condition.MobileNo',
    'SkipCount',
    'MaxResultCount',
  ).result(),
});
