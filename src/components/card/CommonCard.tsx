import { Fragment, type ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { IS_ONE_ELEMENT, OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { Colors } from '@/platform/colors';
import { isShow, type CardSection, type SectionKind } from './CardSection';
import { renderFun } from './sections';

interface CommonCardProps {
  datas: readonly CardSection[];
  /** The record that the sections' conditions are about. */
  source?: object | null;
  onPress?: () => unknown;
  style?: StyleProp<ViewStyle>;
}

const isKind = (name: string | undefined): name is SectionKind => name !== undefined && Object.hasOwn(renderFun, name);

function draw(section: CardSection, source: object | null | undefined): ReactNode {
  const [kind, record] = Object.entries(section)[0] ?? [];
  if (!isKind(kind) || !isShow(section, source)) return null;
  // The table pairs each kind with its own drawing, which the type of a looked-up entry can't say.
  const drawKind = renderFun[kind] as (record: unknown, source: object | null | undefined) => ReactNode;
  return drawKind(record, source);
}

const isFullWidth = (section: CardSection) => 'base' in section && section.base.noPadding === true;

/** A list card described as data: sections, one under the other. */
export function CommonCard({ datas, source, onPress, style }: CommonCardProps) {
  const runsToEdges = datas.some(isFullWidth);
  const content = datas.map((section, index) => {
    const drawn = draw(section, source);
    if (!runsToEdges || isFullWidth(section)) return <Fragment key={index}>{drawn}</Fragment>;
    return (
      drawn && (
        <View key={index} style={styles.inset}>
          {drawn}
        </View>
      )
    );
  });
  const look = [styles.card, runsToEdges ? styles.open : styles.padded, style];
  return onPress ? (
    <OnceTouch accessible={IS_ONE_ELEMENT} accessibilityRole="link" activeOpacity={0.9} style={look} onPress={onPress}>
      {content}
    </OnceTouch>
  ) : (
    <View style={look}>{content}</View>
  );
}

const styles = StylesUtil.create({
  card: { borderRadius: 12, overflow: 'hidden', backgroundColor: Colors.card },
  padded: { paddingHorizontal: 16, paddingVertical: 12 },
  open: { paddingTop: 12 },
  inset: { paddingHorizontal: 16 },
});
