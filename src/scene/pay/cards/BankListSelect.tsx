/*
 * Lets the user pick a bank from a list grouped by letter, and hands the choice to the listener of
 * the scene that opened this one. The groups are flattened once into a single array of letters and
 * banks. Positions in that array drive everything else: the pinned letters, the precomputed layout
 * and the jumps from the index at the edge.
 */
import { createRef } from 'react';
import { FlatList, Text, View } from 'react-native';
import { OnceTouch, Touch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { BaseScreen } from '@/components/BaseScreen';
import { NavBar } from '@/components/NavBar';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { px2dp } from '@/platform/screen';
import { bankLetterGroups, type Bank } from './banks';

interface BankListSelectProps {
  listener?: (bank: Bank) => void;
}

declare module '@/platform/router' {
  interface SceneProps {
    BankListSelect: BankListSelectProps;
  }
}

/** A letter, or a bank below it. */
type Line = string | Bank;

/**
 * Both the styles and layoutOf take their heights from here. If a line were drawn at another
 * height than layoutOf reckons with, every jump below it would miss by the difference.
 */
const HEIGHTS = { letter: 30, bank: 50 };

/**
 * A group A with two banks and a group B with one become [A, bank, bank, B, bank].
 */
const lines = bankLetterGroups.flatMap(({ sortLetters, data }): Line[] => [sortLetters, ...data]);
/**
 * In that example the result is [0, 3]. indexOf finds the first match, so a letter may head one
 * group only.
 */
const letterIndices = bankLetterGroups.map(({ sortLetters }) => lines.indexOf(sortLetters));

/**
 * A string is a letter and anything else counts as a bank, also the undefined of an index past the
 * end. In the example above B begins after 30 + 50 + 50, each scaled by px2dp before it is added.
 */
const heightOf = (line: Line | undefined) => px2dp(typeof line === 'string' ? HEIGHTS.letter : HEIGHTS.bank);

/** Known beforehand, so that the index can lead to lines that have not been drawn yet. */
const layoutOf = (_: unknown, index: number) => ({
  index,
  length: heightOf(lines[index]),
  offset: lines.slice(0, index).reduce((sum, line) => sum + heightOf(line), 0),
});

/** The choice of a bank, with an index of letters at the edge. */
export class BankListSelect extends BaseScreen<BankListSelectProps> {
  /**
   * Its current is null until the FlatList is mounted, hence the optional call in the index.
   */
  private readonly list = createRef<FlatList<Line>>();

  /**
   * The listener hears of the bank before the scene closes. Without a listener the press just
   * closes it.
   */
  private choose(bank: Bank) {
    this.props.listener?.(bank);
    this.close();
  }

  /**
   * A field and not a method, so that FlatList gets the same function at each render and `this`
   * stays bound.
   */
  private renderLine = ({ item }: { item: Line }) =>
    typeof item === 'string' ? (
      <View style={styles.letter}>
        <Text role="heading" style={styles.letterText}>
          {item}
        </Text>
      </View>
    ) : (
      <OnceTouch style={styles.bank} onPress={() => this.choose(item)}>
        <Text style={styles.name}>{item.name}</Text>
      </OnceTouch>
    );

  override renderView() {
    return (
      <>
        <NavBar title={text('pay.cho_56')} />
        <View style={styles.body}>
          <FlatList
            ref={this.list}
            data={lines}
            renderItem={this.renderLine}
            keyExtractor={(line) => (typeof line === 'string' ? line : line.BankNo)}
            getItemLayout={layoutOf}
            stickyHeaderIndices={letterIndices}
            initialNumToRender={20}
            // Android loses pinned letters that it has clipped.
            removeClippedSubviews={false}
            showsVerticalScrollIndicator={false}
          />
          <View style={styles.index}>
            {bankLetterGroups.map(({ sortLetters }) => (
              <Touch
                key={sortLetters}
                role="button"
                style={styles.indexKey}
                onPress={() => this.list.current?.scrollToIndex({ index: lines.indexOf(sortLetters) })}
              >
                <Text style={styles.indexText}>{sortLetters}</Text>
              </Touch>
            ))}
          </View>
        </View>
      </>
    );
  }
}

const styles = StylesUtil.create({
  body: { flex: 1, backgroundColor: Colors.card },
  letter: { height: HEIGHTS.letter, justifyContent: 'center', paddingHorizontal: 16, backgroundColor: Colors.page },
  letterText: { fontSize: 13, fontWeight: '600', color: Colors.faintText },
  bank: {
    height: HEIGHTS.bank,
    justifyContent: 'center',
    marginLeft: 16,
    borderBottomWidth: 1,
    borderColor: Colors.line,
  },
  name: { fontSize: 16, color: Colors.text },
  index: { position: 'absolute', top: 8, right: 0, bottom: 8, justifyContent: 'center' },
  indexKey: { flex: 1, maxHeight: 30, width: 44, alignItems: 'center', justifyContent: 'center' },
  indexText: { fontSize: 13, fontWeight: '600', color: Colors.theme },
});
