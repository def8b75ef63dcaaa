import { useEffect, useRef } from 'react';
import type { CustomAttachment } from '@/services/auth/certification';
import { isOutdated, requiredAttachments, withFile, type AttachmentSetting } from './customAttachments';

export interface AttachmentOwner {
  /** Absent as long as nobody knows what is asked for: the owner then keeps what it has. */
  attachmentConfig?: readonly AttachmentSetting[] | null;
  /** The server sends null for a record that has none. */
  attachmentData?: readonly CustomAttachment[] | null;
  /** Receives the whole list after each change. */
  attachmentChange?: (attachments: CustomAttachment[]) => void;
}

/** The attachments that the operator asks for, and how one of them gets or loses its file. */
export function useAttachments({ attachmentConfig, attachmentData, attachmentChange }: AttachmentOwner) {
  const held = attachmentData ?? [];
  const required = requiredAttachments(attachmentConfig ?? [], held);
  // Two files may arrive before the owner is drawn again.
  const latest = useRef({ required, attachmentChange });
  useEffect(() => {
    latest.current = { required, attachmentChange };
    if (attachmentConfig && isOutdated(required, held)) attachmentChange?.(required);
  });
  const setFile = (name: string, fileName?: string, values?: string) => {
    latest.current.required = withFile(latest.current.required, name, fileName, values);
    latest.current.attachmentChange?.(latest.current.required);
  };
  return { required, setFile };
}
