import { BaseScreen } from '@/components/BaseScreen';
import { CardButton } from '@/components/buttons/CardButton';
import type { ListQuery } from '@/components/list/TabPagedList';
import { text } from '@/i18n/TranslateFactory';
import { isOutcomeUnknown } from '@/network/transformResult';
import { Actions } from '@/platform/router';
import { Toast } from '@/platform/toast';
import type { DefaultCar } from '@/services/auth/car';
import type { DriverListRecord } from '@/services/auth/driver';
import { AuthApi } from '@/services/facades';
import { UnitCard, UnitNote } from '../units/UnitCard';
import { UnitList } from '../units/UnitList';
import { carFace } from './carFace';

interface SelectDefaultCarProps {
  driverData: Pick<DriverListRecord, 'id' | 'loginAccountName'>;
  onRefresh?: () => unknown;
  /** The second step: the trailer for the tractor `carData`. */
  isTrailer?: boolean;
  carData?: DefaultCar;
}

declare module '@/platform/router' {
  interface SceneProps {
    SelectDefaultCar: SelectDefaultCarProps;
  }
}

const loadText = (kilograms = 0) => `${text('mine.sel_98')}：${Math.floor(kilograms / 1000)}${text('mine.sel_98_1')}`;

/** Chooses the car that a driver usually drives, and for a tractor its trailer. */
export class SelectDefaultCar extends BaseScreen<SelectDefaultCarProps> {
  protected override readonly takesBackKey = true;
  /** A choice has been saved, or may have been. */
  private hasSent = false;

  override onBack = () => {
    if (this.props.isTrailer && !this.hasSent)
      Toast.info(text('appLogisticsHint:toast.settingdefaultvehicleunsuccessful'));
    this.close();
  };

  private fetchPage = ({ queryKey, paging }: ListQuery) =>
    AuthApi.getCarService().getDefCarList.byKey({
      'Condition.PlateNumber': queryKey,
      'Condition.LoginAccountName': this.props.driverData.loginAccountName,
      'Condition.IsHead': !this.props.isTrailer,
      ...paging,
    });

  private choose(car: DefaultCar) {
    const { driverData, onRefresh, carData } = this.props;
    if (car.carType?.includes(text('mine.sel_72'))) {
      return Actions.open('SelectDefaultCar', { isTrailer: true, driverData, onRefresh, carData: car });
    }
    const rig = carData ? { carId: carData.carId, guaCarId: car.carId } : { carId: car.carId };
    const { hasSent } = this;
    this.hasSent = true;
    return AuthApi.getCarService()
      .addDefCar({ driverId: driverData.id, ...rig })
      .catch((reason: unknown) => {
        this.hasSent = hasSent || isOutcomeUnknown(reason);
        throw reason;
      });
  }

  private saved = () => {
    this.props.onRefresh?.();
    Toast.info(text('appLogisticsHint:toast.settingdefaultvehiclesuccessful'));
    this.returnTo('DriverScene');
  };

  private renderItem = (car: DefaultCar) => {
    const face = carFace(car);
    const notes = (
      <>
        <UnitNote>{car.carType}</UnitNote>
        <UnitNote>{loadText(car.carryCapacity)}</UnitNote>
        {face.notes}
      </>
    );
    return (
      <UnitCard {...face} notes={notes}>
        <CardButton
          type="main"
          text={text('mine.can_117')}
          requestPromise={() => this.choose(car)}
          dealResponse={this.saved}
        />
      </UnitCard>
    );
  };

  renderView() {
    return (
      <UnitList<DefaultCar>
        title={text(this.props.isTrailer ? 'mine.sel_30' : 'mine.sel_30_1')}
        placeholder="mine.add_81"
        requestApi={this.fetchPage}
        keyOf={({ carId }) => carId}
        renderItem={this.renderItem}
      />
    );
  }
}
