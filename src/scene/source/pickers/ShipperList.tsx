/*
 * Lets the user pick a shipper whom the account acts for and hands the whole record to
 * `chooseBack`, not just its id or name. The search text goes out as `Condition.name`, with a
 * small "n", next to the paging; each row shows the certification role beside the name.
 */
import { SelectComponent, SelectName } from '@/components/list/SelectComponent';
import type { AgentShipper } from '@/services/auth/enterprise';
import { AuthApi } from '@/services/facades';

interface ShipperListProps {
  chooseBack: (shipper: AgentShipper) => unknown;
}

declare module '@/platform/router' {
  interface SceneProps {
    ShipperList: ShipperListProps;
  }
}

/** The shippers for whom the account may publish. */
export const ShipperList = ({ chooseBack }: ShipperListProps) => (
  <SelectComponent
    title="source.shi_17"
    placeholder="source.shi_28"
    requestApi={({ queryKey, paging }) =>
      AuthApi.getEnterpriseService().getAgentShipper.byKey({ 'Condition.name': queryKey, ...paging })
    }
    renderItem={(shipper) => <SelectName name={shipper.enterPriseName} aside={shipper.certificationRole} />}
    chooseBack={chooseBack}
  />
);
