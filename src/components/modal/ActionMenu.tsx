/*
 * Draws a panel with an optional title, a scrolling row for each action and a fixed cancel row
 * beneath. It keeps no state and doesn't close itself: each touch just runs the caller's handler,
 * so whoever shows the panel must also take it down.
 */
import { Fragment } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { useInsets } from '@/platform/insets';

interface ActionMenuProps {
  title?: string;
  /**
   * Rows are keyed by position, and inside the loop an entry's `text` hides the imported
   * translation function, which the cancel row uses outside it.
   */
  actions: readonly { readonly text: string; readonly onPress: () => unknown }[];
  onCancel: () => unknown;
  /** Lies along the lower edge, where the thumb is. */
  isSheet?: boolean;
}

/** A small panel with one thing to do in each row, and a way out below them. */
export function ActionMenu({ title, actions, onCancel, isSheet }: ActionMenuProps) {
  // Used for a sheet only, to keep the cancel row clear of the system's area at the lower edge.
  const { bottom } = useInsets();
  return (
    <View style={[styles.panel, isSheet && [styles.sheet, { paddingBottom: bottom }]]}>
      {!!title && (
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
      )}
      <ScrollView alwaysBounceVertical={false} style={styles.rows}>
        {actions.map(({ text, onPress }, index) => (
          <Fragment key={index}>
            <OnceTouch style={styles.row} onPress={onPress}>
              <Text style={styles.text}>{text}</Text>
            </OnceTouch>
            <View style={styles.line} />
          </Fragment>
        ))}
      </ScrollView>
      <OnceTouch style={styles.row} onPress={onCancel}>
        <Text style={styles.cancel}>{text('components.ban_275')}</Text>
      </OnceTouch>
    </View>
  );
}

/**
 * The rows don't grow, so a short menu is only as high as its content. Past 85% of the height the
 * scroll view shrinks and scrolls, while title and cancel stay in view.
 */
const styles = StylesUtil.create({
  panel: { width: 280, maxHeight: '85%', borderRadius: 12, backgroundColor: Colors.card, overflow: 'hidden' },
  sheet: { width: '100%', borderBottomLeftRadius: 0, borderBottomRightRadius: 0 },
  rows: { flexGrow: 0 },
  title: { paddingTop: 18, paddingBottom: 8, fontSize: 14, color: Colors.faintText, textAlign: 'center' },
  row: { minHeight: 54, paddingHorizontal: 16, alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: 16, color: Colors.theme },
  cancel: { fontSize: 16, color: Colors.dimText },
  line: { height: 1, backgroundColor: Colors.line },
});
