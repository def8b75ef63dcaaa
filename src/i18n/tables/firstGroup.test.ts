/*
 * Checks the component and toast tables by themselves, without the merged map, for texts that must
 * stay distinct or keep a fixed form. The keys are plain strings here, some of them put together
 * from a prefix and a name, so a wrong key shows up only when the test runs.
 */
import type { BuiltInTable } from '../builtInTable';
import { components } from './components';
import { toast } from './toast';

/**
 * The wide type allows look-ups by any string, at the price that a misspelt key yields undefined
 * instead of a type error.
 */
const texts: BuiltInTable['texts'] = { ...components.texts, ...toast.texts };

// The app recognises these by their wording, so within a group no two may read the same.
test.each([
  ['outcomes of a request that got no answer', ['toast.api_def124', 'toast.api_def131', 'toast.api_def145']],
  ['units that a date text is split at', ['components.ini_68', 'components.ini_69', 'components.ini_70']],
  ['settlement states shown in place of the amount', ['components.car_825', 'components.car_826']],
  ['kinds of publishing, told apart by title', ['components.pub_76', 'components.pub_77']],
  ['contract rows, told apart by title', ['components.del_43', 'components.del_87']],
  [
    'status words that choose a colour',
    [
      ...['sta_16', 'sta_17', 'sta_18', 'sta_19', 'sta_20', 'sta_21', 'sta_22', 'est_23_1'],
      ...['sta_24', 'sta_25', 'sta_26', 'sta_27'],
      ...['sta_35', 'car_525', 'sta_37', 'car_826', 'sta_39', 'sta_40'],
    ].map((name) => `components.${name}`),
  ],
])('%s differ', (_, keys) => {
  const words = keys.map((key) => texts[key]);
  // The size check alone would miss a single absent key, because one undefined counts as one more
  // distinct value.
  expect(words).not.toContain(undefined);
  expect(new Set(words).size).toBe(keys.length);
});

test('the agreement button keeps its wording while it counts down', () => {
  // Rewording either text means rewording both, since the first must be the second plus "5s".
  expect(texts['components.reg_40']).toBe(`${texts['components.reg_54']}5s`);
});

test('the countdown text has a place for the seconds', () => {
  expect(texts['components.cou_48']).toContain('{time}');
});
