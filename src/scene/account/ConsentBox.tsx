import type { ReactNode } from 'react';
import { Image, Text } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import type { HelpCenterEnum } from '@/config/enums/agreements';
import { AccountImages } from '@/config/pictures/images';
import { Colors } from '@/platform/colors';
import { Actions } from '@/platform/router';

interface ConsentBoxProps {
  isAgreed: boolean;
  onChange: (isAgreed: boolean) => void;
  /** How the line begins. */
  title: string;
  /** The documents, and what stands between them. */
  children: ReactNode;
  testID?: string;
}

/** A box to tick, and what is agreed to by it. */
export const ConsentBox = ({ isAgreed, onChange, title, children, testID }: ConsentBoxProps) => (
  <OnceTouch
    accessibilityRole="checkbox"
    aria-label={title}
    aria-checked={isAgreed}
    onceTouchTime={0}
    testID={testID}
    style={styles.line}
    onPress={() => onChange(!isAgreed)}
  >
    <Image source={isAgreed ? AccountImages.check_selected : AccountImages.check_normal} style={styles.box} />
    <Text style={styles.text}>
      {title}
      {children}
    </Text>
  </OnceTouch>
);

/** Opens a document of the help centre from the midst of a text. */
export const DocumentLink = ({ TypeId, children }: { TypeId: HelpCenterEnum; children: ReactNode }) => (
  <Text role="link" style={styles.link} onPress={() => Actions.open('ComAgreement', { TypeId })}>
    {children}
  </Text>
);

const styles = StylesUtil.create({
  line: { flexDirection: 'row', alignItems: 'center', minHeight: 44, gap: 6 },
  box: { width: 16, height: 16 },
  // The login's line fits on a phone 360 wide.
  text: { flex: 1, fontSize: 11.5, lineHeight: 18, color: Colors.dimText },
  link: { color: Colors.theme },
});
