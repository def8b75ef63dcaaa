import { createContext, use, useEffect, type ReactNode } from 'react';

const SeenContext = createContext(true);

interface SeenProps {
  when: boolean;
  children: ReactNode;
}

/** The page of a tab: behind another one it stays as it was left. */
export const Seen = ({ when, children }: SeenProps) => (
  <SeenContext value={use(SeenContext) && when}>{children}</SeenContext>
);

/** Tells whoever draws it whether its tab is the one that shows, without drawing anything anew. */
export function SeenTeller({ tell }: { tell: (isSeen: boolean) => void }) {
  const isSeen = use(SeenContext);
  useEffect(() => tell(isSeen), [isSeen, tell]);
  return null;
}
