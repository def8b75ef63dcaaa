/*
 * Shows the items, photos and remark of one inspection and sends it with either of two verdicts.
 * The input lives in an `Inspection` made with the screen: the pills, the uploader and the text
 * field write to it through its actions, and the screen redraws from it. Each button gets its
 * three steps from `stepsOf`: a check, the request, and what follows on success. A failed request
 * leaves the screen open with its input, since closing is left to `dealSuccess`.
 */
import { observer, Observer } from 'mobx-react';
import { createRef } from 'react';
import { Text, View } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { BaseScreen } from '@/components/BaseScreen';
import { ButtonBar } from '@/components/buttons/ButtonBar';
import { FlexButton } from '@/components/buttons/FlexButton';
import { CardColumn } from '@/components/card/InfoCard';
import { Editable } from '@/components/Editable';
import { TextField } from '@/components/form/TextField';
import { NavBar } from '@/components/NavBar';
import { ImageUploader, ModeType } from '@/components/photo/ImageUploader';
import type { PhotoSlots } from '@/components/photo/PhotoSlots';
import { CarEvaluateEnum, type CarEvaluateInfoTypeEnum } from '@/config/enums/inspection';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import type { InspectionItem } from '@/services/bill/consignment';
import { Inspection } from './Inspection';
import { Section, statusText, titleOf, VehicleItem } from './inspectionParts';

interface VehicleEstimateProps {
  consignmentId: string;
  typeMode: CarEvaluateInfoTypeEnum;
  /**
   * Called once a verdict is recorded, just before the screen closes, and not after a failure.
   */
  onRefresh?: () => unknown;
}

/**
 * Merged into the router's `SceneProps`, so the scene name is tied to these props by type; nothing
 * of it remains at run time.
 */
declare module '@/platform/router' {
  interface SceneProps {
    VehicleEstimate: VehicleEstimateProps;
  }
}

/**
 * Both pills read `item.status`, so one is chosen at a time. As an observer of its own, the pair
 * redraws after a tap without the other rows.
 */
const Pills = observer(({ item, inspection }: { item: InspectionItem; inspection: Inspection }) =>
  [true, false].map((isNormal) => {
    const isChosen = item.status === isNormal;
    return (
      <OnceTouch
        key={String(isNormal)}
        accessibilityRole="radio"
        aria-label={`${item.name ?? ''} ${statusText(isNormal)}`}
        aria-checked={isChosen}
        onceTouchTime={0}
        style={styles.touch}
        onPress={() => inspection.mark(item, isNormal)}
      >
        <Text style={[styles.pill, isChosen && (isNormal ? styles.normal : styles.abnormal)]}>
          {statusText(isNormal)}
        </Text>
      </OnceTouch>
    );
  }),
);

/** Records the inspection of a waybill's vehicle, before it is loaded or let go. */
@observer
export class VehicleEstimate extends BaseScreen<VehicleEstimateProps> {
  /**
   * Field initialisers run after the base constructor, so the props can be read here. Props that
   * change later do not reach this inspection.
   */
  private readonly inspection = new Inspection(this.props.consignmentId, this.props.typeMode);
  private readonly photos = createRef<PhotoSlots>();

  override fetchData() {
    return this.inspection.loadItems();
  }

  /** Only a truck that passes needs the items to look at. */
  private stepsOf = (verdict: CarEvaluateEnum) => ({
    // Rejecting skips `catchUp`, so it goes ahead even when the items failed to load. Photos that
    // are still waiting stop both verdicts.
    checkParam: async () =>
      !this.photos.current?.isWaiting() && (verdict === CarEvaluateEnum.Reject || this.inspection.questions.catchUp()),
    requestPromise: () => {
      // The check above is asynchronous, so the state is asked once more here; `undefined` goes
      // back without `send` being called.
      if (verdict === CarEvaluateEnum.Adopt && this.inspection.questions.holdsBack()) return undefined;
      this.photos.current?.noteSent();
      return this.inspection.send(verdict);
    },
    dealSuccess: () => {
      this.props.onRefresh?.();
      this.close();
    },
  });

  /**
   * The remark is read inside its own `Observer`, so typing redraws the field and not the whole
   * list. As an arrow function it keeps `this` when handed over as a child.
   */
  private renderRemark = () => (
    <TextField
      multiline
      hasLines
      maxLength={256}
      label={text('manage.veh_83')}
      placeholder={text('manage.veh_92')}
      value={this.inspection.remark}
      onChangeText={(remark) => this.inspection.set({ remark })}
      style={styles.remark}
    />
  );

  renderView() {
    const { inspection } = this;
    return (
      <View style={styles.scene}>
        <NavBar title={titleOf(inspection.carEvaluateType)} />
        <CardColumn>
          <Editable>
            {inspection.evaluateInfo.map((item, index) => (
              <VehicleItem key={index} item={item}>
                <Pills item={item} inspection={inspection} />
              </VehicleItem>
            ))}
            <Section title="manage.veh_68">
              <ImageUploader
                ref={this.photos}
                mode={ModeType.Task}
                isShowTitle={false}
                maxLength={3}
                images={inspection.imgIds}
                onChangeImages={(imgIds: string[]) => inspection.set({ imgIds })}
              />
            </Section>
            <Section title="manage.veh_83">
              <Observer>{this.renderRemark}</Observer>
            </Section>
          </Editable>
        </CardColumn>
        <ButtonBar>
          <FlexButton text={text('manage.veh_97')} {...this.stepsOf(CarEvaluateEnum.Reject)} />
          <FlexButton text={text('manage.veh_101')} type="main" {...this.stepsOf(CarEvaluateEnum.Adopt)} />
        </ButtonBar>
      </View>
    );
  }
}

const styles = StylesUtil.create({
  scene: { flex: 1 },
  touch: { justifyContent: 'center', minHeight: 52 },
  pill: {
    minWidth: 60,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: Colors.edge,
    overflow: 'hidden',
    fontSize: 13,
    lineHeight: 30,
    textAlign: 'center',
    color: Colors.faintText,
  },
  normal: { borderColor: Colors.success, backgroundColor: Colors.success, color: Colors.white },
  abnormal: { borderColor: Colors.warning, backgroundColor: Colors.warning, color: Colors.white },
  remark: { minHeight: 88, marginHorizontal: 12, marginVertical: 6, textAlign: 'left', textAlignVertical: 'top' },
});
