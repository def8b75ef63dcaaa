import { action } from 'mobx';
import { observer } from 'mobx-react';
import { Text, View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { AlertConfirmModalBody } from '@/components/modal/AlertConfirmModalBody';
import { ModalEnum } from '@/components/modal/ModalConfig';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { AuthStore } from '@/stores/certification/AuthStore';
import { LocalTimeUtil } from '@/stores/shell/LocalTimeUtil';

const hideModal = action(() => {
  AuthStore.isCertificateReturn = false;
  LocalTimeUtil.saveCertificatesReturnLocalTime();
});

/** Names the certificates of the enterprise that have run out. */
export const CertificateReturnModal = observer(function CertificateReturnModal() {
  const { enterpriseDetail, cardTips } = AuthStore.authData ?? {};
  const content = (
    <View style={styles.paragraphs}>
      <Text style={styles.text}>
        {`${enterpriseDetail?.legalpersonName ?? ''}${text('components.cer_35')}，${text('components.cer_35_1')}`}
        <Text style={styles.expired}>{`${cardTips ?? ''}${text('components.cer_35_2')}`}</Text>
        {`，${text('components.cer_35_3')}。`}
      </Text>
      <Text style={styles.text}>
        {`${text('components.cer_36')}，${text('components.cer_36_1')}，（${text('components.cer_36_2')}）。`}
      </Text>
    </View>
  );
  return (
    <AlertConfirmModalBody
      hideModal={hideModal}
      defaultConfig={{
        type: ModalEnum.Confirm,
        title: text('components.cer_32'),
        content,
        cancelText: text('components.rec_66'),
        submitText: text('components.scr_45'),
        btnAutoHide: true,
        onSubmit: () => AuthStore.checkStatusAndPush(),
      }}
    />
  );
});

const styles = StylesUtil.create({
  paragraphs: { gap: 10 },
  text: { fontSize: 15, lineHeight: 22, color: Colors.dimText },
  expired: { color: Colors.warning },
});
