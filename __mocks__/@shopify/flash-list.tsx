import { Fragment, useImperativeHandle, type ReactElement, type Ref } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';

interface Props extends ScrollViewProps {
  data: readonly unknown[];
  renderItem: (row: { item: unknown; index: number }) => ReactElement;
  ItemSeparatorComponent: () => ReactElement;
  ListHeaderComponent?: ReactElement;
  ListFooterComponent?: ReactElement;
  ListEmptyComponent?: ReactElement;
  ref?: Ref<unknown>;
}

/** In tests a list draws all of its rows at once: there is no screen to measure. Each place is recycled. */
export function FlashList({ data, renderItem, ItemSeparatorComponent, ref, ...rest }: Props) {
  useImperativeHandle(ref, () => ({ scrollToIndex: () => Promise.resolve(), scrollToOffset: () => {} }));
  return (
    <ScrollView {...rest}>
      {rest.ListHeaderComponent}
      {data.length === 0 && rest.ListEmptyComponent}
      {data.map((item, index) => (
        <Fragment key={index}>
          {index > 0 && <ItemSeparatorComponent />}
          {renderItem({ item, index })}
        </Fragment>
      ))}
      {rest.ListFooterComponent}
    </ScrollView>
  );
}
