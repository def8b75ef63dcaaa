import { action, computed, observableRef } from 'mobx';
import { BusinessSettingStore } from '@/config/settings/BusinessSettingStore';
import { ServerConfigStore } from '@/config/settings/ServerConfigStore';
import { text } from '@/i18n/TranslateFactory';
import { noneIfRefused } from '@/network/refusals';
import { Actions } from '@/platform/router';
import type { AssignableDriver, BoundCar } from '@/services/auth/driver';
import type { CarCaptain } from '@/services/auth/driverTeam';
import type { DriverProceeds } from '@/services/bill/pay';
import { AuthApi, BillReview } from '@/services/facades';
import { JurisdictionNode } from '@/stores/pay/channels';
import { PayNodeStore } from '@/stores/pay/PayNodeStore';
import type { Questions } from '@/stores/Questions';
import { emissionTypesOf, findCars, findDrivers } from '../pickers/fleetQueries';
import type { DispatchSource } from './strategies';

/** What the crew needs of the form that it is chosen on. */
interface CrewOwner {
  readonly dataSource: DispatchSource;
  readonly questions: Questions;
  onDriverChosen(isByHand: boolean): void;
  onCapacityChanged(): void;
}

const firstRows = { SkipCount: 0, MaxResultCount: 20 };
const topicOf = (isHeader: boolean) => (isHeader ? 'car' : 'trailer');

/** Driver, vehicle, trailer and captain. Each choice fills in what goes with it, and none of that undoes a later one. */
export class Crew {
  @observableRef accessor selectDriver: AssignableDriver | undefined;
  @observableRef accessor selectCar: BoundCar | undefined;
  /** The trailer. */
  @observableRef accessor selectTruck: BoundCar | undefined;
  /** Null where the driver goes without one. */
  @observableRef accessor selectCarCaptain: CarCaptain | null | undefined;
  @observableRef accessor carCaptainList: readonly CarCaptain[] = [];
  /** What the driver has received this month. */
  @observableRef accessor driverProceedsOutput: DriverProceeds | undefined;

  /** Whether the vehicle or the trailer was last chosen by hand: the drivers are listed for that one. */
  private isCar = true;
  /** With which driver vehicle and trailer came, unless they were chosen by hand. */
  private readonly cameWith: { car?: string; trailer?: string } = {};

  constructor(private readonly owner: CrewOwner) {}

  /** A vehicle of no known type may be a tractor. */
  @computed get isTruckRequired(): boolean {
    const carType = this.selectCar?.carType;
    const mayPull = !carType || carType.includes(text('stores.cre_742'));
    return BusinessSettingStore.storeObj.trailerRequiredConfiguration && mayPull;
  }

  /** Only a bank that is known to do without captains hides them. Who isn't shown isn't sent. */
  get hasCaptains(): boolean {
    return ServerConfigStore.isOpenAuthTruckTeamWay && PayNodeStore.mayHave(JurisdictionNode.CarCaptain);
  }

  /** The tons that vehicle and trailer take. */
  get capacity(): number | undefined {
    return this.selectTruck?.approvedLoadCapacity || this.selectCar?.carryCapacity;
  }

  ChooseDriver(): void {
    Actions.open('ChooseDriver', {
      dataSource: this.owner.dataSource,
      isHeader: this.isCar,
      plateNumber: this.carOf(this.isCar)?.plateNumber,
      chooseBack: (driver) => this.chooseBack(driver),
    });
  }

  ChooseCar(isHeader: boolean): void {
    Actions.open('ChooseCar', {
      dataSource: this.owner.dataSource,
      isHeader,
      driverId: this.selectDriver?.driverId,
      chooseBack: (car) => this.chooseCarBack(car, isHeader),
    });
  }

  @action chooseBack(driver: AssignableDriver) {
    this.setDriver(driver, true);
    for (const isHeader of [true, false]) {
      const own = isHeader ? driver.carInfo : driver.guaCarInfo;
      if (own) this.setHisCar(own, isHeader, driver.driverId);
      else this.getTrucks(driver, isHeader);
    }
    if (driver.isDriverTeam) this.selectCarCaptain = null;
    else this.getCarCaptain(driver);
  }

  @action chooseCarBack(car: BoundCar, isHeader: boolean) {
    this.isCar = isHeader;
    this.setCar(car, isHeader);
    if (!this.selectDriver) this.getDrivers(car, isHeader);
  }

  @action chooseCaptain(captain: CarCaptain | null) {
    this.owner.questions.drop('captains');
    this.selectCarCaptain = captain;
  }

  /** His captain goes with him, and all that is still being asked about him. Vehicle and trailer stay for the next one. */
  @action clearDriver() {
    this.owner.questions.drop('driver', 'car', 'trailer', 'captains', 'proceeds', 'fuelCard');
    this.selectDriver = this.selectCarCaptain = this.driverProceedsOutput = undefined;
    this.carCaptainList = [];
  }

  @action setCar(car: BoundCar | undefined, isHeader: boolean) {
    this.owner.questions.drop('driver', topicOf(isHeader));
    this.putCar(car, isHeader);
  }

  @action clear() {
    this.clearDriver();
    this.selectCar = this.selectTruck = undefined;
  }

  private carOf(isHeader: boolean) {
    return isHeader ? this.selectCar : this.selectTruck;
  }

  private putCar(car: BoundCar | undefined, isHeader: boolean, driverId?: string) {
    const { capacity } = this;
    if (isHeader) this.selectCar = car;
    else this.selectTruck = car;
    this.cameWith[topicOf(isHeader)] = driverId;
    if (this.capacity !== capacity) this.owner.onCapacityChanged();
  }

  /** Who brings his own takes the place of what came with the driver before him. */
  private setHisCar(car: BoundCar, isHeader: boolean, driverId: string) {
    this.putCar(car, isHeader, driverId);
    const other = this.cameWith[topicOf(!isHeader)];
    if (other && other !== driverId) this.putCar(undefined, !isHeader);
  }

  private setDriver(driver: AssignableDriver, isByHand: boolean) {
    this.clearDriver();
    this.selectDriver = driver;
    this.owner.onDriverChosen(isByHand);
    void this.owner.questions.ask(
      'proceeds',
      () => BillReview.getPayServiceProxy().getDriverProceedsStatistic(driver.driverId),
      (proceeds) => (this.driverProceedsOutput = proceeds),
    );
  }

  /** Takes the vehicle or trailer that is linked to a driver. */
  private getTrucks({ driverId }: AssignableDriver, isHeader: boolean) {
    const { dataSource: order, questions } = this.owner;
    const terms = { enterpriseId: order.shipperId, isDai: !!order.shipperId, emissionTypes: emissionTypesOf(order) };
    void questions.ask(
      topicOf(isHeader),
      () => findCars(order, { ...terms, key: '', driverId, isHeader, paging: firstRows }),
      (cars) => {
        // Those that he may not drive come last.
        const found = cars.find((car) => !car.isBind || car.driverId === driverId);
        if (found?.isBind) this.setHisCar(found, isHeader, driverId);
      },
    );
  }

  /** Takes the driver who is linked to a plate, and the rest of his rig. */
  private getDrivers({ plateNumber }: BoundCar, isHeader: boolean) {
    const { dataSource: order, questions } = this.owner;
    const query = { key: '', plateNumber, isHeader, enterpriseId: order.shipperId, hasDefCar: false };
    void questions.ask(
      'driver',
      () => findDrivers(order, { ...query, paging: firstRows }),
      (drivers) => {
        const found = drivers.find((driver) => driver.plateNumber === plateNumber);
        if (!found?.isBind) return;
        this.setDriver(found, false);
        const other = this.cameWith[topicOf(!isHeader)];
        if (other && other !== found.driverId) this.putCar(undefined, !isHeader);
        if (!this.carOf(!isHeader)) this.getTrucks(found, !isHeader);
      },
    );
  }

  private getCarCaptain({ driverId }: AssignableDriver) {
    void this.owner.questions.insist(
      'captains',
      // That he is in no team may be said in words.
      () => AuthApi.getDriverTeamServiceProxy().getDriveTeamListByDriverId(driverId).catch(noneIfRefused),
      (captains) => {
        if (captains === undefined) return;
        this.carCaptainList = captains ?? [];
        this.selectCarCaptain = this.carCaptainList[0] ?? null;
      },
      () => this.hasCaptains,
    );
  }
}
