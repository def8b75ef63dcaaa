import { createContext } from 'react';
import { Actions, type Opening } from '@/platform/router';

/** The opening that a screen is drawn for: what it closes, and whether it is on top. */
export const OpeningContext = createContext<Opening | undefined>(undefined);

/** Closes this opening, and no other that has come on top. What stands over all scenes closes the top one. */
export const closeScene = (opening: Opening | undefined): void => (opening ? Actions.close(opening.id) : Actions.pop());
