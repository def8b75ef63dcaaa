import { submitButton } from '@/components/certification/certificationRows';
import { row } from '@/components/form/row';
import type { LineSpec } from '@/components/form/RowSpec';
import type { Certification } from '@/services/auth/enterprise';
import type { Application } from './Application';

export type ApplicationOfRows = Pick<
  Application<Certification>,
  | 'authData'
  | 'isCanEdit'
  | 'buttonText'
  | 'organisations'
  | 'editOperator'
  | 'needsOrganisation'
  | 'setOrganisation'
  | 'checkImageUrl'
  | 'isCanRequest'
  | 'submitEvent'
  | 'questions'
  | 'dealCatch'
>;

/** How the rows of an application stand. */
export const inApplication = (store: ApplicationOfRows) => ({ labelWidth: 150, editable: () => store.isCanEdit });

export const organisationRow = (store: ApplicationOfRows, more: LineSpec) =>
  row('picker', {
    label: 'authentication.stob109',
    placeholder: 'authentication.stob114',
    isRequired: () => store.needsOrganisation,
    editable: () => store.editOperator,
    entries: () => store.organisations,
    select: () => store.authData.parentName,
    onChange: (organisation) => store.setOrganisation(organisation),
    ...more,
  });

export const submitRow = (store: ApplicationOfRows, testID?: string) =>
  row('bottomButtonGroup', {
    isShown: () => store.isCanEdit,
    buttons: [submitButton(store, () => store.buttonText, { testID })],
  });
