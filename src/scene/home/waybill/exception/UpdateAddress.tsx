/*
 * Lets the user move one end of a waybill, with the region row and the map kept in step through
 * one AddressChange. Choosing a region updates that object and posts the region to the map;
 * picking a place on the map updates it too, and the row reads its value from there. The save
 * button is given the check, the request and onSaved, which tells the opener and closes the
 * screen.
 */
import { createRef } from 'react';
import { View } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { BaseScreen } from '@/components/BaseScreen';
import { ButtonBar } from '@/components/buttons/ButtonBar';
import { FlexButton } from '@/components/buttons/FlexButton';
import { CommonRow } from '@/components/form/CommonRow';
import { row } from '@/components/form/row';
import { PlaceMap } from '@/components/map/PlaceMap';
import { NavBar } from '@/components/NavBar';
import type { PageHandle } from '@/components/web/page';
import { text } from '@/i18n/TranslateFactory';
import { Tools } from '@/stores/certification/Tools';
import { AddressChange, type AddressedWaybill } from './AddressChange';

interface UpdateAddressProps {
  /** The address of the unloading; else that of the loading. */
  isReceive?: boolean;
  /**
   * Supplies the area and address texts from the start; region ids and coordinates come only with
   * fetchData.
   */
  info: AddressedWaybill;
  /** Told when the address has been changed. */
  update?: () => unknown;
}

declare module '@/platform/router' {
  interface SceneProps {
    UpdateAddress: UpdateAddressProps;
  }
}

/** Gives a waybill another place of loading or unloading: its region from a list, its point from the map. */
export class UpdateAddress extends BaseScreen<UpdateAddressProps> {
  /**
   * Built once from the first props, so a later change of info or isReceive doesn't reach it.
   */
  private readonly change = new AddressChange(this.props.info, this.props.isReceive ?? false);
  private readonly map = createRef<PageHandle>();

  /**
   * Does nothing while the map has no handle yet. That is why onLoad calls it as well: a region
   * known before the page was ready is posted then.
   */
  private showRegion = () => this.map.current?.postMessage(this.change.regionOnMap);

  private readonly rows = [
    row('pickerAddr', {
      label: 'source.souu8',
      placeholder: 'source.souu9',
      // A function, so that the row gets the current region each time it asks, including one set
      // by a place on the map.
      value: () => Tools.addrArray(this.change.values.areaName),
      onChange: (region) => {
        // Must come before showRegion, which reads the region back from the change.
        this.change.chooseRegion(region);
        this.showRegion();
      },
    }),
  ];

  override fetchData() {
    return this.change.getAddressInfo();
  }

  /**
   * Runs as the button's dealResponse, after the request. The opener is told before this screen
   * closes.
   */
  private onSaved = () => {
    this.props.update?.();
    this.close();
  };

  override renderView() {
    // The title is put together from three texts, and the middle one names the end being changed.
    const end = text(this.props.isReceive ? 'source.upd_274' : 'source.upd_274_1');
    return (
      <View style={styles.screen}>
        <NavBar title={text('source.upd_274_2') + end + text('source.upd_274_3')} />
        <CommonRow array={this.rows} />
        <PlaceMap ref={this.map} onLoad={this.showRegion} onPlace={(place) => this.change.choosePlace(place)} />
        <ButtonBar>
          <FlexButton
            type="main"
            text={text('source.upd_289')}
            checkParam={() => this.change.checkParam()}
            requestPromise={() => this.change.submit()}
            dealResponse={this.onSaved}
          />
        </ButtonBar>
      </View>
    );
  }
}

const styles = StylesUtil.create({ screen: { flex: 1 } });
