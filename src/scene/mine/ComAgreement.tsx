/*
 * Asks a service for the address of a document and shows that page under a title chosen by TypeId.
 * The agreenMent flag picks between the agreement service and the help centre, and only a
 * help-centre page on the platform's own server gets the login token. An empty address stands for
 * failure throughout, whether the request threw or brought nothing. A retry goes through the same
 * fetch again.
 */
import { StyleSheet, View } from 'react-native';
import { BaseScreen } from '@/components/BaseScreen';
import { NavBar } from '@/components/NavBar';
import { PageFailed } from '@/components/PageFailed';
import { CommonWebView } from '@/components/web/CommonWebView';
import { OrgTypeEnum } from '@/config/enums/account';
import { AgreementTemplateTypeEnum, HelpCenterEnum } from '@/config/enums/agreements';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { ApiTokenService } from '@/network/ApiTokenService';
import { isOwnAddress } from '@/network/serviceConfig';
import { Colors } from '@/platform/colors';
import { AuthApi, BillReview } from '@/services/facades';
import { whileWaiting } from '@/stores/change';

interface ComAgreementProps {
  /** Kind of help-centre document, or of agreement template. */
  TypeId?: string;
  /** It is an agreement template. */
  agreenMent?: boolean;
  /** Runs when the user has left the document, whichever way. */
  callBack?: () => void;
}

declare module '@/platform/router' {
  interface SceneProps {
    ComAgreement: ComAgreementProps;
  }
}

/**
 * Kinds without an entry here, and a missing TypeId, fall back to a general title in renderView.
 */
const titles: Readonly<Partial<Record<string, TextKey>>> = {
  [HelpCenterEnum.RegistrationAgreement]: 'account.reg_143',
  [HelpCenterEnum.LegalDeclaration]: 'mine.set_73',
  [HelpCenterEnum.BankAgreement]: 'mine.com_51',
  [HelpCenterEnum.PrivacyProtocol]: 'mine.set_79',
  [HelpCenterEnum.ScoringRules]: 'manage.eva_117',
  [HelpCenterEnum.ExitMechanism]: 'mine.set_27',
  [HelpCenterEnum.PricingRule]: 'mine.set_32',
  [HelpCenterEnum.CancellationAccount]: 'mine.com_56',
  [AgreementTemplateTypeEnum.ShipperPlatformtoCarrierAgreement]: 'components.agr_56',
  [AgreementTemplateTypeEnum.ShipperPlatformAgreement]: 'components.agr_56',
  [AgreementTemplateTypeEnum.CarrierDriverAgreement]: 'components.agr_56',
  [AgreementTemplateTypeEnum.PlatformCarrierAgreement]: 'components.agr_56',
  [AgreementTemplateTypeEnum.CarrierTransferOrderAgreement]: 'mine.com_61',
};

/** A document of the help centre, or the template of an agreement. */
export class ComAgreement extends BaseScreen<ComAgreementProps, { url: string; hasFailed: boolean }> {
  /**
   * Neither an address nor a failure means that the answer is still awaited; then only the title
   * bar shows.
   */
  override state = { url: '', hasFailed: false };

  override async fetchData() {
    // Takes the failure notice away while a retry is running.
    this.setState({ hasFailed: false });
    // A rejected request becomes an empty address, so errors and empty answers both end in the
    // retry notice.
    const url = await whileWaiting(this.fetchSignal(this.findPage)).catch(() => '');
    // The user may have left during the wait, and a screen that is gone must not be given state.
    if (!this.isUnmount) this.setState({ url, hasFailed: !url });
  }

  /**
   * An arrow function, because fetchData hands it on as a value and it still needs this screen's
   * props.
   */
  private findPage = async (): Promise<string> => {
    const { TypeId, agreenMent } = this.props;
    if (agreenMent) return (await BillReview.getAgreementService().getAgreementUrl(TypeId, false))?.url ?? '';
    const page = await AuthApi.getHelpCenterServerService().getHelpCenterToHtml(TypeId, OrgTypeEnum.Enterprise);
    // The token is joined with "&", so the page must already have a query:
    // "…?type=privacyProtocol" becomes "…?type=privacyProtocol&Token=…". Foreign addresses pass
    // unchanged, and an empty one stays empty, which counts as a failure.
    return page && isOwnAddress(page) ? `${page}&Token=${ApiTokenService.getToken()}` : page;
  };

  override clearData() {
    this.props.callBack?.();
  }

  override renderView() {
    const { url, hasFailed } = this.state;
    const title = text(titles[this.props.TypeId ?? ''] ?? 'components.agr_43_1');
    if (url) return <CommonWebView url={url} title={title} />;
    return (
      <View style={styles.screen}>
        <NavBar title={title} />
        {hasFailed && <PageFailed onRetry={this.reload} />}
      </View>
    );
  }
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: Colors.card } });
