import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { connectPlatform } from 'backend/inProcess';
import { filesOf } from 'backend/model/files';
import { observable, runInAction } from 'mobx';
import { useState } from 'react';
import { text } from '@/i18n/TranslateFactory';
import { ApiTokenService } from '@/network/ApiTokenService';
import { Loads } from '@/network/Loads';
import { pickDocument, pickPhoto } from '@/platform/photos';
import { Actions } from '@/platform/router';
import { Toast } from '@/platform/toast';
import { getImageUrl, ImageFileType } from '@/services/files';
import { UploadFileRow } from '../document/UploadFileRow';
import { CommonRow } from '../form/CommonRow';
import { row } from '../form/row';
import type { FormHandle } from '../form/RowDescriptor';
import { ModalLayer } from '../modal/ModalLayer';
import { takeTime } from '../scenes.testing';
import { ImageUploadCell, UploadType } from './ImageUploadCell';
import { ImageUploader, ModeType, type ImageUploaderProps } from './ImageUploader';
import type { PhotoSlots } from './PhotoSlots';

jest.mock('@/platform/photos');

const { documents, faults } = connectPlatform();
const files = filesOf(documents);

beforeAll(() => {
  const [account] = documents.collection('accounts').list();
  documents.collection('sessions').put({ id: 'T', accountId: account!.id } as { id: string });
  ApiTokenService.setToken('T');
});
beforeEach(() => {
  takeTime();
  jest.clearAllMocks();
  Actions.reset('Gallery');
  Toast.hide();
  for (const { id } of files.list()) files.remove(id);
  jest.mocked(pickPhoto).mockResolvedValue({ uri: 'file:///a.jpg', type: 'image/jpeg', name: 'a.jpg' });
  jest.mocked(pickDocument).mockResolvedValue({ uri: 'file:///d', type: '', name: '合同.pdf', size: 1000 });
});
afterEach(() => faults.clear());

const button = (name: string) => screen.getByRole('button', { name });
const settle = () =>
  waitFor(() => expect(screen.queryAllByRole('button', { busy: true, includeHiddenElements: true }).length).toBe(0));
const noneStored = () => waitFor(() => expect(files.list()).toEqual([]));

async function begin(tile: string, source = '选择照片') {
  fireEvent.press(button(tile));
  const entry = await screen.findByText(source);
  await act(async () => fireEvent.press(entry));
}

async function choose(tile: string, source?: string) {
  await begin(tile, source);
  await settle();
}

/** A form that stores what it is told. */
function Form({ heard, ...props }: ImageUploaderProps & { heard: unknown[] }) {
  const [record, setRecord] = useState<Record<string, string>>({});
  const [images, setImages] = useState(props.images);
  const [attachments, setAttachments] = useState(props.attachmentData);
  const change = (...change: unknown[]) => {
    heard.push(change);
    if (Array.isArray(change[0])) setImages(change[0] as string[]);
    else setRecord({ ...record, [String(change[0])]: String(change[1]) });
  };
  return (
    <ModalLayer>
      <ImageUploader
        {...props}
        images={images}
        imageConfig={props.imageConfig?.map((slot) => ({ imageUrl: record[slot.imageKey], ...slot }))}
        attachmentData={attachments}
        attachmentChange={setAttachments}
        onChangeImages={change}
      />
    </ModalLayer>
  );
}

const front = { imageKey: 'idCardPositive', bottomTitle: '人像面' };

test('a photo fills its field and can be removed', async () => {
  const heard: unknown[] = [];
  render(<Form heard={heard} imageConfig={[front]} />);
  await choose('人像面');
  expect(heard).toEqual([['idCardPositive', files.list()[0]!.id]]);
  fireEvent.press(button('删除人像面'));
  expect(heard[1]).toEqual(['idCardPositive', '']);
  await noneStored();
  expect(screen.queryByRole('button', { name: '删除人像面' })).toBeNull();
});

test('a photo that was not sent waits in its place for another try', async () => {
  const heard: unknown[] = [];
  render(<Form heard={heard} imageConfig={[front]} />);
  faults.set({ on: 'UploadFile', times: 1, answer: 'no connection' });
  await choose('人像面');
  expect(heard).toEqual([]);
  screen.getByText('重试');
  fireEvent.press(button('人像面'));
  await settle();
  expect(heard).toHaveLength(1);
  expect(pickPhoto).toHaveBeenCalledTimes(1);
});

test('a list takes as many pictures as it may hold, and its owner deletes after saving', async () => {
  const heard: unknown[] = [];
  const slots: { current: PhotoSlots | null } = { current: null };
  render(<Form heard={heard} mode={ModeType.Task} images={['1']} maxLength={2} isDeleteImg={false} ref={slots} />);
  await choose('上传图片');
  const [file] = files.list();
  expect(heard).toEqual([[['1', file!.id]]]);
  expect(screen.queryByRole('button', { name: '上传图片' })).toBeNull();
  fireEvent.press(button('删除资质上传 2'));
  expect(heard[1]).toEqual([['1']]);
  button('上传图片');
  expect(files.list()).toHaveLength(1);
  await act(() => slots.current!.deleteImages());
  expect(files.list()).toHaveLength(0);
});

test.each([
  ['who may only look', { isEdit: false }],
  ['who may not look', { privateTips: '您无权查看' }],
])('nothing can be changed by somebody %s', (_, props) => {
  const hurry = jest.spyOn(Loads, 'hurry');
  render(<Form heard={[]} imageConfig={[{ ...front, imageUrl: '1' }]} {...props} />);
  expect(screen.queryByRole('button', { name: /删除/ })).toBeNull();
  fireEvent.press(button('人像面'));
  expect(Toast.current?.text).toBe('privateTips' in props ? props.privateTips : undefined);
  // He may be allowed to by settings that are late.
  expect(hurry).toHaveBeenCalledTimes('privateTips' in props ? 1 : 0);
  expect(screen.queryAllByTestId('beside')).toHaveLength('privateTips' in props ? 0 : 1);
});

test('the attachments that the operator asks for keep their files by name', async () => {
  const kept = { name: 'b', friendlyName: '许可证', fileName: 'scan.PNG', values: '7' };
  const asked = [
    { name: 'a', friendlyName: '合同', isRequired: true },
    { name: 'b', friendlyName: '许可证', isRequired: true },
    { name: 'c', friendlyName: '其他' },
  ];
  const attachmentChange = jest.fn();
  const draw = (attachmentData: ImageUploaderProps['attachmentData'], attachmentConfig?: typeof asked) => (
    <ModalLayer>
      <ImageUploader
        imageConfig={[front]}
        attachmentConfig={attachmentConfig}
        attachmentData={attachmentData}
        attachmentChange={attachmentChange}
      />
    </ModalLayer>
  );
  const stored = [kept, { ...kept, name: 'gone' }];
  render(draw(stored));
  // While the settings are late, nobody knows what to keep.
  expect(attachmentChange).not.toHaveBeenCalled();
  screen.rerender(draw(stored, asked));
  const required = [{ name: 'a', friendlyName: '合同', fileName: '', values: '' }, kept];
  expect(attachmentChange.mock.calls).toEqual([[required]]);
  screen.rerender(draw(required, asked));
  await choose('合同', '从文件选择');
  const [file] = files.list();
  expect(file).toMatchObject({ name: '%u5408%u540C.pdf', type: 'application/pdf' });
  const filled = [{ ...required[0]!, fileName: '合同.pdf', values: file!.id }, kept];
  expect(attachmentChange).toHaveBeenLastCalledWith(filled);
  screen.rerender(draw(filled, asked));
  fireEvent.press(button('合同'));
  await waitFor(() => expect(Actions.stack.at(-1)).toMatchObject({ key: 'DocumentPDF', props: { title: '合同.pdf' } }));
  act(() => Actions.pop());
  fireEvent.press(button('删除许可证'));
  expect(attachmentChange).toHaveBeenLastCalledWith([filled[0], { ...kept, fileName: '', values: '' }]);
});

test('a form waits for the photo on its way', async () => {
  let form: FormHandle | null = null;
  const setPickerRef = jest.fn();
  const row = { rowType: 'imgPicker' as const, imageConfig: [front], ref: setPickerRef };
  render(
    <ModalLayer>
      <CommonRow array={[row]} ref={(handle: FormHandle | null) => void (form = handle)} />
    </ModalLayer>,
  );
  const release = faults.holdUp('UploadFile');
  await begin('人像面');
  expect(form!.checkParam()).toBe(false);
  expect(Toast.current?.text).toBe('图片上传中');
  release();
  await settle();
  expect(form!.checkParam()).toBe(true);
  expect(setPickerRef).toHaveBeenCalledTimes(1);
});

test('a form asks for a missing attachment until it is there, in a record that came without any', async () => {
  let form: FormHandle | null = null;
  const keep = (handle: FormHandle | null) => void (form = handle);
  const attachmentConfig = [{ name: 'a', friendlyName: '许可证', isRequired: true }];
  function Certification() {
    const [attachmentData, attachmentChange] = useState<ImageUploaderProps['attachmentData']>(null);
    const row = { imageConfig: [front], isRequired: true, attachmentConfig, attachmentData, attachmentChange };
    return <CommonRow ref={keep} array={[{ rowType: 'imgPicker', ...row }]} />;
  }
  render(
    <ModalLayer>
      <Certification />
    </ModalLayer>,
  );
  act(() => expect(form!.checkParam()).toBe(false));
  screen.getByText('请上传许可证');
  await choose('许可证', '从文件选择');
  expect(screen.queryByText('请上传许可证')).toBeNull();
  expect(form!.checkParam()).toBe(true);
});

test('a single photo hands over its file, and for a bank the picture too', async () => {
  const callback = jest.fn();
  const draw = (imageUrl?: string) => (
    <ModalLayer>
      <ImageUploadCell bottomTitle="银行卡" updalodType={UploadType.Bank} imageUrl={imageUrl} callback={callback} />
    </ModalLayer>
  );
  render(draw());
  await choose('银行卡');
  const [file] = files.list();
  expect(callback.mock.calls).toEqual([[file!.id, { uri: 'file:///a.jpg', fileName: 'a.jpg' }]]);
  screen.rerender(draw(`http://platform${getImageUrl(ImageFileType.Normal, file!.id)}`));
  fireEvent.press(button('删除银行卡'));
  expect(callback).toHaveBeenLastCalledWith('');
  await noneStored();
});

test('a document row keeps its file until the row itself gives it up', async () => {
  const callBack = jest.fn();
  const draw = (name = '', file = '') => (
    <ModalLayer>
      <UploadFileRow propertyEnclosureName={name} propertyEnclosure={file} callBack={callBack} />
    </ModalLayer>
  );
  render(draw());
  faults.set({ on: 'UploadFile', times: 1, answer: 'no connection' });
  await choose('上传附件', '附件');
  expect(callBack).not.toHaveBeenCalled();
  await choose('上传附件', '附件');
  const { id } = files.list()[0]!;
  expect(callBack.mock.calls).toEqual([[{ propertyEnclosureName: '合同.pdf', propertyEnclosure: id }]]);
  screen.rerender(draw('合同.pdf', id));
  screen.rerender(draw());
  screen.getByText('合同.pdf');
  fireEvent.press(button('删除'));
  expect(callBack).toHaveBeenLastCalledWith({ propertyEnclosureName: '', propertyEnclosure: '' });
  button('上传附件');
});

it('keeps the uploads and deletions of a row that is hidden and shown again', async () => {
  files.put({ id: 'old', owner: documents.collection('accounts').list()[0]!.id } as Parameters<typeof files.put>[0]);
  const store = observable({ isShown: true, images: ['old'] });
  const set = (changes: Partial<typeof store>) => runInAction(() => Object.assign(store, changes));
  const pictures = row('imgList', {
    isShown: () => store.isShown,
    maxLength: 5,
    value: () => store.images,
    onChange: (images) => set({ images }),
  });
  let form!: FormHandle;
  render(
    <ModalLayer>
      <CommonRow ref={(handle: FormHandle | null) => void (handle && (form = handle))} array={[pictures]} />
    </ModalLayer>,
  );
  fireEvent.press(screen.getByRole('button', { name: /^删除/ }));
  faults.set({ on: 'UploadFile', answer: { status: 502, body: '' } });
  await choose(text('source.sen_39'));
  act(() => void set({ isShown: false }));
  act(() => void set({ isShown: true }));
  expect(form.checkParam()).toBe(false);
  await form.deleteImages();
  await noneStored();
});
