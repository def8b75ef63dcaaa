/*
 * Shows a dialog with two choices whose visibility lives entirely in AuthStore. It keeps no state
 * of its own: a choice is reported to the store by its kind, and the backdrop or a close request
 * calls the store's hide action.
 */
import { observer } from 'mobx-react';
import { Text, View } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { FadeModal } from '@/components/modal/FadeModal';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { AuthStore } from '@/stores/certification/AuthStore';

/**
 * The kind is what the store receives; words is a translation key, looked up at each render. The
 * const assertion keeps both as exact literals instead of plain strings.
 */
const choices = [
  { kind: 'revise', words: 'mine.che_39' },
  { kind: 'new', words: 'mine.che_42' },
] as const;

/** Who has been rejected chooses between mending the application and beginning another. */
export const ReAuthChoiceModal = observer(function ReAuthChoiceModal() {
  return (
    <FadeModal visible={AuthStore.showReSetAuthModal} closesOnBackdrop onRequestClose={AuthStore.onHiddenAuthModal}>
      <View style={styles.box}>
        <View style={styles.row}>
          <Text role="heading" style={styles.title}>
            {text('mine.che_35')}
          </Text>
        </View>
        {choices.map(({ kind, words }) => (
          <OnceTouch key={kind} style={[styles.row, styles.choice]} onPress={() => AuthStore.onModalEvent(kind)}>
            <Text style={styles.words}>{text(words)}</Text>
          </OnceTouch>
        ))}
      </View>
    </FadeModal>
  );
});

/**
 * The line above a row belongs to choice, so the heading has none and each answer is set off from
 * what stands before it. Clipping keeps the rows inside the rounded corners.
 */
const styles = StylesUtil.create({
  box: { width: 260, borderRadius: 12, overflow: 'hidden', backgroundColor: Colors.card },
  row: { minHeight: 46, alignItems: 'center', justifyContent: 'center' },
  choice: { borderTopWidth: 1, borderColor: Colors.line },
  title: { fontSize: 13, color: Colors.faintText },
  words: { fontSize: 16, color: Colors.text },
});
