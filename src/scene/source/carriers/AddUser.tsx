import { action, observable } from 'mobx';
import { BaseScreen } from '@/components/BaseScreen';
import type { DealData } from '@/components/buttons/DealData';
import { demand } from '@/components/form/demand';
import { FormPage } from '@/components/form/FormPage';
import { fieldsOf, row } from '@/components/form/row';
import { Regular } from '@/config/rules/Regular';
import { text } from '@/i18n/TranslateFactory';
import { Toast } from '@/platform/toast';
import type { NewCarrierContact } from '@/services/auth/contact';
import { AuthApi } from '@/services/facades';

interface AddUserProps {
  carrierInfo: { id: string; name?: string };
  /** The carrier has one more. Who has left meanwhile doesn't choose it: they may have chosen another. */
  addCallBack?: (chosen?: NewCarrierContact) => unknown;
  title?: string;
}

declare module '@/platform/router' {
  interface SceneProps {
    AddUser: AddUserProps;
  }
}

/** Notes one more person to call at a carrier. */
export class AddUser extends BaseScreen<AddUserProps> {
  private readonly person = observable({ contacts: '', mobileNo: '' });
  private readonly field = fieldsOf(
    () => this.person,
    action((changes) => Object.assign(this.person, changes)),
  );

  private readonly rows = [
    row('input', {
      ...this.field('contacts'),
      label: 'source.sou_276',
      placeholder: 'source.add_282',
      maxLength: 20,
      isChineseInput: true,
    }),
    row('input', {
      ...this.field('mobileNo'),
      label: 'source.add_122',
      placeholder: 'source.add_126',
      keyboardType: 'numeric',
      maxLength: 11,
      regular: Regular.checkInt,
    }),
    row('bottomButtonGroup', { buttons: [{ text: 'source.add_482', type: 'main', submit: () => this.addSure() }] }),
  ];

  private addSure(): DealData<boolean> | undefined {
    const { contacts, mobileNo } = this.person;
    const isSound =
      demand(!!contacts && !!mobileNo, 'appLogisticsHint:toast.pleasecompleteinformation') &&
      demand(Regular.name(contacts), 'appLogisticsHint:toast.contactpersontips') &&
      demand(Regular.phoneNoTip(mobileNo), 'appLogisticsHint:toast.phoneerroe');
    if (!isSound) return undefined;
    const { id, name = '' } = this.props.carrierInfo;
    const body = { enterpriseId: id, enterpriseName: name, contacts, mobileNo, contactAddress: '/' };
    return {
      requestPromise: () =>
        Toast.during(
          text('appLogisticsHint:toast.submitting'),
          AuthApi.getOurContactServiceProxy().addOurContact(body),
        ),
      dealResponse: (isAdded) => {
        if (!demand(!!isAdded, 'appLogisticsHint:toast.failedtoadd')) return;
        Toast.info(text('appLogisticsHint:toast.addedsuccessfully'));
        this.props.addCallBack?.(this.isUnmount ? undefined : body);
        this.close();
      },
    };
  }

  override renderView() {
    return <FormPage title={this.props.title ?? text('source.add_445')} rows={this.rows} />;
  }
}
