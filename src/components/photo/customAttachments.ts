import type { CustomAttachment } from '@/services/auth/certification';

/** A field setting that asks for a file. */
export interface AttachmentSetting {
  readonly name?: string;
  readonly friendlyName?: string;
  readonly isRequired?: boolean;
}

type Entries = readonly CustomAttachment[];
type Attachment = Required<CustomAttachment>;

/** The attachments that the settings ask for, in their order, each with the file that the owner holds for it. */
export const requiredAttachments = (config: readonly AttachmentSetting[], data: Entries): Attachment[] =>
  config.flatMap(({ name, friendlyName, isRequired }) => {
    if (!name || !isRequired) return [];
    const held = data.find((entry) => entry.name === name);
    return { name, friendlyName: friendlyName ?? name, fileName: held?.fileName ?? '', values: held?.values ?? '' };
  });

/** Whether the owner has yet to store what the settings ask for. */
export const isOutdated = (required: Entries, data: Entries): boolean =>
  required.length !== data.length || required.some(({ name }, index) => name !== data[index]?.name);

export const withFile = (entries: readonly Attachment[], name: string, fileName = '', values = ''): Attachment[] =>
  entries.map((entry) => (entry.name === name ? { ...entry, fileName, values } : entry));

export const isPictureName = (fileName: string): boolean => /\.(jpe?g|png|gif|bmp|webp|svg)$/i.test(fileName);
