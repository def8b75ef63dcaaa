import type { ReactNode } from 'react';
import { Image, type StyleProp, type ViewStyle } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { Images } from '@/config/pictures/images';

interface SwitchProps {
  label?: string;
  isOn: boolean;
  isLocked?: boolean;
  onChange: (isOn: boolean) => void;
  style?: StyleProp<ViewStyle>;
  /** Stands before the switch and takes its taps too. */
  children?: ReactNode;
}

/** On or off. */
export function Switch({ label, isOn, isLocked = false, onChange, style, children }: SwitchProps) {
  const { switch_disabled_icon, switch_open_icon, switch_close_icon } = Images.home;
  const offIcon = isLocked ? switch_disabled_icon : switch_close_icon;
  return (
    <OnceTouch
      role="switch"
      aria-checked={isOn}
      aria-label={label}
      disable={isLocked}
      onceTouchTime={0}
      style={[styles.switch, style]}
      onPress={() => onChange(!isOn)}
    >
      {children}
      <Image
        source={isOn ? switch_open_icon : offIcon}
        resizeMode="contain"
        style={[styles.icon, isOn && isLocked && styles.locked]}
      />
    </OnceTouch>
  );
}

const styles = StylesUtil.create({
  switch: { minHeight: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  icon: { width: 44, height: 24 },
  locked: { opacity: 0.5 },
});
