/*
 * Checks the card rules, the solver and the table of endings against each other. `read()` builds
 * combinations from names for the tests of the rules. `Plain` tries every choice of cards and is
 * the measure for `DouDiZhuBroke`, first on 300 random small hands, then on each ending of the
 * table. `Plain` works with ranks and the solver with its own numbers, so hands go through
 * `broke()` before the solver gets them.
 */
import { expect, it } from 'vitest';
import { rng } from '#art/gen/svg';
import endingFile from '#content/tables/doudizhu/doudizhu_hopeless_db';
import pokeFile from '#content/tables/doudizhu/poke_db';
import { NodePlatform } from '@/engine/platform/nodePlatform';
import { usePlatform } from '@/engine/platform/platform';
import { atOnce } from '@/kit/thinking';
import { beats, POKER_TYPE, type PokerObj } from './DouDiZhu';
import { DouDiZhuBroke, MOST_POSITIONS, poke_k2v } from './DouDiZhuBroke';
import { DouDiZhuPoker } from './DouDiZhuPoker';
import type { DoudizhuHopelessRow, PokeRow } from './rows';

usePlatform(new NodePlatform());

const pokes = pokeFile.rows as PokeRow[];
const endings = endingFile.rows as DoudizhuHopelessRow[];

/**
 * Only the rank is set, which is enough to read and compare combinations here.
 */
const card = (number: number): DouDiZhuPoker => Object.assign(new DouDiZhuPoker(), { number });

const read = (names: string): PokerObj | null =>
  DouDiZhuPoker.getObjByPokerList(names.split(' ').map((name) => card(DouDiZhuPoker.textToNumber(name)!)));

it.each([
  ['S X', 'sx'],
  ['3 4', undefined],
  ['7 7 7 7', 'four'],
  ['3 3 4 4', undefined],
  ['5 8 5 5', 'threeWithOne'],
  ['9 3 9 3 9', 'threeWithTwo'],
  ['6 6 6 6 S X', 'fourWithTwo'],
  ['6 6 6 6 3 3', undefined],
  ['6 6 6 6 3 3 4 4', 'fourWithTwoPair'],
  ['3 3 3 3 4 4 4 4', undefined],
  ['10 J Q K A', 'oneList'],
  ['J Q K A 2', undefined],
  ['3 3 4 4 5 5', 'twoList'],
  ['K K A A 2 2', undefined],
  ['K K K A A A', 'threeList'],
  ['A A A 2 2 2', undefined],
  ['3 3 3 4 4 4 5 5', 'threeWithOneList'],
  ['3 3 3 4 4 4 S X', 'threeWithOneList'],
  ['3 3 3 4 4 4 5 5 6 6', 'threeWithTwoList'],
  ['3 3 3 4 4 4 5 5 6 6 7', undefined],
  ['3 3 3 3 4 4 4 5', undefined],
])('the cards %s are read as %s', (names, type) => {
  // Cards that form no combination give null, which `?.` turns into the undefined of the table
  // above.
  expect(read(names)?.type).toBe(type);
});

it.each([
  ['9 9 9 3', '8 8 8 K', true],
  ['9 9 9 3 3', '8 8 8 K', false],
  ['4 5 6 7 8 9', '3 4 5 6 7', false],
  ['3 3 3 3', 'S X', false],
  ['3 3 3 3', '3 4 5 6 7', true],
  ['3 3 3 3', '4 4 4 4', false],
  ['S X', '2 2 2 2', true],
  ['2', 'A', true],
])('whether %s beats %s: %s', (fresh, old, bBeats) => {
  expect(beats(read(fresh)!, read(old)!)).toBe(bBeats);
});

interface Lay {
  play: PokerObj;
  rest: number[];
}
/** A plain search to compare the solver with: it tries all choices of cards to the end of the game. */
class Plain {
  /**
   * Holds the legal plays of a hand regardless of the table; `wins()` picks those that beat it.
   */
  private readonly lays = new Map<string, Lay[]>();
  private readonly known = new Map<string, boolean>();

  /**
   * Hands must be sorted, because the keys depend on the order of the cards.
   */
  all(hand: readonly number[]): Lay[] {
    const key = hand.join();
    let found = this.lays.get(key);
    if (!found) {
      const choices = new Map<string, Lay>();
      // Each bit of `choice` stands for one card of the hand: three cards give the choices 1 to 7,
      // and 5 takes the first and the third.
      for (let choice = 1; choice < 1 << hand.length; choice++) {
        const cards = hand.filter((_, i) => choice & (1 << i));
        // Equal ranks make equal choices: from 3 3 5, the choices 1 and 2 both lay one 3 and keep
        // 3 5.
        if (choices.has(cards.join())) continue;
        const play = DouDiZhuPoker.getObjByPokerList(cards.map(card));
        if (play) choices.set(cards.join(), { play, rest: hand.filter((_, i) => !(choice & (1 << i))) });
      }
      found = [...choices.values()];
      this.lays.set(key, found);
    }
    return found;
  }
  /** Whether the side that is to move gets rid of its cards first. */
  wins(mover: readonly number[], other: readonly number[], table: PokerObj | null): boolean {
    // Both hands and the play to beat decide the result completely, so a position reached in
    // another way can reuse it.
    const key = `${mover}|${other}|${table?.type}${table?.poker.map(({ number }) => number)}`;
    let bWins = this.known.get(key);
    if (bWins === undefined) {
      // A play wins if it empties the hand or leaves the other side without a winning answer.
      bWins = this.all(mover).some(({ play, rest }) => (!table || beats(play, table)) && (rest.length === 0 || !this.wins(other, rest, play)));
      // Passing is allowed only when there is something to beat, and the other side then leads
      // freely. A leader must lay cards, so the search always comes to an end.
      bWins ||= table !== null && !this.wins(other, mover, null);
      this.known.set(key, bWins);
    }
    return bWins;
  }
}
/** Returns ranks as numbers of the solver, in which twos and jokers have no neighbours. */
const broke = (hand: readonly number[]): number[] => hand.map((number) => (number === 15 ? 16 : number > 15 ? number + 2 : number));

it('the solver knows the winner of small endings, whether it leads or answers', () => {
  // The fixed seed gives the same hands in each run.
  const chance = rng(7);
  const deck = Array.from({ length: 54 }, (_, i) => pokes[i]!.value);
  for (let round = 0; round < 300; round++) {
    // The lowest rank allowed goes from 13 down to 3 as `round % 11` goes from 0 to 10. Few ranks
    // make pairs and bombs likely even in small hands.
    const few = deck.filter((number) => number >= 17 - 4 - (round % 11));
    // Removes the card it returns, so no card is dealt twice in a round.
    const draw = (): number => few.splice(Math.floor(chance() * few.length), 1)[0]!;
    const size = 2 + (round % 3);
    const [own, other] = [0, 1].map(() => Array.from({ length: size }, draw).sort((a, b) => a - b)) as [number[], number[]];
    const plain = new Plain();
    const solver = new DouDiZhuBroke();
    expect({ own, other, wins: solver.tryPutIn(broke(own), broke(other))[0].length > 0 }).toEqual({ own, other, wins: plain.wins(own, other, null) });

    const lead = [draw()];
    const [play] = solver.tryPutIn(broke(own), broke(other), broke(lead));
    // An empty play is no defeat yet: the side may still win by passing, which `Plain` counts as
    // well.
    const bWins = play.length > 0 || atOnce(solver.ponderPass(broke(own), broke(other)));
    expect({ lead, own, other, wins: bWins }).toEqual({
      lead,
      own,
      other,
      wins: plain.wins(own, other, { type: POKER_TYPE.one, poker: lead.map(card), one: lead.map(card) }),
    });
  }
});
it.each([
  ['33', '4', '', [[3, 3], []]],
  ['35', '4', '', [[5], [3]]],
  ['99993', '4567', '555567', [[9, 9, 9, 9], [3]]],
  ['34', '5', 'XY', [[], [3, 4]]],
])('with %s against %s, and %s on the table, the solver finds the right play', (own, other, table, advice) => {
  // The result is the play and the cards kept. With 3 5 against 4, the 5 has to go first, since
  // the 4 would beat the 3 and win.
  expect(new DouDiZhuBroke().tryPutIn(poke_k2v(own)!, poke_k2v(other)!, poke_k2v(table) ?? [])).toEqual(advice);
});

const mainFirst = ({ poker, list, four, three }: PokerObj): number[] => {
  // The four or the triples go before the cards attached to them, so 3 5 5 5 becomes 5 5 5 3.
  // Cards are compared as objects, so a further card of the same rank is kept.
  const main = list?.flatMap((step) => step.three ?? []) ?? four ?? three ?? [];
  return [...main, ...poker.filter((one) => !main.includes(one))].map(({ number }) => number);
};
/**
 * Looks up each id separately, so a repeated id yields its rank again.
 */
const valuesOf = (ids: readonly number[]): number[] => ids.map((id) => pokes.find((row) => row.id === id)!.value).sort((a, b) => a - b);

it.each(endings.map(({ id, farmerCards, landlordCards }) => [id, valuesOf(farmerCards), valuesOf(landlordCards)] as const))(
  'ending %i is won by one lead only, and not by the lowest card',
  (_id, own, other) => {
    const plain = new Plain();
    // A lead is right if the landlord, who answers it, can't win any more.
    const right = plain.all(own).filter(({ rest, play }) => !plain.wins(other, rest, play));
    expect(right).toHaveLength(1);
    const cards = right[0]!.play.poker.map(({ number }) => number);
    expect(cards).not.toEqual([own[0]]);
    const solver = new DouDiZhuBroke();
    // Sorted before comparing, because only the choice of cards matters. `broke()` keeps ranks in
    // ascending order.
    expect([...solver.tryPutIn(broke(own), broke(other))[0]].sort((a, b) => a - b)).toEqual(broke(cards));
    // Read before the loop below uses the same solver again.
    expect(solver.countt).toBeLessThan(MOST_POSITIONS);
    // The landlord's search stays below the limit too, whatever the farmer leads.
    for (const { play, rest } of plain.all(own)) {
      // The sides are swapped: the landlord's hand comes first, and he answers the farmer's lead.
      solver.tryPutIn(broke(other), broke(rest), broke(mainFirst(play)));
      expect(solver.countt).toBeLessThan(MOST_POSITIONS);
    }
  },
);
