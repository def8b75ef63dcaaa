import { observer } from 'mobx-react';
import { createRef } from 'react';
import { Text, View } from 'react-native';
import { CommonList } from 'kiv-app-basic-module/CommonList';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { BaseScreen } from '@/components/BaseScreen';
import { CardButton } from '@/components/buttons/CardButton';
import { RowCard, rowTexts } from '@/components/list/RowCard';
import { SearchHeaderBar } from '@/components/list/SearchHeaderBar';
import { NavBar } from '@/components/NavBar';
import { desensitizationUtil } from '@/components/textUtils';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import type { NewCarrier } from '@/services/auth/enterprise';
import { SearchcarrierStore } from './SearchcarrierStore';

interface SearchCerrierProps {
  /** The shipper on whose behalf the plan is published, if any. */
  dropShipId?: string;
  /** A carrier has been added. */
  chooseCallBack?: () => unknown;
}

declare module '@/platform/router' {
  interface SceneProps {
    SearchCerrier: SearchCerrierProps;
  }
}

/** Finds enterprises by name, and adds them to the carriers that plans can be handed to. */
export class SearchCerrier extends BaseScreen<SearchCerrierProps> {
  private readonly store = new SearchcarrierStore(this.props.dropShipId);
  private readonly list = createRef<CommonList<NewCarrier>>();

  private renderCarrier = ({ item }: { item: NewCarrier }) => (
    <CarrierSearchCard store={this.store} item={item} addCallBack={this.props.chooseCallBack} />
  );

  override renderView() {
    return (
      <View style={styles.screen}>
        <NavBar title={text('source.sea_81')} />
        <SearchHeaderBar
          placeholder={text('source.sea_89')}
          buttonText={text('source.sea_100')}
          maxLength={22}
          search={(words) => this.list.current?.search(words)}
        />
        {/* No `TabPagedList`: that loads anew after every write, and whom the user has just added would be gone. */}
        <CommonList<NewCarrier> ref={this.list} onFetch={this.store.getCarrierList} renderItem={this.renderCarrier} />
      </View>
    );
  }
}

interface CarrierSearchCardProps {
  store: SearchcarrierStore;
  item: NewCarrier;
  addCallBack?: () => unknown;
}

const NONE = '——';

const CarrierSearchCard = observer(function CarrierSearchCard({ store, item, addCallBack }: CarrierSearchCardProps) {
  const end = store.isAdded(item) ? (
    <Text style={styles.added}>{text('components.car_58_2')}</Text>
  ) : (
    <CardButton
      type="main"
      text={text('components.car_55')}
      requestPromise={() => store.createAvailableCarrier(item)}
      dealSuccess={addCallBack}
    />
  );
  return (
    <RowCard end={end}>
      <Text style={rowTexts.name}>{item.name}</Text>
      {!!item.areaName && <Text style={rowTexts.note}>{item.areaName}</Text>}
      <Text style={rowTexts.note}>{item.address || NONE}</Text>
      <Text style={rowTexts.note}>{`${item.contact || NONE} ${desensitizationUtil(item.contactPhone) || NONE}`}</Text>
    </RowCard>
  );
});

const styles = StylesUtil.create({
  screen: { flex: 1 },
  added: {
    paddingHorizontal: 16,
    borderRadius: 15,
    overflow: 'hidden',
    fontSize: 13,
    lineHeight: 30,
    color: Colors.faintText,
    backgroundColor: Colors.page,
  },
});
