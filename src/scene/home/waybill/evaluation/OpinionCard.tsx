/*
 * A titled text box with a limit of 150 characters, shared by the rating form and the appeal form.
 * It keeps nothing itself: the caller owns the text and must pass each change back as `value`.
 */
import { StyleSheet } from 'react-native';
import { InfoCard } from '@/components/card/InfoCard';
import { CountedText } from '@/components/form/CountedText';
import { text } from '@/i18n/TranslateFactory';

/** What the user has to say in words. */
export const OpinionCard = ({ value, onChange }: { value: string; onChange: (value: string) => void }) => (
  <InfoCard title={text('manage.car_139')}>
    <CountedText
      value={value}
      placeholder={text('manage.com_109')}
      maxLength={150}
      style={styles.input}
      onChangeText={onChange}
    />
  </InfoCard>
);

const styles = StyleSheet.create({ input: { paddingTop: 0 } });
