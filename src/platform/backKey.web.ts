const handlers: (() => boolean)[] = [];

const ask = ({ key }: KeyboardEvent) => {
  if (key === 'Escape') handlers.findLast((handler) => handler());
};

/** In the browser the escape key is the back key. */
export function onBackKey(handler: () => boolean): () => void {
  if (handlers.push(handler) === 1) document.addEventListener('keydown', ask);
  return () => {
    handlers.splice(handlers.lastIndexOf(handler), 1);
    if (handlers.length === 0) document.removeEventListener('keydown', ask);
  };
}
