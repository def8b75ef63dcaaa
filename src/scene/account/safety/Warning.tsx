import type { ReactNode } from 'react';
import { Image, ScrollView, Text, View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { NavBar } from '@/components/NavBar';
import { Images } from '@/config/pictures/images';
import { Colors } from '@/platform/colors';

interface WarningProps {
  title: string;
  /** What the text below is about. */
  caption: string;
  text: string;
  /** What the user does about it. */
  children: ReactNode;
}

/** Says what an account loses, before it does. */
export const Warning = ({ title, caption, text, children }: WarningProps) => (
  <View style={styles.screen}>
    <NavBar title={title} />
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
      <Image source={Images.warning} resizeMode="contain" style={styles.picture} />
      <Text style={styles.title}>{title}</Text>
      <View style={styles.card}>
        <Text style={styles.caption}>
          <Text style={styles.star}>* </Text>
          {caption}
        </Text>
        <Text style={styles.text}>{text}</Text>
      </View>
    </ScrollView>
    {children}
  </View>
);

const styles = StylesUtil.create({
  screen: { flex: 1 },
  content: { alignItems: 'center', paddingHorizontal: 16, paddingVertical: 32 },
  picture: { width: 72, height: 72 },
  title: { marginVertical: 16, fontSize: 20, fontWeight: '600', color: Colors.text },
  card: { width: '100%', padding: 16, borderRadius: 12, gap: 12, backgroundColor: Colors.card },
  caption: { fontSize: 15, lineHeight: 22, fontWeight: '500', color: Colors.text },
  star: { color: Colors.warning },
  text: { fontSize: 14, lineHeight: 22, color: Colors.dimText },
});
