import { observer } from 'mobx-react';
import { createRef } from 'react';
import { View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { BaseScreen } from '@/components/BaseScreen';
import { ButtonBar } from '@/components/buttons/ButtonBar';
import { requestPromise } from '@/components/buttons/DealData';
import { FlexButton } from '@/components/buttons/FlexButton';
import { CommonRow } from '@/components/form/CommonRow';
import { filterAddress } from '@/components/map/addressHelpers';
import { PlaceMap } from '@/components/map/PlaceMap';
import { NavBar } from '@/components/NavBar';
import type { PageHandle } from '@/components/web/page';
import { CommonRequest } from '@/config/CommonRequest';
import { GlobalData } from '@/config/settings/GlobalData';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { CreateSourceStore } from '@/stores/source/CreateSourceStore';
import type { SideType } from '@/stores/source/planForm/PlanSide';
import { AddCompanyStore, AddType } from './AddCompanyStore';
import { companyRows } from './companyRows';

interface AddCompanyProps {
  companyType: SideType;
  addType?: AddType;
}

declare module '@/platform/router' {
  interface SceneProps {
    AddCompany: AddCompanyProps;
  }
}

const titles = {
  [AddType.Unit]: 'source.add_448',
  [AddType.Contact]: 'source.add_445',
  [AddType.Address]: 'source.add_447',
} as const;

/** So long after its short name was entered, the map looks the address up again. */
const LOOK_UP_DELAY = 1000;

/** Adds a unit to the books and to the plan form; or a contact or an address to the unit that the form has. */
@observer
export class AddCompany extends BaseScreen<AddCompanyProps, { isMapAlone: boolean }> {
  override state = { isMapAlone: false };
  private readonly store = new AddCompanyStore(CreateSourceStore.draft, this.props.companyType, this.props.addType);
  private readonly map = createRef<PageHandle>();
  private timer?: ReturnType<typeof setTimeout>;

  private readonly rows = companyRows(this.store, {
    onRegion: (region) => {
      this.store.setAddressZone(region);
      this.showRegion();
    },
    onShortAddress: () => {
      clearTimeout(this.timer);
      this.timer = setTimeout(this.showAddress, LOOK_UP_DELAY);
    },
  });

  override fetchData() {
    if (GlobalData.getArea().length === 0) void CommonRequest.download_city();
    return this.store.init();
  }

  override clearData() {
    clearTimeout(this.timer);
    this.store.hasLeft = true;
  }

  private showRegion = () => this.map.current?.postMessage(filterAddress(...this.store.regionNames));

  private showAddress = () => {
    const { place, regionNames } = this.store;
    if (place) this.map.current?.postMessage(`${place.address},${regionNames[0]}`);
  };

  private makeRoom = (isMapAlone: boolean) => this.setState({ isMapAlone });

  override renderView() {
    const { store } = this;
    return (
      <View style={styles.screen}>
        <NavBar title={text(titles[store.addType])} />
        <CommonRow
          ref={this.generateFormRef}
          array={this.rows}
          formContainerType="ScrollView"
          isShowRoundedCorners
          containerStyle={[store.hasAddresses ? styles.form : styles.screen, this.state.isMapAlone && styles.hidden]}
        />
        {store.hasAddresses && (
          <View style={[styles.map, store.addressFlag && styles.locked]}>
            <PlaceMap
              ref={this.map}
              onLoad={this.showRegion}
              onPlace={store.locationCallBack}
              onKeyboard={this.makeRoom}
            />
          </View>
        )}
        <ButtonBar>
          <FlexButton
            type="main"
            text={text('source.add_482')}
            checkParam={async () => {
              const form = this.commonRowRef;
              await store.questions.catchUp(() => form?.shown);
              return !!form?.checkParam();
            }}
            requestPromise={requestPromise(() => store.addSure(this.close))}
            dealResponse={(id, holder) => holder?.dealResponse(id)}
            dealCatch={this.markRefusal}
          />
        </ButtonBar>
      </View>
    );
  }
}

const styles = StylesUtil.create({
  screen: { flex: 1 },
  form: { flexShrink: 1 },
  hidden: { display: 'none' },
  map: { flex: 1, minHeight: 160, backgroundColor: Colors.card },
  locked: { opacity: 0.5, pointerEvents: 'none' },
});
