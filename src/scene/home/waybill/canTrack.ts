import { VehiclesType } from '@/config/enums/cars';
import { checkSingleLimit } from '@/config/settings/limitPoints';

/** Ships and planes leave no track, and not everybody may see one. */
export const canTrack = ({ vehiclesType }: { vehiclesType?: VehiclesType }): boolean =>
  vehiclesType !== VehiclesType.CargoVessel &&
  vehiclesType !== VehiclesType.CargoPlane &&
  checkSingleLimit('ConsignmentModelLimit.TrackNew');
