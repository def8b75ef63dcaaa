import { useEffect, useRef } from 'react';
import type { CustomAttachment } from '@/services/auth/certification';
import { isOutdated, requiredAttachments, withFile, type AttachmentSetting } from './customAttachments';

export interface AttachmentOwner {
  attachmentConfig?: readonly AttachmentSetting[];
  attachmentData?: readonly CustomAttachment[];
  /** Receives the whole list after each change. */
  attachmentChange?: (attachments: CustomAttachment[]) => void;
}

/** The attachments that the operator asks for, and how one of them gets or loses its file. */
export function useAttachments({ attachmentConfig, attachmentData, attachmentChange }: AttachmentOwner) {
  const required = requiredAttachments(attachmentConfig, attachmentData);
  // Two files may arrive before the owner is drawn again.
  const latest = useRef({ required, attachmentChange });
  useEffect(() => {
    latest.current = { required, attachmentChange };
    if (isOutdated(required, attachmentData)) attachmentChange?.(required);
  });
  const setFile = (name: string, fileName?: string, values?: string) => {
    latest.current.required = withFile(latest.current.required, name, fileName, values);
    latest.current.attachmentChange?.(latest.current.required);
  };
  return { required, setFile };
}
