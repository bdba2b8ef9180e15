import type { DouDiZhuPoker } from './DouDiZhuPoker';

/** The rank of a card. Suits don't count, and only ranks up to the ace can be part of a sequence. */
export enum POCKER_NUMBER {
  THREE = 3,
  FOUR,
  FIVE,
  SIX,
  SEVEN,
  EIGHT,
  NINE,
  TEN,
  J,
  Q,
  K,
  A,
  TWO,
  KING_SMALL,
  KING_BIG,
}

export enum POKER_TYPE {
  pass = 'pass',
  one = 'one',
  two = 'two',
  three = 'three',
  threeWithOne = 'threeWithOne',
  threeWithTwo = 'threeWithTwo',
  /** Four equal cards: the bomb. */
  four = 'four',
  fourWithTwo = 'fourWithTwo',
  fourWithTwoPair = 'fourWithTwoPair',
  /** `threeWithOneList`, `threeWithTwoList`: neighbouring triples ("planes"), with as many single cards or pairs. */
  threeWithOneList = 'threeWithOneList',
  threeWithTwoList = 'threeWithTwoList',
  oneList = 'oneList',
  twoList = 'twoList',
  threeList = 'threeList',
  /** Both jokers: the rocket. */
  sx = 'sx',
}

type Pokers = DouDiZhuPoker[];

/** One rank of a sequence: a card, a pair or a triple. Beside a triple may stand the card or pair that is played with it. */
export interface PokerStep {
  one?: Pokers;
  two?: Pokers;
  three?: Pokers;
}

/** Cards that are laid down together. */
export interface PokerObj extends PokerStep {
  type: POKER_TYPE;
  /** All cards of the play. */
  poker: Pokers;
  four?: Pokers;
  sx?: Pokers;
  /** The ranks of a sequence, the lowest first. */
  list?: PokerStep[];
  /** The player who made the play. */
  player?: Seat;
}

/** What others know of a player: the landlord (`dizhu`) or a farmer (`nongmin`). */
export interface Seat {
  readonly type: 'dizhu' | 'nongmin';
  /** The player's hand, from the lowest card up. */
  readonly pokers: Pokers;
}
export interface Table {
  /** `oldPokerList`: all plays so far, passes too. `deskPokerObj`: the latest one that wasn't a pass. */
  readonly oldPokerList: readonly PokerObj[];
  readonly deskPokerObj: PokerObj | null;
}

/** Returns the rank by which two plays are compared. Cards that are played along with a triple or a four never count. */
export const mainOf = ({ list, four, three, two, one }: PokerObj): number =>
  (list ? (list[0]!.three ?? list[0]!.two ?? list[0]!.one) : (four ?? three ?? two ?? one))?.[0]?.number ?? 0;

/** Whether `fresh` is higher than `old`, a play of the same kind. Sequences must have the same length. */
export const compareTwoObj = (fresh: PokerObj, old: PokerObj): boolean => fresh.list?.length === old.list?.length && mainOf(fresh) > mainOf(old);

export function beats(fresh: PokerObj, old: PokerObj): boolean {
  if (fresh.type === old.type) return compareTwoObj(fresh, old);
  return fresh.type === POKER_TYPE.sx || (fresh.type === POKER_TYPE.four && old.type !== POKER_TYPE.sx);
}
