import { observer } from 'mobx-react';
import { Image, Text, View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { SelectComponent } from '@/components/list/SelectComponent';
import { TaggedName } from '@/components/TaggedName';
import { TickMark } from '@/components/Tick';
import { Images } from '@/config/pictures/images';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import type { AssignableDriver } from '@/services/auth/driver';
import { LoginStore } from '@/stores/account/LoginStore';
import type { DispatchSource } from '../truck/strategies';
import { findDrivers, fleetOwnerOf, PICKER_PAGE_SIZE } from './fleetQueries';

interface ChooseDriverProps {
  dataSource: DispatchSource;
  /** What has been chosen for him to drive. */
  plateNumber?: string;
  /** False when that is a trailer. */
  isHeader: boolean;
  chooseBack: (driver: AssignableDriver) => unknown;
}

declare module '@/platform/router' {
  interface SceneProps {
    ChooseDriver: ChooseDriverProps;
  }
}

/** The drivers who can be sent for an order. */
export const ChooseDriver = ({ dataSource, plateNumber, isHeader, chooseBack }: ChooseDriverProps) => (
  <SelectComponent
    title="manage.cho_150"
    placeholder="manage.cho_152"
    pageSize={PICKER_PAGE_SIZE}
    requestApi={async ({ queryKey, paging }) => ({
      items: await findDrivers(dataSource, {
        key: queryKey || undefined,
        plateNumber,
        isHeader: !plateNumber || isHeader,
        enterpriseId: fleetOwnerOf(dataSource),
        hasDefCar: true,
        paging,
      }),
    })}
    renderItem={(driver) => (
      <DriverRow driver={driver} isMarked={!!plateNumber && driver.plateNumber === plateNumber} />
    )}
    whyNot={({ isBind }) => !isBind && 'appLogisticsHint:toast.vehiclecannotchooselicense'}
    chooseBack={chooseBack}
  />
);

const DriverRow = observer(function DriverRow({ driver, isMarked }: { driver: AssignableDriver; isMarked: boolean }) {
  const { driverName, drivinglicenceType, phoneA, socre } = driver;
  return (
    <View style={styles.line}>
      <View style={styles.facts}>
        <TaggedName name={driverName} tag={drivinglicenceType} />
        <View style={styles.line}>
          <Text style={styles.note}>{phoneA}</Text>
          {LoginStore.isOpenCreditRating && (
            <>
              <Image source={Images.common.yellow_score} style={styles.score} />
              <Text style={styles.note}>{`${text('manage.cho_132_1')}${socre ?? ''}`}</Text>
            </>
          )}
        </View>
      </View>
      {isMarked && <TickMark isTicked />}
    </View>
  );
});

const styles = StylesUtil.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  facts: { flex: 1, gap: 6 },
  note: { fontSize: 13, color: Colors.dimText },
  score: { width: 14, height: 14, marginLeft: 10 },
});
