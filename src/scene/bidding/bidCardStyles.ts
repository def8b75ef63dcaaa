import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { Colors } from '@/platform/colors';

/** A bid looks the same in the publisher's pool and in the public notice. */
export const bidCardStyles = StylesUtil.create({
  card: { marginTop: 8, paddingHorizontal: 16, borderRadius: 12, backgroundColor: Colors.card },
  head: { flexDirection: 'row', alignItems: 'center', minHeight: 48, gap: 8 },
  name: { flex: 1, fontSize: 15, fontWeight: '600', color: Colors.text },
  status: { fontSize: 13, color: Colors.info },
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 44,
    marginTop: 10,
    borderTopWidth: 1,
    borderColor: Colors.line,
  },
  time: { flexShrink: 1, fontSize: 12, color: Colors.faintText },
});
