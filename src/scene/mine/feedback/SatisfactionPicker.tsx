/*
 * Shows the five ratings as a group of chips of which one is chosen. The choice is kept here for
 * drawing and passed to the owner at each press.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { Chips } from '@/components/Chips';
import { FeedBackEva } from '@/config/enums/feedback';

/**
 * The order here, from best to worst, is the order on the screen.
 */
const ratings = [
  { value: FeedBackEva.Satisfied, label: '满意' },
  { value: FeedBackEva.Satisfactory, label: '较满意' },
  { value: FeedBackEva.Commonly, label: '一般' },
  { value: FeedBackEva.Dissatisfied, label: '不满意' },
  { value: FeedBackEva.VeryDissatisfied, label: '非常不满意' },
];

interface SatisfactionPickerProps {
  /** What is chosen when it appears. */
  first: FeedBackEva;
  /**
   * Not called for the first value, so the owner must already hold that one itself.
   */
  selectItem: (rating: FeedBackEva) => void;
}

/** How well the staff has done. */
export function SatisfactionPicker({ first, selectItem }: SatisfactionPickerProps) {
  // The first value is read only when the picker mounts; a later change of the prop has no effect.
  const [chosen, setChosen] = useState(first);
  const choose = (rating: FeedBackEva) => {
    setChosen(rating);
    selectItem(rating);
  };
  return (
    <View role="radiogroup" style={styles.options}>
      <Chips chips={ratings} chosen={chosen} chipStyle={styles.option} onChoose={choose} />
    </View>
  );
}

const styles = StylesUtil.create({
  options: { alignSelf: 'center', width: 232, flexDirection: 'row', flexWrap: 'wrap' },
  option: { width: 103, height: 32, margin: 6, paddingHorizontal: 0 },
});
