import { type ReactNode, useState } from 'react';
import { Image, Text, View } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { Images } from '@/config/pictures/images';
import { Colors } from '@/platform/colors';

/** A white block among the rows of a form. */
export const Block = ({ children }: { children: ReactNode }) => <View style={styles.block}>{children}</View>;

interface ExpandDetailsProps {
  title: string;
  /** What it comes to, shown while it is closed. */
  showText?: string | null;
  /** It is open, and stays so. */
  isDefaultExpand?: boolean;
  children: ReactNode;
}

/** A section of a form that opens at a press on its header. */
export function ExpandDetails({ title, showText, isDefaultExpand = false, children }: ExpandDetailsProps) {
  const [isExpand, setExpand] = useState(isDefaultExpand);
  return (
    <View style={styles.section}>
      <OnceTouch
        aria-expanded={isExpand}
        disable={isDefaultExpand}
        onceTouchTime={0}
        style={styles.header}
        onPress={() => setExpand(!isExpand)}
      >
        <Text style={styles.title}>{title}</Text>
        <Text numberOfLines={1} style={styles.summary}>
          {!isExpand && showText}
        </Text>
        {!isDefaultExpand && (
          <Image source={Images.common.icon_right_arrow} style={[styles.arrow, isExpand && styles.up]} />
        )}
      </OnceTouch>
      {isExpand && <View style={styles.content}>{children}</View>}
    </View>
  );
}

const styles = StylesUtil.create({
  block: { padding: 12, borderRadius: 12, backgroundColor: Colors.card },
  section: { paddingHorizontal: 12, borderRadius: 12, backgroundColor: Colors.card },
  header: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 50 },
  title: { fontSize: 15, color: Colors.text },
  summary: { flex: 1, fontSize: 15, color: Colors.dimText, textAlign: 'right' },
  arrow: { width: 14, height: 14 },
  up: { transform: [{ rotate: '-90deg' }] },
  content: { paddingVertical: 12, borderTopWidth: 1, borderColor: Colors.line },
});
