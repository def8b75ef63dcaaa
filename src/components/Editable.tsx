import { observer } from 'mobx-react';
import { use, type ComponentRef, type Ref } from 'react';
import { View, type ViewProps } from 'react-native';
import { WorkContext } from './buttons/Work';

interface EditableProps extends Omit<ViewProps, 'ref'> {
  ref?: Ref<ComponentRef<typeof View>>;
}

/**
 * What the user can edit. While a button of the same screen is sending it, it can be read and scrolled but not changed:
 * the edit would not be sent, and be lost when the screen closes.
 */
export const Editable = observer(function Editable(props: EditableProps) {
  const isSending = !!use(WorkContext)?.isBusy;
  // In a browser the Tab key must not reach it either.
  const reach: object = { inert: isSending };
  // A flattened view would be built anew, with all that is in it, when it first takes no touches.
  return <View collapsable={false} {...props} {...reach} pointerEvents={isSending ? 'none' : undefined} />;
});
