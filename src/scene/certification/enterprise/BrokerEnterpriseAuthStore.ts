import type { RecordVisit } from '@/components/certification/CertificationRecord';
import { EnterpriseAuthTypeEnum } from '@/config/enums/certification';
import type { ShipperCertification } from '@/services/auth/enterprise';
import { AuthApi } from '@/services/facades';
import { AuthStore } from '@/stores/certification/AuthStore';
import { Tools } from '@/stores/certification/Tools';
import { Application, type ApplicationProps } from '../Application';
import { shipperPhotos } from './enterprisePhotos';
import {
  blankEnterprise,
  enterpriseEffects,
  enterpriseReadings,
  enterpriseRefusals,
  openingRecord,
  revisionOf,
} from './enterpriseRecord';

/** An enterprise that only ships. */
export class BrokerEnterpriseAuthStore extends Application<ShipperCertification> {
  protected readonly photos = shipperPhotos;
  protected override readonly readings = enterpriseReadings;
  protected override readonly effects = enterpriseEffects;
  protected override readonly refusals = enterpriseRefusals;
  protected override readonly checks = [
    (record: ShipperCertification) => Tools.brokerEnterpriseAuth(record, this.mark),
  ];

  constructor(visit: RecordVisit, props: ApplicationProps) {
    const kind = EnterpriseAuthTypeEnum.Shipper;
    super(visit, openingRecord(blankEnterprise(kind), 'shipperDetail', props), AuthStore.enterpriseAuthType === kind);
  }

  protected request(record: ShipperCertification) {
    const service = AuthApi.getEnterpriseService();
    return this.isUpdateAuth
      ? service.reSubmitShipper({ ...record, ...revisionOf(record) })
      : service.submitShipper(record);
  }
}
