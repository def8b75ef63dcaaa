import { HelpCenterEnum } from '@/config/enums/agreements';
import { text } from '@/i18n/TranslateFactory';
import { ConsentBox, DocumentLink } from '../ConsentBox';

interface AgreementLineProps {
  isAgreed: boolean;
  onChange: (isAgreed: boolean) => void;
  testID?: string;
}

/** The box that accepts the registration and privacy agreements, with the way to read them. */
export const AgreementLine = (props: AgreementLineProps) => (
  <ConsentBox {...props} title={text('account.log293')}>
    <DocumentLink TypeId={HelpCenterEnum.RegistrationAgreement}>{text('account.log302')}</DocumentLink>
    {text('account.log304')}
    <DocumentLink TypeId={HelpCenterEnum.PrivacyProtocol}>{text('account.log313')}</DocumentLink>
    {text('account.log315')}
  </ConsentBox>
);
