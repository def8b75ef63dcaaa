import { action, observable } from 'mobx';
import { observer } from 'mobx-react';
import { Text, View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { CommonUtil } from '@/config/CommonUtil';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { demand } from '../form/demand';
import { TextField } from '../form/TextField';
import { Tick } from '../Tick';
import { sendFromDialog } from './sendFromDialog';

export interface ReasonQuestion {
  readonly title?: TextKey;
  /** Stands above the box. */
  readonly label?: TextKey;
  readonly placeholder: TextKey;
  /** What the user reads when no reason is given. Without it none is needed. */
  readonly missing?: TextKey;
  /** Reasons to tick. The box is then a remark that follows them as it was typed. */
  readonly choices?: readonly TextKey[];
  /** A remark that is sent as it was typed. Else its white space goes. */
  readonly isRemark?: boolean;
  readonly maxLength?: number;
}

const newAnswer = () => ({ typed: observable.box(''), ticked: observable.set<TextKey>() });
type Answer = ReturnType<typeof newAnswer>;

function reasonOf({ choices, isRemark }: ReasonQuestion, { typed, ticked }: Answer): string {
  if (!choices) return isRemark ? typed.get() : CommonUtil.getString(typed.get());
  const chosen = choices.filter((choice) => ticked.has(choice)).map((choice) => text(choice));
  return chosen.length > 0 ? chosen.join('') + typed.get() : '';
}

/** Asks why, and sends the reason. Resolves with the server's answer, or with nothing when the user gives up. */
export function askReason<Result>(question: ReasonQuestion, send: (reason: string) => Promise<Result>) {
  const answer = newAnswer();
  return sendFromDialog({
    title: question.title && text(question.title),
    content: <ReasonInput question={question} answer={answer} />,
    checkParam: () => !question.missing || demand(reasonOf(question, answer) !== '', question.missing),
    send: () => send(reasonOf(question, answer)),
  });
}

const ReasonInput = observer(({ question, answer }: { question: ReasonQuestion; answer: Answer }) => {
  const { label, placeholder, choices, maxLength = 200 } = question;
  const { ticked, typed } = answer;
  return (
    <View style={styles.column}>
      {label && <Text style={styles.label}>{text(label)}:</Text>}
      {choices?.map((choice) => (
        <Tick
          key={choice}
          label={text(choice)}
          isTicked={ticked.has(choice)}
          onPress={action(() => ticked.delete(choice) || ticked.add(choice))}
        />
      ))}
      <View style={styles.box}>
        <TextField
          multiline
          hasLines
          placeholder={text(placeholder)}
          maxLength={maxLength}
          style={styles.input}
          onChangeText={action((value: string) => typed.set(value))}
        />
      </View>
    </View>
  );
});

const styles = StylesUtil.create({
  column: { alignSelf: 'stretch' },
  label: { fontSize: 15, lineHeight: 22, color: Colors.dimText },
  box: { flexDirection: 'row', marginTop: 8, paddingHorizontal: 12, borderRadius: 8, backgroundColor: Colors.page },
  input: { minHeight: 96, maxHeight: 160, textAlignVertical: 'top' },
});
