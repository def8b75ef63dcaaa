import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { answerOf, objectionsTo } from 'backend/faults';
import { runInAction } from 'mobx';
import { connectPlatform } from 'backend/inProcess';
import { enterprisesOf } from 'backend/model/accounts';
import { filesOf } from 'backend/model/files';
import { photograph, press, renderScenes, start, takeTime, tap, toast } from '@/components/scenes.testing';
import { FieldGroup } from '@/config/enums/certification';
import { BusinessSettingStore } from '@/config/settings/BusinessSettingStore';
import { DefaultFieldSettings } from '@/config/settings/DefaultFieldSettings';
import { PickerDataStore } from '@/config/settings/PickerData';
import { endLogin } from '@/network/loginSession';
import { pickDocument } from '@/platform/photos';
import { Actions } from '@/platform/router';
import { Toast } from '@/platform/toast';
import { NIL_GUID } from '@/services/nilGuid';
import { logInAs } from '@/stores/account/logIn.testing';
import { LoginStore } from '@/stores/account/LoginStore';
import { AuthFieldSettingStore } from '@/stores/certification/AuthFieldSettingStore';
import { AuthStore } from '@/stores/certification/AuthStore';
import { openAuthForm } from '@/stores/certification/authTypes';
import { ReAuthChoiceModal } from '../mine/ReAuthChoiceModal';
import { Auth } from './Auth';
import { BrokerEnterpriseAuth } from './enterprise/BrokerEnterpriseAuth';
import { CarrierEnterpriseAuth } from './enterprise/CarrierEnterpriseAuth';
import { NaturalPersonAuth } from './person/NaturalPersonAuth';

jest.mock('@/platform/photos');

const NEWCOMER = '13800000006';
const REJECTED = '13800000007';

const screens = {
  ...{ Auth, BrokerEnterpriseAuth, CarrierEnterpriseAuth, NaturalPersonAuth },
  MainScreen: ReAuthChoiceModal,
};

let platform: ReturnType<typeof connectPlatform>;
/** The applications that have left the phone. */
let sent: { action: string; body: Record<string, unknown> }[];

/** Logs in at a platform whose operator asks for these fields of an enterprise, and no others. */
async function begin(phone: string, ...required: string[]) {
  endLogin();
  platform = connectPlatform();
  sent = [];
  const { fetch } = globalThis;
  globalThis.fetch = (url, options) => {
    const action = /Enterprise\/(\w*Submit\w+)/.exec(String(url))?.[1];
    if (action) sent.push({ action, body: JSON.parse(String(options?.body)) });
    return fetch(url, options);
  };
  await logInAs(phone);
  await Promise.all([PickerDataStore.getOperatorList(), AuthFieldSettingStore.getServerConfig()]);
  const fields = required.map((name) => ({ name, isRequired: true }));
  AuthFieldSettingStore.refreshData([
    ...DefaultFieldSettings,
    { name: FieldGroup.Enterprise, items: [{ fields }] },
    { name: FieldGroup.NaturalPerson, items: [{ fields }] },
  ]);
  Actions.reset('MainScreen');
  Toast.hide();
  renderScenes(screens);
}

beforeAll(() => void takeTime());

const input = (label: string) => screen.getByPlaceholderText(new RegExp(`请输入${label}`));
const fill = (label: string, value: string) => fireEvent.changeText(input(label), value);
const isAccepted = () =>
  waitFor(() => {
    expect(Actions.stack).toMatchObject([{ key: 'MainScreen', props: { selectedTab: 3 } }]);
    expect(AuthStore.status).toBe('auditing');
  });

function fillEnterprise() {
  fill('企业联系人姓名', '钱新人');
  fill('企业名称', '成都新人物流有限公司');
  fill('法定代表人', '钱新人');
  fill('统一社会信用代码', '91130102MA07XK5B3Q');
  fill('营业执照住所', '天府大道 1 号');
}

const refuseWith = (...errors: Parameters<typeof objectionsTo>) =>
  platform.faults.set({ on: 'Submit', times: 1, answer: objectionsTo(...errors) });

test.each([
  ['货主企业（仅发货）', 'SubmitShipper', { authTypeEnum: 'shipper' }],
  ['承运企业', 'SubmitCarrier', { authTypeEnum: 'carrier', timestamp: false, interRoadTransport: false }],
  [
    '货主企业(可派车)',
    'SubmitShipperAndCarrier',
    { accountID: expect.any(String), carrierExtInput: expect.objectContaining({ noticeStatementUrl: '' }) },
  ],
])('a newcomer applies as %s', async (card, action, body) => {
  await begin(NEWCOMER);
  await start(() => AuthStore.checkStatusAndPush());
  await start(() => fireEvent.press(screen.getByText(card)));
  fillEnterprise();
  await tap('提交认证');
  await isAccepted();
  const { id: parentId, orgcode: parentOrgcode } = PickerDataStore.operatorList[0]!;
  expect(sent).toMatchObject([
    { action, body: { ...body, contactPhone: NEWCOMER, oldAuthTypeEnum: 'none', parentId, parentOrgcode } },
  ]);

  await start(() => AuthStore.checkStatusAndPush());
  expect(screen.getByDisplayValue('成都新人物流有限公司')).toHaveProp('readOnly', true);
  expect(screen.queryByRole('button', { name: /提交认证/ })).toBeNull();
});

test('a person is read from the ID card, and revises a rejected application', async () => {
  await begin(NEWCOMER, 'ZRRIdCardPhotoA');
  await start(() => openAuthForm('naturalPerson', { isFromAuth: true }));
  await tap('提交认证');
  await toast(/身份证/);
  await photograph('身份证（人像面）');
  await screen.findByDisplayValue('130102198803072117');
  await tap('提交认证');
  await isAccepted();

  platform.staff({ id: AuthStore.enterpriseId, refuse: '照片不清晰' });
  await act(() => AuthStore.getAuthInfo());
  await start(() => AuthStore.checkStatusAndPush());
  await tap('修改认证资料');
  expect(screen.getByText('认证失败原因：照片不清晰')).toBeVisible();

  // The rejected record still uses its photo, until the server has taken the next.
  const old = String(sent[0]!.body.idCardPositive);
  await tap('删除身份证（人像面）');
  await photograph('身份证（人像面）');
  expect(filesOf(platform.documents).get(old)).toBeDefined();
  await tap('重新提交认证');
  await isAccepted();
  await waitFor(() => expect(filesOf(platform.documents).get(old)).toBeUndefined());
  expect(sent).toMatchObject([
    {
      action: 'SubmitNaturalPerson',
      body: { name: '李建国', loginAccountName: NEWCOMER, roleId: '', createChannel: 'aPP' },
    },
    { action: 'ReSubmitNaturalPerson', body: { name: '李建国', roleId: NIL_GUID } },
  ]);
});

test.each([
  ['shipper', 'ReSubmitShipper', { id: 'enterprise-rejected', roleId: NIL_GUID }],
  ['carrier', 'SubmitCarrier', { oldAuthTypeEnum: 'shipper' }],
] as const)('a rejected shipper begins anew as %s, in its own organisation', async (kind, action, body) => {
  await begin(REJECTED);
  const enterprises = enterprisesOf(platform.documents);
  const rejected = enterprises.get('enterprise-rejected')!;
  const { id: parentId, name: parentName, orgcode: parentOrgcode } = PickerDataStore.operatorList[1]!;
  const organisation = { parentId, parentName, parentOrgcode };
  enterprises.put({ ...rejected, info: { ...rejected.info, ...organisation } });
  // In bad reception the menu is pressed before the certification has come.
  runInAction(() => (AuthStore.authData = undefined));
  jest.spyOn(AuthStore, 'isAwaited', 'get').mockReturnValueOnce(true);
  await start(() => AuthStore.checkStatusAndPush());
  await tap('重新认证');
  expect(Actions.currentScene).toBe('Auth');
  await start(() => openAuthForm(kind, { isFromAuth: true }));
  expect(input('企业名称')).toHaveDisplayValue('');
  fillEnterprise();
  await tap('提交认证');
  await isAccepted();
  expect(sent).toMatchObject([{ action, body: { ...body, ...organisation, enterpriseId: rejected.id } }]);
});

test('the documents that the operator asks for are demanded, and go with the application', async () => {
  await begin(NEWCOMER, 'LiscencePhoto', 'EnterpriseInsuranceAttachment');
  const fields = [{ name: 'lease', friendlyName: '租赁合同', isRequired: true }];
  AuthFieldSettingStore.refreshData([{ name: FieldGroup.Enterprise, items: [], itemsCustom: [{ fields }] }]);
  jest.mocked(pickDocument).mockResolvedValue({ uri: 'file:///d', type: '', name: '合同.pdf', size: 1000 });
  await start(() => openAuthForm('shipper'));
  await photograph('营业执照');
  await screen.findByDisplayValue('石家庄顺达运输有限公司');
  fill('企业联系人姓名', '钱新人');

  await tap('提交认证');
  await screen.findByText('请上传租赁合同');
  await tap('租赁合同');
  await press('从文件选择');
  await screen.findByRole('button', { name: '删除租赁合同' });
  await tap('提交认证');
  await screen.findByText('请上传附件');
  await tap(/上传/);
  await screen.findByText('合同.pdf');
  await tap('提交认证');
  await isAccepted();
  const id = expect.stringMatching(/./);
  const customAttachment = [{ name: 'lease', friendlyName: '租赁合同', fileName: '合同.pdf', values: id }];
  expect(sent).toMatchObject([
    { body: { customAttachment, propertyEnclosure: id, propertyEnclosureName: '合同.pdf' } },
  ]);
});

test('a refusal shows its rows, even hidden ones, and nothing goes again without a press', async () => {
  await begin(NEWCOMER, 'LiscencePhoto');
  await start(() => openAuthForm('carrier'));
  await photograph('营业执照（三证合一）');
  await screen.findByDisplayValue('石家庄顺达运输有限公司');
  fill('企业联系人姓名', '钱新人');

  refuseWith(
    ['BusinesslicenseEndTime', '执照已过期'],
    ['TransportationlicenseNo', '许可证号有误'],
    ['Other', '系统维护'],
  );
  await tap('提交认证');
  await screen.findByText('执照已过期');
  expect(screen.getByRole('button', { name: /请选择营业执照有效期$/ })).toBeVisible();
  expect(screen.getByText('许可证号有误')).toBeVisible();
  await toast('系统维护');
  expect(sent).toHaveLength(1);

  fill('道路运输经营许可证号', '130100300158');
  await tap('提交认证');
  await isAccepted();
  expect(sent[1]!.body).toMatchObject({ businesslicenseEndTime: '', transportationlicenseNo: '130100300158' });
});

test('a bad value in a hidden field is named and shown', async () => {
  await begin(REJECTED);
  const enterprises = enterprisesOf(platform.documents);
  const rejected = enterprises.get('enterprise-rejected')!;
  const info = { bankOutlets: 'ICBC', registerDate: '2016-03-15 00:00:00' };
  enterprises.put({ ...rejected, info: { ...rejected.info, ...info, contact: ' 孙 被拒' } });
  await act(() => AuthStore.getAuthInfo());
  await start(() => AuthStore.pushToAuth());
  await tap('重新提交认证');
  expect(await screen.findByRole('alert')).toHaveTextContent(/^开户行网点:/);
  fill('开户行网点', '工商银行');
  await tap('重新提交认证');
  await isAccepted();
  expect(sent).toMatchObject([{ body: { contact: '孙被拒', registerDate: '2016-03-15', bankOutlets: '工商银行' } }]);
});

test('an application that has arrived leaves the form, though its answer is lost', async () => {
  await begin(NEWCOMER);
  await start(() => openAuthForm('shipper'));
  fillEnterprise();
  platform.faults.set({ on: 'Submit', times: 1, answer: 'cut off', carriedOut: true });
  await tap('提交认证');
  await isAccepted();
  expect(sent).toHaveLength(1);
});

test('an application that arrived unnoticed leaves the form at the next press', async () => {
  await begin(NEWCOMER);
  await start(() => openAuthForm('shipper'));
  fillEnterprise();
  platform.faults.set({ on: 'Submit', times: 1, answer: 'cut off', carriedOut: true });
  const isDark = jest.spyOn(LoginStore, 'reloadAccount').mockResolvedValueOnce(false);
  await tap('提交认证');
  await waitFor(() => expect(isDark).toHaveBeenCalled());
  await waitFor(() => expect(screen.getByRole('button', { name: '提交认证' })).toBeEnabled());
  await tap('提交认证');
  await isAccepted();
  isDark.mockRestore();
});

test.each([
  ['shipper', 0],
  // This one has no choice, and can't be held up for it.
  ['carrier', 1],
] as const)('a revised %s without an organisation gets none that nobody has chosen', async (kind, count) => {
  await begin(REJECTED);
  const enterprises = enterprisesOf(platform.documents);
  const { id, info, shipper } = enterprises.get('enterprise-rejected')!;
  const none = { parentId: undefined, parentName: undefined, parentOrgcode: undefined };
  enterprises.put({ id, info: { ...info, ...none, enterpriseAuthType: kind }, [kind]: shipper });
  await act(() => AuthStore.getAuthInfo());
  await start(() => AuthStore.pushToAuth());
  expect(screen.getByText('请选择运营机构')).toBeVisible();
  await tap('重新提交认证');
  if (kind === 'carrier') await isAccepted();
  else expect(await screen.findByRole('alert')).toHaveTextContent(/运营机构/);
  expect(sent).toHaveLength(count);
  expect(sent.filter(({ body }) => body.parentName)).toEqual([]);
});

test.each([
  ['read', undefined, '130102198803072117'],
  ['too blurred to read', { ret: 1 }, ''],
])('a rejected shipper with trucks revises its application, with a card that is %s', async (_, reading, number) => {
  await begin(REJECTED, 'LegalPersionIdCardPhotoA');
  if (reading) platform.faults.answerNext('IdCardOcrByUrl', reading);
  const enterprises = enterprisesOf(platform.documents);
  const { id, info, shipper } = enterprises.get('enterprise-rejected')!;
  const held = {
    enterpriseAuthType: 'shipperAndCarrier',
    timestamp: '7',
    inspectionRecordEndTime: '2030-01-05 00:00',
    idCardAddress: '旧街 1 号',
  } as const;
  enterprises.put({ id, shipper, carrier: shipper, info: { ...info, ...held } });
  await act(() => AuthStore.getAuthInfo());
  await start(() => AuthStore.pushToAuth());
  await photograph('法人身份证（人像面）');
  await tap('重新提交认证');
  await isAccepted();
  const days = { inspectionRecordEndTime: '2030-01-05' };
  expect(sent).toMatchObject([
    {
      action: 'ReSubmitShipperAndCarrier',
      body: { id, roleId: NIL_GUID, timestamp: '7', ...days, carrierExtInput: days },
    },
  ]);
  expect(sent[0]!.body.createChannel).toBeUndefined();
  // No row shows them: the former legal person's would go unnoticed.
  const { legalpersonIDNo, idCardAddress } = sent[0]!.body;
  expect(legalpersonIDNo).toBe(number);
  expect(idCardAddress).not.toBe(held.idCardAddress);
});

test.each([
  ['carrier', '天府网络货运平台重庆分公司'],
  ['shipperAndCarrier', '天府网络货运平台'],
] as const)('organisations that come late: a %s in Chongqing begins with %s', async (kind, organisation) => {
  await begin(NEWCOMER);
  platform.settings.changePlatform({ business: { AuthTypeCanChoiceAgent: '1' } });
  await act(() => BusinessSettingStore.fetchAllSettings());
  await start(() => runInAction(() => Object.assign(PickerDataStore, { operatorList: [], loginArea: undefined })));
  await start(() => openAuthForm(kind));
  expect(screen.getByText('请选择运营机构')).toBeVisible();

  platform.faults.set({ on: 'GetLoginArea', answer: answerOf('重庆市渝北区') });
  await act(() => PickerDataStore.getOperatorList());
  expect(screen.getByText(organisation)).toBeVisible();
});

test('what is read in a photo reaches no later form', async () => {
  await begin(NEWCOMER, 'LiscencePhoto');
  await start(() => openAuthForm('shipper'));
  const answer = platform.faults.holdUp('BusinessLicenseOcr');
  await photograph('营业执照');
  await screen.findByText('识别中...');
  await start(() => Actions.pop());
  await start(() => openAuthForm('shipper'));
  answer();
  await act(() => PickerDataStore.getOperatorList());
  expect(input('企业名称')).toHaveDisplayValue('');
});
