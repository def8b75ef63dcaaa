import { observer } from 'mobx-react';
import { createRef, Fragment, type ReactNode } from 'react';
import { View } from 'react-native';
import { CommonList } from 'kiv-app-basic-module/CommonList';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { useInsets } from '@/platform/insets';
import { BaseScreen } from '../BaseScreen';
import { SubmitButton, type SubmitButtonProps } from '../buttons/SubmitButton';
import { CommonRow } from '../form/CommonRow';
import { NavBar } from '../NavBar';
import type { PageRoute, PageSection, PageSectionKind, PageSections } from './PageSection';
import { PageSearchBar } from './PageSearchBar';
import { TabPagedList } from './TabPagedList';
import { TabView } from './TabView';

interface CommonPageProps {
  data: readonly PageSection[];
}

/** A page described as data: its sections, one under the other. */
@observer
export class CommonPage extends BaseScreen<CommonPageProps, { index: number }> {
  override state = { index: 0 };
  private readonly list = createRef<CommonList<object>>();

  /** Loads the page's list anew. */
  onRefresh = () => this.list.current?.onRefresh();
  search = (text: string) => this.list.current?.search(text);

  private readonly sections: { readonly [Kind in PageSectionKind]: (section: PageSections[Kind]) => ReactNode } = {
    nav: (section) => <NavBar {...section} />,

    tab: ({ routes }) => (
      <View style={styles.tabs}>
        <TabView
          routes={routes}
          index={this.state.index}
          onIndexChange={(index) => this.setState({ index })}
          renderScene={this.tabPage}
        />
      </View>
    ),

    search: ({ onSearch = this.search }) => <PageSearchBar search={onSearch} />,

    list: ({ requestApi, renderItem, onSearch, ...look }) => (
      <CommonList<object>
        {...look}
        ref={this.list}
        search={onSearch}
        onFetch={({ queryKey, page, successCallback, failureCallback, startTime, endTime }) =>
          requestApi(queryKey, page, successCallback, failureCallback, startTime, endTime)
        }
        renderItem={({ item, index }) => renderItem(item as never, index)}
      />
    ),

    row: ({ data, valueChangedHandler }) => (
      <CommonRow
        ref={this.generateFormRef}
        array={data}
        valueChangedHandler={valueChangedHandler}
        formContainerType="ScrollView"
        containerStyle={styles.fill}
      />
    ),

    btn: ({ text, isCanRequest, ...request }) => (
      <PageButton
        {...request}
        buttonText={text}
        checkParam={() => this.commonRowRef?.checkParam() ?? false}
        isCanRequest={isCanRequest && (async (next) => (await isCanRequest(next)) && next())}
        dealCatch={(reason) => this.commonRowRef?.dealCatch(reason)}
      />
    ),

    base: ({ view }) => view(),
    custom: ({ view }) => view(),
  };

  private tabPage = (route: PageRoute) => (
    <TabPagedList<object, PageRoute>
      sourceData={route}
      requestApi={(page, queryKey, ...rest) => route.requestApi(route as never, queryKey, page, ...rest)}
      renderItem={(record, index) => route.renderItem(record as never, index)}
    />
  );

  override renderView() {
    return (
      <View style={styles.fill}>
        {this.props.data.map((section, index) => {
          const [kind, record] = Object.entries(section)[0] ?? [];
          if (kind === undefined || !Object.hasOwn(this.sections, kind)) return null;
          // The table pairs each kind with its own drawing, which the type of a looked-up entry can't say.
          const drawKind = this.sections[kind as PageSectionKind] as (record: unknown) => ReactNode;
          return <Fragment key={index}>{drawKind(record)}</Fragment>;
        })}
      </View>
    );
  }
}

/** Stands clear of the lower edge, and of the home indicator. */
const PageButton = (props: SubmitButtonProps) => (
  <View style={{ paddingBottom: useInsets().bottom }}>
    <SubmitButton {...props} style={styles.button} />
  </View>
);

const styles = StylesUtil.create({
  fill: { flex: 1 },
  tabs: { flex: 1, marginTop: 6 },
  button: { marginTop: 20, marginBottom: 12 },
});
