import { Fragment } from 'react';
import { Text, View } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { text } from '@/i18n/TranslateFactory';

interface ActionMenuProps {
  title?: string;
  actions: readonly { readonly text: string; readonly onPress: () => unknown }[];
  onCancel: () => unknown;
}

/** A small panel with one thing to do in each row, and a way out below them. */
export function ActionMenu({ title, actions, onCancel }: ActionMenuProps) {
  return (
    <View style={styles.panel}>
      {!!title && (
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
      )}
      {actions.map(({ text, onPress }) => (
        <Fragment key={text}>
          <OnceTouch style={styles.row} onPress={onPress}>
            <Text style={styles.text}>{text}</Text>
          </OnceTouch>
          <View style={styles.line} />
        </Fragment>
      ))}
      <OnceTouch style={styles.row} onPress={onCancel}>
        <Text style={styles.cancel}>{text('components.ban_275')}</Text>
      </OnceTouch>
    </View>
  );
}

const styles = StylesUtil.create({
  panel: { width: 280, borderRadius: 12, backgroundColor: '#FFF', overflow: 'hidden' },
  title: { paddingTop: 18, paddingBottom: 8, fontSize: 14, color: '#999', textAlign: 'center' },
  row: { minHeight: 54, paddingHorizontal: 16, alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: 16, color: '#FFA632' },
  cancel: { fontSize: 16, color: '#666' },
  line: { height: 1, backgroundColor: '#F0F0F0' },
});
