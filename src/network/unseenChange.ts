import { AppEvent, AppEventBus } from '@/platform/AppEventBus';
import { Loads } from './Loads';
import { quietly } from './quietly';

/** Something has changed on the server, or may have, without a word of it: what shows it looks again, in silence. */
export const lookAgain = (): void =>
  quietly(() => {
    AppEventBus.emit(AppEvent.unseenChange);
    void Loads.ask('unseenChange');
  });
