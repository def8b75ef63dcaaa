/*
 * Draws one coloured rule, full width and 1 high unless props say otherwise, and carries the names
 * of its orientations as a property of the component.
 */
import { memo } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { Colors } from '@/platform/colors';
import { px2dp } from '@/platform/screen';

const orientations = { horizontal: 'horizontal', vertical: 'vertical' } as const;

export interface DividerLineProps {
  orientation?: keyof typeof orientations;
  /** In design units. */
  thickness?: number;
  style?: StyleProp<ViewStyle>;
}

const Line = memo(function DividerLine({ orientation = 'horizontal', thickness, style }: DividerLineProps) {
  const side = orientation === 'vertical' ? 'width' : 'height';
  // Later styles win, so `thickness` overrules `style` on its side: `vertical` with 8 sets the
  // width to px2dp(8). A thickness of 0 counts too.
  return <View style={[styles.line, style, thickness !== undefined && { [side]: px2dp(thickness) }]} />;
});

/** A thin rule. */
export const DividerLine = Object.assign(Line, { orientations });

const styles = StylesUtil.create({ line: { width: '100%', height: 1, backgroundColor: Colors.line } });
