/*
 * Shows one switch for push notifications, stores its state and brings the push service in line
 * with it. The switch moves at once; the service is asked afterwards, and only the user's latest
 * wish may act on its answer.
 */
import { useEffect, useRef, useState } from 'react';
import { Text } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { NavBar } from '@/components/NavBar';
import { Switch } from '@/components/Switch';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { Push } from '@/platform/push';
import { StorageKeys, StorageUtil } from '@/platform/StorageUtil';

/** Stops the notifications of this phone, and lets them come again. */
export function JpushConfig() {
  const [isOpen, setOpen] = useState(true);
  // Undefined until the first tap. It is a ref because a running turn must see later taps, which
  // its own closure would not show.
  const wanted = useRef<boolean>(undefined);

  useEffect(() => {
    StorageUtil.getStringData(StorageKeys.JPUSH_STATE_KEY).then(
      // A tap that came before the stored state holds.
      (state) => setOpen(wanted.current ?? (state === '' || state === 'open')),
      () => {},
    );
  }, []);

  const turn = async (isOn: boolean) => {
    setOpen(isOn);
    wanted.current = isOn;
    StorageUtil.saveStringData(StorageKeys.JPUSH_STATE_KEY, isOn ? 'open' : 'close');
    if (isOn) Push.start();
    // The service needs a call only when isStopped equals isOn: switched on while stopped means
    // resume, switched off while running means stop. In the other two cases it already does what
    // is wanted.
    const isStopped = await Push.isStopped();
    // The user may have changed their mind before the service answered.
    if (wanted.current !== isOn || isStopped !== isOn) return;
    if (isOn) Push.resume();
    else Push.stop();
  };

  const label = `${text('mine.ind_17')}sdk${text('mine.ind_17_1')}`;
  return (
    <>
      <NavBar title={text('mine.ind_15')} />
      <Switch label={label} isOn={isOpen} style={styles.row} onChange={(isOn) => void turn(isOn)}>
        <Text style={styles.label}>{label}</Text>
      </Switch>
    </>
  );
}

const styles = StylesUtil.create({
  row: { minHeight: 56, margin: 16, paddingHorizontal: 16, borderRadius: 12, backgroundColor: Colors.card },
  label: { fontSize: 15, color: Colors.text },
});
