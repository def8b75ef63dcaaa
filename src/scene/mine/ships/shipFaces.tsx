/*
 * Turns a name and an optional second text into the picture, name and notes that the ship and
 * owner lists draw for an entry.
 */
import { Images } from '@/config/pictures/images';
import { avatarOf, UnitNote, type UnitFace } from '../units/UnitCard';

export const shipFace = (name: string | undefined, note?: string): UnitFace => ({
  picture: Images.home.vessel_icon,
  name,
  notes: <UnitNote>{note}</UnitNote>,
});

export const ownerFace = (name: string | undefined, phone?: string): UnitFace => ({
  ...avatarOf(),
  name,
  notes: <UnitNote>{phone}</UnitNote>,
});
