import { observer } from 'mobx-react';
import { Fragment, type ReactNode } from 'react';
import { View } from 'react-native';
import { NoData } from 'kiv-app-basic-module/CommonListNotices';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { BaseScreen } from '../BaseScreen';
import { SubmitButton, type SubmitButtonProps } from '../buttons/SubmitButton';
import { CommonRow } from '../form/CommonRow';
import { NavBar } from '../NavBar';
import type { PageSection, PageSectionKind, PageSections } from './PageSection';
import { PageSearchBar } from './PageSearchBar';
import { TabPagedList, type PagedList, type PagedListHandle } from './TabPagedList';
import { TabView } from './TabView';

interface CommonPageProps {
  data: readonly PageSection[];
}

/** A page described as data: its sections, one under the other. */
@observer
export class CommonPage extends BaseScreen<CommonPageProps, { index?: number }> {
  override state: { index?: number } = {};
  private readonly lists = new Set<PagedListHandle>();

  /** Loads the page's list anew, or that of every tab that has been shown. */
  onRefresh = () => this.lists.forEach((list) => list.onRefresh());
  search = (text: string) => this.lists.forEach((list) => list.search(text));
  private lookAgain = () => this.lists.forEach((list) => list.lookAgain());

  private hold = (list: PagedListHandle) => {
    this.lists.add(list);
    return () => void this.lists.delete(list);
  };

  private drawList = ({ key: _, ...list }: PagedList & { key?: string }) => (
    <TabPagedList {...list} ref={this.hold} onRowChange={this.lookAgain} />
  );

  private readonly sections: { readonly [Kind in PageSectionKind]: (section: PageSections[Kind]) => ReactNode } = {
    nav: (section) => <NavBar {...section} />,

    tab: ({ routes, firstIndex = 0 }) => (
      <View style={styles.tabs}>
        {routes.length === 0 ? (
          <NoData />
        ) : (
          <TabView
            routes={routes}
            index={this.state.index ?? firstIndex}
            onIndexChange={(index) => this.setState({ index })}
            renderScene={this.drawList}
          />
        )}
      </View>
    ),

    search: ({ onSearch = this.search }) => <PageSearchBar search={onSearch} />,

    list: this.drawList,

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
        dealCatch={this.markRefusal}
      />
    ),

    base: ({ view }) => view(),
    custom: ({ view }) => view(),
  };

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

/** Stands clear of the lower edge. */
const PageButton = (props: SubmitButtonProps) => <SubmitButton {...props} style={styles.button} />;

const styles = StylesUtil.create({
  fill: { flex: 1 },
  tabs: { flex: 1, marginTop: 6 },
  button: { marginTop: 20, marginBottom: 12 },
});
