import { StyleSheet } from 'react-native';
import { CommonRow } from './CommonRow';
import type { CommonRowProps, RowDescriptor } from './RowDescriptor';

interface FormPageProps extends Pick<CommonRowProps, 'navigation' | 'ref'> {
  /** Without one, the screen draws its own bar. */
  title?: string;
  rows: readonly RowDescriptor[];
}

/** A screen that is one form: its bar, its rows in cards that scroll, its buttons below. */
export const FormPage = ({ title, rows, navigation, ref }: FormPageProps) => (
  <CommonRow
    ref={ref}
    array={rows}
    navigation={title === undefined ? undefined : { title, ...navigation }}
    formContainerType="ScrollView"
    containerStyle={styles.page}
    isShowRoundedCorners
  />
);

const styles = StyleSheet.create({ page: { flex: 1 } });
