import { SelectComponent, SelectName } from '@/components/list/SelectComponent';
import { ContactUnitTypeEnum } from '@/config/enums/contacts';
import type { ContactUnit } from '@/services/auth/contact';
import { AuthApi } from '@/services/facades';

interface SelectUnitProps {
  isDelivery?: boolean;
  /** Of the shipper that the plan is made for; empty for the own enterprise. */
  orgCode?: string;
  chooseBack: (unit: ContactUnit) => unknown;
}

declare module '@/platform/router' {
  interface SceneProps {
    SelectUnit: SelectUnitProps;
  }
}

/** The companies that hand out cargo, or those that receive it. */
export const SelectUnit = ({ isDelivery, orgCode, chooseBack }: SelectUnitProps) => (
  <SelectComponent
    title="source.sel_24"
    placeholder="source.sel_35"
    requestApi={({ queryKey, paging }) =>
      AuthApi.getContactUnitService().getCombox.byKey({
        'Condition.Type': isDelivery ? ContactUnitTypeEnum.Delivery : ContactUnitTypeEnum.Receivor,
        'Condition.IsDai': !!orgCode,
        'Condition.IsPrivate': false,
        'Condition.FilterKey': queryKey,
        'Condition.OrgCode': orgCode,
        ...paging,
      })
    }
    renderItem={({ name }) => <SelectName name={name} />}
    chooseBack={chooseBack}
  />
);
