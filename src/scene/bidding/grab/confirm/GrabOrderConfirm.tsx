import { observable } from 'mobx';
import { observer } from 'mobx-react';
import { Image, Text, View } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { BaseScreen } from '@/components/BaseScreen';
import { ButtonBar } from '@/components/buttons/ButtonBar';
import { CardButton } from '@/components/buttons/CardButton';
import { isStillWanted } from '@/components/buttons/doubtWords';
import { FlexButton } from '@/components/buttons/FlexButton';
import { CardTextStyles } from '@/components/card/CardTextStyles';
import { CardColumn } from '@/components/card/InfoCard';
import { Editable } from '@/components/Editable';
import { RowCard } from '@/components/list/RowCard';
import { NavBar } from '@/components/NavBar';
import { Images } from '@/config/pictures/images';
import { text } from '@/i18n/TranslateFactory';
import { Actions } from '@/platform/router';
import { Toast } from '@/platform/toast';
import { takesBids } from '../offers/offerKinds';
import { askConsent } from './ContractModal';
import { DriverLines } from './DriverLines';
import { countsOf } from './GrabOrderResult';
import { GrabOrderStore } from './GrabOrderStore';
import { BiddingSection, QuantitySection, TransferSection } from './inputSections';
import { selectDriver } from './selectDriver';

interface GrabOrderConfirmProps {
  onRefresh?: () => void;
}

declare module '@/platform/router' {
  interface SceneProps {
    GrabOrderConfirm: GrabOrderConfirmProps;
  }
}

const ChosenDrivers = observer(function ChosenDrivers() {
  const { drivers, setDrivers } = GrabOrderStore;
  return (
    <>
      <RowCard
        style={styles.choice}
        end={<CardButton type="main" text={text('manage.gra_180')} onClick={selectDriver} />}
      >
        <Text style={CardTextStyles.billCardTitle}>{text('manage.cho_150')}</Text>
        {drivers.length === 0 && <Text style={CardTextStyles.billCardContent}>{text('manage.gra_177')}</Text>}
      </RowCard>
      {drivers.map((driver) => (
        <RowCard
          key={driver.driverId}
          end={
            <OnceTouch
              aria-label={text('source.ord_633') + (driver.driverName ?? '')}
              style={styles.remove}
              onPress={() => setDrivers(drivers.filter(({ driverId }) => driverId !== driver.driverId))}
            >
              <Image source={Images.common.icon_delete_new} style={styles.removeIcon} />
            </OnceTouch>
          }
        >
          <DriverLines driver={driver} />
        </RowCard>
      ))}
    </>
  );
});

/** Prices, quantity and drivers for the offer that `GrabOrderStore` holds. */
@observer
export class GrabOrderConfirm extends BaseScreen<GrabOrderConfirmProps> {
  private readonly isTicked = observable.box(false);

  private grab = async () => {
    const { onRefresh } = this.props;
    const isStillHere = Actions.noteScene();
    if (!(await askConsent({ derverCount: GrabOrderStore.drivers.length, isTicked: this.isTicked }))) return;
    // A setting may have come behind the question.
    if (!GrabOrderStore.checkParam()) return;
    // A new price has to be read in the offer.
    if (!(await GrabOrderStore.standsAsRead())) return this.close();
    if (!isStillWanted(isStillHere, 'grab')) return;
    const resultList = await GrabOrderStore.toScram();
    if (!resultList) return;
    if (isStillHere()) return Actions.open('GrabOrderResult', { resultList, onRefresh });
    Toast.info(countsOf(resultList).join('\n'), 4);
    onRefresh?.();
  };

  override renderView() {
    const { data: offer, asksQuantity, checkParam, questions } = GrabOrderStore;
    return (
      <View style={styles.screen}>
        <NavBar title={text('manage.gra_168')} />
        {offer && (
          <CardColumn>
            <Editable>
              {takesBids(offer) && <BiddingSection offer={offer} />}
              <TransferSection offer={offer} />
              {asksQuantity && <QuantitySection offer={offer} />}
              <ChosenDrivers />
            </Editable>
          </CardColumn>
        )}
        <ButtonBar>
          <FlexButton text={text('manage.car_455')} onClick={this.close} />
          <FlexButton
            type="main"
            text={text('manage.con_69')}
            checkParam={async () => (await questions.catchUp(() => GrabOrderStore.referenceUnitPrice)) && checkParam()}
            requestPromise={this.grab}
          />
        </ButtonBar>
      </View>
    );
  }
}

const styles = StylesUtil.create({
  screen: { flex: 1 },
  choice: { paddingRight: 11 },
  remove: { width: 44, height: 44, alignItems: 'flex-end', justifyContent: 'center' },
  removeIcon: { width: 20, height: 20 },
});
