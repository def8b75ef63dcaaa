/*
 * Fills the shared dialog with one button for a notice, or with cancel and submit for a question,
 * depending on the type in the config. Each press passes through `answer`, together with the props
 * that can hide the modal.
 */
import { Image } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { Images } from '@/config/pictures/images';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { answer } from './answer';
import { Dialog, DialogButton, DialogLine } from './Dialog';
import { ModalEnum, type ModalBodyProps } from './ModalConfig';

/** Tells something, or asks a question. */
export function AlertConfirmModalBody(props: ModalBodyProps) {
  const config = props.defaultConfig;
  // When `isShowClose` is false or unset, this value is too, and React draws nothing for it. The
  // icon reports to `onClose`, not to `onCancel`.
  const close = config.isShowClose && (
    <OnceTouch aria-label={text('components.ban_275')} style={styles.close} onPress={answer(props, config.onClose)}>
      <Image source={Images.icon_close} style={styles.icon} />
    </OnceTouch>
  );
  return (
    <Dialog config={config} titleEnd={close}>
      {config.type === ModalEnum.Confirm && (
        <>
          <DialogButton
            isCancel
            text={config.cancelText ?? text('components.ban_275')}
            onPress={answer(props, config.onCancel)}
          />
          <DialogLine />
        </>
      )}
      <DialogButton
        text={config.submitText ?? text('components.ban_274')}
        onPress={answer(props, () => config.onSubmit?.())}
      />
    </Dialog>
  );
}

/**
 * The icon lies over the title row without taking up space; its width of 44 equals the row's side
 * padding, so a centred title stays centred and clear of it.
 */
const styles = StylesUtil.create({
  close: { position: 'absolute', right: 0, width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  icon: { width: 14, height: 14, tintColor: Colors.faintText },
});
