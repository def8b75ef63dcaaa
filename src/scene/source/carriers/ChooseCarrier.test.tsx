import { connectPlatform } from 'backend/inProcess';
import { draft, shipper } from 'backend/seed/freightSteps';
import { openScenes, reaches, showScene, start, tap, toastIs } from '@/components/scenes.testing';
import { BillReview } from '@/services/facades';
import { logInAs } from '@/stores/account/logIn.testing';
import { ChooseCarrier } from './ChooseCarrier';
import { ChoosecarrierStore } from './ChoosecarrierStore';

it('adds no carrier to an assignment that is on its way, and one as soon as it has been refused', async () => {
  const platform = connectPlatform();
  await logInAs('13800000001');
  const plan = await BillReview.getSourceOrderService().getDetail(draft(platform, shipper, 'assign', 100).id);
  const store = new ChoosecarrierStore(plan);
  const [kept, removed] = await store.getCarrierList('');
  store.itemClick(kept!);
  const [share] = store.chooseCarrierList;
  store.setCarrierDetail(share!, { quantity: '50', price: '90' });
  await share!.getContacts();
  // The contacts of one who has been removed hold nothing back.
  platform.faults.set({ on: `EnterpriseId=${removed!.id}`, answer: { status: 502 } });
  store.itemClick(removed!);
  await store.chooseCarrierList[1]!.getContacts();
  store.deleteCarrier(removed!.id);
  showScene(<ChooseCarrier store={store} />);

  const refuse = platform.faults.holdUp('AssignCarrier', { answer: { status: 400 } });
  await tap('确认');
  await toastIs('指派中...');
  await tap('变更承运方');
  expect(openScenes()).toEqual(['Gallery']);
  await start(refuse);
  await toastIs('参数格式错误');
  await tap('变更承运方');
  await reaches('CarrierUnitList');
});
