import { observer } from 'mobx-react';
import { useCallback, useEffect, useState, type ReactNode } from 'react';
import { KeyboardAvoidingView, Platform, StyleSheet, View } from 'react-native';
import { ErrorBoundary } from 'kiv-app-basic-module/ErrorBoundary';
import { Touch } from 'kiv-app-basic-module/OnceTouch';
import { text } from '@/i18n/TranslateFactory';
import { onBackKey } from '@/platform/backKey';
import { Colors } from '@/platform/colors';
import { useInsets } from '@/platform/insets';
import { Overlays, type Overlay } from '@/platform/overlays';
import { Toast } from '@/platform/toast';
import { Work, WorkContext } from '../buttons/Work';
import { Transition } from './Transition';

const FADE = 160;

/** A sheet that reaches below the page would let a browser scroll the scenes, which jump back under the next press. */
const CLIPPED: object | false = Platform.OS === 'web' && { overflow: 'clip' };

/** The scenes, and above them what the app shows over them: modals, sheets, pictures. */
export const ModalLayer = observer(function ModalLayer({ children }: { children?: ReactNode }) {
  const { shown, top } = Overlays;
  const isOpen = top !== undefined;
  // What was taken down stays drawn until it has faded.
  const [drawn, setDrawn] = useState(shown);
  const fading = drawn.filter(({ id }) => !shown.some((overlay) => overlay.id === id));
  const next = [...fading, ...shown];
  if (next.length !== drawn.length || next.some((overlay, index) => overlay !== drawn[index])) setDrawn(next);
  const drop = useCallback((gone: number) => setDrawn((now) => now.filter(({ id }) => id !== gone)), []);

  useEffect(() => (isOpen ? onBackKey(pressBackKey) : undefined), [isOpen]);
  return (
    <>
      {children && (
        // Flattened, this view would appear with the first modal, and take the native stack out of the window.
        <View ref={isOpen ? lock : unlock} collapsable={false} style={styles.scenes} aria-hidden={isOpen}>
          {children}
        </View>
      )}
      {next.map((overlay) => (
        <Frame
          key={overlay.id}
          overlay={overlay}
          isCovered={Overlays.isCovered(overlay)}
          isFading={fading.includes(overlay)}
          onFaded={drop}
        />
      ))}
    </>
  );
});

const pressBackKey = () => {
  Overlays.top?.onDismiss?.('back');
  return true;
};

let focused: HTMLElement | null = null;

/** In the browser the keyboard must not reach what lies under a modal. */
function lock(scenes: object | null) {
  if (Platform.OS !== 'web' || !scenes) return;
  focused = document.activeElement as HTMLElement;
  (scenes as HTMLElement).inert = true;
}

/** It comes back to where it was. */
function unlock(scenes: object | null) {
  if (Platform.OS !== 'web' || !scenes) return;
  (scenes as HTMLElement).inert = false;
  focused?.focus({ preventScroll: true });
  focused = null;
}

/** The way home closes what belongs to a scene. What stands over every scene would lock the app. */
function giveUp({ id, opening, onBroken }: Overlay) {
  if (opening !== 'every' || !Overlays.shown.some((overlay) => overlay.id === id)) return;
  Overlays.takeDown(id);
  onBroken?.();
  Toast.fail(text('components.ini_58'));
}

interface FrameProps {
  overlay: Overlay;
  isCovered: boolean;
  isFading: boolean;
  onFaded: (id: number) => void;
}

function Frame({ overlay, isCovered, isFading, onFaded }: FrameProps) {
  const { id, position = 'middle', onDismiss, content } = overlay;
  const { top } = useInsets();
  const onLeft = useCallback(() => onFaded(id), [id, onFaded]);
  const [work] = useState(() => new Work());
  return (
    <Transition
      effect="fade"
      milliseconds={FADE}
      isLeaving={isFading}
      onLeft={onLeft}
      role="dialog"
      aria-modal={!isFading}
      aria-hidden={isFading || isCovered}
      pointerEvents={isFading ? 'none' : 'auto'}
      style={[StyleSheet.absoluteFill, styles.dimmed, CLIPPED, isCovered && styles.covered]}
    >
      <Touch
        testID="beside"
        accessible={false}
        tabIndex={-1}
        style={StyleSheet.absoluteFill}
        onPress={() => onDismiss?.('beside')}
      />
      <KeyboardAvoidingView behavior="padding" pointerEvents="box-none" style={styles.body}>
        <Transition
          effect={position === 'bottom' ? 'rise' : undefined}
          milliseconds={FADE}
          isLeaving={isFading}
          pointerEvents="box-none"
          style={[styles.body, styles[position], position === 'top' && { paddingTop: top }]}
        >
          <WorkContext value={work}>
            <ErrorBoundary onError={() => giveUp(overlay)}>{content}</ErrorBoundary>
          </WorkContext>
        </Transition>
      </KeyboardAvoidingView>
    </Transition>
  );
}

const styles = StyleSheet.create({
  scenes: { flex: 1 },
  dimmed: { backgroundColor: Colors.shade },
  covered: { display: 'none' },
  body: { flex: 1, width: '100%', alignItems: 'center' },
  top: { justifyContent: 'flex-start' },
  middle: { justifyContent: 'center' },
  bottom: { justifyContent: 'flex-end' },
});
