/*
 * Draws a message picture that can be pressed, with a dot on it that follows the message store. A
 * press goes through the login gate and the driver gate before the current UI template opens the
 * messages, with the caller's refresh function handed along.
 */
import { observer } from 'mobx-react';
import { Image, View, type StyleProp, type ViewStyle } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { Images } from '@/config/pictures/images';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { MessageStore } from '@/stores/message/MessageStore';
import { UITemplateFactory } from '@/stores/shell/UITemplateFactory';
import { Gate } from './Gate';

interface MessageBellProps {
  style?: StyleProp<ViewStyle>;
  /** The user is back from the messages. */
  refreshData?: () => void;
}

/** The way to the messages, with a dot while some are unread. */
export const MessageBell = observer(function MessageBell({ style, refreshData }: MessageBellProps) {
  // The chain ends at the first refusal, and that gate has already told the user. `back` opens the
  // login on top of this screen; the refused press is not taken up again afterwards, so the user
  // taps once more.
  const openMessages = () =>
    Gate.login('back') && Gate.noDriver() && UITemplateFactory.getUITemplate().gotoMessage({ refreshData });
  // `isShowBadge` is read while drawing, so the observer draws again when it changes.
  return (
    <OnceTouch aria-label={text('message.mes_108')} style={[styles.bell, style]} onPress={openMessages}>
      <Image source={Images.icon_message} resizeMode="contain" style={styles.icon} />
      {MessageStore.isShowBadge && <View testID="unread" style={styles.point} />}
    </OnceTouch>
  );
});

const styles = StylesUtil.create({
  bell: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  icon: { width: 20, height: 20 },
  point: {
    position: 'absolute',
    top: 10,
    right: 10,
    width: 8,
    height: 8,
    borderRadius: 4,
    backgroundColor: Colors.warning,
  },
});
