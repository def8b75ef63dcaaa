import { action, observable } from 'mobx';
import { createRef } from 'react';
import { BaseScreen } from '@/components/BaseScreen';
import { demand } from '@/components/form/demand';
import { FormPage } from '@/components/form/FormPage';
import { alike, fieldsOf, row } from '@/components/form/row';
import { CameraMantleType } from '@/components/photo/CameraMantleType';
import type { ImageSlot } from '@/components/photo/ImageUploader';
import type { PhotoSlots } from '@/components/photo/PhotoSlots';
import { KIVScope } from '@/config/enums/account';
import { CardTypeEnum, PubCardTypeEnum } from '@/config/enums/bankCards';
import { Images } from '@/config/pictures/images';
import { Regular } from '@/config/rules/Regular';
import { text } from '@/i18n/TranslateFactory';
import { Actions, type SceneKey } from '@/platform/router';
import type { Bank } from './banks';
import { binding } from './binding';

interface AddBankCardTabProps {
  /** Where the user returns to once the card is bound: the list of cards, if not told. */
  screen?: SceneKey;
}

declare module '@/platform/router' {
  interface SceneProps {
    AddBankCardTab: AddBankCardTabProps;
  }
}

const ACCOUNT_TYPES = {
  [PubCardTypeEnum.PaymentAccount]: 'pay.add_134',
  [PubCardTypeEnum.ReceiveAccount]: 'pay.get_86',
  [PubCardTypeEnum.GenerAccount]: 'pay.add_134_1',
  [PubCardTypeEnum.FeeAccount]: 'pay.add_134_2',
} as const;
type AccountType = keyof typeof ACCOUNT_TYPES;

interface Account {
  idCardPositive: string;
  idCardSide: string;
  cardNumber: string;
  pubCardType?: AccountType;
  bank?: Bank;
  openedBankNodeCode: string;
}

/** Binds an enterprise's public account to the wallet. */
export class AddBankCardTab extends BaseScreen<AddBankCardTabProps> {
  @observable private accessor account: Account = {
    idCardPositive: '',
    idCardSide: '',
    cardNumber: '',
    openedBankNodeCode: '',
  };
  private readonly photos = createRef<PhotoSlots>();

  private change = action((changes: Partial<Account>) => void Object.assign(this.account, changes));

  private idCard = (): ImageSlot[] => [
    {
      imageKey: 'idCardPositive',
      imageUrl: this.account.idCardPositive,
      placeHolderImage: Images.newbroker.idcard_front,
      cameraMantleType: CameraMantleType.IDCardFront,
      bottomTitle: text('pay.add_66'),
      scope: KIVScope.Logon,
    },
    {
      imageKey: 'idCardSide',
      imageUrl: this.account.idCardSide,
      placeHolderImage: Images.newbroker.idcard_back,
      cameraMantleType: CameraMantleType.IDCardBack,
      bottomTitle: text('pay.add_76'),
      scope: KIVScope.Logon,
    },
  ];

  private checkParam = (): boolean => {
    const { idCardPositive, idCardSide, cardNumber, pubCardType, bank, openedBankNodeCode } = this.account;
    return (
      !this.photos.current?.isWaiting() &&
      demand(!!idCardPositive, 'appLogisticsHint:toast.picturefrontofyouridcard') &&
      demand(!!idCardSide, 'appLogisticsHint:toast.picturefrontofyouridreversecard') &&
      demand(!!cardNumber, 'appLogisticsHint:toast.pleaseenteryourbankaccountnumber') &&
      Regular.bankCardNumber(cardNumber) &&
      demand(!!pubCardType, 'appLogisticsHint:toast.pleaseselectthebankcardtype') &&
      demand(!!bank, 'appLogisticsHint:toast.pleaseselectthebankcardname') &&
      demand(!!openedBankNodeCode, 'appLogisticsHint:toast.pleaseenteropeningbanknumber')
    );
  };

  private submit = () => {
    const { bank, ...account } = this.account;
    if (!bank) return undefined;
    const ofBank = { bankName: bank.name, bankCode: bank.BankNo, openedBankNodeName: bank.name };
    return binding({ cardType: CardTypeEnum.Enterprise, ...account, ...ofBank }, this.props.screen);
  };

  private readonly field = fieldsOf(() => this.account, this.change);

  private readonly rows = [
    row('createGoodsHeader', { label: 'pay.add_212' }),
    row('imgPicker', {
      ref: this.photos,
      isShowTitle: false,
      imageConfig: this.idCard,
      onChange: (imageKey, id) => this.change({ [imageKey]: id }),
    }),
    row('createGoodsHeader', { label: 'pay.add_25', isGroup: true }),
    ...alike({ labelWidth: 100 }, [
      row('input', {
        ...this.field('cardNumber'),
        label: 'pay.add_117',
        placeholder: 'pay.add_120',
        maxLength: 20,
        keyboardType: 'numeric',
        regular: Regular.num,
      }),
      row('picker', {
        ...this.field('pubCardType'),
        label: 'pay.add_128',
        placeholder: 'pay.add_131',
        entries: Object.keys(ACCOUNT_TYPES) as AccountType[],
        text: (type) => text(ACCOUNT_TYPES[type]),
      }),
      row('comPicker', {
        serverName: 'bankName',
        label: 'pay.add_140',
        placeholder: 'pay.add_143',
        value: () => this.account.bank?.name,
        onPress: () => Actions.open('BankListSelect', { listener: (bank) => this.change({ bank }) }),
      }),
      row('input', {
        ...this.field('openedBankNodeCode'),
        label: 'pay.add_165',
        placeholder: 'pay.add_168',
        maxLength: 50,
        keyboardType: 'numeric',
      }),
    ]),
    row('bottomButtonGroup', {
      buttons: [{ text: 'pay.add_218', type: 'main', checkImage: this.checkParam, submit: this.submit }],
    }),
  ];

  override renderView() {
    return <FormPage title={text('pay.ban_44')} rows={this.rows} />;
  }
}
