import { observer } from 'mobx-react';
import { View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { FlexButton } from '../buttons/FlexButton';
import { type CardAction, shownOf, stepsOf } from './CardActions';

/** An action with its look in the bar. */
export interface BarAction<Item> extends CardAction<Item> {
  readonly isMain?: boolean;
  /** Takes the place of the bar's `onDone`. */
  readonly onDone?: () => unknown;
}

interface ActionBarProps<Item> {
  actions: readonly BarAction<Item>[];
  item: Item;
  onDone?: () => unknown;
  /** Between the buttons that are not main ones. */
  hasLines?: boolean;
  /** All are grey, and take no press. */
  isOff?: boolean;
}

/** The actions of a record along the lower edge of its detail. What doesn't fit goes into a second line. */
export const ActionBar = observer(function ActionBar<Item>(props: ActionBarProps<Item>) {
  const { actions, item, onDone, hasLines, isOff } = props;
  const shown = shownOf(actions, item);
  return (
    <View style={styles.bar}>
      {shown.map((action, index) => (
        <FlexButton
          key={action.text}
          text={text(action.text)}
          type={isOff ? 'disabled' : action.isMain ? 'main' : undefined}
          disable={isOff}
          buttonStyle={[styles.button, action.isMain && shown.length > 2 && styles.main]}
          showLine={hasLines && index + 1 < shown.length && !shown[index + 1]?.isMain}
          {...stepsOf(action, item, action.onDone ?? onDone)}
        />
      ))}
    </View>
  );
});

const styles = StylesUtil.create({
  bar: { flexDirection: 'row', flexWrap: 'wrap', backgroundColor: Colors.tint },
  button: { flex: 0, flexGrow: 1, flexBasis: 'auto', minWidth: 44, paddingHorizontal: 6 },
  main: { minWidth: 96 },
});
