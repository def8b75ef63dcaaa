import type { Document, Documents } from '../documents';
import { type Car, usable } from './units';

/** A car with its driver or a ship with its owner, as one enterprise has paired them. */
interface Link extends Document {
  readonly enterpriseId: string;
  readonly vehicleId: string;
  readonly personId: string;
  /** The driver's default car or trailer, which is kept apart from the pairs. */
  readonly isDefault: boolean;
}

type Pair = Omit<Link, 'id'>;

const linksOf = (documents: Documents) => documents.collection<Link>('links');

const matching = (documents: Documents, wanted: Partial<Pair>) =>
  linksOf(documents).list((link) =>
    Object.entries(wanted).every(([name, value]) => link[name as keyof Pair] === value),
  );

export const link = (documents: Documents, pair: Pair) =>
  linksOf(documents).put({ ...pair, id: [pair.enterpriseId, pair.vehicleId, pair.personId, pair.isDefault].join(' ') });

export const unlink = (documents: Documents, wanted: Partial<Pair> & Pick<Pair, 'enterpriseId'>) =>
  matching(documents, wanted).forEach(({ id }) => linksOf(documents).remove(id));

export const isLinked = (documents: Documents, pair: Omit<Pair, 'isDefault'>, isDefault = false) =>
  matching(documents, { ...pair, isDefault }).length > 0;

const carsOf = (documents: Documents, enterpriseId: string, personId: string, isDefault: boolean) => {
  const cars = usable(documents, enterpriseId, 'car');
  return matching(documents, { enterpriseId, personId, isDefault }).flatMap(({ vehicleId }) =>
    cars.filter(({ id }) => id === vehicleId),
  );
};

export const defaultCarsOf = (documents: Documents, enterpriseId: string, driverId: string) =>
  carsOf(documents, enterpriseId, driverId, true);

/** What a driver drives for an enterprise: the default car with its trailer, else the first linked of each. */
export const rigOf = (documents: Documents, enterpriseId: string, driverId: string): { car?: Car; trailer?: Car } => {
  const chosen = defaultCarsOf(documents, enterpriseId, driverId);
  const cars = chosen.length > 0 ? chosen : carsOf(documents, enterpriseId, driverId, false);
  return { car: cars.find(({ isHead }) => isHead), trailer: cars.find(({ isHead }) => !isHead) };
};
