/** What the apps and the servers of one installation agree on. */
export interface SharedSettings {
  /** Joined, they are the AES key of passwords and SMS requests: 16, 24 or 32 bytes. */
  readonly aesKeyPieces: readonly string[];
  /** 16 digits. */
  readonly aesVector: string;
  /** Six Chinese characters that stand in every request for an SMS code. */
  readonly smsMarker: string;
}

/** The values of the local platform. They protect nothing. */
export const devSettings: SharedSettings = {
  aesKeyPieces: ['frei', 'ght-', 'loca', 'l-01'],
  aesVector: '2026122620261226',
  smsMarker: '本地短信标记',
};
