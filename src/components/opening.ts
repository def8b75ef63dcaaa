import { createContext } from 'react';
import type { Opening } from '@/platform/router';

/** The opening that a screen is drawn for: what it closes, and whether it is on top. */
export const OpeningContext = createContext<Opening | undefined>(undefined);
