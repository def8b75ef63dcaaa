import { FieldGroup } from '@/config/enums/certification';
import { DefaultFieldSettings } from '@/config/settings/DefaultFieldSettings';
import type { FieldSettingGroup } from '@/services/bill/setting';

/** Where this platform differs from the usual: a trailer needs its load to be dispatched, and a permit's first page will do. */
const required: Readonly<Record<string, boolean>> = {
  CarryCapacityG: true,
  TransportationlicenseBackURL: false,
  BusinessNameURL: false,
  BranchAndAddressUrl: false,
  ChangeRecordUrl: false,
  InspectionRecordUrl: false,
  InspectionRecordStrTime: false,
  NoticeStatementUrl: false,
};

/** Whether the forms ask for the field. */
export const isRequired = (groups: readonly FieldSettingGroup[], name: string) =>
  groups.some(({ items = [] }) =>
    items.some(({ fields = [] }) => fields.some((field) => field.name === name && field.isRequired)),
  );

/** The app brings no settings of its own for ships and their owners. */
const requireAll = (name: FieldGroup, fields: Readonly<Record<string, string>>): FieldSettingGroup => ({
  name,
  items: [
    {
      fields: Object.entries(fields).map(([name, friendlyName]) => ({
        name,
        friendlyName,
        isRequired: true,
        maxLength: 30,
      })),
    },
  ],
});

/** What a platform asks for whose operator has changed nothing. */
export const usualFields: FieldSettingGroup[] = [
  ...DefaultFieldSettings.map(({ name, items }) => ({
    name,
    items: items?.map(({ fields }) => ({
      fields: fields?.map((field) => ({
        ...field,
        isRequired: required[field.name ?? ''] ?? !!field.defaultIsRequired,
      })),
    })),
  })),
  requireAll(FieldGroup.Ship, {
    ShipNumber: '船舶识别号',
    RecordingNumber: '船检登记号',
    CertificateEnTime: '证书有效期至',
    LoadCapacity: '载重吨',
  }),
  requireAll(FieldGroup.Shipowner, {
    CertificateNo: '证书编号',
    Authority: '签发机构',
    CertificateType: '证书类别',
    JobCategoryName: '职务资格',
    QianFaStrDate: '签发日期',
    QianFaEndDate: '截止日期',
  }),
];
