import { atOnce, type Thought } from '@/kit/thinking';

/** Cards as numbers: 3 to 14 are a three to an ace, 16 is a two, 18 and 19 are the jokers. The gaps keep twos and jokers out of sequences. */
export type Hand = number[];
/** The cards of a play, the main ones first: of two plays of the same kind, the one with the higher first number wins. */
export type Play = readonly number[];
/** Possible plays, grouped by the code of their kind. */
type Candidates = readonly (readonly [code: string, plays: readonly Play[]])[];

const value: Readonly<Record<string, number>> = {
  ...Object.fromEntries([3, 4, 5, 6, 7, 8, 9, 10].map((n) => [n, n])),
  J: 11,
  Q: 12,
  K: 13,
  A: 14,
  2: 16,
  X: 18,
  Y: 19,
};
const text: Readonly<Record<number, string>> = {
  ...Object.fromEntries(Object.entries(value).map(([name, number]) => [number, name])),
  18: 'joker',
  19: 'JOKER',
};

/**
 * Kinds of play that may answer each kind: `s` single, `d` pair, `t` triple, `f` four (the bomb), `b` both jokers (the rocket), `…x` a sequence.
 * Leads are tried in the same order.
 */
const ANSWERS: Readonly<Record<string, readonly string[]>> = {
  s: ['s', 'f', 'b'],
  d: ['d', 'f', 'b'],
  t: ['t', 'f', 'b'],
  t1: ['t1', 'f', 'b'],
  t2: ['t2', 'f', 'b'],
  f2: ['f2', 'f', 'b'],
  f4: ['f4', 'f', 'b'],
  f: ['f', 'b'],
  b: [],
  sx: ['sx', 'f', 'b'],
  dx: ['dx', 'f', 'b'],
  tx: ['tx', 'f', 'b'],
  tIx: ['tIx', 'f', 'b'],
  tIIx: ['tIIx', 'f', 'b'],
};
/** The least and the most ranks in a sequence. The code of a sequence begins with the number of its ranks: `5sx`. */
const STEPS: Readonly<Record<string, readonly [least: number, most: number]>> = { sx: [5, 12], dx: [3, 10], tx: [2, 6], tIx: [2, 5], tIIx: [2, 4] };

/** Positions after which a search is given up. */
export const MOST_POSITIONS = 50_000;
/** Positions searched between two pauses. */
const POSITIONS_PER_PAUSE = 64;

const generateKey = (...parts: readonly (Play | string | boolean)[]): string =>
  parts.map((part) => (typeof part === 'object' ? `[${part.join()}]` : String(part))).join('');
const sortFunc = (a: number, b: number): number => a - b;
const split = (code: string): [steps: number, kind: string] => {
  const kind = code.replace(/^\d+/, '');
  return [Number.parseInt(code, 10) || 0, kind];
};
const times = (play: Play, count: number): number[] => play.flatMap((card) => Array<number>(count).fill(card));

/** Returns all ways to choose `count` items. Equal cards aren't merged, so the same choice can occur twice. */
function itertoolsCombinations<T>(list: readonly T[], count: number): T[][] {
  if (count === 0) return [[]];
  return list.flatMap((first, i) => itertoolsCombinations(list.slice(i + 1), count - 1).map((rest) => [first, ...rest]));
}

/** Returns the hand without the cards of a play, or null if one of them is missing. */
function poke_remain(play: Play, hand: Play): Hand | null {
  const rest = [...hand];
  for (const card of play) {
    const at = rest.indexOf(card);
    if (at < 0) return null;
    rest.splice(at, 1);
  }
  return rest;
}

/** Returns card names such as "10JQ2XY" as numbers, or null if one of them isn't a card. */
export function poke_k2v(names: string): Hand | null {
  const cards = (names.match(/10|./g) ?? []).map((name) => value[name] ?? 0);
  return cards.length > 0 && !cards.includes(0) ? cards : null;
}
export const poke_v2k = (play: Play): string => (play.length > 0 ? play.map((card) => text[card]).join('') : 'Pass');

/** Returns the code of a play, found by its length and its equal cards; '' if no play has this length. */
function get_poke_type(play: Play): string {
  /** Whether the cards at these two places, and so all between them, are equal. Places count from 1. */
  const same = (from: number, to: number) => play[from - 1] === play[to - 1];
  const count = play.length;
  switch (count) {
    case 1:
      return 's';
    case 2:
      return same(1, 2) ? 'd' : 'b';
    case 3:
      return 't';
    case 4:
      return same(1, 4) ? 'f' : 't1';
    case 5:
      return same(1, 3) ? 't2' : '5sx';
    case 6:
      if (same(1, 4)) return 'f2';
      if (play[2]! - play[0]! === 1 && play[5]! - play[3]! === 1) return '3dx';
      return same(1, 3) && same(4, 6) ? '2tx' : '6sx';
    case 8:
      if (same(1, 3) && same(4, 6)) return '2tIx';
      if (play[2]! - play[0]! === 1) return '4dx';
      return same(1, 4) ? 'f4' : '8sx';
    case 9:
      return same(1, 3) ? '3tx' : '9sx';
    case 10:
      if (same(1, 3)) return '2tIIx';
      return same(1, 2) ? '5dx' : '10sx';
    case 12:
      if (same(1, 3) && same(4, 6) && same(7, 9)) return same(10, 12) ? '4tx' : '3tIx';
      return same(1, 2) ? '6dx' : '12sx';
    case 7:
    case 11:
      return `${count}sx`;
    case 14:
      return '7dx';
    case 15:
      return same(10, 12) ? '5tx' : '3tIIx';
    case 16:
      return same(1, 3) ? '4tIx' : '8dx';
    case 18:
      return same(1, 3) ? '6tx' : '9dx';
    case 20:
      if (same(13, 15)) return '5tIx';
      return same(1, 3) ? '4tIIx' : '10dx';
    default:
      return '';
  }
}

/** The solver: finds winning plays for two open hands by searching every line of play. Results are kept for later searches. */
export class DouDiZhuBroke {
  /** Positions looked at in this search. */
  countt = 0;
  /** Whether the searching side wins, by position. */
  private readonly g_re_dic = new Map<string, boolean>();
  private readonly g_avail_dic = new Map<string, Candidates>();
  private readonly g_type_value = new Map<string, Play[]>();

  /**
   * Returns the play with which `hand` wins, and the cards left after it. An empty play means that `hand` can't win. The cards left are then the
   * whole hand if passing is allowed, or else none.
   */
  tryPutIn(hand: Hand, other: Hand, table: Play = []): [play: Play, rest: Hand] {
    return atOnce(this.ponder(hand, other, table));
  }
  /** Does the same as `tryPutIn`, with pauses. */
  *ponder(hand: Hand, other: Hand, table: Play = []): Thought<[play: Play, rest: Hand]> {
    for (const cards of [hand, other]) cards.sort(sortFunc);
    try {
      return yield* this.poke_out(table, hand, other, get_poke_type(table));
    } catch (error) {
      console.warn(`tryPutIn err ${this.countt}${error}`);
      return [[], []];
    }
  }
  /** Whether `hand` wins if it passes and the other side leads. */
  *ponderPass(hand: Hand, other: Hand): Thought<boolean> {
    this.countt = 0;
    try {
      return yield* this.poke_next_handle([], other, hand, '', false);
    } catch (error) {
      console.warn(`tryPutIn err ${this.countt}${error}`);
      return false;
    }
  }

  /** Returns the first winning play in the order in which they are tried, and the cards left after it. */
  private *poke_out(table: Play, hand: Hand, other: Hand, code: string): Thought<[play: Play, rest: Hand]> {
    this.countt = 0;
    const plays = this.eligible(table, hand, code);
    const last = plays.find(({ rest }) => rest.length === 0);
    if (last) return [last.play, []];
    for (const { play, rest, code: next } of plays) if (yield* this.poke_next_handle(play, other, rest, next, false)) return [play, rest];
    if (table.length > 0) return [[], hand];
    return [[], []];
  }

  /** Whether the searching side wins if both sides play their best. `bOwn`: the searching side is to move. */
  private *poke_next_handle(table: Play, mover: Hand, waiting: Hand, code: string, bOwn: boolean): Thought<boolean> {
    if (++this.countt > MOST_POSITIONS) throw new Error(' count is big');
    if (this.countt % POSITIONS_PER_PAUSE === 0) yield;
    const key = generateKey(table, mover, waiting, code, bOwn);
    const known = this.g_re_dic.get(key);
    if (known !== undefined) return known;
    const result = yield* this.search(table, mover, waiting, code, bOwn);
    this.g_re_dic.set(key, result);
    return result;
  }
  private *search(table: Play, mover: Hand, waiting: Hand, code: string, bOwn: boolean): Thought<boolean> {
    const plays = this.eligible(table, mover, code);
    if (plays.some(({ rest }) => rest.length === 0)) return bOwn;
    for (const { play, rest, code: next } of plays) if ((yield* this.poke_next_handle(play, waiting, rest, next, !bOwn)) === bOwn) return bOwn;
    // With two players, passing gives the lead away.
    if (table.length > 0 && (yield* this.poke_next_handle([], waiting, mover, '', !bOwn)) === bOwn) return bOwn;
    return !bOwn;
  }

  /** Returns all legal plays, each with the cards left after it. */
  private eligible(table: Play, hand: Hand, code: string): { code: string; play: Play; rest: Hand }[] {
    const candidates = table.length > 0 ? this.get_avail_poke(hand, code) : this.get_all_vail_poke(hand);
    return candidates.flatMap(([next, plays]) =>
      plays
        // A play of another kind can only be a bomb or the rocket here, which needs no higher cards.
        .filter((play) => next !== code || play[0]! > table[0]!)
        .map((play) => ({ code: next, play, rest: poke_remain(play, hand)! })),
    );
  }
  private get_avail_poke(hand: Hand, code: string): Candidates {
    const key = generateKey(hand, code);
    let found = this.g_avail_dic.get(key);
    if (!found) {
      const [, kind] = split(code);
      const answers = ANSWERS[kind];
      if (!answers) throw new Error('error param');
      found = answers.map((answer) => (answer === kind ? code : answer)).flatMap((answer) => this.entry(hand, answer));
      this.g_avail_dic.set(key, found);
    }
    return found;
  }
  private entry(hand: Hand, code: string): Candidates {
    const plays = this.poke_type_value(hand, code);
    return plays.length > 0 ? [[code, plays]] : [];
  }
  /** Returns all possible leads. Bombs come early, because they are listed as answers to singles. */
  private get_all_vail_poke(hand: Hand): Candidates {
    const key = generateKey(hand);
    let found = this.g_avail_dic.get(key);
    if (!found) {
      const kinds = [...new Set(Object.entries(ANSWERS).flatMap(([kind, answers]) => [kind, ...answers]))];
      const codes = kinds.flatMap((kind) => {
        const [least, most] = STEPS[kind] ?? [0, 0];
        return least > 0 ? Array.from({ length: most - least + 1 }, (_, i) => `${least + i}${kind}`) : [kind];
      });
      found = codes.flatMap((code) => this.entry(hand, code));
      this.g_avail_dic.set(key, found);
    }
    return found;
  }

  /** Returns all plays of one kind in a sorted hand. */
  poke_type_value(hand: Hand, code: string): Play[] {
    const key = generateKey(hand, code);
    let plays = this.g_type_value.get(key);
    if (!plays) {
      plays = this.playsOf(hand, code);
      this.g_type_value.set(key, plays);
    }
    return plays;
  }
  private playsOf(hand: Hand, code: string): Play[] {
    const heldBy = (least: number): Hand => [...new Set(hand.filter((card, i) => hand[i + least - 1] === card))];
    const [singles, pairs, triples, quads] = [heldBy(1), heldBy(2), heldBy(3), heldBy(4)];
    const [steps, kind] = split(code);
    /** Returns all sequences of `steps` neighbours among `cards`, with each card `count` times. */
    const runs = (cards: Hand, count: number): number[][] =>
      cards.flatMap((first, i) => (cards[i + steps - 1] === first + steps - 1 ? [times(cards.slice(i, i + steps), count)] : []));
    const without = (main: Play): Hand => poke_remain(main, hand)!;

    switch (kind) {
      case 's':
        return singles.map((card) => [card]);
      case 'd':
        return pairs.map((card) => times([card], 2));
      case 't':
        return triples.map((card) => times([card], 3));
      case 'f':
        return quads.map((card) => times([card], 4));
      case 't1':
        return triples.flatMap((main) => singles.filter((card) => card !== main).map((card) => [main, main, main, card]));
      case 't2':
        return triples.flatMap((main) => pairs.filter((card) => card !== main).map((card) => [main, main, main, card, card]));
      case 'f2':
        return quads.flatMap((main) => itertoolsCombinations(without(times([main], 4)), 2).map((two) => [...times([main], 4), ...two]));
      case 'f4':
        return quads.flatMap((main) =>
          itertoolsCombinations(
            pairs.filter((card) => card !== main),
            2,
          ).map((two) => [...times([main], 4), ...times(two, 2)]),
        );
      case 'b':
        return hand.includes(18) && hand.includes(19) ? [[18, 19]] : [];
      case 'sx':
        return runs(singles, 1);
      case 'dx':
        return runs(pairs, 2);
      case 'tx':
        return runs(triples, 3);
      case 'tIx':
        return runs(triples, 3).flatMap((main) => itertoolsCombinations(without(main), steps).map((wings) => [...main, ...wings]));
      case 'tIIx': {
        const wings = pairs.flatMap((card) => (quads.includes(card) ? [card, card] : [card]));
        return runs(triples, 3).flatMap((main) =>
          itertoolsCombinations(
            wings.filter((card) => !main.includes(card)),
            steps,
          ).map((two) => [...main, ...times(two, 2)]),
        );
      }
      default:
        throw new Error('error param');
    }
  }
}
