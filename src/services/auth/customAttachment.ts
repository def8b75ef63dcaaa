/** A document that the platform asks for beyond the fixed ones, on certifications of every kind. */
export interface CustomAttachment {
  name: string;
  friendlyName: string;
  fileName: string;
  /** File id. */
  values: string;
}
