import type { FleetDriver } from '@/services/auth/driver';
import { avatarOf, UnitPhone, type UnitFace } from './UnitCard';

export const driverFace = ({ headPicture, name, drivinglicenceType, loginAccountName }: FleetDriver): UnitFace => ({
  ...avatarOf(headPicture),
  name,
  tag: drivinglicenceType,
  notes: <UnitPhone phone={loginAccountName} />,
});
