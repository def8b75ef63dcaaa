import { Image, Text, View, type ImageSourcePropType } from 'react-native';
import { Colors } from '@/platform/colors';
import { OnceTouch } from './OnceTouch';
import { StylesUtil } from './StylesUtil';

export interface NoticeProps {
  readonly image?: ImageSourcePropType;
  readonly title?: string;
  readonly content?: string;
  readonly buttonText?: string;
  readonly onClick?: () => unknown;
}

/** Stands where content is missing: a picture or room for one, what is the matter, and what to do about it. */
export const Notice = ({ image, title, content, buttonText, onClick }: NoticeProps) => (
  <View style={styles.notice}>
    {image ? <Image source={image} resizeMode="contain" style={styles.image} /> : <View style={styles.image} />}
    <Text style={styles.title}>{title}</Text>
    {!!content && <Text style={styles.content}>{content}</Text>}
    {!!buttonText && (
      <OnceTouch style={styles.button} onPress={onClick}>
        <Text style={styles.buttonText}>{buttonText}</Text>
      </OnceTouch>
    )}
  </View>
);

const styles = StylesUtil.create({
  notice: { width: '100%', alignItems: 'center', justifyContent: 'center', paddingVertical: 48, paddingHorizontal: 32 },
  image: { width: 130, height: 130 },
  title: { marginTop: 4, fontSize: 15, color: Colors.text, textAlign: 'center' },
  content: { marginTop: 8, fontSize: 13, lineHeight: 19, color: Colors.faintText, textAlign: 'center' },
  button: {
    marginTop: 24,
    minWidth: 132,
    minHeight: 44,
    borderRadius: 22,
    paddingHorizontal: 24,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.theme,
  },
  buttonText: { fontSize: 15, fontWeight: '500', color: Colors.white },
});
