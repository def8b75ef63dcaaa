/*
 * Opens an alert with a promoter's name and phone number on two labelled lines, and returns the
 * modal's handle to the caller.
 */
import { Text, View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import type { Promoter } from '@/services/auth/promoter';
import { ModalEnum } from './ModalConfig';
import { Modals } from './Modals';

/** Tells who stands behind a promoter code. */
export const RecommendManModal = {
  // A field left out becomes an empty string, so its line shows the label and colon alone instead
  // of "undefined".
  showModal: ({ name = '', telPhone = '' }: Partial<Promoter>) =>
    Modals.show({
      type: ModalEnum.Alert,
      title: text('components.rec_50'),
      content: (
        <View style={styles.lines}>
          <Text style={styles.line}>{`${text('components.rec_54')}: ${name}`}</Text>
          <Text style={styles.line}>{`${text('components.rec_58')}: ${telPhone}`}</Text>
        </View>
      ),
      submitText: text('components.rec_66'),
    }),
};

/**
 * Stretching makes the lines take the full width of their container.
 */
const styles = StylesUtil.create({
  lines: { alignSelf: 'stretch', gap: 8 },
  line: { fontSize: 15, lineHeight: 22, color: Colors.text },
});
