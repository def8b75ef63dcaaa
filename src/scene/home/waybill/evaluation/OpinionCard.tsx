import { Text, View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { InfoCard } from '@/components/card/InfoCard';
import { TextField } from '@/components/form/TextField';
import { text } from '@/i18n/TranslateFactory';

const LONGEST = 150;

/** What the user has to say in words. */
export const OpinionCard = ({ value, onChange }: { value: string; onChange: (value: string) => void }) => (
  <InfoCard title={text('manage.car_139')}>
    <View style={styles.line}>
      <TextField
        multiline
        value={value}
        placeholder={text('manage.com_109')}
        maxLength={LONGEST}
        style={styles.input}
        onChangeText={onChange}
      />
    </View>
    <Text style={styles.counter}>{`${value.length}/${LONGEST}`}</Text>
  </InfoCard>
);

const styles = StylesUtil.create({
  line: { flexDirection: 'row' },
  input: { minHeight: 88, paddingTop: 0, textAlignVertical: 'top' },
  counter: { fontSize: 12, textAlign: 'right', color: '#999' },
});
