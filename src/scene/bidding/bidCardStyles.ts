import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';

/** A bid looks the same in the publisher's pool and in the public notice. */
export const bidCardStyles = StylesUtil.create({
  card: { marginTop: 8, paddingHorizontal: 16, borderRadius: 12, backgroundColor: '#FFF' },
  head: { flexDirection: 'row', alignItems: 'center', minHeight: 48, gap: 8 },
  name: { flex: 1, fontSize: 15, fontWeight: '600', color: '#333' },
  status: { fontSize: 13, color: '#40A9FF' },
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 44,
    marginTop: 10,
    borderTopWidth: 1,
    borderColor: '#F5F5F5',
  },
  time: { flexShrink: 1, fontSize: 12, color: '#999' },
});
