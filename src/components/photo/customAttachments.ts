import type { CustomAttachment } from '@/services/auth/certification';

/** A field setting that asks for a file. */
export interface AttachmentSetting {
  readonly name: string;
  readonly friendlyName?: string;
  readonly isRequired?: boolean;
}

type Entries = readonly CustomAttachment[];

/** The attachments that the settings ask for, in their order, each with the file that the owner holds for it. */
export const requiredAttachments = (config: readonly AttachmentSetting[], data: Entries): CustomAttachment[] =>
  config
    .filter(({ isRequired }) => isRequired)
    .map(({ name, friendlyName }) => {
      const held = data.find((entry) => entry.name === name);
      return { name, friendlyName: friendlyName ?? name, fileName: held?.fileName ?? '', values: held?.values ?? '' };
    });

/** Whether the owner has yet to store what the settings ask for. */
export const isOutdated = (required: Entries, data: Entries): boolean =>
  required.length !== data.length || required.some(({ name }, index) => name !== data[index]?.name);

export const withFile = (entries: Entries, name: string, fileName = '', values = ''): CustomAttachment[] =>
  entries.map((entry) => (entry.name === name ? { ...entry, fileName, values } : entry));

export const isPictureName = (fileName: string): boolean => /\.(jpe?g|png|gif|bmp|webp|svg)$/i.test(fileName);
