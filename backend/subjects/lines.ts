/*
 * Supplies the choices for making a plan: the shippers an enterprise acts for, their projects and
 * lines, fixed mileages and distances. Access to projects and lines runs through booksOf, which
 * decides from the account and the enterprise named whose records may be used. Lists are limited
 * by its result, while a single line is found first and then checked through lineWith.
 */
import { EnterpriseServiceProxy } from '@/services/auth/enterprise';
import { LineInfoServiceServiceProxy } from '@/services/auth/line';
import { ProjectsServiceProxy } from '@/services/auth/projects';
import { SourceOrderServiceProxy } from '@/services/bill/sourceOrder';

import { page, refuse } from '../answers';
import { hasText } from '../lists';
import type { Account } from '../model/accounts';
import { authTypeText } from '../model/certification';
import { categoriesOf } from '../model/masterData/goods';
import { distancesBetween, linesOf, projectsOf } from '../model/masterData/lines';
import { agentShippersOf, booksOf, isIn } from '../model/masterData/owners';
import type { Platform } from '../model/platform';
import { serve } from '../routes';

/** For whom, in which project and on which way a plan is made. */
export const lines = ({ documents }: Platform) => {
  const linesIn = (account: Account, enterpriseId: string, name: string) =>
    linesOf(documents)
      .list(isIn(booksOf(documents, account, enterpriseId)))
      .filter((line) => hasText(line.name, name));

  const lineWith = (account: Account, id: string) => {
    const line = linesOf(documents).get(id) ?? refuse('线路不存在');
    // The result is dropped: the call stands only for its check of the account against the line's
    // organisation. Without it a line would be handed out to whoever knows its id.
    booksOf(documents, account, line.orgCode);
    return line;
  };

  return [
    ...serve(EnterpriseServiceProxy, {
      // Missing names become empty texts before the filter, which searches the finished row.
      getAgentShipper: ({ account, query }) =>
        page(
          agentShippersOf(documents, account.enterpriseId)
            .map((shipper) => ({
              id: shipper.id,
              enterPriseName: shipper.info.name ?? '',
              orgCode: shipper.info.orgcode ?? '',
              certificationRole: authTypeText(shipper),
              shipperState: shipper.shipper?.auditState,
              carrierState: shipper.carrier?.auditState,
            }))
            .filter(({ enterPriseName }) => hasText(enterPriseName, query['Condition.name'])),
          query,
        ),
    }),
    ...serve(ProjectsServiceProxy, {
      getProjectBox: ({ account, query }) =>
        projectsOf(documents).list(isIn(booksOf(documents, account, query.enterpriseId))),
    }),
    ...serve(LineInfoServiceServiceProxy, {
      // Passes an empty enterprise id, as this request names none, and pages the result, unlike
      // the list by project below.
      getAppLineInfoList: ({ account, query }) => page(linesIn(account, '', query['Condition.Name']), query),
      // An empty project id keeps all lines. Otherwise a line without a project drops out, because
      // its undefined counts as false.
      getLineInfoByProId: ({ account, query }) =>
        linesIn(account, query.EnterpriseId, query.KeyWords).filter(
          ({ projectId }) => query.ProjectId === '' || projectId?.includes(query.ProjectId),
        ),
      getLineInfoDetails: ({ account, query }) => lineWith(account, query.Id),
      /** Type 1 asks for a line, 2 for a category, which has no mileage of its own. */
      getLinfoByKey: ({ account, query }) => {
        // Null means that no fixed price applies, which differs from a mileage of 0. An unknown
        // category gives null as well.
        if (query.Type === '2') return categoriesOf(documents).get(query.Id)?.isFixedPrice ? { fixedMileage: 0 } : null;
        const { isFixedPrice, fixedMileage = 0 } = lineWith(account, query.Id);
        // A fixed-price line without a mileage answers 0, while one with mileage 12 but no fixed
        // price answers null.
        return isFixedPrice ? { fixedMileage } : null;
      },
    }),
    ...serve(SourceOrderServiceProxy, {
      // Coordinates arrive as text in the query and are turned into numbers first.
      computeDistance: ({ query }) =>
        distancesBetween(
          { longitude: Number(query.StartLongitude), latitude: Number(query.StartLatitude) },
          { longitude: Number(query.EndLongitude), latitude: Number(query.EndLatitude) },
        ),
    }),
  ];
};
