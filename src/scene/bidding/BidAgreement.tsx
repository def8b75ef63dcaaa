import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { AgreementRow } from '@/components/AgreementRow';
import { AgreementTemplateTypeEnums as Template } from '@/config/enums/agreements';
import { AssignMode } from '@/config/enums/plans';

interface BidAgreementProps {
  order: { assignMode?: AssignMode; billCode?: string };
  onChange: (isAgreed: boolean) => void;
}

/** The contract under which an order is bid for. */
export const BidAgreement = ({ order: { assignMode, billCode }, onChange }: BidAgreementProps) => (
  <AgreementRow
    isBudding
    TypeId={
      assignMode === AssignMode.Subcontract
        ? Template.PlatformCarrierAgreement
        : Template.ShipperPlatformtoCarrierAgreement
    }
    billCode={billCode}
    clickAgreenMentBack={onChange}
    rowStytle={styles.row}
  />
);

const styles = StylesUtil.create({ row: { paddingHorizontal: 12 } });
