import { Image, Text, View } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { BaseScreen } from '@/components/BaseScreen';
import { ButtonStyles } from '@/components/buttons/ButtonStyles';
import { PageFailed } from '@/components/PageFailed';
import { CommonWebView } from '@/components/web/CommonWebView';
import { OrgTypeEnum } from '@/config/enums/account';
import { HelpCenterEnum } from '@/config/enums/agreements';
import { Images } from '@/config/pictures/images';
import { text } from '@/i18n/TranslateFactory';
import { noneIfRefused } from '@/network/refusals';
import { Colors } from '@/platform/colors';
import { AuthApi } from '@/services/facades';

interface RegisterAgreementModalProps {
  callBack: (isAgreed: boolean) => void;
}

/** Seconds for which the agreement has to be on screen before it can be accepted. */
const READING_TIME = 5;

/** The agreement that stands between the form and the new account. */
export class RegisterAgreementModal extends BaseScreen<RegisterAgreementModalProps> {
  override state = { url: '', hasFailed: false, seconds: READING_TIME };
  private timer?: ReturnType<typeof setInterval>;

  override async fetchData() {
    this.setState({ hasFailed: false });
    const service = AuthApi.getHelpCenterServerService();
    try {
      // A platform without an agreement has no page to show. It doesn't shut its users out.
      const url = await this.fetchSignal(() =>
        service.getHelpCenterToHtml(HelpCenterEnum.RegistrationAgreement, OrgTypeEnum.Enterprise).catch(noneIfRefused),
      );
      this.setState({ url: url ?? '' });
      this.timer = setInterval(this.tick, 1000);
    } catch {
      if (!this.isUnmount) this.setState({ hasFailed: true });
    }
  }

  private tick = () => {
    const seconds = this.state.seconds - 1;
    if (seconds === 0) clearInterval(this.timer);
    this.setState({ seconds });
  };

  override clearData() {
    clearInterval(this.timer);
  }

  override renderView() {
    const { url, hasFailed, seconds } = this.state;
    const { callBack } = this.props;
    const isLocked = seconds > 0;
    return (
      <View style={styles.card}>
        <Image source={Images.common.register_icon} resizeMode="contain" style={styles.picture} />
        <Text role="heading" style={styles.title}>
          {text('components.reg_90')}
        </Text>
        {/* On phones a touch that nobody takes would go on to the panel, which closes. */}
        <View style={styles.body} onStartShouldSetResponder={() => true}>
          <View style={styles.page}>
            {!!url && <CommonWebView url={url} showTitleBar={false} />}
            {hasFailed && <PageFailed onRetry={this.reload} />}
          </View>
          <OnceTouch
            disable={isLocked}
            style={isLocked ? ButtonStyles.oneCircularAuxiliary : ButtonStyles.oneCircularButtonMain}
            onPress={() => callBack(true)}
          >
            <Text style={[ButtonStyles.maxMainText, isLocked && styles.locked]}>
              {text('components.reg_54')}
              {isLocked && `${seconds}s`}
            </Text>
          </OnceTouch>
        </View>
        <OnceTouch style={styles.refuse} onPress={() => callBack(false)}>
          <Text style={styles.refuseText}>{text('components.reg_119')}</Text>
        </OnceTouch>
      </View>
    );
  }
}

const styles = StylesUtil.create({
  card: { flex: 1, paddingTop: 20 },
  picture: { alignSelf: 'center', width: 56, height: 56 },
  title: { marginVertical: 8, fontSize: 17, fontWeight: '600', color: Colors.text, textAlign: 'center' },
  body: { flex: 1 },
  page: { flex: 1, marginBottom: 12 },
  locked: { color: Colors.dimText },
  refuse: { height: 48, alignItems: 'center', justifyContent: 'center' },
  refuseText: { fontSize: 15, color: Colors.dimText },
});
