/*
 * Draws a panel with a header row and whatever content it is given. It keeps no state and doesn't
 * close itself: both answers go to the owner through callbacks, and the owner decides what happens
 * to the sheet. Whether `onConfirm` is given settles the form of the header.
 */
import type { ReactNode } from 'react';
import { Image, Text, View } from 'react-native';
import { Colors } from '@/platform/colors';
import { useInsets } from '@/platform/insets';
import { AppBasicModule } from './AppBasicModule';
import { BasicModuleImages } from './BasicModuleImages';
import { OnceTouch } from './OnceTouch';
import { StylesUtil } from './StylesUtil';

export interface BottomSheetProps {
  title?: string;
  cancelText?: string;
  confirmText?: string;
  /**
   * Called by the cancel button and, on a sheet without `onConfirm`, by the close icon.
   */
  onCancel: () => unknown;
  /** Without it the sheet has a close icon in place of its two buttons: a choice inside it is the answer. */
  onConfirm?: () => unknown;
  children?: ReactNode;
}

/** A panel at the lower edge: cancel, title and confirm in one row, the content below. */
export function BottomSheet({ title, cancelText, confirmText, onCancel, onConfirm, children }: BottomSheetProps) {
  // Keeps the content clear of the phone's lower edge, while the sheet's background still reaches
  // down to it.
  const { bottom } = useInsets();
  // Needed even where only the icon is drawn, since it is also the label that a screen reader
  // speaks.
  const cancel = cancelText ?? AppBasicModule.appData.cancel;
  return (
    <View style={[styles.sheet, { paddingBottom: bottom }]}>
      <View style={styles.header}>
        <OnceTouch aria-label={cancel} style={styles.side} onPress={onCancel}>
          {onConfirm ? (
            <Text style={styles.cancel}>{cancel}</Text>
          ) : (
            <Image source={BasicModuleImages.icon_close} style={styles.icon} />
          )}
        </OnceTouch>
        <Text role="heading" numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        {onConfirm ? (
          <OnceTouch style={[styles.side, styles.right]} onPress={onConfirm}>
            <Text style={styles.confirm}>{confirmText ?? AppBasicModule.appData.confirm}</Text>
          </OnceTouch>
        ) : (
          <View style={styles.side} />
        )}
      </View>
      {children}
    </View>
  );
}

/**
 * Both sides share a `minWidth`, and an empty one stands in for a missing confirm button, so short
 * labels leave the title in the middle. Content beyond 85% of the height is cut off, so a long
 * list has to scroll by itself.
 */
const styles = StylesUtil.create({
  sheet: {
    width: '100%',
    maxHeight: '85%',
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: Colors.card,
    overflow: 'hidden',
  },
  header: { flexDirection: 'row', alignItems: 'center', borderBottomWidth: 1, borderColor: Colors.line },
  side: { minWidth: 72, height: 52, paddingHorizontal: 16, justifyContent: 'center' },
  right: { alignItems: 'flex-end' },
  title: { flex: 1, fontSize: 17, fontWeight: '600', color: Colors.text, textAlign: 'center' },
  cancel: { fontSize: 16, color: Colors.dimText },
  confirm: { fontSize: 16, fontWeight: '500', color: Colors.theme },
  icon: { width: 14, height: 14 },
});
