import { action, observable } from 'mobx';
import { ask } from '@/components/buttons/ask';
import { CommonRow } from '@/components/form/CommonRow';
import type { RowDescriptor } from '@/components/form/RowDescriptor';
import { ButtonEnum, ModalEnum } from '@/components/modal/ModalConfig';
import { Modals } from '@/components/modal/Modals';
import { text } from '@/i18n/TranslateFactory';
import { ApiUrlSettings } from '@/network/serviceConfig';
import { buildSettings } from '@/platform/buildSettings';
import { copyText } from '@/platform/clipboard';
import { Colors } from '@/platform/colors';
import { restart } from '@/platform/restart';
import { savedAddresses } from '@/platform/savedAddresses';
import { Toast } from '@/platform/toast';

const both = (server: string, local: string) => `server:${server}\nlocal:${local}`;

/** The addresses as they are shown, and as they may be edited. */
class Addresses {
  @observable accessor appApi = both(ApiUrlSettings.APP_API, buildSettings.appApi);
  @observable accessor webApi = both(ApiUrlSettings.WEB_API, buildSettings.webApi);
  @observable accessor auto_update_url = ApiUrlSettings.AUTO_UPDATE_URL;

  readonly rows: readonly RowDescriptor[] = [
    ...this.field('appApi', 'appApi'),
    ...this.field('webApi', 'webApi'),
    ...this.field('auto_update_url', '升级'),
    { rowType: 'changeUri', label: '代码提交计数号' },
    { rowType: 'input', name: 'build_count', initValue: buildSettings.build_count, editable: false },
  ];

  private field(name: 'appApi' | 'webApi' | 'auto_update_url', caption: string): RowDescriptor[] {
    const read = () => this[name];
    return [
      { rowType: 'changeUri', label: `${caption}地址` },
      {
        rowType: 'input',
        name,
        placeholder: `请输入${caption}地址`,
        maxLength: 100,
        multiline: name !== 'auto_update_url',
        hasLines: name !== 'auto_update_url',
        editable: ApiUrlSettings.EDITABLE,
        get initValue() {
          return read();
        },
      },
    ];
  }

  @action set(name: string, value: unknown) {
    Object.assign(this, { [name]: value });
  }

  /** Shows what is copied, for those who read it out on the phone. */
  copy = (): Promise<void> => {
    const lines = [
      text('app.log_181'),
      ` appApi${text('app.log_181_1')}：${this.appApi}`,
      ` webApi${text('app.log_181_1')}：${this.webApi}`,
      ` ${text('app.log_181_2')}：${this.auto_update_url}`,
      ` ${text('app.log_181_3')}：${buildSettings.build_count}`,
    ].join('\n\n');
    Toast.plain(lines, 10);
    return copyText(lines);
  };

  /** The first address of each field holds from the next start on; without any, the build's own do again. */
  save = async (): Promise<void> => {
    const fields = [this.appApi, this.webApi, this.auto_update_url];
    const [appApi, webApi, auto_update_url] = fields.map((field) => /https?:\/\/\S+/.exec(field)?.[0]);
    savedAddresses.write(appApi && webApi ? { appApi, webApi, auto_update_url } : undefined);
    if (await ask({ title: text('account.log_452'), content: text('app.log_456') })) await restart();
  };
}

/** For those who look after the app: which servers it talks to, and which build it is. */
export function showServerAddress(): void {
  const addresses = new Addresses();
  const line = { type: ButtonEnum.Line };
  Modals.show({
    type: ModalEnum.Common,
    title: text('account.log_170'),
    height: 400,
    content: (
      <CommonRow
        array={addresses.rows}
        containerStyle={{ alignSelf: 'stretch' }}
        valueChangedHandler={(name, value) => addresses.set(name, value)}
      />
    ),
    buttons: [
      { text: text('components.ban_275'), textStyle: { color: Colors.dimText } },
      line,
      ...(ApiUrlSettings.EDITABLE ? [{ text: text('stores.cre_226_1'), onClick: addresses.save }, line] : []),
      { text: text('account.log_172'), onClick: addresses.copy },
    ],
  });
}
