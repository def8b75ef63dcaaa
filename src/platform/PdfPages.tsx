import { File, Paths } from 'expo-file-system';
import { useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import PdfRendererView from 'react-native-pdf-renderer';

export interface PdfPagesProps {
  /** A web address, or a data URL that holds the document. */
  url: string;
  onFail: () => void;
  /** Stands there until the document does. */
  children?: ReactNode;
}

const DATA = /^data:[^,]*;base64,/i;

async function store(url: string, file: File): Promise<void> {
  if (DATA.test(url)) await file.write(url.replace(DATA, ''), { encoding: 'base64' });
  else await File.downloadFileAsync(url, file);
}

/** A document as the phone itself draws it, from a file that goes when it has been read. */
export function PdfPages({ url, onFail, children }: PdfPagesProps) {
  const [source, setSource] = useState<string>();
  const fail = useEffectEvent(onFail);
  useEffect(() => {
    const file = new File(Paths.cache, `${Date.now()}.pdf`);
    let isShown = true;
    const clear = () => file.exists && file.delete();
    store(url, file).then(
      () => (isShown ? setSource(file.uri) : clear()),
      () => isShown && fail(),
    );
    return () => {
      isShown = false;
      clear();
    };
  }, [url]);
  return source ? <PdfRendererView source={source} onError={onFail} /> : children;
}
