import { action, computed, observable } from 'mobx';
import { KIVScope } from '@/config/enums/account';
import { PayImages } from '@/config/pictures/images';
import { onLoginEnd } from '@/network/loginSession';
import { getImageUrl, ImageFileType } from '@/services/files';
import { CameraMantleType } from '../photo/CameraMantleType';
import type { ImageSlot } from '../photo/ImageUploader';
import { OcrTyle } from './OcrTyle';

const ALIAS = 'Bank';

interface BankCard {
  card_number?: string;
}

/** The bank card that is being scanned. */
class BankCardStore {
  @observable accessor card_number: string | undefined;
  /** File id or address of its photo. */
  @observable accessor bank_url: string | undefined;

  private get imageUrl() {
    return this.bank_url && getImageUrl(ImageFileType.Normal, this.bank_url);
  }

  /** The one photo slot of the scanning screen. */
  @computed get chooseImageDataSource(): readonly ImageSlot[] {
    return [
      {
        imageKey: ALIAS,
        imageUrl: this.imageUrl,
        ocrConfig: { ocrType: OcrTyle.Bank, ocrParameter: 0 },
        placeHolderImage: PayImages.bank_card_front,
        cameraMantleType: CameraMantleType.BankCard,
        scope: KIVScope.CarrierRegister,
      },
    ];
  }

  @action setBankData(result: BankCard | null | undefined) {
    if (result) this.card_number = result.card_number;
  }

  /** What was read in a photo counts as long as it is the one on the screen. */
  receive(url: string, result: BankCard) {
    if (url === this.imageUrl) this.setBankData(result);
  }

  @action setBankImage(url: string) {
    this.bank_url = url;
  }

  @action setUrl({ alias, url }: { alias: string; url: string }) {
    if (alias !== ALIAS) return;
    this.bank_url = url;
    if (!url) this.card_number = '';
  }

  @action cleanData() {
    this.card_number = '';
    this.bank_url = '';
  }
}

export const BankCardOcrStore = new BankCardStore();

onLoginEnd(() => BankCardOcrStore.cleanData());
