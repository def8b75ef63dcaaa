import type { CarAscriptionType, CarCreateChannel } from '@/config/enums/cars';
import type { AuditState } from '@/config/enums/certification';

/** A document that the platform asks for beyond the fixed ones, on certifications of every kind. */
export interface CustomAttachment {
  name?: string;
  friendlyName?: string;
  fileName?: string;
  /** File id. */
  values?: string;
}

/** The operating organisation that whoever is certified belongs to. */
export interface ParentOrganisation {
  parentId: string;
  parentName: string;
  parentOrgcode: string;
}

/** What is said of cars, drivers, ships and their owners alike. */
export interface FleetCertification {
  /** Both are those of a new record; a loaded one sends back what it came with, if anything. */
  createChannel?: CarCreateChannel;
  ascriptionType?: CarAscriptionType;
  customAttachment: CustomAttachment[];
}

/** One of them in the list of an enterprise. */
export interface FleetMember {
  /** Opens the certification. */
  id: string;
  auditState?: AuditState;
  auditState_Text?: string;
  /** False while it is disabled. */
  isStart: boolean;
}
