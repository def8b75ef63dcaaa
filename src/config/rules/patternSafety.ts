/**
 * Some patterns can match a text in so many ways that a phone hangs while it tries them all: ^(a+)+$ needs only thirty
 * letters. Such a pattern shows in the graph of its characters, where one text leads round a loop on two ways.
 */

/** A piece of a pattern: the characters that it can begin and end with. */
interface Piece {
  canBeEmpty: boolean;
  first: readonly number[];
  last: readonly number[];
}

const nothing: Piece = { canBeEmpty: true, first: [], last: [] };

/** Nothing leads into what follows it. */
const textStart: Piece = { ...nothing, canBeEmpty: false };

const REPETITION = /([*+?]|\{(\d+)(,?)(\d*)\})\??/y;
const GROUP_START = /\((\?(?::|=|!|<=|<!|<[^>]+>))?/y;
const ANCHOR = /\^|\$|\\[bB]/y;
const BACK_REFERENCE = /\\(?:([1-9]\d*)|k<([^>]+)>)/y;
const CHARACTER = /\\(u\{\w+\}|u\w{4}|x\w{2}|c\w|[pP]\{[^}]+\}|[^])|\[(\\[^]|[^\]\\])*\]|[^]/y;

/** Exact counts up to this one are written out; longer ones count as a loop. */
const WRITTEN_OUT = 40;
/** An open loop counts as one that can end in this many ways. */
const OPEN_LOOP = 500;
/** Back references can make a short pattern endless. */
const MOST_CHARACTERS = 2000;
/** Loops that share a text multiply their ways. Two open ones do no harm; three of two hundred begin to. */
const HARMLESS_WAYS = 5_000_000;

class PatternGraph {
  /** What each character of the pattern stands for, as it is written there. */
  readonly characters: string[] = [];
  /** The characters that can follow each one; twice when two ways lead there. */
  readonly next: number[][] = [];
  /** In how many ways the loop can end that each one stands in. */
  readonly ways: number[] = [];
  /** Those that a back reference can mean, in their order. */
  private readonly groups: { start: number; name?: string; isOpen: boolean }[] = [];
  private at = 0;

  /** The pattern compiles, so its syntax is sound. */
  constructor(
    private readonly source: string,
    private readonly isMultiline: boolean,
  ) {
    this.choice();
  }

  private take(syntax: RegExp): RegExpExecArray | null {
    syntax.lastIndex = this.at;
    const found = syntax.exec(this.source);
    if (found) this.at = syntax.lastIndex;
    return found;
  }

  private choice(): Piece {
    let all = this.sequence();
    while (this.take(/\|/y)) {
      const other = this.sequence();
      all = {
        canBeEmpty: all.canBeEmpty || other.canBeEmpty,
        first: [...all.first, ...other.first],
        last: [...all.last, ...other.last],
      };
    }
    return all;
  }

  private sequence(): Piece {
    let whole = nothing;
    while (this.at < this.source.length && !/[|)]/.test(this.source[this.at]!)) {
      whole = this.join(whole, this.repeated());
    }
    return whole;
  }

  private join(left: Piece, right: Piece): Piece {
    this.link(left.last, right.first);
    return {
      canBeEmpty: left.canBeEmpty && right.canBeEmpty,
      first: left.canBeEmpty ? [...left.first, ...right.first] : left.first,
      last: right.canBeEmpty ? [...left.last, ...right.last] : right.last,
    };
  }

  private link(from: readonly number[], to: readonly number[]) {
    for (const character of from) this.next[character]!.push(...to);
  }

  private repeated(): Piece {
    const before = this.characters.length;
    const piece = this.single();
    const found = this.take(REPETITION);
    if (!found) return piece;
    const [, sign, least, comma, most] = found;
    const min = sign === '+' ? 1 : Number(least ?? 0);
    const max = sign === '?' ? 1 : least && !comma ? min : Number(most || Infinity);
    const isOne = this.characters.length === before + 1 && !piece.canBeEmpty;
    if (isOne && min === max && min <= WRITTEN_OUT) {
      let whole = min === 0 ? nothing : piece;
      for (let count = 1; count < min; count++) whole = this.join(whole, this.character(this.characters[before]!));
      return whole;
    }
    if (max === 1 && min === 0) for (const character of piece.first) this.ways[character]! *= 2;
    if (max > 1) {
      this.link(piece.last, piece.first);
      // Rounds that take nothing can stand anywhere among those that must be.
      if (piece.canBeEmpty && 2 ** min > OPEN_LOOP) this.link(piece.last, piece.first);
      for (let inner = before; inner < this.ways.length; inner++) {
        this.ways[inner] = Math.min(this.ways[inner]! * (max - min + 1), OPEN_LOOP);
      }
    }
    return { ...piece, canBeEmpty: piece.canBeEmpty || min === 0 };
  }

  private single(): Piece {
    if (!this.isMultiline && this.take(/\^/y)) return textStart;
    if (this.take(ANCHOR)) return nothing;
    const reference = this.take(BACK_REFERENCE);
    if (reference) return this.repeatGroup(reference);
    const start = this.take(GROUP_START);
    if (!start) return this.character(this.take(CHARACTER)![0]);
    const name = /<(\w+)>/.exec(start[0])?.[1];
    const isNumbered = start[0] === '(' || name;
    const known = this.groups.find((group) => group.start === this.at);
    const group = known ?? { start: this.at, name, isOpen: true };
    if (isNumbered && !known) this.groups.push(group);
    const piece = this.choice();
    group.isOpen = false;
    this.at++;
    // A look-ahead takes no characters; its own loops are in the graph all the same.
    return /[=!]$/.test(start[0]) ? nothing : piece;
  }

  /** What a back reference takes is one of the texts that its group can take. */
  private repeatGroup([, number, name]: RegExpExecArray): Piece {
    const group = number ? this.groups[Number(number) - 1] : this.groups.find((one) => one.name === name);
    if (!group) throw new Error('A reference to what follows cannot be judged');
    if (group.isOpen) return nothing;
    const { at } = this;
    this.at = group.start;
    const piece = this.choice();
    this.at = at;
    return piece;
  }

  private character(source: string): Piece {
    const index = this.characters.push(source) - 1;
    if (index > MOST_CHARACTERS) throw new Error('Too long to be judged');
    this.next.push([]);
    this.ways.push(1);
    return { canBeEmpty: false, first: [index], last: [index] };
  }
}

/** All that can be reached from each character. */
const reach = (next: readonly (readonly number[])[]) =>
  next.map((followers) => {
    const reached = new Set(followers);
    for (const character of reached) next[character]!.forEach((follower) => reached.add(follower));
    return reached;
  });

/** Whether one text can lead from the character back to it on two ways. */
function isAmbiguousLoop(
  start: number,
  next: readonly (readonly number[])[],
  reached: readonly Set<number>[],
  share: (a: number, b: number) => boolean,
): boolean {
  const leadsBack = (character: number) => character === start || reached[character]!.has(start);
  const seen = new Set<string>();
  const open: [a: number, b: number, isSplit: boolean][] = [[start, start, false]];
  for (const [a, b, isSplit] of open) {
    for (const [i, nextA] of next[a]!.entries()) {
      for (const [j, nextB] of next[b]!.entries()) {
        if (!leadsBack(nextA) || !leadsBack(nextB) || !share(nextA, nextB)) continue;
        const splits = isSplit || nextA !== nextB || (a === b && i !== j);
        if (splits && nextA === start && nextB === start) return true;
        const key = `${nextA} ${nextB} ${splits}`;
        if (seen.has(key)) continue;
        seen.add(key);
        open.push([nextA, nextB, splits]);
      }
    }
  }
  return false;
}

/** The most ways in which loops, one behind the other, can divide the same text among them. */
function countDivisions({ next, ways }: PatternGraph, accepted: readonly ReadonlySet<string>[]): number {
  const reached = reach(next);
  // What may be left out divides a text with its neighbours, too.
  const loops = [...next.keys()].filter((character) => reached[character]!.has(character) || ways[character]! > 1);
  const hands = (from: number, to: number) => {
    const common = [...accepted[from]!].filter((sample) => accepted[to]!.has(sample));
    const canPass = (character: number) => common.some((sample) => accepted[character]!.has(sample));
    if (reached[to]!.has(from) || common.length === 0) return false;
    const passed = new Set(next[from]!.filter(canPass));
    for (const character of passed) next[character]!.filter(canPass).forEach((follower) => passed.add(follower));
    return passed.has(to);
  };
  const most = new Map<number, number>();
  const chainFrom = (loop: number): number => {
    const known = most.get(loop);
    if (known) return known;
    const count = ways[loop]! * Math.max(1, ...loops.filter((other) => hands(loop, other)).map(chainFrom));
    most.set(loop, count);
    return count;
  };
  return Math.max(0, ...loops.map(chainFrom));
}

/** Whether a pattern answers quickly on every text, however long. */
export function isQuick({ source, flags }: RegExp): boolean {
  let graph: PatternGraph;
  try {
    // A pattern is tried at every place, as if anything stood before it.
    graph = new PatternGraph(`[^]*(?:${source})`, flags.includes('m'));
  } catch {
    return false;
  }
  const { characters, next } = graph;
  // Two classes share a character when they share one of those at their borders.
  const samples = [
    ...new Set([...source, ...'aZ5_ -\n中é'].flatMap(aroundCharacter).concat(escapedCharacters(source))),
  ];
  const accepted = characters.map((character) => {
    const test = new RegExp(`^${character}$`, flags.replace(/[gy]/g, ''));
    return new Set(samples.filter((sample) => test.test(sample)));
  });
  const share = (a: number, b: number) => a === b || [...accepted[a]!].some((sample) => accepted[b]!.has(sample));
  const reached = reach(next);
  const hasAmbiguousLoop = next.some(
    (_, start) => reached[start]!.has(start) && isAmbiguousLoop(start, next, reached, share),
  );
  return !hasAmbiguousLoop && countDivisions(graph, accepted) <= HARMLESS_WAYS;
}

const aroundCharacter = (character: string) =>
  [-1, 0, 1].map((step) => String.fromCharCode(character.charCodeAt(0) + step));

const escapedCharacters = (source: string) =>
  [...source.matchAll(/\\(?:u|x)(\w{4}|\w{2})/g)].flatMap(([, code]) =>
    aroundCharacter(String.fromCharCode(parseInt(code!, 16))),
  );
