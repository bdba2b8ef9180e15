/*
 * Models one card both as data for the rules and as a small tree of nodes on the table. `init`
 * must come first, since it loads the card's row and builds its nodes. The static side turns a
 * loose selection into a play: `classify` sorts and groups the cards by rank, and
 * `getObjByPokerList` matches the group sizes against the known kinds. The instance side selects,
 * moves and finally destroys the nodes, while the rank stays readable so that a cleared play can
 * still be compared.
 */
import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import type { Rect } from '@/engine/geometry';
import { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { POCKER_NUMBER, POKER_TYPE, type PokerObj, type PokerStep } from './DouDiZhu';
import type { PokeRow } from './rows';

/** Size of a card in design units. */
export const CARD = { width: 88, height: 120 } as const;
const RAISED = 20;
const SELECT_TIME = 0.2;
const [TOUCHED, UNTOUCHED] = [0xc8c8c8, 0xffffff];

/**
 * The joker letters differ from those of the solver: here `X` is KING_BIG, but `poke_k2v` reads
 * `X` as 18, the lower joker.
 */
const texts: Readonly<Record<number, string>> = {
  ...Object.fromEntries([3, 4, 5, 6, 7, 8, 9, 10].map((n) => [n, String(n)])),
  [POCKER_NUMBER.J]: 'J',
  [POCKER_NUMBER.Q]: 'Q',
  [POCKER_NUMBER.K]: 'K',
  [POCKER_NUMBER.A]: 'A',
  [POCKER_NUMBER.TWO]: '2',
  [POCKER_NUMBER.KING_SMALL]: 'S',
  [POCKER_NUMBER.KING_BIG]: 'X',
};
const otherTexts: Readonly<Record<string, number>> = {
  0: 10,
  T: 10,
  11: POCKER_NUMBER.J,
  12: POCKER_NUMBER.Q,
  13: POCKER_NUMBER.K,
  1: POCKER_NUMBER.A,
};
/**
 * Keys are upper case because `textToNumber` converts its input first: `t` becomes `T`, which
 * gives 10.
 */
const numbers = new Map([...Object.entries(texts).map(([value, text]) => [text, Number(value)] as const), ...Object.entries(otherTexts)]);

/** Cards of one rank. */
export type Group = DouDiZhuPoker[];

/** Whether the ranks follow each other without a gap, none of them above the ace. */
export const isRun = (groups: readonly Group[]): boolean =>
  groups.every(([card], i) => card!.number === groups[0]![0]!.number + i) && groups.at(-1)![0]!.number <= POCKER_NUMBER.A;

/** One card, with its picture on the table. */
export class DouDiZhuPoker {
  cardId = 0;
  dbData!: PokeRow;
  /**
   * Rank for sorting and for the rules, taken from `dbData.value`. The solver is given
   * `dbData.brokeValue` instead.
   */
  number = 0;
  text = '';
  bSelect = false;
  nodeRoot: Node | null = null;
  nodeSpr: Node | null = null;
  nodeSelect: Node | null = null;
  /**
   * Reused by every `getTouchRect` call, so a returned area changes with the next call on the same
   * card.
   */
  private readonly touchRect: Rect = { x: 0, y: 0, width: 0, height: 0 };

  static numberToText(value: number): string | undefined {
    return texts[value];
  }
  static textToNumber(text: string): number | undefined {
    return numbers.get(text.toUpperCase());
  }
  static pokerListToString(list: readonly DouDiZhuPoker[]): string {
    return list.join('');
  }
  static sortFunction(a: DouDiZhuPoker, b: DouDiZhuPoker): number {
    return a.number - b.number;
  }
  /** Sorts the cards, and puts those of one value together: singles, pairs, triples and quads, each from the lowest up. */
  static classify(list: DouDiZhuPoker[]): Record<1 | 2 | 3 | 4, Group[]> {
    const groups: Record<1 | 2 | 3 | 4, Group[]> = { 1: [], 2: [], 3: [], 4: [] };
    list.sort(DouDiZhuPoker.sortFunction);
    // `to` ends one past the group, which is where the next one starts: 3, 3, 5 gives the slice 0
    // to 2 as a pair, then 2 to 3 as a single.
    for (let from = 0, to = 1; from < list.length; from = to++) {
      while (list[to]?.number === list[from]!.number) to++;
      // A rank may occur four times at most; a fifth card would find no list here and throw.
      groups[(to - from) as 1 | 2 | 3 | 4].push(list.slice(from, to));
    }
    return groups;
  }

  /** Returns the play that these cards form, or null if they form none. Sorts the cards. */
  static getObjByPokerList(poker: DouDiZhuPoker[]): PokerObj | null {
    if (poker.length === 0) return { type: POKER_TYPE.pass, poker };
    const { 1: ones, 2: twos, 3: threes, 4: fours } = DouDiZhuPoker.classify(poker);
    const play = (type: POKER_TYPE, parts: Partial<PokerObj>): PokerObj => ({ type, poker, ...parts });
    // Each of these may be undefined, so use one only after `holds` has confirmed its group.
    const [one, two, three, four] = [ones[0]!, twos[0]!, threes[0]!, fours[0]!];
    /** Whether the cards are exactly this many singles, pairs, triples and quads. */
    const holds = (...amounts: number[]) => [ones, twos, threes, fours].every(({ length }, i) => length === (amounts[i] ?? 0));

    if (holds(1)) return play(POKER_TYPE.one, { one });
    if (holds(0, 1)) return play(POKER_TYPE.two, { two });
    // The singles are sorted and differ, so testing the lower one is enough, as long as only
    // KING_BIG ranks above KING_SMALL.
    if (holds(2) && one[0]!.number === POCKER_NUMBER.KING_SMALL) return play(POKER_TYPE.sx, { sx: poker });
    if (holds(0, 0, 1)) return play(POKER_TYPE.three, { three });
    if (holds(1, 0, 1)) return play(POKER_TYPE.threeWithOne, { three, one });
    if (holds(0, 1, 1)) return play(POKER_TYPE.threeWithTwo, { three, two });
    if (holds(0, 0, 0, 1)) return play(POKER_TYPE.four, { four });
    // The two extra cards must differ: 444455 counts as a quad and a pair, matches nothing and
    // gives null, although the solver offers it.
    if (holds(2, 0, 0, 1)) return play(POKER_TYPE.fourWithTwo, { four });
    if (holds(0, 2, 0, 1)) return play(POKER_TYPE.fourWithTwoPair, { four });

    // Only the main groups go into `list`; extra cards are found in `poker` alone.
    const steps = (kind: keyof PokerStep, groups: readonly Group[]) => ({ list: groups.map((group): PokerStep => ({ [kind]: group })) });
    const planes = threes.length;
    // The count is checked first because `isRun` fails on an empty list.
    if (planes >= 2 && isRun(threes)) {
      // Only the total counts here, so the extra cards may be a pair: 33344455 has two triples and
      // 8 cards.
      if (poker.length === 4 * planes) return play(POKER_TYPE.threeWithOneList, steps('three', threes));
      if (holds(0, planes, planes)) return play(POKER_TYPE.threeWithTwoList, steps('three', threes));
      if (holds(0, 0, planes)) return play(POKER_TYPE.threeList, steps('three', threes));
    }
    if (ones.length >= 5 && holds(ones.length) && isRun(ones)) return play(POKER_TYPE.oneList, steps('one', ones));
    if (twos.length >= 3 && holds(0, twos.length) && isRun(twos)) return play(POKER_TYPE.twoList, steps('two', twos));
    return null;
  }

  init({ parent, id }: { parent: Node; id: number }): this {
    this.cardId = id;
    this.dbData = cfg.get_poke_db(id)!;
    this.number = this.dbData.value;
    this.text = DouDiZhuPoker.numberToText(this.number) ?? '';
    this.bSelect = false;
    this.nodeRoot = parent.addChild(new Node(String(id)));
    this.nodeSpr = this.nodeRoot.addChild(picture(this.dbData.spr, CARD));
    this.nodeSpr.name = `spr${id}`;
    return this;
  }
  toString(): string {
    return this.text;
  }

  setTouched(bTouched: boolean): void {
    for (const node of [this.nodeSpr, this.nodeSelect]) if (node) node.color = bTouched ? TOUCHED : UNTOUCHED;
  }
  doSelect(): void {
    if (this.bSelect || !this.nodeRoot) return;
    this.bSelect = true;
    // The frame is made at the first selection, then only hidden and shown again.
    if (!this.nodeSelect) {
      this.nodeSelect = this.nodeRoot.addChild(picture('poke/cardSelect', CARD));
      this.nodeSelect.name = `select${this.cardId}`;
    }
    this.nodeSelect.active = true;
    this.rise(RAISED);
  }
  doNoSelect(): void {
    if (!this.bSelect) return;
    this.bSelect = false;
    if (this.nodeSelect) this.nodeSelect.active = false;
    this.rise(0);
  }
  doSelectInvert(): void {
    if (this.bSelect) this.doNoSelect();
    else this.doSelect();
  }
  private rise(y: number): void {
    if (this.nodeRoot) tween(this.nodeRoot).to(SELECT_TIME, { y }, ease.quadOut).start();
  }

  /** Returns the area in which a touch means this card. `next`: the card that covers a part of it. */
  getTouchRect(next?: DouDiZhuPoker): Rect {
    const { x, y } = this.nodeRoot!;
    // A covered card reacts only on its visible strip: at x 60, with the next card at 90, the area
    // starts at 16 and is 30 wide.
    return Object.assign(this.touchRect, {
      x: x - CARD.width / 2,
      y: y / 2 - CARD.height / 2,
      width: next ? next.nodeRoot!.x - x : CARD.width,
      height: CARD.height + y,
    });
  }

  /** Removes the card from the table. */
  destoyNodes(): void {
    this.nodeRoot?.destroy();
    // With the references gone, selecting, moving or destroying the card again does nothing.
    this.nodeRoot = this.nodeSpr = this.nodeSelect = null;
  }
  /** Moves the card from the hand to the played cards. */
  addToNewNode(node: Node): void {
    if (!this.nodeRoot) return;
    // A movement still running would pull the card towards a place meant for the hand.
    stopTweens(this.nodeRoot);
    node.addChild(this.nodeRoot);
    this.nodeRoot.setPosition(0, 0);
    if (this.nodeSelect) this.nodeSelect.active = false;
    this.setTouched(false);
  }
}
