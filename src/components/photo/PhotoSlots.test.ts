import { waitFor } from '@testing-library/react-native';
import { connectPlatform } from 'backend/inProcess';
import { filesOf } from 'backend/model/files';
import { when } from 'mobx';
import { ApiTokenService } from '@/network/ApiTokenService';
import { KIVScope } from '@/config/enums/account';
import { Actions } from '@/platform/router';
import { Toast } from '@/platform/toast';
import { OcrTyle } from '../document/OcrTyle';
import { PhotoSlots, type PhotoOwner, type PhotoPlace } from './PhotoSlots';

const { documents, faults } = connectPlatform();

beforeAll(() => {
  const [account] = documents.collection('accounts').list();
  documents.collection('sessions').put({ id: 'T', accountId: account!.id } as { id: string });
  ApiTokenService.setToken('T');
});
beforeEach(() => {
  for (const { id } of filesOf(documents).list()) filesOf(documents).remove(id);
  Toast.hide();
});
afterEach(() => faults.clear());

const photo = (name: string) => ({ uri: `file:///${name}`, name, type: 'image/jpeg' });
/** Names of the files on the server. */
const stored = () =>
  filesOf(documents)
    .list()
    .map(({ name }) => name);

/** An owner with one list of photos, that is drawn again after each change. */
function listOwner(options: Omit<PhotoOwner, 'places'> & Partial<PhotoPlace> = {}, opening?: number) {
  const slots = new PhotoSlots(opening);
  const owner = {
    slots,
    place: undefined as unknown as PhotoPlace,
    hold(files: readonly string[]) {
      owner.place = {
        key: 'list',
        terms: { photoScope: KIVScope.ShipperRegister },
        ...options,
        files,
        onChange: (next) => owner.hold(next),
      };
      slots.follow({ ...options, places: [owner.place] });
    },
    /** Names in the order of the tiles; a mark stands for what has not arrived. */
    shown: () =>
      slots
        .entriesOf(owner.place)
        .map(({ file, photo: taken }) => filesOf(documents).get(file)?.name ?? `${taken?.file.name}…`),
    add: (name: string) => slots.add(photo(name), owner.place),
    remove: (index: number) => slots.remove(slots.entriesOf(owner.place)[index]!, owner.place),
  };
  owner.hold([]);
  return owner;
}

const noneStored = () => waitFor(() => expect(stored()).toEqual([]));

test('photos that overtake each other all reach the owner', async () => {
  const owner = listOwner();
  const release = faults.holdUp('UploadFile');
  const both = [owner.add('a.jpg'), owner.add('b.jpg')];
  expect(owner.shown()).toEqual(['a.jpg…', 'b.jpg…']);
  expect(owner.slots.isWaiting()).toBe(true);
  await both[1];
  expect(owner.shown()).toEqual(['b.jpg', 'a.jpg…']);
  release();
  await both[0];
  expect(owner.shown()).toEqual(['b.jpg', 'a.jpg']);
  expect(owner.place.files).toHaveLength(2);
  expect(owner.slots.isWaiting()).toBe(false);
});

test('a photo that could not be sent stays and goes again', async () => {
  const owner = listOwner();
  faults.set({ on: 'UploadFile', times: 1, answer: 'no connection' });
  await owner.add('a.jpg');
  expect(Toast.current?.text).toBe('上传失败，请稍后再试');
  expect(owner.place.files).toEqual([]);
  const [entry] = owner.slots.entriesOf(owner.place);
  expect(entry!.photo!.hasFailed).toBe(true);
  await owner.slots.send(entry!.photo!);
  expect(owner.shown()).toEqual(['a.jpg']);
  expect(owner.place.files).toHaveLength(1);
});

test.each([
  ['holds its form back', false, '照片未上传，请重试或删除'],
  ['is let be where nobody can reach it', true, undefined],
])('a photo that could not be sent %s', async (_, isHidden, told) => {
  const owner = listOwner({ isHidden });
  faults.set({ on: 'UploadFile', times: 1, answer: 'no connection' });
  await owner.add('a.jpg');
  Toast.hide();
  expect(owner.slots.isWaiting()).toBe(!isHidden);
  expect(Toast.current?.text).toBe(told);
});

test('a photo thrown away on its way leaves nothing behind', async () => {
  const owner = listOwner();
  const sending = owner.add('a.jpg');
  owner.remove(0);
  await sending;
  await noneStored();
  expect([owner.place.files, owner.shown()]).toEqual([[], []]);
});

describe('a removed photo', () => {
  const deletions = jest.spyOn(Toast, 'loading');
  beforeEach(() => deletions.mockClear());

  test('is deleted at once when no record can use it', async () => {
    const deleteImage = jest.fn();
    const owner = listOwner({ deleteImage });
    await owner.add('a.jpg');
    const [id] = owner.place.files;
    owner.remove(0);
    expect(owner.place.files).toEqual([]);
    expect(deleteImage).toHaveBeenCalledWith(id);
    await noneStored();
    await owner.slots.deleteImages();
    expect(deletions).toHaveBeenCalledTimes(1);
  });

  test.each([
    ['the record holds it', true],
    ['the owner says so', false],
  ])('waits for the save when %s', async (_, isDeleteImg) => {
    const first = listOwner();
    await first.add('a.jpg');
    const owner = listOwner({ isDeleteImg });
    owner.hold(first.place.files);
    owner.remove(0);
    expect(deletions).not.toHaveBeenCalled();
    expect([owner.shown(), stored()]).toEqual([[], ['a.jpg']]);

    await owner.slots.deleteImages();
    expect(stored()).toEqual([]);
  });

  test.each([
    ['was refused', true, []],
    ['is on its way, or was never answered', false, ['a.jpg']],
  ])('with which a request %s: is it deleted? %s', async (_, isRefused, left) => {
    const owner = listOwner();
    await owner.add('a.jpg');
    const refuse = owner.slots.noteSent();
    if (isRefused) refuse();
    const openedAnew = listOwner();
    openedAnew.hold(owner.place.files);
    for (const form of [owner, openedAnew]) {
      form.remove(0);
      await form.slots.deleteImages();
    }
    await waitFor(() => expect(stored()).toEqual(left));
  });

  test('stays for a second request that names it, when the first has been answered', async () => {
    const owner = listOwner();
    await owner.add('a.jpg');
    const endFirst = owner.slots.noteSent();
    owner.slots.noteSent();
    endFirst();
    owner.remove(0);
    await owner.slots.deleteImages();
    expect(stored()).toEqual(['a.jpg']);
  });

  test('stays when the form was left before its answer: the record may have been opened anew', async () => {
    Actions.reset('MainScreen');
    Actions.open('Gallery');
    const owner = listOwner({ isDeleteImg: false }, Actions.stack.at(-1)!.id);
    await owner.add('a.jpg');
    owner.remove(0);
    Actions.pop();
    await owner.slots.deleteImages();
    expect(stored()).toEqual(['a.jpg']);
  });

  test('stays when the owner has taken it back', async () => {
    const owner = listOwner({ isDeleteImg: false });
    await owner.add('a.jpg');
    const { files } = owner.place;
    owner.remove(0);
    owner.hold(files);
    await owner.slots.deleteImages();
    expect(stored()).toEqual(['a.jpg']);
  });
});

describe('what is read in a photo', () => {
  const ocrConfig = { ocrType: OcrTyle.DriverLicense };

  test('reaches the form while the photo stands in its place', async () => {
    const ocrCall = jest.fn();
    const owner = listOwner({ ocrCall, ocrConfig });
    await owner.add('a.jpg');
    expect(ocrCall).toHaveBeenCalledWith(OcrTyle.DriverLicense, expect.objectContaining({ classType: 'A2' }));
  });

  test.each([
    ['the user removes it', (owner: ReturnType<typeof listOwner>) => owner.remove(0)],
    ['the owner replaces it', (owner: ReturnType<typeof listOwner>) => owner.hold(['other'])],
  ])('is dropped when %s', async (_, change) => {
    const ocrCall = jest.fn();
    const owner = listOwner({ ocrCall, ocrConfig });
    const release = faults.holdUp('DriverOcr');
    const reading = owner.add('a.jpg');
    await when(() => owner.slots.entriesOf(owner.place)[0]!.photo!.isOcrRequest);
    change(owner);
    release();
    await reading;
    expect(ocrCall).not.toHaveBeenCalled();
  });
});

test('a photo that arrives after its scene has closed leaves nothing behind', async () => {
  Actions.reset('MainScreen');
  Actions.open('Gallery');
  const slots = new PhotoSlots(Actions.stack.at(-1)!.id);
  const onChange = jest.fn();
  const place = { key: 'a', files: [], terms: { photoScope: KIVScope.Logon }, onChange };
  slots.follow({ places: [place] });
  const sending = slots.add(photo('a.jpg'), place);
  Actions.pop();
  await sending;
  await noneStored();
  expect(onChange).not.toHaveBeenCalled();
});
