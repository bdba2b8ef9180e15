/*
 * Sorts a hand of cards into singles, pairs, triples, fours and sequences, and picks from them the
 * play with which a computer player leads or follows. A caller first hands over table and player
 * through `init`, then calls `playByAllType` to lead or `playByObj` to answer a play. Both end in
 * `send`, which gives the chosen cards to the player, or a pass if nothing was found. The choices
 * are read mostly from the player's `classifyObj`, which `getClassifyObj` builds without needing
 * `init`. Only in an emergency, when an opponent is down to one card, are the raw `pokers`
 * searched again.
 */
import { compareTwoObj, mainOf, POCKER_NUMBER, POKER_TYPE, type PokerObj, type PokerStep, type Seat, type Table } from './DouDiZhu';
import { DouDiZhuPoker, type Group, isRun } from './DouDiZhuPoker';

/** Groups of neighbouring ranks. */
type Run = Group[];

/** A sorted hand: the ranks 3 to A in as few plays as possible, and apart from them the twos and jokers (`poker15` to `poker17`). */
export interface ClassifyObj {
  four: Group[];
  three: Group[];
  /**
   * Groups in a list are missing from the plain field beside it. Two neighbouring triples, three
   * neighbouring pairs or five neighbouring singles make a run, so 44 55 66 99 gives one run in
   * `twoList` and leaves 99 in `two`.
   */
  threeList: Run[];
  two: Group[];
  twoList: Run[];
  one: Group[];
  oneList: Run[];
  poker15: DouDiZhuPoker[];
  poker16: DouDiZhuPoker[];
  poker17: DouDiZhuPoker[];
}

export interface ComputerSeat extends Seat {
  readonly next: Seat;
  /**
   * Only the landlord looks at the cards left to `last`. A farmer decides by `next` alone.
   */
  readonly last: Seat;
  /**
   * Has to describe the same cards as `pokers`, because the methods below read both.
   */
  readonly classifyObj: ClassifyObj;
  /**
   * Also receives passes, with an empty `poker`. The result isn't used here.
   */
  deleteFromPokerListAndSendByObj(play: PokerObj): boolean;
}

const numberOf = (group: Group): number => group[0]!.number;
const sortArray = (a: Group, b: Group): number => numberOf(a) - numberOf(b);
const sortList = (a: Run, b: Run): number => sortArray(a[0]!, b[0]!);
/**
 * `one` must be in `from`: for a missing element `indexOf` gives −1, and `splice` would take off
 * the last one instead.
 */
const remove = <T>(from: T[], one: T): void => void from.splice(from.indexOf(one), 1);

/** Splits sorted groups into runs of neighbouring ranks. */
function runsOf(groups: readonly Group[]): Run[] {
  // Needs groups in ascending order, since each is compared only with the end of the latest run:
  // 3, 4, 6 becomes [3, 4] and [6].
  const runs: Run[] = [];
  for (const group of groups) {
    const run = runs.at(-1);
    if (run && numberOf(run.at(-1)!) + 1 === numberOf(group)) run.push(group);
    else runs.push([group]);
  }
  return runs;
}
/** Returns the runs of at least `least` groups, and all other groups. */
function cutRuns(groups: readonly Group[], least: number): [runs: Run[], others: Group[]] {
  const runs = runsOf(groups);
  return [runs.filter(({ length }) => length >= least), runs.filter(({ length }) => length < least).flat()];
}

/**
 * `cards` fills `poker` in the order given, while `parts` names the roles that `mainOf` compares.
 * Both have to hold the same main cards.
 */
const play = (type: POKER_TYPE, parts: Omit<PokerObj, 'type' | 'poker'>, ...cards: readonly Group[]): PokerObj => ({
  type,
  poker: cards.flat(),
  ...parts,
});
const steps = (kind: keyof PokerStep, run: Run): PokerStep[] => run.map((group) => ({ [kind]: group }));

/** The order in which leads are tried: those that get rid of most cards come first. */
const LEADS = [
  POKER_TYPE.threeWithTwoList,
  POKER_TYPE.threeWithOneList,
  POKER_TYPE.threeList,
  POKER_TYPE.twoList,
  POKER_TYPE.oneList,
  POKER_TYPE.threeWithTwo,
  POKER_TYPE.threeWithOne,
  POKER_TYPE.three,
  POKER_TYPE.two,
];
/** Sequences without extra cards, and the groups they consist of. The lists in `ClassifyObj` have the same names. */
const SEQUENCES = { oneList: 'one', twoList: 'two', threeList: 'three' } as const;
const isSequence = (type: POKER_TYPE): type is POKER_TYPE & keyof typeof SEQUENCES => type in SEQUENCES;
const sequence = (type: POKER_TYPE & keyof typeof SEQUENCES, run: Run | undefined): PokerObj | null =>
  run ? play(type, { list: steps(SEQUENCES[type], run) }, ...run) : null;

/** Chooses plays by rules of thumb, where the solver (`DouDiZhuBroke`) finds no win. Farmers help each other against the landlord. */
export class DouDiZhuAI {
  /**
   * Set by `init`, as is `player`. Leading and following fail without them.
   */
  private game!: Table;
  private player!: ComputerSeat;

  init({ game, player }: { game: Table; player: ComputerSeat }): void {
    this.game = game;
    this.player = player;
  }

  // ——— sorting a hand

  getClassifyObj(hand: readonly DouDiZhuPoker[]): ClassifyObj {
    const held = (number: POCKER_NUMBER) => hand.filter((card) => card.number === number);
    // Twos and jokers stay out of the groups, so that no run, pair or triple formed here contains
    // them.
    const groups = DouDiZhuPoker.classify(hand.filter(({ number }) => number <= POCKER_NUMBER.A));
    const [threeList, three] = cutRuns(groups[3], 2);
    const [twoList, two] = cutRuns(groups[2], 3);
    const [oneList, one] = cutRuns(groups[1], 5);
    // The order matters: straights are first formed with the help of pairs, then single cards left
    // over are added at their ends, and only then are runs that touch joined. The first two steps
    // change `one`, `two` and `oneList` in place.
    this.mixStraights(one, two, oneList);
    this.lengthen(one, oneList);
    return {
      four: groups[4],
      three,
      threeList,
      two,
      twoList,
      one,
      oneList: this.join(oneList),
      poker15: held(POCKER_NUMBER.TWO),
      poker16: held(POCKER_NUMBER.KING_SMALL),
      poker17: held(POCKER_NUMBER.KING_BIG),
    };
  }
  /** Forms straights of five that also take cards from pairs. At most three pairs are broken up, because more isn't worth it. */
  private mixStraights(one: Group[], two: Group[], oneList: Run[]): void {
    if (two.length === 0) return;
    // Positions in the two ascending lists. Each pass of the outer loop takes at least one single
    // or pair, so the search ends even if no straight is found.
    let [single, pair] = [0, 0];
    while (single < one.length) {
      const straight: Group[] = [];
      for (;;) {
        // 0 means that the straight is still empty and may begin with whichever rank is lower, be
        // it a single or a pair.
        const wanted = straight.length > 0 ? numberOf(straight.at(-1)!) + 1 : 0;
        const fits = (group: Group | undefined) => group !== undefined && (wanted === 0 || numberOf(group) === wanted);
        const [own, other] = [one[single], two[pair]];
        const bPairFirst = wanted === 0 && own !== undefined && other !== undefined && numberOf(other) < numberOf(own);
        if (fits(own) && !bPairFirst) straight.push(one[single++]!);
        else if (fits(other)) straight.push(two[pair++]!);
        else break;
        // With singles 3, 5, 7 and pairs 44, 66 the straight is 3 4 5 6 7 with two pairs in it,
        // and a single 4 and 6 remain. With four or five pairs among the five, the search goes on
        // until the ranks break off, and nothing is formed.
        if (straight.length === 5 && straight.filter(({ length }) => length === 2).length < 4) {
          this.form(straight, one, two, oneList);
          // `form` has changed both lists, so the old positions no longer fit and the search
          // starts again.
          [single, pair] = [0, 0];
          break;
        }
      }
    }
  }
  private form(straight: readonly Group[], one: Group[], two: Group[], oneList: Run[]): void {
    for (const group of straight) {
      remove(group.length === 2 ? two : one, group);
      // The second card of a broken pair becomes a single and can serve in a later straight.
      if (group.length === 2) one.push([group[1]!]);
    }
    // The remaining cards were added at the end, but `mixStraights` and `lengthen` need ascending
    // ranks.
    one.sort(sortArray);
    oneList.push(straight.map(([card]) => [card!]));
  }
  private lengthen(one: Group[], oneList: readonly Run[]): void {
    // Goes through a copy, because `remove` shortens `one` meanwhile. As ranks ascend, a straight
    // from 3 to 7 can take first the 8 and then the 9.
    for (const group of [...one]) {
      const before = oneList.find((run) => numberOf(run[0]!) - 1 === numberOf(group));
      const after = before ? undefined : oneList.find((run) => numberOf(run.at(-1)!) + 1 === numberOf(group));
      before?.unshift(group);
      after?.push(group);
      if (before || after) remove(one, group);
    }
  }
  private join(oneList: Run[]): Run[] {
    const joined: Run[] = [];
    for (const run of oneList.sort(sortList)) {
      const before = joined.at(-1);
      // 3 to 7 and 8 to Q become one straight of ten cards. Runs that overlap, such as 3 to 7 and
      // 5 to 9, stay apart.
      if (before && numberOf(before.at(-1)!) + 1 === numberOf(run[0]!)) before.push(...run);
      else joined.push(run);
    }
    return joined;
  }

  // ——— leading

  playByAllType(): void {
    const { type, next, last } = this.player;
    const bLastCard = next.pokers.length === 1 || (type === 'dizhu' && last.pokers.length === 1);
    if (!bLastCard) this.playByTypys1();
    // The next player is the partner, who wins with the last card if this single is low enough.
    else if (type === 'nongmin' && next.type === 'nongmin') this.playSmallestOne();
    else this.playByTypys2();
  }
  private playByTypys1(): void {
    // Bombs and the rocket come after the singles, so they are kept as long as there is anything
    // else to lead.
    this.lead([...LEADS, POKER_TYPE.one, POKER_TYPE.four, POKER_TYPE.sx], false);
  }
  /** Leads when an opponent has only one card left: singles come last, and of them the highest first. */
  private playByTypys2(): void {
    this.lead([...LEADS, POKER_TYPE.four, POKER_TYPE.sx, POKER_TYPE.one], true);
  }
  private lead(kinds: readonly POKER_TYPE[], bBig: boolean): void {
    for (const kind of kinds) {
      const found = this.getSmallestObjByType(kind, bBig);
      if (found) {
        this.send(found);
        return;
      }
    }
    // Nothing but four twos is left.
    const twos = this.getSmallestObjByType(POKER_TYPE.four, true);
    // With `bBig` false neither `lowest` nor `lowestSingle` offers four twos, so a hand of just
    // these gets this far.
    if (twos) this.send(twos);
    else this.playSmallestOne();
  }
  private playSmallestOne(): void {
    // The hand mustn't be empty. It is ordered from the lowest card up, so the first one is the
    // lowest, even if it belongs to a group.
    const one = [this.player.pokers[0]!];
    this.send(play(POKER_TYPE.one, { one }, one));
  }
  private send(found: PokerObj | null): void {
    this.player.deleteFromPokerListAndSendByObj(found ?? { type: POKER_TYPE.pass, poker: [] });
  }

  getSmallestObjByType(type: POKER_TYPE, bBig = false): PokerObj | null {
    const { four, three, threeList, two, one, poker15, poker16, poker17 } = this.player.classifyObj;
    /** Returns the lowest group, or else `size` twos if high cards may be played. */
    const lowest = (groups: readonly Group[], size: number) => groups[0] ?? (bBig && poker15.length === size ? poker15 : undefined);
    switch (type) {
      case POKER_TYPE.one: {
        // With `bBig` the highest card goes first, so that an opponent's last card is least likely
        // to beat it. Otherwise 0 lies below all ranks and admits the lowest single.
        const card = bBig ? (poker17[0] ?? poker16[0] ?? poker15[0] ?? one.at(-1)?.[0]) : this.lowestSingle(0);
        return card ? play(type, { one: [card] }, [card]) : null;
      }
      case POKER_TYPE.two: {
        const found = lowest(two, 2);
        return found ? play(type, { two: found }, found) : null;
      }
      case POKER_TYPE.three: {
        const found = lowest(three, 3);
        return found ? play(type, { three: found }, found) : null;
      }
      case POKER_TYPE.threeWithOne: {
        // The same twos can't be both triple and kicker, because `lowest` wants exactly three of
        // them for one and exactly one for the other.
        const [found, kicker] = [lowest(three, 3), lowest(one, 1)];
        return found && kicker ? play(type, { three: found, one: kicker }, found, kicker) : null;
      }
      case POKER_TYPE.threeWithTwo: {
        const [found, kicker] = [lowest(three, 3), lowest(two, 2)];
        return found && kicker ? play(type, { three: found, two: kicker }, found, kicker) : null;
      }
      case POKER_TYPE.four: {
        const found = lowest(four, 4);
        return found ? play(type, { four: found }, found) : null;
      }
      case POKER_TYPE.threeWithOneList:
      case POKER_TYPE.threeWithTwoList: {
        const run = threeList[0];
        // Without a run this slices off nothing, but the next line then returns null anyway. With
        // 444 555 and the singles 7, 9, J the wings are 7 and 9.
        const wings = (type === POKER_TYPE.threeWithOneList ? one : two).slice(0, run?.length);
        return run && wings.length === run.length ? play(type, { list: steps('three', run) }, ...run, ...wings) : null;
      }
      case POKER_TYPE.sx: {
        const sx = [...poker16, ...poker17];
        return sx.length === 2 ? play(type, { sx }, sx) : null;
      }
      default:
        return isSequence(type) ? sequence(type, this.player.classifyObj[type][0]) : null;
    }
  }
  /** Returns the lowest single card above a rank. Four twos and a pair of jokers aren't broken up. */
  private lowestSingle(above: number): DouDiZhuPoker | undefined {
    const { one, poker15, poker16, poker17 } = this.player.classifyObj;
    const twos = poker15.length < 4 ? poker15.slice(0, 1) : [];
    const jokers = poker16.length + poker17.length < 2 ? [...poker16, ...poker17] : [];
    // Ascending as it stands: singles reach up to the ace, then follow a two and a lone joker. The
    // first match is therefore the lowest.
    return [...one.flat(), ...twos, ...jokers].find(({ number }) => number > above);
  }

  // ——— following

  playByObj(old: PokerObj): void {
    this.send(this.answerTo(old));
  }
  private answerTo(old: PokerObj): PokerObj | null {
    const { type, next, last } = this.player;
    if (old.type === POKER_TYPE.sx) return null;
    if (type === 'dizhu') return next.pokers.length === 1 || last.pokers.length === 1 ? this.getByObj4(old) : this.getByObj1(old);
    // Here the partner is next, or the landlord still has several cards, so there is no need for
    // extreme measures.
    if (next.type === type || next.pokers.length > 1) return this.getByObj6(old);
    // The landlord is next and has only one card left.
    if (old.player?.type === 'dizhu') return this.getByObj4(old);
    // The partner made this play. A landlord with one card can beat nothing but a single, so any
    // other play of the partner is left to stand, and so is a single that can't be beaten.
    return old.type === POKER_TYPE.one && !this.isPlayerCanNotGetOne(old) ? this.getByObj5(old) : null;
  }
  private getByObj1(old: PokerObj): PokerObj | null {
    return this.getSmallestObjByObj(old) ?? this.getByBoom(old);
  }
  private getByObj2(old: PokerObj): PokerObj | null {
    // Groups are broken up only when neither a matching play nor a bomb is there.
    return this.getByObj1(old) ?? this.getBySplit(old);
  }
  private getByObj3(old: PokerObj): PokerObj | null {
    return this.getSmallestObjNoBig(old);
  }
  private getByObj4(old: PokerObj): PokerObj | null {
    return old.type === POKER_TYPE.one ? this.getByObj5(old) : this.getByObj2(old);
  }
  private getByObj5(old: PokerObj): PokerObj | null {
    const boom = this.getByBoom(old);
    if (boom) return boom;
    // The last card is the highest. With K as the highest, a 10 is answered by the K, but a two
    // leads to a pass.
    const one = this.player.pokers.slice(-1);
    return one[0]!.number > mainOf(old) ? play(POKER_TYPE.one, { one }, one) : null;
  }
  private getByObj6(old: PokerObj): PokerObj | null {
    // A play without `player` is treated like one of the partner.
    return old.player?.type === 'dizhu' ? this.getByObj1(old) : this.getByObj3(old);
  }

  /** Returns the lowest play of the same kind that beats `old`. Only longer sequences are broken up to form it. */
  getSmallestObjByObj(old: PokerObj): PokerObj | null {
    const { three, threeList, two, one, poker15 } = this.player.classifyObj;
    const above = (groups: readonly Group[]) => groups.find((group) => numberOf(group) > mainOf(old));
    // Twos count as a pair or triple only if exactly that many are held. They are put last because
    // they outrank the groups before them.
    const twosOf = (size: number) => (poker15.length === size ? [poker15] : []);
    const { type } = old;
    switch (type) {
      case POKER_TYPE.one: {
        const card = this.lowestSingle(mainOf(old));
        return card ? play(type, { one: [card] }, [card]) : null;
      }
      case POKER_TYPE.two: {
        const found = above([...two, ...twosOf(2)]);
        return found ? play(type, { two: found }, found) : null;
      }
      case POKER_TYPE.three: {
        const found = above([...three, ...twosOf(3)]);
        return found ? play(type, { three: found }, found) : null;
      }
      case POKER_TYPE.threeWithOne:
      case POKER_TYPE.threeWithTwo:
        return this.withKicker(type, above([...three, ...twosOf(3)]));
      case POKER_TYPE.threeWithOneList:
      case POKER_TYPE.threeWithTwoList: {
        const run = this.windowAbove(old, threeList);
        const wings = (type === POKER_TYPE.threeWithOneList ? one : two).slice(0, run?.length);
        return run && wings.length === run.length ? play(type, { list: steps('three', run) }, ...run, ...wings) : null;
      }
      default:
        // A four, or a four with extra cards, gives null here. `getByObj1` then tries `getByBoom`.
        return isSequence(type) ? sequence(type, this.windowAbove(old, this.player.classifyObj[type])) : null;
    }
  }
  /** Returns the lowest part of a run that has the length of `old` and is higher. */
  private windowAbove(old: PokerObj, runs: readonly Run[]): Run | undefined {
    const count = old.list!.length;
    // A run of 3 to 9 has three windows of five: from 3, 4 and 5. Without `Math.max`, a negative
    // end would count from the back of a shorter run and let in windows that are too short.
    const windows = runs.flatMap((run) => run.slice(0, Math.max(0, run.length - count + 1)).map((_, i) => run.slice(i, i + count)));
    return windows.find((run) => numberOf(run[0]!) > mainOf(old));
  }
  private withKicker(type: POKER_TYPE.threeWithOne | POKER_TYPE.threeWithTwo, three: Group | undefined): PokerObj | null {
    const { one, two } = this.player.classifyObj;
    const kicker = (type === POKER_TYPE.threeWithOne ? one : two)[0];
    if (!three || !kicker) return null;
    return play(type, { three, ...(type === POKER_TYPE.threeWithOne ? { one: kicker } : { two: kicker }) }, three, kicker);
  }

  /** Returns a cheap play that beats the partner's, or null: no twos, jokers, sequences or bombs. */
  getSmallestObjNoBig(old: PokerObj): PokerObj | null {
    const { three, two, one } = this.player.classifyObj;
    const above = (groups: readonly Group[]) => groups.find((group) => numberOf(group) > mainOf(old));
    // The lowest triple that is high enough counts only up to the king. Against the partner's QQQ,
    // KKK is played but AAA is held back.
    const cheap = () => [above(three)].find((group) => group && numberOf(group) <= POCKER_NUMBER.K);
    switch (old.type) {
      case POKER_TYPE.one: {
        const found = above(one);
        return found ? play(old.type, { one: found }, found) : null;
      }
      case POKER_TYPE.two: {
        const found = above(two);
        return found ? play(old.type, { two: found }, found) : null;
      }
      case POKER_TYPE.three: {
        const found = cheap();
        return found ? play(old.type, { three: found }, found) : null;
      }
      case POKER_TYPE.threeWithOne:
      case POKER_TYPE.threeWithTwo:
        return this.withKicker(old.type, cheap());
      default:
        return null;
    }
  }

  getByBoom(old: PokerObj): PokerObj | null {
    if (old.type === POKER_TYPE.sx) return null;
    const { four, poker15 } = this.player.classifyObj;
    const booms = [...four, ...(poker15.length === 4 ? [poker15] : [])].map((group) => play(POKER_TYPE.four, { four: group }, group));
    // Fours ascend, with the twos last. Against a pair, 5555 is taken before JJJJ. Against 8888
    // only JJJJ will do. The rocket is used if no four is enough.
    return booms.find((boom) => old.type !== POKER_TYPE.four || compareTwoObj(boom, old)) ?? this.getSmallestObjByType(POKER_TYPE.sx);
  }

  /** Returns a play for which groups are broken up. Used when an opponent has only one card left. */
  getBySplit(old: PokerObj): PokerObj | null {
    // Groups the whole hand anew, twos and jokers included, so cards bound in runs are available
    // again. Fours can be left out: `getByObj2` would already have played one as a bomb against
    // the kinds handled below.
    const { 1: ones, 2: twos, 3: threes } = DouDiZhuPoker.classify([...this.player.pokers]);
    const above = (groups: readonly Group[]) => groups.find((group) => numberOf(group) > mainOf(old));
    const { type } = old;
    switch (type) {
      case POKER_TYPE.two: {
        const found = twos.length > 0 ? above(twos) : above(threes)?.slice(0, 2);
        return found ? play(type, { two: found }, found) : null;
      }
      case POKER_TYPE.threeWithOne: {
        const three = above(threes);
        // With 777 99 and no single, 555 3 is answered by 777 9. A single is preferred, then a
        // card of the lowest pair, then one of the highest other triple.
        const one = (ones[0] ?? twos[0] ?? threes.filter((group) => group !== three).at(-1))?.slice(0, 1);
        return three && one ? play(type, { three, one }, three, one) : null;
      }
      case POKER_TYPE.threeWithTwo: {
        const three = above(threes);
        const two = (twos[0] ?? threes.filter((group) => group !== three).at(-1))?.slice(0, 2);
        return three && two ? play(type, { three, two }, three, two) : null;
      }
      case POKER_TYPE.threeWithOneList:
      case POKER_TYPE.threeWithTwoList: {
        const run = this.firstRunAbove(old, threes);
        if (!run) return null;
        const others = threes.filter((group) => !run.includes(group));
        const bPairs = type === POKER_TYPE.threeWithTwoList;
        // For single wings all remaining groups are taken apart into cards: 9 and JJ give 9, J, J,
        // and the run 666 777 takes the first two, 9 and J.
        const wings = bPairs ? [...twos, ...others.map((group) => group.slice(0, 2))] : [ones, twos, others].flat(2).map((card) => [card]);
        if (wings.length < run.length) return null;
        const list = run.map((three, i): PokerStep => ({ three, [bPairs ? 'two' : 'one']: wings[i]! }));
        return play(type, { list }, ...run.flatMap((three, i) => [three, wings[i]!]));
      }
      default:
        return isSequence(type) ? sequence(type, this.firstRunAbove(old, { oneList: ones, twoList: twos, threeList: threes }[type])) : null;
    }
  }
  private firstRunAbove(old: PokerObj, groups: readonly Group[]): Run | undefined {
    const count = old.list!.length;
    // Slices near the end are shorter than `count` and drop out. For five cards above a straight
    // from 3, the ranks 3 to 8 give 4 to 8.
    return groups.map((_, i) => groups.slice(i, i + count)).find((run) => run.length === count && numberOf(run[0]!) > mainOf(old) && isRun(run));
  }

  /** Whether all cards above this single have been seen, so that no player can beat it. */
  private isPlayerCanNotGetOne(old: PokerObj): boolean {
    const { oldPokerList, deskPokerObj } = this.game;
    // The set counts a card once, even if the play on the desk is also in the list of plays. The
    // player's own cards count as seen, since the landlord can't hold them.
    const seen = new Set([...oldPokerList.flatMap(({ poker }) => poker), ...(deskPokerObj?.poker ?? []), ...this.player.pokers]);
    const higher = [...seen].filter(({ number }) => number > mainOf(old)).length;
    const jokers = Math.min(2, POCKER_NUMBER.KING_BIG - mainOf(old));
    // Above a king there must be ten: four aces, four twos and two jokers. Above the small joker
    // it is one, and above the big one none, so the result is then true.
    return higher === jokers + 4 * Math.max(0, POCKER_NUMBER.TWO - mainOf(old));
  }
}
