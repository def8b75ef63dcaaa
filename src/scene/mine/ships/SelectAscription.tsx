/*
 * Lets the user search a paged list of enterprises and hands the chosen one to `chooseBack`. Each
 * request joins the caller's `orgCode` with the typed search text and the page wanted.
 */
import { SelectComponent, SelectName } from '@/components/list/SelectComponent';
import type { AuditedEnterprise } from '@/services/auth/driver';
import { AuthApi } from '@/services/facades';

interface SelectAscriptionProps {
  orgCode?: string;
  chooseBack?: (enterprise: AuditedEnterprise) => unknown;
}

/**
 * Merges the scene's props into the router's `SceneProps`, where scenes are typed by their key.
 */
declare module '@/platform/router' {
  interface SceneProps {
    SelectAscription: SelectAscriptionProps;
  }
}

/** The certified enterprises that a ship or its owner can belong to. */
export const SelectAscription = ({ orgCode, chooseBack }: SelectAscriptionProps) => (
  <SelectComponent
    title="manage.sel_26"
    requestApi={({ queryKey, paging }) =>
      AuthApi.getDriverServiceProxyService().getAuditedEnterprise.byKey({
        'Condition.orgCode': orgCode,
        'Condition.SearchKey': queryKey,
        ...paging,
      })
    }
    renderItem={({ enterpriseName }) => <SelectName name={enterpriseName} />}
    chooseBack={chooseBack}
  />
);
