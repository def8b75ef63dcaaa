import { client, get } from '@/network/operation';
import type { Page } from '../page';

export interface Line {
  id: string;
  name?: string;
}

export interface LineDetail extends Line {
  /** The projects that the line serves. */
  projectId?: string[];
  deliveryContactUnitId?: string;
  deliveryContactPersonId?: string;
  deliveryContactAddressId?: string;
  receivorContactUnitId?: string;
  receivorContactPersonId?: string;
  receivorContactAddressId?: string;
  /** Kilometres. */
  fixedMileage?: number;
}

export const LineInfoServiceServiceProxy = client('Auth/LineInfoService', {
  getLineInfoDetails: get('Id').result<LineDetail>(),
  getAppLineInfoList: get('Condition.Name', 'SkipCount', 'MaxResultCount').result<Page<Line>>(),
  getLinfoByKey: get('Type!', 'Id!').result<{ fixedMileage: number } | null>(),
  getProjectByLineId: get('LineId', 'EnterpriseId').result(),
  getLineInfoByProId: get('ProjectId', 'EnterpriseId', 'KeyWords').result<Line[]>(),
});
