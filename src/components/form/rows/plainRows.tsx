import { observer } from 'mobx-react';
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { Colors } from '@/platform/colors';
import { DividerLine, type DividerLineProps } from '../../DividerLine';
import { YellowBackgroundText, type YellowBackgroundTextProps } from '../../YellowBackgroundText';
import type { RowProps } from '../RowDescriptor';
import { RowButton } from './RowButton';

declare module '../RowDescriptor' {
  interface RowDescriptor extends DividerLineProps, YellowBackgroundTextProps {
    /** The button of a section's header. */
    rightText?: string;
    rightClick?: () => unknown;
    /** Draws a "custom" row. */
    render?: () => ReactNode;
    /** Draws a "bottomView" row. */
    bottomView?: ReactNode;
  }
}

/** "createGoodsHeader": the header of a section, with a button where it has one. */
export const HeaderRow = ({ row }: RowProps) => (
  <View style={styles.header}>
    <Text role="heading" style={styles.title}>
      {row.label}
    </Text>
    {!!row.rightText && <RowButton isRed text={row.rightText} onPress={row.rightClick} />}
  </View>
);

/** "changeUri": a caption between rows. */
export const CaptionRow = ({ row }: RowProps) => <Text style={styles.caption}>{row.label}</Text>;

/** "line": a gap between rows, or a rule. */
export const DividerRow = ({ row }: RowProps) => (
  <DividerLine orientation={row.orientation} thickness={row.thickness} style={row.style} />
);

/** "refuseText": why the last attempt was refused. */
export const NoteRow = ({ row }: RowProps) => (
  <YellowBackgroundText yellowBackgroundText={row.yellowBackgroundText} lastText={row.lastText} />
);

/** "custom": whatever the owner draws, and again when something that it has read changes. */
export const CustomRow = observer(function CustomRow({ row }: RowProps) {
  return row.render?.();
});

/** "bottomView" */
export const BottomViewRow = ({ row }: RowProps) => row.bottomView;

/** "none": label, unit and end view are all there is. */
export const NothingRow = () => null;

const styles = StylesUtil.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 48,
    paddingHorizontal: 12,
    backgroundColor: Colors.card,
  },
  title: { flexShrink: 1, fontSize: 16, fontWeight: '600', color: Colors.text },
  caption: {
    paddingHorizontal: 12,
    paddingVertical: 10,
    fontSize: 13,
    color: Colors.dimText,
    backgroundColor: Colors.card,
  },
});
