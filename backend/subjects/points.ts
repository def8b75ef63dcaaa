import { IntegralServiceProxy } from '@/services/bill/points';

import { page } from '../answers';
import { serve } from '../routes';

const levels = ['青铜', '白银', '黄金'].map((title, index) => ({ id: `level-${index + 1}`, title }));

/** The levels of drivers to which an offer can be limited. */
export const points = () => serve(IntegralServiceProxy, { getIntegralLevelList: ({ query }) => page(levels, query) });
