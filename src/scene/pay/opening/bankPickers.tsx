import { SelectComponent, SelectName } from '@/components/list/SelectComponent';
import { PayCenter } from '@/services/facades';
import type { BankBranch, BankProvince } from '@/services/payCenter/wallet';

interface PickerProps<Row> {
  chooseBack?: (row: Row) => void;
}

declare module '@/platform/router' {
  interface SceneProps {
    ChooseBankName: PickerProps<BankBranch>;
    ChooseBankAddress: PickerProps<BankProvince>;
  }
}

/** Finds the branch of a bank by its name. */
export const ChooseBankName = ({ chooseBack }: PickerProps<BankBranch>) => (
  <SelectComponent<BankBranch>
    title="pay.cho_56"
    searches="while typing"
    requestApi={({ queryKey, paging }) =>
      PayCenter.getWalletService().getOrgList.byKey({ 'Condition.branchName': queryKey, ...paging })
    }
    renderItem={({ branchName }) => <SelectName name={branchName} />}
    chooseBack={chooseBack}
  />
);

/** The province in which a bank lies. They all come at once. */
export const ChooseBankAddress = ({ chooseBack }: PickerProps<BankProvince>) => (
  <SelectComponent<BankProvince>
    title="pay.cho_42"
    searches="never"
    pageSize={1000}
    requestApi={async () => ({ items: await PayCenter.getWalletService().getProvCodeList() })}
    renderItem={({ provName }) => <SelectName name={provName} />}
    chooseBack={chooseBack}
  />
);
