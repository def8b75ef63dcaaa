/*
 * Shows an ID card form in the gallery, in which photos of the card fill the text rows below them.
 * A store made for each mounted form holds the person. Typed text, picked images and recognised
 * fields all go into it, and because the form observes it, the rows are built again with the new
 * values. Saving first asks the form's handle for a check and then the photo slots to tidy up.
 */
import { observable } from 'mobx';
import { observer } from 'mobx-react';
import { useRef, useState } from 'react';
import { View } from 'react-native';
import { CommonButton } from '@/components/buttons/CommonButton';
import type { OcrCall } from '@/components/document/OcrDispatcher';
import { OcrTyle } from '@/components/document/OcrTyle';
import { BaseFormStore } from '@/components/form/BaseFormStore';
import { CommonRow } from '@/components/form/CommonRow';
import type { FormHandle, RowDescriptor } from '@/components/form/RowDescriptor';
import { CameraMantleType } from '@/components/photo/CameraMantleType';
import type { PhotoSlots } from '@/components/photo/PhotoSlots';
import { CommonUtil } from '@/config/CommonUtil';
import { Images } from '@/config/pictures/images';
import { FieldType } from '@/config/rules/recognisedFields';
import { Toast } from '@/platform/toast';
import type { IdCard } from '@/services/bill/ocr';
import type { GallerySection } from '../section';

/**
 * Everything is optional because the form starts empty. `front` and `back` go to the picker as
 * image addresses, the others to text inputs.
 */
type Person = Partial<Record<'front' | 'back' | 'name' | 'id' | 'address' | 'validTo', string>>;

class PersonStore extends BaseFormStore {
  /**
   * Read while the form renders, so a change here is what brings recognised values into the rows.
   */
  @observable accessor person: Person = {};

  /**
   * An arrow field keeps its `this` when it is handed over as a bare callback. The picker and the
   * text rows share it, telling their values apart by `name`.
   */
  edit = (name: string, value: unknown) => this.setText('person', { name, value });

  /**
   * Both sides of the card end here, as the kind is ignored. Name, number and address are filtered
   * by the kind of field they belong to, while the end of validity is passed on just as it was
   * read.
   */
  recognise: OcrCall = (_kind, card: NonNullable<IdCard['data']>) =>
    this.setRecognised('person', {
      name: CommonUtil.filterOcrData(card.name, FieldType.司机姓名),
      id: CommonUtil.filterOcrData(card.id, FieldType.身份证号),
      address: CommonUtil.filterOcrData(card.idCardAddress, FieldType.身份证住址),
      validTo: card.valid_to,
    });
}

/** An ID card that fills its form. The file service wants somebody to be logged in. */
const IdCardForm = observer(function IdCardForm() {
  // The initialiser runs once per mount, so what was entered survives later renders.
  const [store] = useState(() => new PersonStore());
  const form = useRef<FormHandle>(null);
  const photos = useRef<PhotoSlots>(null);
  const { person } = store;
  // The name serves both as the row's key for `edit` and as the field read from the person, so the
  // two can't drift apart.
  const input = (name: keyof Person, label: string): RowDescriptor => ({
    rowType: 'input',
    name,
    label,
    placeholder: `请输入${label}`,
    initValue: person[name],
    isRequired: true,
  });
  const rows: RowDescriptor[] = [
    {
      rowType: 'imgPicker',
      ref: photos,
      onChangeImages: store.edit,
      ocrCall: store.recognise,
      imageConfig: [
        {
          imageKey: 'front',
          imageUrl: person.front,
          bottomTitle: '人像面',
          placeHolderImage: Images.newbroker.idcard_front,
          cameraMantleType: CameraMantleType.IDCardFront,
          ocrConfig: { ocrType: OcrTyle.IdcardFront, ocrParameter: 0 },
        },
        {
          imageKey: 'back',
          imageUrl: person.back,
          bottomTitle: '国徽面',
          placeHolderImage: Images.newbroker.idcard_back,
          cameraMantleType: CameraMantleType.IDCardBack,
          ocrConfig: { ocrType: OcrTyle.IdcardBack, ocrParameter: 1 },
        },
      ],
    },
    input('name', '姓名'),
    input('id', '身份证号'),
    { ...input('address', '住址'), multiline: true },
    input('validTo', '有效期至'),
  ];
  // A missing form handle counts as a failed check, and nothing more happens. The toast waits for
  // the photo slots, so if their promise is rejected, no success is shown.
  const save = async () => {
    if (!form.current?.checkParam()) return;
    await photos.current?.deleteImages();
    Toast.success('已保存');
  };
  return (
    <View style={{ marginHorizontal: -12, gap: 12 }}>
      <CommonRow
        ref={(handle: FormHandle | null) => void (form.current = handle)}
        isShowRoundedCorners
        array={rows}
        valueChangedHandler={store.edit}
      />
      <CommonButton buttonType="SureButton" text="保存" onClick={save} />
    </View>
  );
});

export const recognition: GallerySection = { title: '证件识别', render: () => <IdCardForm /> };
