/*
 * Checks how BaseFormStore writes, clears and converts records, through a small store with one
 * record, one flag and one plain list. Edits go by the record's name, and the store's own hook is
 * asked before the base writes.
 */
import { observable } from 'mobx';
import { BaseFormStore, type FieldChange } from './BaseFormStore';

class CarStore extends BaseFormStore {
  @observable accessor authData: Record<string, unknown> | undefined = { color: '', phone: '' };
  @observable accessor isUpdate = true;
  readonly kinds = ['黄', '蓝'];

  protected override customSetTextDealer({ name, value, index }: FieldChange): boolean {
    // False leaves the field to the base, which copies the value under its name.
    if (name !== 'color') return false;
    this.setData('authData', { color: value, colorID: index });
    return true;
  }
}

it('writes edits into its record, its own fields its own way, and begins a cleared record anew', () => {
  const store = new CarStore();
  store.setText('authData', { name: 'phone', value: 1 });
  store.setText('authData', { name: 'color', value: '蓝', index: 1 });
  expect(store.authData).toEqual({ phone: 1, color: '蓝', colorID: 1 });

  store.clearAllData();
  // Only observable fields are cleared, so the plain list stays.
  expect([store.authData, store.isUpdate, store.kinds]).toEqual([undefined, undefined, ['黄', '蓝']]);
  store.setText('authData', { name: 'phone', value: 2 });
  expect(store.authData).toEqual({ phone: 2 });
});

it("shows the texts of the server's record before its plain values", () => {
  const model = { state: '', name: '', count: '' };
  // The empty state_Str gives way to stateShow, which wins over the plain 2. For count both texts
  // are missing, and the last choice is taken even when it is 0.
  const dto = { state_Str: '', stateShow: '已审核', state: 2, count: 0, other: 1 };
  expect(new CarStore().getDtoConvertData(model, dto)).toEqual({ state: '已审核', name: undefined, count: 0 });
  expect(new CarStore().getDtoConvertData(model)).toEqual({});
});

it('keeps what was typed where a photo could not be read', () => {
  const store = new CarStore();
  store.setText('authData', { name: 'phone', value: '138' });
  // The empty phone and the undefined vin are dropped before writing; 0 is a value and is written.
  store.setRecognised('authData', { phone: '', color: '黄', vin: undefined, weight: 0 });
  expect(store.authData).toEqual({ phone: '138', color: '黄', weight: 0 });
});
