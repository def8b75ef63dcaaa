import { observer } from 'mobx-react';
import { ScrollView, View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { BaseScreen } from '@/components/BaseScreen';
import { ask } from '@/components/buttons/ask';
import { ButtonBar } from '@/components/buttons/ButtonBar';
import { dealResponse, requestPromise } from '@/components/buttons/DealData';
import { FlexButton } from '@/components/buttons/FlexButton';
import { Editable } from '@/components/Editable';
import { EmptyDataView } from '@/components/EmptyDataView';
import { ServiceChargeDetail } from '@/components/form/rows/ServiceChargeDetail';
import { NavBar } from '@/components/NavBar';
import { TestSource } from '@/components/TestIds';
import { YellowBackgroundText } from '@/components/YellowBackgroundText';
import { figure } from '@/config/money/decimal';
import { showUnitNameText } from '@/config/money/unitTexts';
import { text } from '@/i18n/TranslateFactory';
import { AppEvent, AppEventBus } from '@/platform/AppEventBus';
import { Actions } from '@/platform/router';
import type { CarrierShare } from './CarrierShare';
import type { ChoosecarrierStore, SourceInfo } from './ChoosecarrierStore';
import { CarrierAllocationCard } from './CarrierAllocationCard';

interface ChooseCarrierProps {
  store: ChoosecarrierStore;
}

declare module '@/platform/router' {
  interface SceneProps {
    ChooseCarrier: ChooseCarrierProps;
  }
}

function quantitiesOf(source: SourceInfo): string {
  const unit = showUnitNameText(source);
  return `${text('source.cho_138')}${source.planQty ?? 0}${unit}，${text('source.cho_139')}${source.dispatchQty || 0}${unit}`;
}

/** Shares a plan, or a carrier order, among the chosen carriers. */
@observer
export class ChooseCarrier extends BaseScreen<ChooseCarrierProps> {
  protected override readonly takesBackKey = true;

  override fetchData() {
    return this.props.store.loadTerms();
  }

  override onBack = () =>
    void ask({ content: text('source.cho_108') }).then((isGivenUp) => isGivenUp && this.successCallback());

  private successCallback = () => {
    this.close();
    AppEventBus.emit(AppEvent.updateList, this.props.store.sourceInfo.assignMode);
    AppEventBus.emit(AppEvent.updateSourceDetail);
  };

  private submit = () => this.props.store.submitActionHandler(this.successCallback);

  private remove = ({ carrier }: CarrierShare) => {
    const { store } = this.props;
    store.deleteCarrier(carrier.id);
    if (store.chooseCarrierList.length === 0) Actions.replace('CarrierUnitList', { store });
  };

  override renderView() {
    const { store } = this.props;
    const { sourceInfo, chooseCarrierList: shares } = store;
    return (
      <View style={styles.screen}>
        <NavBar title={text('source.cho_144')} onBack={this.onBack} />
        <ScrollView keyboardShouldPersistTaps="handled" automaticallyAdjustKeyboardInsets>
          <Editable style={styles.column}>
            {figure(sourceInfo.planQty) !== 0 && (
              <YellowBackgroundText yellowBackgroundText={quantitiesOf(sourceInfo)} />
            )}
            {shares.map((share) => (
              <CarrierAllocationCard key={share.carrier.id} store={store} share={share} onDelete={this.remove} />
            ))}
            {shares.length > 0 ? <FeeSummary store={store} /> : <EmptyDataView />}
          </Editable>
        </ScrollView>
        <ButtonBar>
          <Editable style={styles.change}>
            <FlexButton
              text={text('source.cho_198')}
              onClick={() => Actions.open('CarrierUnitList', { store, isChange: true })}
            />
          </Editable>
          <FlexButton
            type="main"
            text={text('source.sub_368')}
            testID={TestSource.confirmCarrier}
            checkParam={store.catchUp}
            requestPromise={requestPromise(this.submit)}
            dealResponse={dealResponse(this.submit)}
          />
        </ButtonBar>
      </View>
    );
  }
}

const FeeSummary = observer(function FeeSummary({ store }: ChooseCarrierProps) {
  return (
    <View style={styles.fees}>
      <ServiceChargeDetail serviceCharge={store.serviceCharge} isHaveTax={store.isHaveTax} />
    </View>
  );
});

const styles = StylesUtil.create({
  screen: { flex: 1 },
  column: { gap: 8, paddingHorizontal: 12, paddingTop: 8, paddingBottom: 12 },
  fees: { borderRadius: 12, overflow: 'hidden' },
  change: { flex: 1, flexDirection: 'row' },
});
