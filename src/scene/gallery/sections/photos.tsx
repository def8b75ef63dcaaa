/*
 * Shows the photo components from the single tile up to rows in a form. One group of tiles is
 * frozen in the states of an upload, made by writing to Photo objects directly; the other samples
 * are live and keep what they are given in local state. A generated picture serves as the sample
 * photo, so those images need no server. Each group holds its own state, so a change in one does
 * not reach the others.
 */
import { runInAction } from 'mobx';
import { useState } from 'react';
import { View } from 'react-native';
import { Images } from '@/config/pictures/images';
import { CommonRow } from '@/components/form/CommonRow';
import type { CustomAttachment } from '@/services/auth/certification';
import { CameraMantleType } from '@/components/photo/CameraMantleType';
import { ImageUploader, ModeType, type ImageSlot } from '@/components/photo/ImageUploader';
import { ImageUploadCell } from '@/components/photo/ImageUploadCell';
import { Photo } from '@/components/photo/PhotoSlots';
import { PhotoTile } from '@/components/photo/PhotoTile';
import { KIVScope } from '@/config/enums/account';
import { getImageUrl, ImageFileType } from '@/services/files';
import type { GallerySection } from '../section';

/**
 * The drawing is encoded because a raw # in a data address starts the fragment: the image would
 * end at the first colour, fill="#7aa".
 */
export const SAMPLE =
  'data:image/svg+xml,' +
  encodeURIComponent(
    '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 160 100"><rect width="160" height="100" fill="#7aa"/><rect x="20" y="40" width="90" height="35" fill="#fff"/><circle cx="45" cy="80" r="9"/><circle cx="95" cy="80" r="9"/></svg>',
  );

function Slots() {
  // Maps a slot's key to its image, with 'filled' as the one slot that starts with a picture.
  // Updates are made from the latest state, so two photos finishing close together do not
  // overwrite each other.
  const [data, setData] = useState<Record<string, string>>({ filled: SAMPLE });
  const [attachments, setAttachments] = useState<readonly CustomAttachment[]>([]);
  // Builds a slot from the defaults of the ID card's front. The extra settings are spread last and
  // win, which is how 'back' gets its own placeholder and mantle. A key without an image in data
  // gives undefined as imageUrl.
  const slot = (imageKey: string, bottomTitle: string, more?: Partial<ImageSlot>): ImageSlot => ({
    imageKey,
    bottomTitle,
    imageUrl: data[imageKey],
    placeHolderImage: Images.newbroker.idcard_front,
    cameraMantleType: CameraMantleType.IDCardFront,
    ...more,
  });
  return (
    <ImageUploader
      isSupportCardZ
      imageConfig={[
        slot('front', '身份证人像面'),
        slot('back', '身份证国徽面', {
          placeHolderImage: Images.newbroker.idcard_back,
          cameraMantleType: CameraMantleType.IDCardBack,
        }),
        slot('filled', '车辆照片'),
        slot('covered', '驾驶证', { privateTips: '您无权查看完整证件' }),
      ]}
      onChangeImages={(key: string, id: string) => setData((now) => ({ ...now, [key]: id }))}
      attachmentConfig={[
        { name: 'a', friendlyName: '安全生产许可证', isRequired: true },
        { name: 'b', friendlyName: '挂靠合同', isRequired: true },
      ]}
      attachmentData={attachments}
      attachmentChange={setAttachments}
    />
  );
}

function Lists() {
  // Starts with one of three allowed images. In the read-only sample further down, the added space
  // makes the two images different strings, so they can be told apart although the picture is the
  // same.
  const [ids, setIds] = useState<readonly string[]>([SAMPLE]);
  return (
    <View style={{ gap: 12 }}>
      <ImageUploader mode={ModeType.Task} images={ids} maxLength={3} onChangeImages={setIds} />
      <ImageUploader mode={ModeType.Statement} images={[]} maxLength={3} />
      <ImageUploader mode={ModeType.Task} images={[SAMPLE, SAMPLE + ' ']} isEdit={false} />
    </View>
  );
}

/** A photo that stopped on its way, for the picture. */
function standing(state: Partial<Pick<Photo, 'progress' | 'hasFailed' | 'isOcrRequest' | 'id'>>) {
  // The least that a Photo needs to exist outside a form: no files beside it, no scope, and an
  // onChange that ignores the result.
  const place = { key: '', files: [], terms: { photoScope: KIVScope.None }, onChange: () => {} };
  const photo = new Photo({ uri: SAMPLE, type: '', name: '' }, place);
  // Has to come before the return, which reads photo.id: standing({ id: '1' }) then returns '1' as
  // file. The action applies all given fields as one change.
  runInAction(() => Object.assign(photo, state));
  return { key: photo.key, file: photo.id, photo };
}

function States() {
  // Created in the initializer so that the same Photo objects are kept across redraws. The entries
  // differ by what is set: progress 0.45 for a running upload, hasFailed for a broken one, an id
  // for a finished one. The first has no entry at all.
  const [states] = useState(() => [
    { bottomTitle: '空', placeHolderImage: Images.newbroker.legal_entrty_cer },
    { bottomTitle: '上传中', entry: standing({ progress: 0.45 }) },
    { bottomTitle: '上传失败', entry: standing({ hasFailed: true }) },
    { bottomTitle: '识别中', entry: standing({ id: '1', isOcrRequest: true }) },
    { bottomTitle: '已上传', entry: standing({ id: '1' }) },
    { bottomTitle: '保密', entry: standing({ id: '1' }), isCovered: true },
  ]);
  return (
    <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 16 }}>
      {states.map((state) => (
        <PhotoTile key={state.bottomTitle} {...state} onPress={() => {}} onRemove={() => {}} />
      ))}
    </View>
  );
}

function Cell() {
  // An empty id means that there is no photo yet. It is passed on as it is, because getImageUrl
  // would otherwise be asked for the address of a file without an id.
  const [id, setId] = useState('');
  return (
    <ImageUploadCell
      imageUrl={id && getImageUrl(ImageFileType.Normal, id)}
      placeHolderImage={Images.newbroker.idcard_front}
      bottomTitle="单张照片"
      callback={setId}
    />
  );
}

/**
 * Kept outside the component, so the array stays the same object on every render of Rows.
 */
const settings = [
  { name: 'a', friendlyName: '保险单', isRequired: true },
  { name: 'b', friendlyName: '年检记录', isRequired: true },
];

/** The same as rows of a form. */
function Rows() {
  // Belongs to the customAttachment row alone. The other rows get no value and no handler from
  // here.
  const [data, setData] = useState<readonly CustomAttachment[]>([]);
  return (
    <CommonRow
      array={[
        {
          rowType: 'imgPicker',
          isGroup: true,
          imageConfig: [
            { imageKey: 'licence', bottomTitle: '营业执照', placeHolderImage: Images.newbroker.legal_entrty_cer },
          ],
        },
        { rowType: 'input', label: '车牌号', isGroup: true, placeholder: '请输入车牌号' },
        { rowType: 'uploadFileRow', label: '合同' },
        {
          rowType: 'uploadFileRow',
          label: '发票',
          propertyEnclosureName: '货物运输发票（2026年度）.pdf',
          propertyEnclosure: '1',
        },
        {
          rowType: 'uploadFileRow',
          label: '回单',
          propertyEnclosureName: '回单.doc',
          propertyEnclosure: '1',
          editable: false,
        },
        { rowType: 'customAttachment', isGroup: true, config: settings, data, callBack: setData },
      ]}
    />
  );
}

export const photos: GallerySection = {
  title: '照片',
  // States comes first and takes no input that has an effect: its press and remove handlers are
  // empty.
  render: () => (
    <View style={{ gap: 12 }}>
      <States />
      <Slots />
      <Lists />
      <Cell />
      <Rows />
    </View>
  ),
};
