import { useEffect, useEffectEvent, useState } from 'react';
import type { PdfPagesProps } from './PdfPages';

const FRAME = { flex: 1, border: 0 };

/** The browser's own viewer. Whatever the address holds, it is shown as a PDF and never as a page. */
export function PdfPages({ url, onFail, children }: PdfPagesProps) {
  const [address, setAddress] = useState<string>();
  const fail = useEffectEvent(onFail);
  useEffect(() => {
    const loading = new AbortController();
    let shown: string | undefined;
    const load = async () => {
      const answer = await fetch(url, { signal: loading.signal });
      if (!answer.ok) throw new Error(`${answer.status}`);
      shown = URL.createObjectURL(new Blob([await answer.arrayBuffer()], { type: 'application/pdf' }));
      setAddress(shown);
    };
    load().catch(() => !loading.signal.aborted && fail());
    return () => {
      loading.abort();
      if (shown) URL.revokeObjectURL(shown);
    };
  }, [url]);
  return address ? <iframe title="PDF" src={address} style={FRAME} /> : children;
}
