import { observer } from 'mobx-react';
import { createRef } from 'react';
import { Text, View } from 'react-native';
import { CommonList } from 'kiv-app-basic-module/CommonList';
import type { PageRequest } from 'kiv-app-basic-module/CommonListController';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { BaseScreen } from '@/components/BaseScreen';
import { ButtonBar } from '@/components/buttons/ButtonBar';
import { FlexButton } from '@/components/buttons/FlexButton';
import { RowCard, rowTexts } from '@/components/list/RowCard';
import { NavBar } from '@/components/NavBar';
import { TestSource } from '@/components/TestIds';
import { TickMark } from '@/components/Tick';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { Actions } from '@/platform/router';
import type { AvailableEnterprise } from '@/services/bill/sourceOrder';
import { ChoosecarrierStore, type SourceInfo } from './ChoosecarrierStore';

type CarrierUnitListProps =
  /** Begins an assignment; with `allocation`, one that splits a carrier order. */
  | { source: SourceInfo; allocation?: boolean }
  /** Goes on with one; with `isChange` its shares are on the screen below. */
  | { store: ChoosecarrierStore; isChange?: boolean };

declare module '@/platform/router' {
  interface SceneProps {
    CarrierUnitList: CarrierUnitListProps;
  }
}

const storeOf = (props: CarrierUnitListProps) =>
  'store' in props ? props.store : new ChoosecarrierStore(props.source, props.allocation);

/** The carriers to which a plan can be handed, to be ticked. */
export class CarrierUnitList extends BaseScreen<CarrierUnitListProps> {
  private readonly store = storeOf(this.props);
  private readonly list = createRef<CommonList<AvailableEnterprise>>();

  private onFetch = async ({ queryKey, successCallback }: PageRequest<AvailableEnterprise>) =>
    successCallback(await this.store.getCarrierList(queryKey));

  private findMore = () =>
    Actions.open('SearchCerrier', {
      dropShipId: this.store.sourceInfo.dropShipId,
      chooseCallBack: () => this.list.current?.onRefresh(),
    });

  private confirm = () => {
    const { store, props } = this;
    if (!store.hasCarriers()) return;
    if ('store' in props && props.isChange) this.close();
    else Actions.replace('ChooseCarrier', { store });
  };

  private renderCarrier = ({ item, index }: { item: AvailableEnterprise; index: number }) => (
    <CarrierRow store={this.store} carrier={item} testID={`${TestSource.carrierList}-${index}`} />
  );

  override renderView() {
    return (
      <View style={styles.screen}>
        <NavBar title={text('source.car_128')} rightTitle={text('source.add_482')} onRight={this.findMore} />
        <CommonList
          ref={this.list}
          isShowSearch
          placeholder={text('source.sea_89')}
          onFetch={this.onFetch}
          renderItem={this.renderCarrier}
        />
        <ButtonBar>
          <FlexButton
            type="main"
            text={text('source.cre_391')}
            testID={TestSource.assignCarrier}
            onClick={this.confirm}
          />
        </ButtonBar>
      </View>
    );
  }
}

interface CarrierRowProps {
  store: ChoosecarrierStore;
  carrier: AvailableEnterprise;
  testID: string;
}

const CarrierRow = observer(function CarrierRow({ store, carrier, testID }: CarrierRowProps) {
  const isChosen = store.isChosen(carrier.id);
  return (
    <RowCard
      testID={testID}
      role="checkbox"
      aria-checked={isChosen}
      onceTouchTime={0}
      end={<TickMark isTicked={isChosen} />}
      style={[styles.row, isChosen && styles.chosen]}
      onPress={() => store.itemClick(carrier)}
    >
      <Text style={rowTexts.name}>{carrier.name}</Text>
    </RowCard>
  );
});

const styles = StylesUtil.create({
  screen: { flex: 1 },
  row: { borderWidth: 1, borderColor: Colors.white },
  chosen: { borderColor: Colors.theme },
});
