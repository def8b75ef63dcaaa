import { useLayoutEffect, useRef, useState, type ComponentType, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CommonList } from 'kiv-app-basic-module/CommonList';
import type { PageRequest } from 'kiv-app-basic-module/CommonListController';
import { text } from '@/i18n/TranslateFactory';
import { BaseScreen } from '../BaseScreen';
import { NavBar } from '../NavBar';

type PageArguments<Row> = [
  successCallback: PageRequest<Row>['successCallback'],
  failureCallback: PageRequest<Row>['failureCallback'],
  startTime: string,
  endTime: string,
];

/** What a scene offers to choose from, and how. */
export interface SelectData<Row extends object> {
  title: string;
  /** A button at the right of the navigation bar. */
  rightTitle?: string | false;
  rightPress?: () => unknown;
  requestApi(page: number, queryKey: string, ...rest: PageArguments<Row>): unknown;
  /** A press on what it draws hands the row back and closes the scene. */
  renderItem(row: { item: Row; index: number }): ReactNode;
}

/** What a wrapped screen is given beside the properties of its scene. */
export interface SelectHost<Row extends object> {
  /** Called once, while the screen is being made. */
  initData(data: SelectData<Row>): void;
  /** Loads the list anew. */
  onRefresh(): void;
}

/** A screen that draws nothing itself. */
export class EmptyScreen<Props = object, State = object> extends BaseScreen<Props, State> {
  override renderView(): ReactNode {
    return null;
  }
}

type Host = SelectHost<object>;

/** Makes a scene of a screen that says what there is to choose: a searchable list below a navigation bar. */
export const SelectComponent = <Props extends Host>(Screen: ComponentType<Props>) =>
  function SelectScene(props: Omit<Props, keyof Host>) {
    const [data, setData] = useState<SelectData<object>>();
    const received = useRef<SelectData<object>>(undefined);
    const list = useRef<CommonList<object>>(null);
    const host: Host = {
      initData: (given) => void (received.current = given),
      onRefresh: () => list.current?.onRefresh(),
    };
    // It arrives while this is being drawn, too early to be drawn itself.
    useLayoutEffect(() => setData(received.current), []);
    return (
      <View style={styles.scene}>
        <NavBar title={data?.title} rightTitle={data?.rightTitle || undefined} onRight={data?.rightPress} />
        <Screen {...({ ...host, ...props } as Props)} />
        {data && (
          <CommonList<object>
            ref={list}
            isShowSearch
            placeholder={text('manage.inv_36')}
            onFetch={({ page, queryKey, successCallback, failureCallback, startTime, endTime }) =>
              data.requestApi(page, queryKey, successCallback, failureCallback, startTime, endTime)
            }
            renderItem={(row) => data.renderItem(row)}
          />
        )}
      </View>
    );
  };

const styles = StyleSheet.create({ scene: { flex: 1 } });
