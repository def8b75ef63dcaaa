import { onLoginEnd } from '@/network/loginSession';
import { Actions } from '@/platform/router';
import type { ToastHandle } from '@/platform/toast';
import type { Look, Subject } from './sendOnce';

/** The latest request for a subject that was made, or may have been. */
export interface Earlier<Made> {
  /** `denied`: the server has excused itself for not making it. */
  readonly fate: 'made' | 'unknown' | 'denied';
  readonly lookUp?: Look<Made>;
  /** What the user reads of it meanwhile: the next press answers it. */
  readonly doubt?: ToastHandle;
  /** The openings of scenes whose next press has to know of it. Absent for all. */
  readonly scenes?: readonly number[];
}

const latest = new Map<Subject, Earlier<unknown>>();

onLoginEnd(() => latest.clear());

/** What a press knows of earlier requests for its subject, and what it leaves to the next one. */
export class PressMemory<Made> {
  private readonly scene = Actions.stack.at(-1)?.id ?? 0;

  constructor(private readonly subject: Subject) {}

  get earlier(): Earlier<Made> | undefined {
    // All requests for one subject make the same.
    const earlier = latest.get(this.subject) as Earlier<Made> | undefined;
    return (earlier?.scenes?.includes(this.scene) ?? true) ? earlier : undefined;
  }

  /** What other scenes show is older than this. */
  noteMade(made: Made): Made {
    const scenes = Actions.stack.map(({ id }) => id).filter((id) => id !== this.scene);
    latest.set(this.subject, { fate: 'made', lookUp: () => Promise.resolve(made), scenes });
    return made;
  }

  noteUnknown(lookUp: Look<Made> | undefined, doubt?: ToastHandle): void {
    latest.set(this.subject, { fate: 'unknown', lookUp: this.orUnseen(lookUp), doubt });
  }

  /** The next press in this scene looks all the same, and asks nobody unless it is found. */
  noteDenied(lookUp: Look<Made>): void {
    // As long as nobody knows of an earlier one, every scene has to ask.
    if (this.earlier?.fate === 'unknown') this.noteUnknown(lookUp);
    else latest.set(this.subject, { fate: 'denied', lookUp: this.orUnseen(lookUp), scenes: [this.scene] });
  }

  forget(): void {
    latest.delete(this.subject);
  }

  /** Finds an earlier one, too, that nobody has seen yet. */
  private orUnseen(lookUp: Look<Made> | undefined): Look<Made> | undefined {
    const { fate, lookUp: unseen } = this.earlier ?? {};
    return lookUp && unseen && fate !== 'made' ? async () => (await lookUp()) || unseen() : lookUp;
  }
}
