import { action, computed, observableRef } from 'mobx';
import { BusinessSettingStore } from '@/config/settings/BusinessSettingStore';
import { ServerConfigStore } from '@/config/settings/ServerConfigStore';
import { noneIfRefused } from '@/network/refusals';
import { Actions } from '@/platform/router';
import { isTractorType } from '@/scene/mine/cars/form/carRecord';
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
  onDriverChosen(): void;
  onCapacityChanged(): void;
}

interface Rig {
  readonly driver?: AssignableDriver;
  readonly car?: BoundCar;
  readonly trailer?: BoundCar;
}

type Place = keyof Rig;

/** What came with a choice, and with whose id. */
interface Company extends Rig {
  readonly of?: string;
}

const places = ['driver', 'car', 'trailer'] as const;
const placeOf = (isHeader: boolean) => (isHeader ? 'car' : 'trailer');
const topicOf = (place: Place, by: Place) => `${place} of the ${by}`;
const firstRows = { SkipCount: 0, MaxResultCount: 20 };

/**
 * Driver, vehicle, trailer and captain. Whom the user has chosen stays. Each choice brings its company for the places
 * where nobody was chosen, and as soon as another takes its own place, that company has gone.
 */
export class Crew {
  @observableRef private accessor chosen: Rig = {};
  /** By the place of the choice that it came with. */
  @observableRef private accessor company: Readonly<Record<Place, Company>> = { driver: {}, car: {}, trailer: {} };
  /** Null where the driver goes without one. */
  @observableRef accessor selectCarCaptain: CarCaptain | null | undefined;
  @observableRef accessor carCaptainList: readonly CarCaptain[] = [];
  /** What the driver has received this month. */
  @observableRef accessor driverProceedsOutput: DriverProceeds | undefined;

  /** Whether the vehicle or the trailer was last chosen by hand: the drivers are listed for that one. */
  private isCar = true;

  /** How often each place was cleared. What was asked before that brings nothing for it. */
  private readonly clearings: Record<Place, number> = { driver: 0, car: 0, trailer: 0 };

  constructor(private readonly owner: CrewOwner) {}

  @computed get selectDriver(): AssignableDriver | undefined {
    return this.chosen.driver ?? this.companyOf('car').driver ?? this.companyOf('trailer').driver;
  }

  set selectDriver(driver) {
    this.choose('driver', driver);
  }

  @computed get selectCar(): BoundCar | undefined {
    return this.chosen.car ?? this.companyOf('driver').car ?? this.companyOf('trailer').car;
  }

  set selectCar(car) {
    this.choose('car', car);
  }

  /** The trailer. One that came along is left behind by a vehicle that pulls none. */
  @computed get selectTruck(): BoundCar | undefined {
    const along = this.mayPull ? (this.companyOf('car').trailer ?? this.companyOf('driver').trailer) : undefined;
    return this.chosen.trailer ?? along;
  }

  set selectTruck(trailer) {
    this.choose('trailer', trailer);
  }

  get isTruckRequired(): boolean {
    return BusinessSettingStore.storeObj.trailerRequiredConfiguration && this.mayPull;
  }

  /** Only a bank that is known to do without captains hides them. Who isn't shown isn't sent. */
  get hasCaptains(): boolean {
    return ServerConfigStore.isOpenAuthTruckTeamWay && PayNodeStore.mayHave(JurisdictionNode.CarCaptain);
  }

  /** The tons that vehicle and trailer take. */
  get capacity(): number | undefined {
    return this.selectTruck?.approvedLoadCapacity || this.selectCar?.carryCapacity;
  }

  /** A vehicle of no known type may be a tractor. */
  private get mayPull(): boolean {
    const carType = this.selectCar?.carType;
    return !carType || isTractorType(carType);
  }

  ChooseDriver(): void {
    const isHeader = this.isCar || !this.selectTruck;
    Actions.open('ChooseDriver', {
      dataSource: this.owner.dataSource,
      isHeader,
      plateNumber: (isHeader ? this.selectCar : this.selectTruck)?.plateNumber,
      chooseBack: (driver) => this.chooseBack(driver),
    });
  }

  ChooseCar(isHeader: boolean): void {
    const { selectDriver: driver } = this;
    // Who came with the one that is replaced goes with it: his licence limits nothing.
    const isLeaving = driver === this.company[placeOf(isHeader)].driver;
    Actions.open('ChooseCar', {
      dataSource: this.owner.dataSource,
      isHeader,
      driverId: isLeaving ? undefined : driver?.driverId,
      chooseBack: (car) => this.chooseCarBack(car, isHeader),
    });
  }

  @action chooseBack(driver: AssignableDriver) {
    const { carInfo: car, guaCarInfo: trailer } = driver;
    this.change(() => {
      this.selectDriver = driver;
      if (car || trailer) this.company = { ...this.company, driver: { of: driver.driverId, car, trailer } };
    });
    if (!car) this.getTrucks(driver, true, 'driver');
    if (!trailer) this.getTrucks(driver, false, 'driver');
  }

  @action chooseCarBack(car: BoundCar, isHeader: boolean) {
    this.isCar = isHeader;
    this.setCar(car, isHeader);
    // To a driver who was chosen, a lorry brings nothing.
    if (!this.chosen.driver || this.mayPull) this.getDrivers(car, isHeader);
  }

  @action chooseCaptain(captain: CarCaptain | null) {
    // The sheet may have been opened for the driver before.
    if (captain && !this.carCaptainList.includes(captain)) return;
    this.owner.questions.drop('captains');
    this.selectCarCaptain = captain;
  }

  @action clearDriver() {
    this.change(() => (this.selectDriver = undefined));
  }

  @action setCar(car: BoundCar | undefined, isHeader: boolean) {
    this.change(() => {
      if (isHeader) this.selectCar = car;
      else this.selectTruck = car;
    });
  }

  @action clear() {
    this.change(() => places.forEach((place) => this.choose(place, undefined)));
  }

  /** Vehicle and trailer of a driver who was cleared stay until there is another. */
  private companyOf(by: Place): Rig {
    const company = this.company[by];
    const id = by === 'driver' ? (this.selectDriver?.driverId ?? company.of) : this.chosen[by]?.carId;
    return company.of === id ? company : {};
  }

  private choose(place: Place, unit: Rig[Place]) {
    const { questions } = this.owner;
    this.chosen = { ...this.chosen, [place]: unit };
    if (!unit) this.clearings[place]++;
    for (const other of places) {
      questions.drop(topicOf(other, place));
      // Who drives a rig is still asked, since he tells the rest of it.
      if (place !== 'driver') questions.drop(topicOf(place, other));
      if (unit) continue;
      this.company = { ...this.company, [other]: { ...this.company[other], [place]: undefined } };
    }
  }

  private bring(by: Place, of: string, rig: Rig) {
    const before = this.company[by];
    this.change(() => {
      this.company = { ...this.company, [by]: { ...(before.of === of && before), of, ...rig } };
    });
  }

  /** Lets all follow that hangs on the driver or on the load. */
  private change(step: () => void) {
    const { selectDriver, capacity } = this;
    step();
    if (this.selectDriver?.driverId !== selectDriver?.driverId) this.meetDriver();
    if (this.capacity !== capacity) this.owner.onCapacityChanged();
  }

  private meetDriver() {
    const { selectDriver: driver, owner } = this;
    owner.questions.drop('captains', 'proceeds', 'fuelCard');
    this.selectCarCaptain = driver?.isDriverTeam ? null : undefined;
    this.carCaptainList = [];
    this.driverProceedsOutput = undefined;
    if (!driver) return;
    owner.onDriverChosen();
    void owner.questions.ask(
      'proceeds',
      () => BillReview.getPayServiceProxy().getDriverProceedsStatistic(driver.driverId),
      (proceeds) => (this.driverProceedsOutput = proceeds),
    );
    if (!driver.isDriverTeam) this.getCarCaptain(driver);
  }

  /** The vehicle or trailer that is linked to a driver comes with whoever has brought him. */
  private getTrucks({ driverId }: AssignableDriver, isHeader: boolean, by: Place, of = driverId) {
    const { dataSource: order, questions } = this.owner;
    const place = placeOf(isHeader);
    if (this.chosen[place]) return;
    const terms = { enterpriseId: order.shipperId, isDai: !!order.shipperId, emissionTypes: emissionTypesOf(order) };
    void questions.ask(
      topicOf(place, by),
      () => findCars(order, { ...terms, key: '', driverId, isHeader, paging: firstRows }),
      (cars) => {
        // Those that he may not drive come last.
        const found = cars.find((car) => !car.isBind || car.driverId === driverId);
        this.bring(by, of, { [place]: found?.isBind ? found : undefined });
      },
    );
  }

  /** The driver who is linked to a plate comes with it, and so does the rest of his rig. */
  private getDrivers({ carId, plateNumber }: BoundCar, isHeader: boolean) {
    const { dataSource: order, questions } = this.owner;
    const by = placeOf(isHeader);
    const other = placeOf(!isHeader);
    const before = { ...this.clearings };
    const query = { key: '', plateNumber, isHeader, enterpriseId: order.shipperId, hasDefCar: false };
    void questions.ask(
      topicOf('driver', by),
      () => findDrivers(order, { ...query, paging: firstRows }),
      (drivers) => {
        const found = drivers.find((driver) => driver.plateNumber === plateNumber);
        if (!found?.isBind) return;
        if (this.clearings.driver === before.driver) this.bring(by, carId, { driver: found });
        if (this.clearings[other] === before[other]) this.getTrucks(found, !isHeader, by, carId);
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
