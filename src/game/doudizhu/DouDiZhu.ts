import type { DouDiZhuPoker } from './DouDiZhuPoker';

/** What a card is worth. Suits play no role, and nothing above the ace stands in a sequence. */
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
  /** The bomb. */
  four = 'four',
  fourWithTwo = 'fourWithTwo',
  fourWithTwoPair = 'fourWithTwoPair',
  /** Planes: neighbouring triples, with as many cards or pairs. */
  threeWithOneList = 'threeWithOneList',
  threeWithTwoList = 'threeWithTwoList',
  oneList = 'oneList',
  twoList = 'twoList',
  threeList = 'threeList',
  /** Both jokers: the rocket. */
  sx = 'sx',
}

type Pokers = DouDiZhuPoker[];

/** A step of a sequence. The cards that go with it may lie beside its triple. */
export interface PokerStep {
  one?: Pokers;
  two?: Pokers;
  three?: Pokers;
}

/** Cards that are laid down together. */
export interface PokerObj extends PokerStep {
  type: POKER_TYPE;
  /** All of them. */
  poker: Pokers;
  four?: Pokers;
  sx?: Pokers;
  /** From the lowest step up. */
  list?: PokerStep[];
  /** The player whose cards they were. */
  player?: Seat;
}

/** A player at the table, as far as others have to know: the landlord, or a farmer. */
export interface Seat {
  readonly type: 'dizhu' | 'nongmin';
  /** The player's hand, from the lowest card up. */
  readonly pokers: Pokers;
}
/** What lies on the table. */
export interface Table {
  /** All plays so far, and the latest of them. */
  readonly oldPokerList: readonly PokerObj[];
  readonly deskPokerObj: PokerObj | null;
}

/** By this card a play is told from a higher one; what goes with it never counts. */
export const mainOf = ({ list, four, three, two, one }: PokerObj): number =>
  (list ? (list[0]!.three ?? list[0]!.two ?? list[0]!.one) : (four ?? three ?? two ?? one))?.[0]?.number ?? 0;

/** Whether one of two plays of the same kind is the higher one. */
export const compareTwoObj = (fresh: PokerObj, old: PokerObj): boolean => fresh.list?.length === old.list?.length && mainOf(fresh) > mainOf(old);

export function beats(fresh: PokerObj, old: PokerObj): boolean {
  if (fresh.type === old.type) return compareTwoObj(fresh, old);
  return fresh.type === POKER_TYPE.sx || (fresh.type === POKER_TYPE.four && old.type !== POKER_TYPE.sx);
}
