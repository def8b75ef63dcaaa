import { useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import PdfRendererView from 'react-native-pdf-renderer';
import { fetchCopy } from './documents';
import { dropCopy } from './localCopies';

export interface PdfPagesProps {
  /** A web address, or a data URL that holds the document. */
  url: string;
  onFail: () => void;
  /** Stands there until the document does. */
  children?: ReactNode;
}

/** A document as the phone itself draws it, from a file that goes when it has been read. */
export function PdfPages({ url, onFail, children }: PdfPagesProps) {
  const [source, setSource] = useState<string>();
  const fail = useEffectEvent(onFail);
  useEffect(() => {
    let isShown = true;
    const copy = fetchCopy(url, 'pdf');
    copy.then(
      ({ uri }) => isShown && setSource(uri),
      () => isShown && fail(),
    );
    return () => {
      isShown = false;
      copy.then(
        ({ uri }) => dropCopy(uri),
        () => {},
      );
    };
  }, [url]);
  return source ? <PdfRendererView source={source} onError={onFail} /> : children;
}
