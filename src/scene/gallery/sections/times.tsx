/*
 * Lays out the date pickers of the app in the forms they can take: long-term dates, times to the
 * minute or second, certificates with a status, and whole list filters. The single pickers go
 * through a small row that keeps the picked time itself, so each can be tried without a store or a
 * form. The list pickers and the search box stand alone and get no callback here.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { ListSearchBox } from 'kiv-app-basic-module/ListSearchBox';
import { CertificateStatus, RowType } from 'kiv-app-basic-module/RowType';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { ListTimePicker } from 'kiv-app-basic-module/time/ListTimePicker';
import { PickerTime, type PickerTimeProps } from 'kiv-app-basic-module/time/PickerTime';
import type { PickedTime } from 'kiv-app-basic-module/time/pickTime';
import { TimeUtil } from '@/config/time/TimeUtil';
import { Colors } from '@/platform/colors';
import type { GallerySection } from '../section';

export const times: GallerySection = {
  title: '日期',
  // The start time is asked for while rendering and not when the module loads, so it is the
  // present moment of the visit to the gallery.
  render: () => (
    <View style={styles.list}>
      <Row name="有效期" rowType={RowType.RowDate} futureTime={50} showLongTerm placeholder="请选择有效期" />
      <Row
        name="装货时间"
        rowType={RowType.ComTimesPicker}
        timeType="mi"
        format="YY-MM-DD HH:mm"
        startTime={TimeUtil.getNowTimeForArr()}
        placeholder="请选择装货时间"
        endView
      />
      <Row
        name="过磅时间"
        rowType={RowType.ComTimesPicker}
        timeType="s"
        format="YY-MM-DD HH:mm:SS"
        select="2026-12-26 08:30:00"
        endView
      />
      <Row
        name="年审"
        rowType={RowType.ComTimesPicker}
        format="YY-MM-DD"
        select="2026-03-05"
        certificateStatus={CertificateStatus.Expired}
      />
      <Row
        name="年审"
        rowType={RowType.ComTimesPicker}
        format="YY-MM-DD"
        select="2027-01-05"
        editable={false}
        certificateStatus={CertificateStatus.ExpiringSoon}
      />
      <ListTimePicker timeViewType="按天视图" />
      <ListTimePicker timeViewType="按月视图" />
      <ListSearchBox />
    </View>
  ),
};

/**
 * Takes `name` and `select` out of the props, so that the spread passes on only what the picker
 * itself should get, and `select` can come from the state instead.
 */
function Row({ name, select, ...props }: PickerTimeProps & { name: string }) {
  // `select` is only the first value: a later change of the prop would not reach the state. It may
  // be undefined, and then the picker begins with its placeholder.
  const [time, setTime] = useState<PickedTime | undefined>(select as PickedTime);
  return (
    <View style={styles.row}>
      <Text style={styles.name}>{name}</Text>
      <PickerTime {...props} select={time} onChange={setTime} />
    </View>
  );
}

const styles = StylesUtil.create({
  list: { gap: 8 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: Colors.card,
  },
  name: { width: 80, fontSize: 14, color: Colors.text },
});
