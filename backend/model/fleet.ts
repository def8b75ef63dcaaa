import { check, forbid, refuse } from '../answers';
import type { Documents } from '../documents';
import { newId } from '../secrets';
import { link, unlink } from './links';
import {
  isFit,
  mayDrive,
  type Records,
  type Standing,
  type Unit,
  type UnitKind,
  unitKinds,
  unitsOf,
  usableUnit,
} from './units';

/** An enterprise's cars, drivers, ships or ship owners, and what it may do with them. */
export function fleet<Kind extends UnitKind>(documents: Documents, enterpriseId: string, kind: Kind) {
  const units = unitsOf(documents, kind);
  const { word, key, faultsOf } = unitKinds[kind];
  const has = ({ fleets }: Unit<Kind>) => fleets.includes(enterpriseId);
  /** A car runs for one enterprise, the others for any number. */
  const isInPool = (unit: Unit<Kind>) => isFit(unit) && (kind === 'car' ? unit.fleets.length === 0 : !has(unit));

  const member = (id: string) => {
    const unit = units.get(id);
    return unit && has(unit) ? unit : refuse(`该${word}不在您的车队中`);
  };

  /** Whatever the record says of its own standing doesn't count. */
  const submit = (record: Records[Kind], id: string, { isStart, fleets }: Pick<Standing, 'isStart' | 'fleets'>) => {
    check(faultsOf(record));
    const isTaken = units.find((other) => other.id !== id && key.of(other) === key.of(record));
    check({ [key.field]: !isTaken || `该${key.word}已存在` });
    return units.put({
      ...record,
      id,
      isStart,
      fleets,
      creatorId: enterpriseId,
      auditState: 'auditing',
      refuseInfo: '',
    });
  };

  return {
    member,
    /** The newest first. */
    members: () => units.list(has).reverse(),
    pool: () => units.list(isInPool),
    create: (record: Records[Kind]) => {
      // One that was given up before it passed the review mustn't block its plate or number for ever.
      const abandoned = units.find(
        (unit) => unit.fleets.length === 0 && unit.auditState !== 'audited' && key.of(unit) === key.of(record),
      );
      const { id, isStart } = abandoned ?? { id: `${kind}-${newId()}`, isStart: true };
      return submit(record, id, { isStart, fleets: [enterpriseId] });
    },
    update: (id: string, record: Records[Kind]) => {
      const unit = member(id);
      if (unit.creatorId !== enterpriseId) forbid(`只能修改本企业创建的${word}`);
      return submit(record, id, unit);
    },
    add: (id: string) => {
      const unit =
        units.find((other) => other.id === id && isInPool(other)) ?? refuse(`该${word}不可添加，请刷新后重试`);
      units.put({ ...unit, fleets: [...unit.fleets, enterpriseId] });
    },
    remove: (ids: readonly string[] | undefined) => {
      if (!Array.isArray(ids) || ids.length === 0) return refuse(`请选择要移除的${word}`);
      for (const unit of ids.map(member)) {
        units.put({ ...unit, fleets: unit.fleets.filter((other) => other !== enterpriseId) });
        unlink(documents, { enterpriseId, vehicleId: unit.id });
        unlink(documents, { enterpriseId, personId: unit.id });
      }
    },
  };
}

/** Links a usable car with a usable driver who may drive it. */
export const linkCar = (
  documents: Documents,
  enterpriseId: string,
  carId: string,
  driverId: string,
  isDefault = false,
) => {
  const car = usableUnit(documents, enterpriseId, 'car', carId);
  const driver = usableUnit(documents, enterpriseId, 'driver', driverId);
  if (!mayDrive(driver, car)) refuse('C类驾驶证不能选择载重超过4.5吨的车辆');
  link(documents, { enterpriseId, vehicleId: car.id, personId: driver.id, isDefault });
  return car;
};

export const setDefaultCar = (
  documents: Documents,
  enterpriseId: string,
  { driverId, carId, guaCarId }: { driverId: string; carId: string; guaCarId?: string },
) => {
  unlink(documents, { enterpriseId, personId: driverId, isDefault: true });
  if (!linkCar(documents, enterpriseId, carId, driverId, true).isHead) refuse('默认用车不能是挂车');
  if (guaCarId && linkCar(documents, enterpriseId, guaCarId, driverId, true).isHead) refuse('请选择挂车');
};
