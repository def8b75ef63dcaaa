import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { CommonCell, type CommonCellProps } from '@/components/CommonCell';

/** The rows of a menu on a card of their own. */
export const MenuCard = (props: Pick<CommonCellProps, 'cellData' | 'navigation'>) => (
  <CommonCell {...props} containerStyle={styles.card} />
);

const styles = StylesUtil.create({
  card: { marginTop: 12, marginHorizontal: 16, borderRadius: 12, overflow: 'hidden' },
});
