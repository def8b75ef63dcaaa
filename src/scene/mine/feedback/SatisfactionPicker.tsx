import { useState } from 'react';
import { Text, View } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { FeedBackEva } from '@/config/enums/feedback';

const ratings = [
  { rating: FeedBackEva.Satisfied, words: '满意' },
  { rating: FeedBackEva.Satisfactory, words: '较满意' },
  { rating: FeedBackEva.Commonly, words: '一般' },
  { rating: FeedBackEva.Dissatisfied, words: '不满意' },
  { rating: FeedBackEva.VeryDissatisfied, words: '非常不满意' },
];

interface SatisfactionPickerProps {
  /** What is chosen when it appears. */
  first: FeedBackEva;
  selectItem: (rating: FeedBackEva) => void;
}

/** How well the staff has done. */
export function SatisfactionPicker({ first, selectItem }: SatisfactionPickerProps) {
  const [chosen, setChosen] = useState(first);
  return (
    <View role="radiogroup" style={styles.options}>
      {ratings.map(({ rating, words }) => (
        <OnceTouch
          key={rating}
          role="radio"
          aria-checked={rating === chosen}
          onceTouchTime={0}
          style={styles.room}
          onPress={() => {
            setChosen(rating);
            selectItem(rating);
          }}
        >
          <View style={[styles.option, rating === chosen && styles.chosen]}>
            <Text style={[styles.words, rating === chosen && styles.chosenWords]}>{words}</Text>
          </View>
        </OnceTouch>
      ))}
    </View>
  );
}

const styles = StylesUtil.create({
  options: { alignSelf: 'center', width: 232, flexDirection: 'row', flexWrap: 'wrap' },
  room: { padding: 6 },
  option: {
    width: 103,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 99,
    borderColor: '#DDD',
    backgroundColor: '#FFF',
  },
  chosen: { borderColor: '#FFA632', backgroundColor: '#FFA632' },
  words: { fontSize: 14, color: '#666' },
  chosenWords: { color: '#FFF' },
});
