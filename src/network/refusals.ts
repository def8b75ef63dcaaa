const refusals = new WeakSet<object>();

/** Marks how a call fails that the server has answered with no. */
export function refuse<Failure extends object>(failure: Failure): Failure {
  refusals.add(failure);
  return failure;
}

/** Whether the server has said no. Any other failure says nothing of what was asked. */
export const isRefusal = (reason: unknown): boolean => refusals.has(reason as object);
