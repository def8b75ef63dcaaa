import type { LineDetail } from '@/services/auth/line';
import type { Project } from '@/services/auth/projects';
import type { RoadDistances } from '@/services/bill/sourceOrder';

import type { Documents } from '../../documents';
import type { Owned } from './owners';

/** A way that is driven again and again. */
export interface AddressLine extends Owned, Omit<LineDetail, 'id'> {
  /** Priced by its `fixedMileage`, for goods that are too. */
  readonly isFixedPrice?: boolean;
}

export const linesOf = (documents: Documents) => documents.collection<AddressLine>('lines');
export const projectsOf = (documents: Documents) => documents.collection<Owned & Project>('projects');

interface Point {
  readonly longitude: number;
  readonly latitude: number;
}

const METRES_A_DEGREE = 111_195;

/** Roads are longer than the straight line: highways by a fifth, others by two. */
export const distancesBetween = (from: Point, to: Point): Required<RoadDistances> => {
  const narrowing = Math.cos((((from.latitude + to.latitude) / 2) * Math.PI) / 180);
  const straight =
    METRES_A_DEGREE * Math.hypot((to.longitude - from.longitude) * narrowing, to.latitude - from.latitude);
  const [highway, road] = [Math.round(straight * 1.2), Math.round(straight * 1.4)];
  const inWords = (metres: number) => `${(metres / 1000).toFixed(1)}公里`;
  return {
    thruwayFristDistance: highway,
    thruwayFristDistanceDescribe: inWords(highway),
    routineRoadDistance: road,
    routineRoadDistanceDescribe: inWords(road),
  };
};
