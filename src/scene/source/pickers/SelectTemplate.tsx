/*
 * Lets the user pick one of the enabled collection templates, found by name. The condition on
 * `IsEnabled` goes with every request, so searching and paging keep to the same set.
 */
import { SelectComponent, SelectName } from '@/components/list/SelectComponent';
import { PublicIsEnabled } from '@/config/enums/dictionaries';
import type { CollectionTemplate } from '@/services/auth/collectionTemplate';
import { AuthApi } from '@/services/facades';

interface SelectTemplateProps {
  /**
   * Optional, unlike in the other pickers, and passed to the list as it is, undefined included.
   */
  chooseBack?: (template: CollectionTemplate) => unknown;
}

declare module '@/platform/router' {
  interface SceneProps {
    SelectTemplate: SelectTemplateProps;
  }
}

/** The ways in which the freight of an offer can be collected. */
export const SelectTemplate = ({ chooseBack }: SelectTemplateProps) => (
  <SelectComponent
    title="source.pub_908"
    requestApi={({ queryKey, paging }) =>
      AuthApi.getCollectionTemplateService().collectionTemplateList.byKey({
        'Condition.TemplateName': queryKey,
        'Condition.IsEnabled': PublicIsEnabled.Enable,
        ...paging,
      })
    }
    renderItem={({ templateName }) => <SelectName name={templateName} />}
    chooseBack={chooseBack}
  />
);
