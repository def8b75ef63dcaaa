/*
 * Shows the submit, flex and card buttons in their variants, wired to pretend requests. A press
 * either shows a toast at once or starts a promise on a timer, so waiting, success and refusal can
 * all be seen without a server.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { CardButton } from '@/components/buttons/CardButton';
import { FlexButton } from '@/components/buttons/FlexButton';
import { SubmitButton } from '@/components/buttons/SubmitButton';
import { Toast } from '@/platform/toast';
import type { GallerySection } from '../section';

/**
 * Resolves with no value once the time is up. The timer can't be cancelled, so it runs on even if
 * the button is gone.
 */
const answerIn = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

/** Answers after two seconds. */
const request = { requestPromise: () => answerIn(2000), dealResponse: () => Toast.success('提交成功') };
const refused = {
  // Rejecting inside then turns the whole chain into a failure after one second, which leads to
  // dealCatch. The reason given is an empty array, so the message comes from dealCatch alone.
  requestPromise: () => answerIn(1000).then(() => Promise.reject([])),
  dealCatch: () => Toast.fail('余额不足'),
};
/**
 * One question shared by a submit button and a flex button, to show confirmation ahead of a
 * request and ahead of a plain click.
 */
const question = { content: '确认接单？' };

const Row = ({ children }: { children: ReactNode }) => <View style={styles.row}>{children}</View>;

export const buttons: GallerySection = {
  title: '按钮',
  // requestPromise is a function, so each call starts a new wait. The button with 60,000 ms has no
  // response handler; it is there to keep the waiting state on screen for a minute.
  render: () => (
    <View style={styles.column}>
      <SubmitButton {...request} buttonText="提交" />
      <SubmitButton {...request} buttonText="先确认再提交" confirmModalConfig={question} />
      <SubmitButton {...refused} buttonText="被拒绝" />
      <SubmitButton buttonText="一直等待" requestPromise={() => answerIn(60_000)} />
      <Row>
        <FlexButton text="拒绝" {...request} showLine />
        <FlexButton text="接单" type="main" {...request} />
      </Row>
      <Row>
        <FlexButton text="撤销" onClick={() => Toast.info('已撤销')} confirmModalConfig={question} />
        <FlexButton text="不可用" type="disabled" onClick={() => {}} />
        <FlexButton text="派车" type="main" onClick={() => Toast.info('派车')} />
      </Row>
      <Row>
        <CardButton text="详情" onClick={() => Toast.info('详情')} />
        <CardButton text="已过期" type="disabled" onClick={() => Toast.info('竞标已结束')} />
        <CardButton text="抢单" type="main" {...request} />
      </Row>
    </View>
  ),
};

const styles = StylesUtil.create({ column: { gap: 12 }, row: { flexDirection: 'row', alignItems: 'center' } });
