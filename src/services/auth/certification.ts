/** A document that the platform asks for beyond the fixed ones, on certifications of every kind. */
export interface CustomAttachment {
  name: string;
  friendlyName: string;
  fileName: string;
  /** File id. */
  values: string;
}

/** The operating organisation that whoever is certified belongs to. */
export interface ParentOrganisation {
  parentId: string;
  parentName: string;
  parentOrgcode: string;
}

/** What is said of cars and drivers alike. */
export interface FleetCertification extends ParentOrganisation {
  createChannel: string;
  ascriptionType: string;
  orgCode: string;
  timestamp: string;
  customAttachment: CustomAttachment[];
}
