import { observer } from 'mobx-react';
import { Image, View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { desensitizationUtil } from '@/components/textUtils';
import { Images } from '@/config/pictures/images';
import { text } from '@/i18n/TranslateFactory';
import type { DriverListRecord } from '@/services/auth/driver';
import { AuthApi } from '@/services/facades';
import { LoginStore } from '@/stores/account/LoginStore';
import { driverFace } from '../units/driverFace';
import { adding, UnitActionList } from '../units/UnitActionList';
import { UnitNote } from '../units/UnitCard';

interface AddDriverPageProps {
  updateList: () => unknown;
}

declare module '@/platform/router' {
  interface SceneProps {
    AddDriverPage: AddDriverPageProps;
  }
}

/** What anybody may know of a driver. */
const PublicFacts = observer(({ driver: { loginAccountName, score } }: { driver: DriverListRecord }) => (
  <View style={styles.facts}>
    <UnitNote>{desensitizationUtil(loginAccountName)}</UnitNote>
    <Image source={Images.common.yellow_score} style={styles.score} />
    <UnitNote>{LoginStore.isOpenCreditRating && `${text('mine.use_221')}${score ?? ''}`}</UnitNote>
  </View>
));

/** The platform's drivers whom the enterprise doesn't have yet. */
export const AddDriverPage = ({ updateList }: AddDriverPageProps) => (
  <UnitActionList<DriverListRecord>
    title="mine.add_95"
    search="button"
    placeholder="mine.add_96"
    requestApi={({ queryKey, paging }) =>
      AuthApi.getDriverServiceProxyService().getNoUseDriverList.byKey({ 'Condition.Text': queryKey, ...paging })
    }
    faceOf={(driver) => ({ ...driverFace(driver), notes: <PublicFacts driver={driver} /> })}
    action={adding(({ id }) => AuthApi.getDriverServiceProxyService().createAvailableDriver({ driverID: id }))}
    onDone={updateList}
  />
);

const styles = StylesUtil.create({
  facts: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 4 },
  score: { width: 14, height: 14, marginLeft: 6 },
});
