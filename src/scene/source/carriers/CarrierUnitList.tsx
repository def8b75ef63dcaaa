import { observer } from 'mobx-react';
import { createRef } from 'react';
import { Image, Text, View } from 'react-native';
import { CommonList } from 'kiv-app-basic-module/CommonList';
import type { PageRequest } from 'kiv-app-basic-module/CommonListController';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { BaseScreen } from '@/components/BaseScreen';
import { FlexButton } from '@/components/buttons/FlexButton';
import { NavBar } from '@/components/NavBar';
import { Images } from '@/config/pictures/images';
import { text } from '@/i18n/TranslateFactory';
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

  private onFetch = async ({ queryKey, successCallback }: PageRequest<AvailableEnterprise>) => {
    const carriers = (await this.store.getCarrierList(queryKey)) ?? [];
    successCallback(carriers, carriers.length + 1);
  };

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

  private renderCarrier = ({ item }: { item: AvailableEnterprise }) => <CarrierRow store={this.store} carrier={item} />;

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
        <View style={styles.bar}>
          <FlexButton type="main" text={text('source.cre_391')} onClick={this.confirm} />
        </View>
      </View>
    );
  }
}

interface CarrierRowProps {
  store: ChoosecarrierStore;
  carrier: AvailableEnterprise;
}

const CarrierRow = observer(function CarrierRow({ store, carrier }: CarrierRowProps) {
  const isChosen = store.isChosen(carrier.id);
  return (
    <OnceTouch
      role="checkbox"
      aria-checked={isChosen}
      onceTouchTime={0}
      activeOpacity={0.8}
      style={[styles.row, isChosen && styles.chosen]}
      onPress={() => store.itemClick(carrier)}
    >
      <Text style={styles.name}>{carrier.name}</Text>
      <Image source={isChosen ? Images.icon_seleted : Images.icon_unseleted} style={styles.tick} />
    </OnceTouch>
  );
});

const styles = StylesUtil.create({
  screen: { flex: 1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 56,
    marginBottom: 7,
    paddingHorizontal: 16,
    paddingVertical: 10,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: '#FFF',
    backgroundColor: '#FFF',
  },
  chosen: { borderColor: '#FFA632' },
  name: { flex: 1, fontSize: 15, lineHeight: 22, color: '#333' },
  tick: { width: 20, height: 20 },
  bar: { flexDirection: 'row', backgroundColor: '#FFF' },
});
