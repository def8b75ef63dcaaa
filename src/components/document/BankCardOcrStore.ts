import { action, computed, observable } from 'mobx';
import { Images } from '@/config/pictures/images';
import { screenWidth } from '@/platform/screen';
import { getImageUrl, ImageFileType } from '@/services/files';
import { CameraMantleType } from '../photo/CameraMantleType';
import { OcrTyle } from './OcrTyle';

const ALIAS = 'Bank';
/** Height to width of a bank card. */
const CARD_SHAPE = 0.5497967479674797;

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
  @computed get chooseImageDataSource() {
    const width = screenWidth() - 50;
    return [
      {
        alias: ALIAS,
        ocrConfig: { ocrType: OcrTyle.Bank, ocrParameter: 0, isOcrRequest: false },
        canClick: true,
        placeHolderImage: Images.newbroker.idcard_front,
        imageUrl: this.imageUrl,
        bottomTitle: '',
        cameraMantleType: CameraMantleType.BankCard,
        hideRow: false,
        imgStyle: { width, height: CARD_SHAPE * width, marginTop: 42, backgroundColor: '#FFF' },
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
