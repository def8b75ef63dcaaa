import { alike, row } from '@/components/form/row';
import { clearButton } from '@/components/form/rows/IconButton';
import { SourceOrderTrend } from '@/config/enums/plans';
import { BusinessSettingStore } from '@/config/settings/BusinessSettingStore';
import { text } from '@/i18n/TranslateFactory';
import type { PlanDraft } from '@/stores/source/planForm/PlanDraft';
import { businessModels, businessTypes, modes, targets } from './choiceTexts';

/** Most rows of the form are required, and say so. */
export const MUST = { isRequired: true, isStar: true };

const needsProject = () => BusinessSettingStore.storeObj.isOpenProject === '2';

/** To whom and how the plan is published. */
export const publishingRows = ({ publishing, route }: PlanDraft) => [
  row('createGoodsHeader', { label: 'source.sou_54', isGroup: true }),
  ...alike(MUST, [
    row('picker', {
      serverName: 'businessModel',
      label: 'source.sou_58',
      placeholder: 'source.sou_61',
      emptyShow: 'source.sou_64',
      entries: () => publishing.businessModelList,
      awaitEntries: publishing.awaitOffers,
      text: businessModels.text,
      value: () => publishing.businessModel,
      onChange: (businessModel) => publishing.wish({ businessModel }),
    }),
    row('picker', {
      serverName: 'sourceOrderTrend',
      label: 'source.sou_71',
      placeholder: 'source.sou_74',
      emptyShow: 'source.sou_64',
      entries: () => publishing.targets,
      awaitEntries: publishing.awaitOffers,
      text: targets.text,
      value: () => publishing.sourceOrderTrend,
      onChange: (sourceOrderTrend) => publishing.wish({ sourceOrderTrend }),
    }),
    row('picker', {
      serverName: 'assignMode',
      label: 'source.sou_86',
      placeholder: 'source.sou_89',
      emptyShow: 'source.sou_64',
      isShown: () => publishing.sourceOrderTrend && publishing.sourceOrderTrend !== SourceOrderTrend.PlatformAppoint,
      entries: () => publishing.modes,
      awaitEntries: publishing.awaitOffers,
      text: modes.text,
      value: () => publishing.assignMode,
      onChange: (assignMode) => publishing.wish({ assignMode }),
    }),
    row('picker', {
      serverName: 'projectName',
      label: 'source.sou_102',
      placeholder: () => (needsProject() ? text('manage.ord_380') + text('source.sou_102') : text('source.sen_39_1')),
      emptyShow: 'source.sou_64',
      isShown: () => route.showsProject,
      isRequired: needsProject,
      isStar: needsProject,
      entries: () => route.getProjectNameFilter,
      awaitEntries: route.awaitProjects,
      value: () => route.project,
      onChange: route.chooseProject,
      endView: () => route.project && clearButton('source.sou_102', route.clearProject),
    }),
    row('picker', {
      serverName: 'shipperAssignType',
      label: 'source.sou_119',
      placeholder: 'source.sou_122',
      isShown: () => publishing.shipperAssignTypeList?.length,
      entries: () => publishing.shipperAssignTypeList,
      text: businessTypes.text,
      value: () => publishing.shipperAssignType,
      onChange: (shipperAssignType) => publishing.wish({ shipperAssignType }),
    }),
  ]),
];
