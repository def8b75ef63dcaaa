import { observer } from 'mobx-react';
import { useContext, useImperativeHandle, useLayoutEffect, useState, type Ref } from 'react';
import { Text, View, type ImageSourcePropType, type ImageStyle, type StyleProp } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { KIVScope } from '@/config/enums/account';
import { Images } from '@/config/pictures/images';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import type { OcrCall, OcrConfig } from '../document/OcrDispatcher';
import type { RowProps } from '../form/RowDescriptor';
import { OpeningContext } from '../opening';
import type { CameraMantleType } from './CameraMantleType';
import { AttachmentTile } from './AttachmentTile';
import { PhotoSlots, type PhotoPlace } from './PhotoSlots';
import { PhotoTile, pressPhoto } from './PhotoTile';
import { useAttachments, type AttachmentOwner } from './useAttachments';

export const ModeType = {
  /** Named photos, each for a field of its owner, and the attachments that the operator asks for. */
  Default: 'default',
  /** A list of pictures. */
  Task: 'task',
  /** A list of pictures that state something. */
  Statement: 'statement',
} as const;
export type ModeType = (typeof ModeType)[keyof typeof ModeType];

/** The place of a named photo. */
export interface ImageSlot {
  /** The owner's field. */
  imageKey: string;
  /** What the field holds: the id of the file, or a full address. */
  imageUrl?: string | null;
  /** Shows what belongs here. */
  placeHolderImage?: ImageSourcePropType;
  bottomTitle?: string;
  cameraMantleType?: CameraMantleType;
  scope?: KIVScope;
  ocrConfig?: OcrConfig;
  /** Covers the photo, and is what a tap tells. */
  privateTips?: string;
  hideRow?: boolean;
  testID?: string;
}

/** A named photo reports its field and its file, a list all of its files. */
type ChangeImages = ((imageKey: string, id: string) => void) | ((ids: string[]) => void);

export interface ImageUploaderProps extends AttachmentOwner {
  mode?: ModeType;
  imageConfig?: readonly ImageSlot[];
  images?: readonly string[] | null;
  /** Of the list; a configuration may give it as text. */
  maxLength?: number | string;
  isEdit?: boolean;
  /** A removed photo that no record uses is deleted at once. */
  isDeleteImg?: boolean;
  isShowTitle?: boolean;
  /** Covers every photo, and is what a tap tells. */
  privateTips?: string;
  imageStyle?: StyleProp<ImageStyle>;
  cameraMantleType?: CameraMantleType;
  /** The certificate may be a card or a booklet. */
  isSupportCardZ?: boolean;
  cardZStatus?: boolean;
  cardZCallBack?: (isCard: boolean) => void;
  onChangeImages?: ChangeImages;
  deleteImage?: (id: string) => void;
  ocrCall?: OcrCall;
  /** Its owner calls `deleteImages` after it has saved, and asks `isWaiting` before. */
  ref?: Ref<PhotoSlots>;
  /** Kept by an owner that outlasts the uploader. */
  slots?: PhotoSlots;
  /** The form that it is a row of asks by itself. */
  inputRef?: RowProps['inputRef'];
}

const placeOfSlot = (slot: ImageSlot, { onChangeImages }: ImageUploaderProps): PhotoPlace => ({
  key: slot.imageKey,
  files: slot.imageUrl ? [slot.imageUrl] : [],
  terms: { photoScope: slot.scope ?? KIVScope.ShipperRegister },
  title: slot.bottomTitle,
  cameraMantleType: slot.cameraMantleType,
  ocrConfig: slot.ocrConfig,
  isHidden: slot.hideRow,
  onChange: (files) => (onChangeImages as (imageKey: string, id: string) => void)?.(slot.imageKey, files.at(-1) ?? ''),
});

const placeOfList = ({ images, cameraMantleType, onChangeImages }: ImageUploaderProps): PhotoPlace => ({
  key: 'images',
  files: images?.filter(Boolean) ?? [],
  terms: { photoScope: KIVScope.ShipperRegister },
  cameraMantleType,
  onChange: (files) => (onChangeImages as (ids: readonly string[]) => void)?.(files),
});

/** Takes photos, sends them to the file service and shows them. What they are belongs to the owner. */
export const ImageUploader = observer(function ImageUploader({ ref, inputRef, ...props }: ImageUploaderProps) {
  const { mode = ModeType.Default, imageConfig = [], isDeleteImg, deleteImage, ocrCall } = props;
  const opening = useContext(OpeningContext)?.id;
  const [slots] = useState(() => props.slots ?? new PhotoSlots(opening));
  const isList = mode !== ModeType.Default;
  const places = isList ? [placeOfList(props)] : imageConfig.map((slot) => placeOfSlot(slot, props));
  const { required, setFile } = useAttachments(isList || !imageConfig.length ? {} : props);
  const attachmentPlaces = required.map(({ name, values }): PhotoPlace => ({
    key: `attachment ${name}`,
    files: values ? [values] : [],
    terms: { photoScope: KIVScope.Enclosure },
    isKept: true,
    onChange: (files, photo) => setFile(name, photo?.file.name, files.at(-1)),
  }));
  useLayoutEffect(() => slots.follow({ places: [...places, ...attachmentPlaces], isDeleteImg, deleteImage, ocrCall }));
  useImperativeHandle(ref, () => slots, [slots]);
  useImperativeHandle(inputRef, () => ({ focus() {}, blur() {}, isWaiting: slots.isWaiting }), [slots]);

  if (isList) return <PictureList {...props} slots={slots} place={places[0]!} />;
  if (!imageConfig.length) return null;
  const { isEdit = true, isShowTitle = true, privateTips, imageStyle } = props;
  return (
    <View style={styles.panel}>
      {isShowTitle && <TitleBar {...props} />}
      <View style={styles.tiles}>
        {imageConfig.map((slot, index) => {
          if (slot.hideRow) return null;
          const place = places[index]!;
          const entry = slots.entriesOf(place).at(-1);
          const tips = privateTips || slot.privateTips;
          return (
            <PhotoTile
              key={slot.imageKey}
              testID={slot.testID}
              entry={entry}
              // The sample has a camera on it, which invites to a tap.
              placeHolderImage={isEdit ? slot.placeHolderImage : undefined}
              isCovered={!!tips}
              bottomTitle={slot.bottomTitle}
              label={text('source.sen_39')}
              imageStyle={imageStyle}
              onPress={pressPhoto(tips, entry, isEdit ? () => slots.take(place) : undefined)}
              onRetry={slots.send}
              onRemove={isEdit && entry ? () => slots.remove(entry, place) : undefined}
            />
          );
        })}
        {required.map((attachment, index) => (
          <AttachmentTile
            key={attachment.name}
            attachment={attachment}
            slots={slots}
            place={attachmentPlaces[index]!}
            isEdit={isEdit}
            isCovered={!!privateTips}
            imageStyle={imageStyle}
          />
        ))}
      </View>
    </View>
  );
});

interface PictureListProps extends ImageUploaderProps {
  slots: PhotoSlots;
  place: PhotoPlace;
}

const PictureList = observer(function PictureList({ slots, place, ...props }: PictureListProps) {
  const { mode, imageConfig, maxLength = 1, isEdit = true, isShowTitle = true, privateTips, imageStyle } = props;
  const isStatement = mode === ModeType.Statement;
  const title = text(isStatement ? 'components.qox_428' : 'components.qox_428_1');
  const entries = slots.entriesOf(place);
  const isOpen = isEdit && entries.length < Number(maxLength);
  return (
    <View style={styles.panel}>
      {isStatement && isShowTitle && !!imageConfig?.length && <TitleBar {...props} />}
      <View style={[styles.tiles, styles.level]}>
        {entries.map((entry, index) => (
          <PhotoTile
            key={entry.key}
            entry={entry}
            isCovered={!!privateTips}
            onPress={pressPhoto(privateTips, entry)}
            label={`${title} ${index + 1}`}
            imageStyle={imageStyle}
            onRetry={slots.send}
            onRemove={isEdit ? () => slots.remove(entry, place) : undefined}
          />
        ))}
        {isOpen && (
          <View>
            {isShowTitle && <Text style={styles.addTitle}>{title}</Text>}
            <PhotoTile
              label={text('source.sen_39')}
              placeHolderImage={isStatement ? Images.add_max_img_icon : Images.icon_default_img}
              imageStyle={imageStyle}
              onPress={() => slots.take(place)}
            />
          </View>
        )}
      </View>
    </View>
  );
});

function TitleBar({ mode, isSupportCardZ, cardZStatus = false, cardZCallBack }: ImageUploaderProps) {
  const [isCard, setCard] = useState(cardZStatus);
  const change = () => {
    setCard(!isCard);
    cardZCallBack?.(!isCard);
  };
  return (
    <View style={styles.titleBar}>
      <Text role="heading" style={styles.title}>
        {text(mode === ModeType.Statement ? 'components.qox_428' : 'components.qox_428_1')}
      </Text>
      {isSupportCardZ && (
        <OnceTouch role="switch" aria-checked={isCard} onceTouchTime={300} onPress={change} style={styles.switch}>
          <Text style={styles.switchText}>
            {text('components.qox_435_2') + text(isCard ? 'components.qox_435' : 'components.qox_435_1')}
          </Text>
        </OnceTouch>
      )}
    </View>
  );
}

const styles = StylesUtil.create({
  panel: { backgroundColor: Colors.card },
  titleBar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 44,
    marginBottom: -8,
    paddingHorizontal: 12,
  },
  title: { flexShrink: 1, fontSize: 16, fontWeight: '600', color: Colors.text },
  switch: { minHeight: 44, justifyContent: 'center' },
  switchText: { fontSize: 14, color: Colors.theme },
  tiles: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: 16,
    padding: 12,
  },
  /** The title stands above the last tile only. */
  level: { alignItems: 'flex-end' },
  addTitle: { marginBottom: 6, fontSize: 13, color: Colors.dimText },
});
