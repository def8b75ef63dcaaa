import { page } from '../../answers';
import { type Documents } from '../../documents';
import { hasText } from '../../lists';
import { certifiedEnterpriseOf, enterprisesOf } from '../../model/accounts';
import { auditTexts } from '../../model/certification';
import { fleet } from '../../model/fleet';
import { type Unit, type UnitKind, unitKinds } from '../../model/units';
import type { Login } from '../../routes';

/** The units of one kind as the caller's enterprise works with them. Refuses who isn't certified. */
export const fleetOfCaller =
  <Kind extends UnitKind>(documents: Documents, kind: Kind) =>
  ({ account }: Login) => {
    const enterpriseId = certifiedEnterpriseOf(documents, account).id;
    return { enterpriseId, ...fleet(documents, enterpriseId, kind) };
  };

/** The page asked for of those whose plate, name or number has the text searched for. */
export const searchIn =
  <Kind extends UnitKind>(kind: Kind) =>
  <Row>(
    units: readonly Unit<Kind>[],
    text: string,
    query: Parameters<typeof page>[1],
    rowOf: (unit: Unit<Kind>) => Row,
  ) =>
    page(units.filter((unit) => hasText(unitKinds[kind].labelOf(unit), text)).map(rowOf), query);

export const standingOf = ({ id, auditState, isStart }: Unit<UnitKind>) => ({
  id,
  auditState,
  auditState_Text: auditTexts[auditState],
  isStart,
});

const ascriptionTexts = { enterprise: '企业', anchored: '挂靠', personal: '个体', none: '' };

/** The whole record, which the form goes on with. Who else works with it stays here. */
export const detailOf = <Whole extends Unit<UnitKind>>(unit: Whole, enterpriseId: string) => {
  const { creatorId, fleets: _, ...record } = unit;
  return {
    ...record,
    auditState_Text: auditTexts[unit.auditState],
    isBelongLogin: creatorId === enterpriseId,
    ascriptionType_Text: ascriptionTexts[unit.ascriptionType ?? 'none'],
  };
};

/** Whose a car or driver is: of who made its record, or else of who asks. */
export const ascriptionNameOf = (documents: Documents, { creatorId }: Unit<UnitKind>, enterpriseId: string) =>
  enterprisesOf(documents).get(creatorId || enterpriseId)?.info.name;

/** The last digit but one of an identity number is odd for a man. */
export const sexTextOf = (idNo = '') => (idNo.length < 18 ? '' : Number(idNo[16]) % 2 === 1 ? '男' : '女');
