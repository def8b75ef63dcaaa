import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { Colors } from '@/platform/colors';

/** The white cards of the dashboard and their heads. */
export const blockStyles = StylesUtil.create({
  card: { marginTop: 10, marginHorizontal: 16, borderRadius: 12, overflow: 'hidden', backgroundColor: Colors.card },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44, paddingLeft: 12 },
  icon: { width: 20, height: 20 },
  title: { flex: 1, fontSize: 15, fontWeight: 'bold', color: Colors.text },
});
