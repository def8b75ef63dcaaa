/*
 * Turns the text read from photographed papers into changes of the car record. carReadings covers
 * plain fields, while carListReadings covers those that must match an entry of a list and so bring
 * an id along. Both look at the store only when a page arrives and weigh the page against
 * beforePhotos, the value to fall back on. The inspection dates are the one part with a memory:
 * both licence pages feed it, so they have to go through the same carReadings result.
 */
import type { ListReadings, Readings } from '@/components/certification/tables';
import { CommonUtil } from '@/config/CommonUtil';
import { amountText, decimal, toFixed, type Amount } from '@/config/money/decimal';
import { BusinessSettingStore } from '@/config/settings/BusinessSettingStore';
import { DateBusinessType, TimeUtil } from '@/config/time/TimeUtil';
import type { DictionaryEntry, PlateColor } from '@/services/auth/dataDictionary';
import type { VehicleLicenceSecondPage } from '@/services/bill/ocr';
import { isHeadType, type Car } from './carRecord';

interface Reader {
  readonly authData: Car;
  readonly carEnergySourceTypeList: readonly DictionaryEntry[];
  readonly curColorTypeList: readonly PlateColor[];
  beforePhotos(name: InspectionDate | 'carType' | 'color' | 'energyTypeName'): string;
}

/**
 * Calling it through CommonUtil keeps its `this`, which passing the bare method around would lose.
 */
const clean: typeof CommonUtil.filterOcrData = (value, field) => CommonUtil.filterOcrData(value, field);

/** The papers speak of tons and metres, the record of kilograms and millimetres. */
export const unitConversion = (value: Amount) =>
  CommonUtil.isEmpty(value) ? '' : toFixed(decimal(value).times(1000), 0);

/** A colour brings its usual type of plate, if it has one. */
export function colourFields({ id, name, carNoTypeList }: PlateColor): Partial<Car> {
  // If several plate types are marked as default, the last one wins. With no list or no default
  // the result is undefined, and the spread below then leaves the plate type out of the change
  // altogether.
  const usual = carNoTypeList?.findLast(({ isDefault }) => isDefault);
  return { color: name, colorID: id, ...(usual && { plateType: usual.name, plateTypeID: usual.id }) };
}

type InspectionDate = 'drivinglicenseEndTime' | 'annualReviewStrTime' | 'annualReviewEndTime';

/** The dates that follow from the last inspection. Two pages tell of it; the later one counts, whichever is read first. */
function inspections(store: Reader) {
  // One entry per page: photographing the front again replaces its day instead of adding a second
  // one.
  const days = new Map<'front' | 'back', string>();
  return (page: 'front' | 'back', { checkRecordDate }: Pick<VehicleLicenceSecondPage, 'checkRecordDate'>) => {
    const day = TimeUtil.dateIsValid(checkRecordDate);
    // Stored before latest runs, so that the current page is among the days compared.
    days.set(page, day);
    const latest = (name: InspectionDate, kind: DateBusinessType) => {
      // Each of the three dates is judged against its own earlier value, so typing over one
      // doesn't affect the other two.
      const before = store.beforePhotos(name);
      // Over a date that the user has typed, an earlier photo has no say any more.
      const told = store.authData[name] === before ? [day] : [...days.values()];
      // Starts from the earlier value, so a page competes with that as well as with the other
      // page. If the record still equals it, just the new day joins in; otherwise the days of both
      // pages do.
      return told.reduce((held, one) => TimeUtil.getLaterDate(one, held, kind), before);
    };
    return {
      drivinglicenseEndTime: latest('drivinglicenseEndTime', DateBusinessType.行驶证有效期至),
      annualReviewStrTime: latest('annualReviewStrTime', DateBusinessType.行驶证年审期限开始),
      annualReviewEndTime: latest('annualReviewEndTime', DateBusinessType.行驶证年审期限结束),
    };
  };
}

function masses(page: VehicleLicenceSecondPage): Partial<Car> {
  // Tons become kilograms before filtering: 18 is passed on as 18000.
  const totalMass = clean(unitConversion(page.totalMass), '总质量');
  const approvedLoadCapacity = clean(unitConversion(page.tractionCapacity), '核定载质量');
  const read = clean(unitConversion(page.curbWeight), '总质量');
  // A tractor pulls more than it weighs: then the difference says nothing.
  const rest = totalMass && approvedLoadCapacity ? decimal(totalMass).minus(approvedLoadCapacity) : undefined;
  // A weight that was read wins. If it is blank, zero or no number, the difference serves: 18000
  // total less 10000 gives 8000. A negative one, such as 8800 less 40000, leaves the field empty.
  const curbWeight = Number(read) ? read : rest?.gte(0) ? amountText(rest) : '';
  // Filtered while still in tons, unlike the masses above, and converted only below if it is
  // greater than zero: 1.5 becomes 1500.
  const load = clean(amountText(page.carryCapacity), '车辆载重');
  // With a derived curb weight, ocrCountTotalMass comes back to the total mass: 10000 plus 8000 is
  // 18000. If either part is empty, so is the sum.
  return {
    ...{ totalMass, approvedLoadCapacity, curbWeight },
    ocrTotalMass: totalMass,
    ocrCountTotalMass: approvedLoadCapacity && curbWeight && amountText(decimal(approvedLoadCapacity).plus(curbWeight)),
    carryCapacity: Number(load) > 0 ? unitConversion(load) : '',
  };
}

/** What the pages of the vehicle licence and the road transport certificate fill in. */
export function carReadings(store: Reader): Readings<Car> {
  // Made once for both page handlers; a separate call in each would hide one page's day from the
  // other.
  const inspectionOn = inspections(store);
  return {
    DrivingLicense(page) {
      // A plate number already in the record stays, and then ocrPlateNumber isn't touched either.
      const { plateNumber } = store.authData;
      return {
        belonger: clean(page.name, '所有人'),
        natureOfUsage: clean(page.use_character, '使用性质'),
        certificationAuthority: clean(page.issuing_authority, '行驶证发证机关'),
        carBrand: page.model,
        dateOfIssue: TimeUtil.dateIsValid(page.issue_date),
        registrationDate: TimeUtil.dateIsValid(page.register_date),
        vin: clean(page.vin, '车辆识别代码'),
        engineNo: clean(page.engine_no, '发动机号'),
        // Licences name more kinds than the list of types: a trailer stays one.
        isHead: isHeadType(store.beforePhotos('carType') + (page.vehicle_type ?? '')),
        ...(!plateNumber && { plateNumber: page.number, ocrPlateNumber: page.number }),
      };
    },

    DrivingLicenseDeputy(page) {
      // Needs an exact match of names. The result is used only if no energy type was held before
      // the photos.
      const energy = store.carEnergySourceTypeList.findLast(({ name }) => name === page.fuelType);
      return {
        ...masses(page),
        fileNumber: clean(page.fileNumber, '行驶证档案编号'),
        carLength: clean(unitConversion(page.carLength), '车长'),
        carWidth: clean(unitConversion(page.carWidth), '车宽'),
        carHeight: clean(unitConversion(page.carHeight), '车高'),
        ...(!store.beforePhotos('energyTypeName') && { energyTypeName: energy?.name, energyTypeId: energy?.id }),
        ...inspectionOn('front', page),
      };
    },

    DrivingLicenseDeputyBack: (page) => inspectionOn('back', page),

    RoadLicense: (paper) => ({
      transportationlicenseNo: clean(paper.transportationlicenseNo, '道路运输证号'),
      operationlicenseNo: clean(paper.licenseNumber, '道路经营许可证号'),
      houserName: clean(paper.houserName, '道路运输证业户名称'),
      registerLocal: clean(paper.address, '注册地'),
      transportationlicenseEndTime: TimeUtil.dateIsValid(paper.endTime),
    }),
  };
}

// What a paper doesn't name must not stay from that of another car.
const noType = { carType: '', carTypeID: '' };
/**
 * The plate type is cleared with the colour because it follows from it.
 */
const noColour = { color: '', colorID: '', plateType: '', plateTypeID: '' };

export const carListReadings = (store: Reader): ListReadings<Car> => ({
  DrivingLicense({ vehicle_type }) {
    const { carTypeList: types } = BusinessSettingStore.localObj;
    const type = types.findLast(({ name }) => name === vehicle_type);
    // Without a list nothing can be looked up, so the answer is undefined, which differs from
    // noType, the answer for a name that the list lacks.
    if (types.length === 0) return undefined;
    return type ? { carType: type.name, carTypeID: type.id, isHead: isHeadType(type.name) } : noType;
  },
  RoadLicense({ vehicleColor }) {
    const colours = store.curColorTypeList;
    const colour = colours.find(({ name }) => name === vehicleColor);
    if (colours.length === 0) return undefined;
    // The same colour changes nothing; going on would replace a plate type chosen by hand with the
    // usual one.
    if (colour?.name === store.authData.color) return {};
    // Blanks come first: a colour without a usual plate type then leaves that field empty rather
    // than keeping the former colour's.
    return { ...noColour, ...(colour && vehicleColor !== store.beforePhotos('color') && colourFields(colour)) };
  },
});
