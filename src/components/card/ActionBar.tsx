import { observer } from 'mobx-react';
import { View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { text } from '@/i18n/TranslateFactory';
import { FlexButton } from '../buttons/FlexButton';
import { stepsOf, type CardAction } from './CardActions';

/** An action with its look in the bar. */
export interface BarAction<Item> extends CardAction<Item> {
  readonly isMain?: boolean;
  /** Draws a line between it and the next. */
  readonly showLine?: () => boolean;
  /** Takes the place of the bar's `onDone`. */
  readonly onDone?: () => unknown;
}

interface ActionBarProps<Item> {
  actions: readonly BarAction<Item>[];
  item: Item;
  onDone?: () => unknown;
}

/** The actions of a record along the lower edge of its detail. What doesn't fit goes into a second line. */
export const ActionBar = observer(function ActionBar<Item>({ actions, item, onDone }: ActionBarProps<Item>) {
  const shown = actions.filter(({ isShown }) => !isShown || isShown(item));
  return (
    <View style={styles.bar}>
      {shown.map((action) => (
        <FlexButton
          key={actions.indexOf(action)}
          text={text(action.text)}
          type={action.isMain ? 'main' : undefined}
          buttonStyle={[styles.button, action.isMain && shown.length > 2 && styles.main]}
          showLine={action !== shown.at(-1) && action.showLine?.()}
          {...stepsOf(action, item, action.onDone ?? onDone)}
        />
      ))}
    </View>
  );
});

const styles = StylesUtil.create({
  bar: { flexDirection: 'row', flexWrap: 'wrap', backgroundColor: '#FFF9F3' },
  button: { flex: 0, flexGrow: 1, flexBasis: 'auto', minWidth: 44, paddingHorizontal: 6 },
  main: { minWidth: 96 },
});
