import { action, observable } from 'mobx';
import { observer } from 'mobx-react';
import { Text } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { BaseScreen } from '@/components/BaseScreen';
import { CommonRow } from '@/components/form/CommonRow';
import type { RowDescriptor } from '@/components/form/RowDescriptor';
import { AlertConfirmModalBody } from '@/components/modal/AlertConfirmModalBody';
import { ModalEnum, type ModalConfig } from '@/components/modal/ModalConfig';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { Encrypt } from '@/network/aes';
import { endLoginAndAskAgain } from '@/network/loginSession';
import { tellRefusal } from '@/network/tellRefusal';
import { Colors } from '@/platform/colors';
import { Toast } from '@/platform/toast';
import { AuthApi } from '@/services/facades';
import { LoginStore } from '@/stores/account/LoginStore';
import { GlobalModalStore } from '@/stores/shell/GlobalModalStore';

type Field = 'oldpwd' | 'newpwd' | 'againpwd';

/** Has the user replace the password that the account was opened with: first the notice, then the form. */
@observer
export class ModifyPwdModal extends BaseScreen {
  @observable private accessor typed: Record<Field, string> = { oldpwd: '', newpwd: '', againpwd: '' };

  private row(
    name: Field,
    label: TextKey,
    placeholder: TextKey,
    check?: Pick<RowDescriptor, 'submitReg' | 'submitTip'>,
  ) {
    const { typed } = this;
    return {
      rowType: 'input',
      secureTextEntry: true,
      name,
      // Written with spaces, to be as wide as the others.
      label: text(label).replaceAll(' ', ''),
      placeholder: text(placeholder),
      maxLength: 30,
      isRequired: true,
      submitReg: check?.submitReg,
      submitTip: check?.submitTip,
      get initValue() {
        return typed[name];
      },
    } satisfies RowDescriptor;
  }

  private rows = [
    this.row('oldpwd', 'ModifyPwdModal.stom9', 'ModifyPwdModal.stom8'),
    this.row('newpwd', 'ModifyPwdModal.stom19', 'ModifyPwdModal.stom18'),
    this.row('againpwd', 'ModifyPwdModal.stom28_1', 'ModifyPwdModal.stom28', {
      submitReg: (value) => value === this.typed.newpwd,
      submitTip: text('ModifyPwdModal.stom34'),
    }),
  ];

  private onChangeText = action((name: string, value: unknown) => {
    this.typed[name as Field] = String(value);
  });

  private openForm = action(() => {
    GlobalModalStore.setIsShowSureModifyPwd(false);
    GlobalModalStore.setIsShowModifyPwd(true);
  });

  private submit = async () => {
    if (!this.commonRowRef?.checkParam()) return;
    const { oldpwd, newpwd } = this.typed;
    const loading = Toast.loading(text('appLogisticsHint:toast.loading'));
    try {
      await AuthApi.getAccountService().updateAccountPwd({
        oldPassword: Encrypt(oldpwd),
        newPassword: Encrypt(newpwd),
        isDriver: '1',
      });
    } catch (reason) {
      tellRefusal(reason);
      return;
    } finally {
      loading.hide();
    }
    // The old password's login is over, and with it this form.
    endLoginAndAskAgain();
  };

  private get config(): ModalConfig {
    if (GlobalModalStore.current === 'SureModifyPwdModal') {
      return {
        title: text('components.com_62'),
        height: 150,
        content: <Text style={styles.notice}>{text('components.mod_46')}</Text>,
        onSubmit: this.openForm,
      };
    }
    return {
      title: text('components.mod_75'),
      height: 260,
      content: (
        <CommonRow
          ref={this.generateFormRef}
          array={this.rows}
          valueChangedHandler={this.onChangeText}
          containerStyle={styles.form}
        />
      ),
      onSubmit: this.submit,
      // Who came in without the old one may never have been told it.
      isShowClose: !LoginStore.knowsPassword,
      onClose: () => GlobalModalStore.setIsShowModifyPwd(false),
    };
  }

  override renderView() {
    const config = { ...this.config, type: ModalEnum.Alert, width: 320, btnAutoHide: false };
    return <AlertConfirmModalBody defaultConfig={config} hideModal={this.hideModal} />;
  }
}

const styles = StylesUtil.create({ notice: { fontSize: 15, color: Colors.dimText }, form: { width: '100%' } });
