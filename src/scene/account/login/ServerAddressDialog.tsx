import { action, observable } from 'mobx';
import { CommonRow } from '@/components/form/CommonRow';
import type { RowDescriptor } from '@/components/form/RowDescriptor';
import { ModalEnum } from '@/components/modal/ModalConfig';
import { Modals } from '@/components/modal/Modals';
import { TranslateFactory } from '@/i18n/TranslateFactory';
import type { TextKey } from '@/i18n/builtInTexts';
import { ApiUrlSettings } from '@/network/serviceConfig';
import { buildSettings } from '@/platform/buildSettings';
import { copyText } from '@/platform/clipboard';
import { Toast } from '@/platform/toast';

const text = (key: TextKey) => TranslateFactory.getI18nTextByStr(key);

const both = (server: string, local: string) => `server:${server}\nlocal:${local}`;

/** The addresses as they are shown, and as they may be edited before they are copied. */
class Addresses {
  @observable accessor appApi = both(ApiUrlSettings.APP_API, buildSettings.appApi);
  @observable accessor webApi = both(ApiUrlSettings.WEB_API, buildSettings.webApi);
  @observable accessor auto_update_url = ApiUrlSettings.AUTO_UPDATE_URL;
}

const field = (addresses: Addresses, name: keyof Addresses, caption: string): RowDescriptor[] => [
  { rowType: 'changeUri', label: `${caption}地址` },
  {
    rowType: 'input',
    name,
    placeholder: `请输入${caption}地址`,
    maxLength: 100,
    multiline: name !== 'auto_update_url',
    editable: ApiUrlSettings.EDITABLE,
    get initValue() {
      return addresses[name];
    },
  },
];

/** For those who look after the app: which servers it talks to, and which build it is. */
export function showServerAddress(): void {
  const addresses = new Addresses();
  const rows: RowDescriptor[] = [
    ...field(addresses, 'appApi', 'appApi'),
    ...field(addresses, 'webApi', 'webApi'),
    ...field(addresses, 'auto_update_url', '升级'),
    { rowType: 'changeUri', label: '代码提交计数号' },
    { rowType: 'input', name: 'build_count', initValue: buildSettings.build_count, editable: false },
  ];
  const copy = () => {
    const { appApi, webApi, auto_update_url } = addresses;
    const lines = [
      text('app.log_181'),
      ` appApi${text('app.log_181_1')}：${appApi}`,
      ` webApi${text('app.log_181_1')}：${webApi}`,
      ` ${text('app.log_181_2')}：${auto_update_url}`,
      ` ${text('app.log_181_3')}：${buildSettings.build_count}`,
    ].join('\n\n');
    Toast.plain(lines, 10);
    return copyText(lines);
  };
  Modals.show({
    type: ModalEnum.Confirm,
    title: text('account.log_170'),
    height: 400,
    submitText: text('account.log_172'),
    content: (
      <CommonRow
        array={rows}
        containerStyle={{ alignSelf: 'stretch' }}
        valueChangedHandler={action((name, value) => Object.assign(addresses, { [name]: value }))}
      />
    ),
    onSubmit: copy,
  });
}
