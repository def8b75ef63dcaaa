import type { DriverListRecord } from '@/services/auth/driver';
import { avatarOf, UnitPhone, type UnitFace } from './UnitCard';

export const driverFace = ({
  headPicture,
  name,
  drivinglicenceType,
  loginAccountName,
}: DriverListRecord): UnitFace => ({
  ...avatarOf(headPicture),
  name,
  tag: drivinglicenceType,
  notes: <UnitPhone phone={loginAccountName} />,
});
