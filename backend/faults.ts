export interface Fault {
  /** A part of the path, such as "PostLogin". Absent for every request. */
  on?: string;
  /** How many requests it meets before it is over. Absent for all until it is taken away. */
  times?: number;
  /** Milliseconds before anything else happens. */
  delay?: number;
  /** Nothing happens before this has settled: for tests that must not depend on the machine's speed. */
  until?: Promise<void>;
  /** What comes back in place of the answer: nothing at all, half of it, no connection, or this status and body. */
  answer?: 'never' | 'cut off' | 'no connection' | { status?: number; body?: string };
  /** The request is carried out although its answer suffers. */
  carriedOut?: boolean;
}

/** A good answer with this result. */
export const answerOf = (result: unknown) => ({ body: JSON.stringify({ success: true, result }) });

/** The answer that finds fault with these members of a form. */
export function objectionsTo(...errors: [member: string, message: string][]) {
  const validationErrors = errors.map(([member, errorMessage]) => ({ memberNames: [member], errorMessage }));
  return { status: 400, body: JSON.stringify({ success: false, error: { validationErrors } }) };
}

export interface Faults {
  /** Returns how to take the fault away. */
  set(fault: Fault): () => void;
  /** Keeps the next request to this path waiting; returns what lets it go on. */
  holdUp(on: string, then?: Pick<Fault, 'answer'>): () => void;
  /** The next request to this path is answered with this result. */
  answerNext(on: string, result: unknown): void;
  clear(): void;
  list(): readonly Fault[];
}

/** Ends early when the caller hangs up. */
const wait = (signal: AbortSignal, milliseconds?: number) =>
  new Promise<void>((resolve, reject) => {
    signal.throwIfAborted();
    const timer = milliseconds === undefined ? undefined : setTimeout(resolve, milliseconds);
    signal.addEventListener('abort', () => {
      clearTimeout(timer);
      reject(signal.reason);
    });
  });

const cutOff = async (answer: Response) => {
  const whole = new Uint8Array(await answer.arrayBuffer());
  const half = new ReadableStream<Uint8Array>({
    start: (controller) => controller.enqueue(whole.slice(0, whole.length / 2)),
    pull: async (controller) => {
      // The half that was sent arrives first.
      await new Promise((resolve) => setTimeout(resolve, 20));
      controller.error(new TypeError('terminated'));
    },
  });
  return new Response(half, { status: answer.status, headers: answer.headers });
};

/** Wraps a handler so that it fails on order. */
export function createFaults(handle: (request: Request) => Promise<Response>) {
  let faults: { fault: Fault; met: number }[] = [];

  const next = (url: string) => {
    const met = faults.find(({ fault }) => url.includes(fault.on ?? ''));
    if (met && ++met.met === met.fault.times) faults = faults.filter((other) => other !== met);
    return met?.fault;
  };

  const faultsOnOrder: Faults = {
    set: (fault) => {
      const entry = { fault, met: 0 };
      // The latest order counts.
      faults = [entry, ...faults];
      return () => {
        faults = faults.filter((other) => other !== entry);
      };
    },
    holdUp: (on, then) => {
      let release = () => {};
      faultsOnOrder.set({ ...then, on, times: 1, until: new Promise((resolve) => (release = resolve)) });
      return release;
    },
    answerNext: (on, result) => void faultsOnOrder.set({ on, times: 1, answer: answerOf(result) }),
    clear: () => {
      faults = [];
    },
    list: () => faults.map(({ fault }) => fault),
  };

  const handleWithFaults = async (request: Request): Promise<Response> => {
    const fault = next(request.url);
    if (!fault) return handle(request);
    const { answer, carriedOut, delay, until } = fault;
    if (until) await until;
    if (delay) await wait(request.signal, delay);
    if (!answer) return handle(request);
    if (answer === 'cut off') return cutOff(await handle(request));
    if (carriedOut) await handle(request);
    if (answer === 'never') await wait(request.signal);
    if (typeof answer === 'string') throw new TypeError('fetch failed');
    const { status = 200, body } = answer;
    const headers = { 'Content-Type': 'application/json' };
    const response = new Response(body, { status: Math.min(status, 599), headers });
    // The platform's gateways use higher ones, which no Response can be made with.
    return Object.defineProperty(response, 'status', { value: status });
  };

  return { faults: faultsOnOrder, handle: handleWithFaults };
}
