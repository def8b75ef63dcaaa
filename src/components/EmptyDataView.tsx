/*
 * Draws the no-data picture with a title, pushed down from the top.
 */
import { useWindowDimensions, View } from 'react-native';
import { Notice } from 'kiv-app-basic-module/Notice';
import { Images } from '@/config/pictures/images';
import { text } from '@/i18n/TranslateFactory';

/** Stands where rows would, outside a list. */
export function EmptyDataView({ title = text('components.emp_13') }: { title?: string }) {
  // Read through the hook, so the margin follows a rotation: a height of 800 gives 160.
  const { height } = useWindowDimensions();
  return (
    <View style={{ marginTop: height / 5 }}>
      <Notice image={Images.default.no_data} title={title} />
    </View>
  );
}
