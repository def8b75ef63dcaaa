import { transformResult } from '@/network/transformResult';
import { Overlays } from '@/platform/overlays';
import { Actions } from '@/platform/router';
import { Toast } from '@/platform/toast';
import { dealResponse, requestPromise, type DealData } from './DealData';
import { RequestRunner, type RequestSteps } from './RequestRunner';

/** Lets everything run that waits for nothing but its turn. */
const settle = () => new Promise((resolve) => setTimeout(resolve));

/** A request whose answer the test gives. */
function openRequest() {
  const { promise, resolve, reject } = Promise.withResolvers<unknown>();
  return { requestPromise: jest.fn(() => promise), answer: resolve, refuse: reject };
}

const questionOf = () =>
  (Overlays.top?.content as { props: { defaultConfig: { onSubmit(): void; onCancel?(): void } } }).props;

describe('RequestRunner', () => {
  it('is busy until the answer has been dealt with, and sends nothing meanwhile', async () => {
    const runner = new RequestRunner();
    const request = openRequest();
    const dealing = Promise.withResolvers<void>();
    const steps = { ...request, dealResponse: jest.fn(() => dealing.promise) };

    void runner.run(steps);
    void runner.run(steps);
    expect(runner.isBusy).toBe(true);
    request.answer('bill 7');
    await settle();
    expect(steps.dealResponse).toHaveBeenCalledWith('bill 7', undefined);
    expect(runner.isBusy).toBe(true);
    dealing.resolve();
    await settle();
    expect(runner.isBusy).toBe(false);
    expect(request.requestPromise).toHaveBeenCalledTimes(1);

    void runner.run(steps);
    expect(request.requestPromise).toHaveBeenCalledTimes(2);
  });

  const fault = new Error('no such field');
  it.each<[string, RequestSteps, unknown]>([
    ['the input is refused', { checkParam: () => false, requestPromise: () => Promise.reject('sent') }, undefined],
    [
      'the user goes back while the check waits',
      {
        checkParam: async () => {
          await settle();
          Actions.open('Gallery');
          return true;
        },
        requestPromise: () => Promise.reject('sent'),
      },
      undefined,
    ],
    ['the pre-check refuses', { isCanRequest: () => false, requestPromise: () => Promise.reject('sent') }, undefined],
    [
      'the pre-check refuses after a while',
      { isCanRequest: () => settle(), requestPromise: () => Promise.reject('sent') },
      undefined,
    ],
    ['there is nothing to send', {}, undefined],
    ['no request was built', { requestPromise: () => null }, undefined],
    ['nobody deals with the answer', { requestPromise: () => Promise.resolve(1) }, undefined],
    ['the server refuses', { requestPromise: () => Promise.reject(['phone']) }, ['phone']],
    [
      'the answer cannot be dealt with',
      {
        requestPromise: () => Promise.resolve(1),
        dealResponse: () => {
          throw fault;
        },
      },
      fault,
    ],
  ])('is free again when %s', async (_, steps, reason) => {
    jest.spyOn(console, 'warn').mockImplementation();
    const runner = new RequestRunner();
    const dealCatch = jest.fn();
    await runner.run({ ...steps, dealCatch });
    expect(runner.isBusy).toBe(false);
    expect(dealCatch.mock.calls).toEqual(reason ? [[reason]] : []);
  });

  const refusal = JSON.stringify({ error: { validationErrors: [{ errorMessage: '金额不能为零' }] } });
  it.each([
    ['a time-out as an unknown outcome', { kind: 'timeout' }, '可能已生效'],
    ['a refusal in the words of the server', { kind: 'answer', status: 400, body: refusal }, '金额不能为零'],
  ] as const)('tells %s', async (_, outcome, message) => {
    jest.spyOn(console, 'warn').mockImplementation();
    Toast.hide();
    await new RequestRunner().run({ requestPromise: () => transformResult('/Pay', outcome, '', () => true) });
    expect(Toast.current?.text).toContain(message);
  });

  it('asks after the input was checked and before the password, and sends once confirmed', async () => {
    const runner = new RequestRunner();
    const order: string[] = [];
    void runner.run({
      checkParam: () => order.push('check') > 0,
      confirmModalConfig: { content: '确认接单？' },
      isCanRequest: (next) => {
        order.push('password');
        next();
        next();
      },
      requestPromise: () => void order.push('request'),
    });
    await settle();
    expect(order).toEqual(['check']);
    expect(runner.isBusy).toBe(true);
    expect(questionOf().defaultConfig).toMatchObject({ content: '确认接单？', hideTitle: true });
    questionOf().defaultConfig.onSubmit();
    await settle();
    expect(order).toEqual(['check', 'password', 'request']);
    expect(Overlays.top).toBeUndefined();
    expect(runner.isBusy).toBe(false);
  });

  it('is free when the question goes away, however it goes', async () => {
    const runner = new RequestRunner();
    const request = openRequest();
    void runner.run({ ...request, confirmModalConfig: { content: '?' } });
    await settle();
    Overlays.top?.onDismiss?.('back');
    await settle();
    expect(runner.isBusy).toBe(false);
    expect(request.requestPromise).not.toHaveBeenCalled();
  });

  it('lets a page that the pre-check opened send later, but not after another press', async () => {
    const runner = new RequestRunner();
    const request = openRequest();
    const pages: (() => void)[] = [];
    const steps = { ...request, isCanRequest: (next: () => void) => void pages.push(next) };
    await runner.run(steps);
    expect(runner.isBusy).toBe(false);
    await runner.run(steps);
    pages[0]!();
    expect(request.requestPromise).not.toHaveBeenCalled();
    pages[1]!();
    expect(request.requestPromise).toHaveBeenCalledTimes(1);
    expect(runner.isBusy).toBe(true);
  });

  it('hands the answer to the request of the press: the input is checked once', async () => {
    const answers: unknown[] = [];
    const submit = jest.fn((): DealData | undefined =>
      submit.mock.calls.length > 1
        ? undefined
        : { requestPromise: () => Promise.resolve('saved'), dealResponse: (result) => answers.push(result) },
    );
    await new RequestRunner().run({ requestPromise: requestPromise(submit), dealResponse: dealResponse(submit) });
    expect(answers).toEqual(['saved']);
    expect(submit).toHaveBeenCalledTimes(1);
  });
});
