import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { NavBar } from '@/components/NavBar';
import { Images } from '@/config/pictures/images';

/** The head of a public notice: its bar on a picture, and below the bar what sorts or narrows the list. */
export const PublicityHeader = ({ title, children }: { title: string; children?: ReactNode }) => (
  <View style={styles.head}>
    <Image
      source={Images.order_grabbing_publicity_bg}
      resizeMode="cover"
      style={[StyleSheet.absoluteFill, styles.picture]}
    />
    <NavBar title={title} isShowTitleLine={false} style={styles.bar} />
    <View style={styles.below}>{children}</View>
  </View>
);

const styles = StylesUtil.create({
  head: { minHeight: 130, justifyContent: 'space-between' },
  picture: { width: '100%', height: '100%' },
  bar: { backgroundColor: 'transparent' },
  below: { paddingHorizontal: 16, paddingBottom: 12 },
});
