import { observer } from 'mobx-react';
import { useEffect, type ReactNode } from 'react';
import { KeyboardAvoidingView, Pressable, StyleSheet, View } from 'react-native';
import { onBackKey } from '@/platform/backKey';
import { Overlays, type Overlay } from '@/platform/overlays';

/** The scenes, and above them what the app shows over them: modals, sheets, pictures. */
export const ModalLayer = observer(function ModalLayer({ children }: { children?: ReactNode }) {
  const isOpen = Overlays.top !== undefined;
  useEffect(
    () =>
      isOpen
        ? onBackKey(() => {
            Overlays.top?.onDismiss?.('back');
            return true;
          })
        : undefined,
    [isOpen],
  );
  return (
    <>
      {children && (
        <View style={styles.scenes} aria-hidden={isOpen}>
          {children}
        </View>
      )}
      {Overlays.shown.map((overlay) => (
        <Frame key={overlay.id} overlay={overlay} isCovered={Overlays.isCovered(overlay)} />
      ))}
    </>
  );
});

function Frame({ overlay, isCovered }: { overlay: Overlay; isCovered: boolean }) {
  const { position = 'middle', onDismiss, content } = overlay;
  return (
    <View role="dialog" aria-modal style={[StyleSheet.absoluteFill, styles.dimmed, isCovered && styles.covered]}>
      <Pressable accessible={false} style={StyleSheet.absoluteFill} onPress={() => onDismiss?.('beside')} />
      <KeyboardAvoidingView behavior="padding" pointerEvents="box-none" style={[styles.body, styles[position]]}>
        {content}
      </KeyboardAvoidingView>
    </View>
  );
}

const styles = StyleSheet.create({
  scenes: { flex: 1 },
  dimmed: { backgroundColor: 'rgba(0,0,0,0.4)' },
  covered: { display: 'none' },
  body: { flex: 1, alignItems: 'center' },
  top: { justifyContent: 'flex-start' },
  middle: { justifyContent: 'center' },
  bottom: { justifyContent: 'flex-end' },
});
