/** A request that an action has checked and built: how to send it and what to do with its answer. */
export interface DealData<Result = unknown> {
  requestPromise(): Promise<Result>;
  dealResponse(result: Result): unknown;
}

/** An action that builds a request, or nothing when it refuses the input; then it has told the user why. */
export type Supplier = () => DealData | null | undefined | void;

const holders = new WeakMap<Promise<unknown>, DealData>();

/** The holder that sent a request. */
export const holderOf = (request: Promise<unknown>) => holders.get(request);

/** The two halves of a request button, made from one action. The action runs once a press. */
export const requestPromise = (supplier: Supplier) => (): Promise<unknown> | null => {
  const holder = supplier();
  if (!holder) return null;
  const request = holder.requestPromise();
  holders.set(request, holder);
  return request;
};

/** The button hands the answer to the holder of the press; only for a caller without one the action runs again. */
export const dealResponse =
  (supplier: Supplier) =>
  (result: unknown, holder = supplier() ?? undefined): unknown =>
    holder?.dealResponse(result);
