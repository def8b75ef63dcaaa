import { waitFor } from '@testing-library/react-native';
import { connectPlatform } from 'backend/inProcess';
import { runInAction, when } from 'mobx';
import type { DealData } from '@/components/buttons/DealData';
import { CounterCheckAddress, filterAddress, readMapMessage } from '@/components/map/addressHelpers';
import { GlobalData } from '@/config/settings/GlobalData';
import { ServerConfigStore } from '@/config/settings/ServerConfigStore';
import { Toast } from '@/platform/toast';
import { logInAs } from '@/stores/account/logIn.testing';
import { AuthFieldSettingStore } from '@/stores/certification/AuthFieldSettingStore';
import { PlanDraft } from '@/stores/source/planForm/PlanDraft';
import { AddCompanyStore, AddType } from './AddCompanyStore';
import { AddGoodsForm } from './AddGoodsForm';

connectPlatform();

const place = {
  provinceName: '四川省',
  cityName: '成都市',
  districtName: '武侯区',
  address: '建设路1号',
  longitude: 104,
  latitude: 30,
};
const unit = { name: '新都粮站', idCardNo: '91510114', companyConect: '王芳', companyPhone: '13900000002' };

const send = async (holder?: DealData) => holder!.dealResponse(await holder!.requestPromise());

function entered(draft?: PlanDraft) {
  const store = new AddCompanyStore(draft, 'delivery');
  store.change(unit);
  store.locationCallBack(place);
  return store;
}

beforeAll(async () => {
  await logInAs('13800000001');
  AuthFieldSettingStore.getServerConfig();
  await waitFor(() => expect(AuthFieldSettingStore.AreaName.isRequired && GlobalData.getArea().length).toBeTruthy());
});
afterEach(() => Toast.hide());

describe('a unit', () => {
  it.each([
    [{ idCardNo: '' }, {}, '请输入1-20位数字或字母'],
    [{ companyConect: '王' }, {}, '联系人请输入2-20位，可输入中文、英文、圆点'],
    [{ companyPhone: '' }, {}, '请输入联系人电话'],
    [{}, { districtName: '没有区' }, '地区数据错误'],
    [{}, { address: '路' }, '请完善地址信息'],
    [{ shortAddress: '粮站' }, {}, '请输入3-9位地址简称'],
    [{}, { longitude: NaN }, '地址定位信息错误，请重新选择'],
  ])('with %j at %j is refused: %s', (fields, elsewhere, told) => {
    const store = entered();
    store.change(fields);
    store.locationCallBack({ ...place, ...elsewhere });
    expect([store.addSure(() => {}), Toast.current?.text]).toEqual([undefined, told]);
  });

  it("loses its place when it is moved to another region, but not when the place's region is filled in", () => {
    const store = entered();
    const elsewhere = CounterCheckAddress({ ...place, districtName: '新都区' })!;
    store.setAddressZone(elsewhere);
    expect(store.place).toBeUndefined();
    store.locationCallBack({ ...place, districtName: '高新区' });
    store.setAddressZone(elsewhere);
    expect(store.place?.address).toBe(place.address);
  });

  it('comes onto the form with its warehouse, and then gets a contact and an address more', async () => {
    runInAction(() => (ServerConfigStore.isOpenStorage = true));
    const draft = new PlanDraft(true, () => {});
    const { deliver } = draft;
    const onDone = jest.fn();
    const store = entered(draft);
    await store.init();
    store.change({ storageConfig: 'changeRoom' });
    store.chooseWarehouse(store.warehouseConfigList[0]!);
    await store.questions.awaiting();
    const [reservoirAreaConfig] = store.reservoirAreaConfigList;
    store.change({ reservoirAreaConfig });
    // Once more, which changes nothing.
    store.chooseWarehouse(store.warehouseConfigList[0]!);
    expect(store.fields.reservoirAreaConfig?.id).toBe(reservoirAreaConfig!.id);
    await store.questions.awaiting();
    await send(store.addSure(onDone));
    await when(() => !!deliver.address && !!deliver.contact);
    expect(deliver).toMatchObject({
      unit: { name: unit.name },
      contact: { name: '王芳' },
      address: { areaName: '四川省-成都市-武侯区', roomName: store.warehouseConfig?.name },
    });

    runInAction(() => (deliver.address = undefined));
    const contact = new AddCompanyStore(draft, 'delivery', AddType.Contact);
    contact.setContactInfo('李师傅', '+86 137 0000 0003');
    await send(contact.addSure(onDone));
    expect(onDone).toHaveBeenCalledTimes(2);
    const address = new AddCompanyStore(draft, 'delivery', AddType.Address);
    address.locationCallBack({ ...place, address: '滨江路2号' });
    await send(address.addSure(onDone));
    await when(() => deliver.contacts.length === 2 && deliver.addresses.length === 2);
    expect([deliver.contact?.mobileNo, deliver.address?.address]).toEqual(['13700000003', '滨江路2号']);
    expect(onDone).toHaveBeenCalledTimes(3);

    // Who leaves before the answer keeps the choice, and is offered the new one.
    const left = new AddCompanyStore(draft, 'delivery', AddType.Contact);
    left.setContactInfo('赵师傅', '13700000004');
    left.hasLeft = true;
    await send(left.addSure(onDone));
    expect(Toast.current?.text).toBe('添加成功');
    await when(() => deliver.contacts.length === 3);
    expect(deliver.contact?.mobileNo).toBe('13700000003');
  });
});

describe('goods', () => {
  it.each([
    ['‰', 1.25, '1.2'],
    ['‰', 12, '12'],
    ['kg', 1.23456, '1.2346'],
    ['kg', 0, '0'],
    ['kg', undefined, ''],
  ])('of a category that loses in %s %s begin with "%s"', (lossUnit_Text, lossRate, shown) => {
    const form = new AddGoodsForm();
    form.chooseCategory({ id: '1', name: '粮食', lossUnit: 'none', lossUnit_Text, lossRate });
    expect(form.fields).toMatchObject({ lossRate: shown, lossUnit: lossRate ? 'milli' : 'none' });
  });

  it('are saved with the rules of their category, as they were changed', async () => {
    const { cargo } = new PlanDraft(true, () => {});
    const form = new AddGoodsForm();
    await form.getTreeLastList();
    form.change({ goodsName: '螺纹钢' });
    form.chooseCategory(form.goodsCategoryList.find(({ name }) => name === '钢材')!);
    form.change({ moreCompensation: '300' });
    // The same category once more.
    form.chooseCategory(form.category!);
    expect(form.goodsUnit).toBe('吨;卷(约5吨);');
    await send(form.addSure('', cargo.chooseBack));
    await when(() => cargo.goodsUnitTypeList.length === 2);
    expect(cargo.rules).toMatchObject({ lossRate: '50', lossUnit: 'kg', moreCompensation: '300', riseWeight: '2' });
  });
});

describe('the map', () => {
  const node = (name: string, ...childrens: { id: string; name: string }[]) => ({ id: name, name, childrens });

  it.each([
    ['北京市', '北京市', '朝阳区', '北京 市辖区'],
    ['吉林省', '长春市', '朝阳区', '吉林 长春市'],
    ['吉林省', '四平市', '朝阳区', undefined],
    ['', '', '朝阳区', '吉林 长春市'],
    ['吉林省', '长春市', '', undefined],
  ])('finds %s %s %s in %s', (provinceName, cityName, districtName, found) => {
    jest
      .spyOn(GlobalData, 'getArea')
      .mockReturnValueOnce([
        node('北京', node('市辖区', node('朝阳区'))),
        node('吉林', node('长春市', node('朝阳区')), node('四平市')),
      ]);
    const region = CounterCheckAddress({ provinceName, cityName, districtName });
    expect(region && `${region.province.name} ${region.city.name}`).toBe(found);
  });

  it('is told of a municipality by its name, and may say what it likes', () => {
    expect(filterAddress('北京市', '市辖区', '朝阳区')).toBe('北京市,北京市,朝阳区');
    expect(['[object Object]', 'null', '{"point":7}'].map(readMapMessage)).toEqual([{}, {}, {}]);
  });
});
