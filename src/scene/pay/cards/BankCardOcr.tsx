import { observer } from 'mobx-react';
import { Text, View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { BaseScreen } from '@/components/BaseScreen';
import { ButtonBar } from '@/components/buttons/ButtonBar';
import { FlexButton } from '@/components/buttons/FlexButton';
import { BankCardOcrStore } from '@/components/document/BankCardOcrStore';
import { OcrDispatcher } from '@/components/document/OcrDispatcher';
import { OcrTyle } from '@/components/document/OcrTyle';
import { ImageUploader } from '@/components/photo/ImageUploader';
import { NavBar } from '@/components/NavBar';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { px2dp, screenWidth } from '@/platform/screen';
import { Toast } from '@/platform/toast';
import { getImageUrl, ImageFileType } from '@/services/files';

interface BankCardOcrProps {
  /** A photo of the card that is uploaded already. */
  imageId?: string;
  callBack?: (cardNumber: string) => void;
}

declare module '@/platform/router' {
  interface SceneProps {
    BankCardOcr: BankCardOcrProps;
  }
}

/** Height to width of the photo. */
const CARD_SHAPE = 0.625;

/** In fours, as it stands on the card. */
const grouped = (number: string | undefined) => number?.replace(/\s/g, '').replace(/.{4}(?=.)/g, '$& ');

const setPhoto = (alias: string, url: string) => BankCardOcrStore.setUrl({ alias, url });

/** Reads the number of a bank card from its photo, for the form that has asked. */
@observer
export class BankCardOcr extends BaseScreen<BankCardOcrProps, { isReading: boolean }> {
  override state = { isReading: !!this.props.imageId };

  override async fetchData() {
    const { imageId } = this.props;
    if (!imageId) return;
    BankCardOcrStore.setBankImage(imageId);
    await OcrDispatcher.ocr(getImageUrl(ImageFileType.Normal, imageId, 'view'), { ocrType: OcrTyle.Bank });
    this.setState({ isReading: false });
  }

  override clearData() {
    BankCardOcrStore.cleanData();
  }

  private next = () => {
    const { card_number } = BankCardOcrStore;
    if (!card_number) return void Toast.info(text('appLogisticsHint:toast.pleasescanthebankcardfirst'));
    this.props.callBack?.(card_number);
    this.close();
  };

  override renderView() {
    const width = screenWidth() - px2dp(48);
    const number = grouped(BankCardOcrStore.card_number);
    return (
      <View style={styles.screen}>
        <NavBar title={text('pay.ban_57')} />
        <View style={styles.content}>
          <ImageUploader
            isShowTitle={false}
            imageConfig={BankCardOcrStore.chooseImageDataSource}
            imageStyle={{ width, height: width * CARD_SHAPE }}
            onChangeImages={setPhoto}
          />
          <Text aria-live="polite" numberOfLines={1} adjustsFontSizeToFit style={styles.number}>
            {number || (this.state.isReading ? `${text('components.qox_505')}...` : '')}
          </Text>
          <Text style={styles.hint}>
            {text('pay.ban_67')}，{text('pay.ban_67_3')}
          </Text>
        </View>
        <ButtonBar>
          <FlexButton type="main" text={text('pay.bal_160')} onClick={this.next} />
        </ButtonBar>
      </View>
    );
  }
}

const styles = StylesUtil.create({
  screen: { flex: 1, backgroundColor: Colors.card },
  content: { flex: 1, alignItems: 'center', gap: 12, paddingTop: 32 },
  number: { minHeight: 36, fontSize: 25, fontWeight: '600', color: Colors.text, fontVariant: ['tabular-nums'] },
  hint: { fontSize: 14, color: Colors.faintText },
});
