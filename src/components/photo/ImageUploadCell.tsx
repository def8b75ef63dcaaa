import { observer } from 'mobx-react';
import { useContext, useLayoutEffect, useState } from 'react';
import type { ImageSourcePropType, ImageStyle, StyleProp, TextStyle } from 'react-native';
import { KIVScope } from '@/config/enums/account';
import { text } from '@/i18n/TranslateFactory';
import { getImageUrl, ImageFileType } from '@/services/files';
import { OpeningContext } from '../opening';
import type { CameraMantleType } from './CameraMantleType';
import { PhotoSlots, type PhotoPlace } from './PhotoSlots';
import { PhotoTile, pressPhoto, tileSize } from './PhotoTile';

export enum UploadType {
  Default = 0,
  /** The picture itself is handed over too. */
  Bank = 1,
}

/** The picture on the phone. */
export interface PickedPicture {
  uri: string;
  fileName: string;
}

export interface ImageUploadCellProps {
  /** Full address of the photo; anything else counts as none. */
  imageUrl?: string;
  placeHolderImage?: ImageSourcePropType;
  bottomTitle?: string;
  imgStyle?: StyleProp<ImageStyle>;
  bottomTextStyle?: StyleProp<TextStyle>;
  testID?: string;
  /** The photo can be removed. */
  canClick?: boolean;
  /** Covers the photo, and is what a tap tells. */
  privateTips?: string;
  cameraMantleType?: CameraMantleType;
  scope?: KIVScope;
  updalodType?: UploadType;
  /** Receives the id of the new file; the empty text after a removal. */
  callback?: (id: string, picture?: PickedPicture) => void;
  deleteImage?: (id: string) => void;
  isDeleteImg?: boolean;
}

/** A place for one photo, whose owner shows what it holds by its address. The app's own forms have an "imgPicker" row. */
export const ImageUploadCell = observer(function ImageUploadCell(props: ImageUploadCellProps) {
  const { imageUrl = '', canClick = true, privateTips, isDeleteImg = true, callback } = props;
  const opening = useContext(OpeningContext)?.id;
  const [slots] = useState(() => new PhotoSlots(opening));
  const isBank = props.updalodType === UploadType.Bank;
  const place: PhotoPlace = {
    key: 'photo',
    files: imageUrl.includes('http') ? [imageUrl] : [],
    terms: {
      photoScope: props.scope ?? KIVScope.CarrierRegister,
      imageFileType: isBank ? ImageFileType.Bank : ImageFileType.Normal,
      isCancelToastTip: true,
    },
    failureTip: 'appLogisticsHint:toast.imageuploadfailed',
    title: props.bottomTitle,
    cameraMantleType: props.cameraMantleType,
    onChange(files, photo) {
      const id = files.at(-1) ?? '';
      if (isBank && photo) callback?.(id, { uri: photo.file.uri, fileName: photo.file.name });
      else callback?.(id);
    },
  };
  useLayoutEffect(() =>
    slots.follow({ places: [place], isDeleteImg, deleteImage: isDeleteImg ? undefined : props.deleteImage }),
  );
  const entry = slots.entriesOf(place).at(-1);
  return (
    <PhotoTile
      testID={props.testID}
      entry={entry}
      placeHolderImage={imageUrl ? { uri: getImageUrl(ImageFileType.Normal, imageUrl) } : props.placeHolderImage}
      isCovered={!!privateTips}
      bottomTitle={props.bottomTitle}
      label={text('source.sen_39')}
      imageStyle={[tileSize(38), props.imgStyle]}
      bottomTextStyle={props.bottomTextStyle}
      onPress={pressPhoto(privateTips, entry, () => slots.take(place))}
      onRetry={slots.send}
      onRemove={canClick && entry ? () => slots.remove(entry, place) : undefined}
    />
  );
});
