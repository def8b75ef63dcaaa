import type { ImageSourcePropType } from 'react-native';
import type { KIVScope } from '@/config/enums/account';
import type { TextKey } from '@/i18n/builtInTexts';
import type {
  BusinessLicence,
  DriverLicence,
  IdCard,
  QualificationCertificate,
  RoadTransportCertificate,
  VehicleLicence,
  VehicleLicenceSecondPage,
} from '@/services/bill/ocr';
import type { FieldName } from '@/stores/certification/fieldGroups';
import type { OcrTyle } from '../document/OcrTyle';
import type { CameraMantleType } from '../photo/CameraMantleType';

/** The fields of a record that hold any text: file ids, dates, what is typed. */
export type TextName<Fields> = {
  [Name in keyof Fields & string]-?: string extends Fields[Name] ? Name : never;
}[keyof Fields & string];

/** A paper that is photographed. It has its place while its setting is required and `isShown` agrees. */
export interface PhotoSlot<Name extends string> {
  readonly field: Name;
  readonly setting?: FieldName;
  readonly isShown?: () => unknown;
  readonly title: TextKey;
  readonly picture: ImageSourcePropType;
  /** What the camera draws over its view. */
  readonly outline?: CameraMantleType;
  readonly scope?: KIVScope;
  /** The server reads it. */
  readonly readAs?: keyof Papers;
  /** Asks for it; without these words the record may be sent without the photo. */
  readonly missing?: TextKey;
  /** Photos are asked for in their order, but this one only after another. */
  readonly askedAfter?: Name;
  readonly testID?: string;
}

/** What the server reads in each kind of paper. */
interface Papers {
  [OcrTyle.BusinessLicense]: BusinessLicence;
  [OcrTyle.RoadLicenseEnterprise]: RoadTransportCertificate;
  [OcrTyle.RoadLicense]: RoadTransportCertificate;
  [OcrTyle.IdcardFront]: NonNullable<IdCard['data']>;
  [OcrTyle.IdcardBack]: NonNullable<IdCard['data']>;
  [OcrTyle.DriverLicense]: DriverLicence;
  [OcrTyle.DriverLicenseBack]: { fileNumber?: string };
  [OcrTyle.Certificate]: QualificationCertificate;
  [OcrTyle.DrivingLicense]: VehicleLicence;
  [OcrTyle.DrivingLicenseDeputy]: VehicleLicenceSecondPage;
  [OcrTyle.DrivingLicenseDeputyBack]: VehicleLicenceSecondPage;
}

/** The fields that each paper fills. An empty value undoes what an earlier photo had filled in, and no more. */
export type Readings<Fields> = { readonly [Kind in keyof Papers]?: (read: Papers[Kind]) => Partial<Fields> };

/**
 * What a paper names of a list, in place of what the record has. Nothing, until the list is there: it may come after the
 * photo. The user can't have chosen from it before.
 */
export type ListReadings<Fields> = {
  readonly [Kind in keyof Papers]?: (read: Papers[Kind]) => Partial<Fields> | undefined;
};

/** What else changes when the user edits a field. It sees the record as it was, and has the last word. */
export type Effects<Fields> = { readonly [Name in keyof Fields]?: (value: Fields[Name]) => Partial<Fields> };

/** Whether the record may be sent; if not, the user has been told: see `demand`. */
export type Check<Fields> = (record: Fields) => boolean;

/** What follows when the server names a field, besides its message. The case of the name doesn't count. */
export type Refusals<Name extends string> = Readonly<
  Record<string, { readonly requires?: FieldName; readonly empties?: Name }>
>;
