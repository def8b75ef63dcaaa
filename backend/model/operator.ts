/*
 * Describes the operating company as a tree and as a flat list. The branch starts as a copy of the
 * head office and overrides what differs, so a new contact or contactPhone there reaches it too.
 * In the flat list the head office still carries its childrens.
 */
import type { OperatingOrganisation } from '@/services/auth/enterprise';

/** The company that runs the platform, with its branches. */
export const operator = {
  id: 'enterprise-operator',
  name: '天府网络货运平台',
  orgcode: 'O1E000',
  areaName: '四川省-成都市-武侯区',
  createTime: '2020-01-01 09:00:00',
  address: '天府大道 1 号',
  contact: '平台客服',
  contactPhone: '4008002026',
};

export const operators: OperatingOrganisation[] = [
  {
    ...operator,
    childrens: [
      {
        ...operator,
        id: 'enterprise-operator-chongqing',
        name: '天府网络货运平台重庆分公司',
        orgcode: 'O1E001',
        parentID: operator.id,
        areaName: '重庆市-重庆市-渝北区',
        createTime: '2022-06-01 09:00:00',
        address: '金开大道 8 号',
      },
    ],
  },
];

/** The operator, then its branches. */
export const organisations = operators.flatMap((one) => [one, ...(one.childrens ?? [])]);
