/*
 * Gives the message screen another look by replacing one field; loading, tabs and reading are
 * inherited unchanged.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { Image, StyleSheet } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { Images } from '@/config/pictures/images';
import { Colors } from '@/platform/colors';
import { MessageScene, type MessageLook } from './MessageScene';

/** The messages in the app's second look. */
export class MessageScene2 extends MessageScene {
  /**
   * The navBar props are spread after the inherited ones and win over them. The styles declared
   * further down are ready by then, because this field is set when an instance is made.
   */
  protected override readonly look: MessageLook = {
    background: (
      <LinearGradient colors={['#C5DAF9', Colors.card]} style={StyleSheet.absoluteFill}>
        <Image source={Images.newui.message_top_bg} resizeMode="cover" style={styles.picture} />
      </LinearGradient>
    ),
    navBar: { style: styles.navBar, isShowTitleLine: false },
    pictures: Images.newui,
    hasPlainTabs: true,
  };
}

const styles = StylesUtil.create({
  picture: { width: '100%', height: 150 },
  navBar: { backgroundColor: 'transparent' },
});
