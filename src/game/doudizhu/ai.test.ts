import { expect, it } from 'vitest';
import { POKER_TYPE, type PokerObj, type Seat } from './DouDiZhu';
import { type ComputerSeat, DouDiZhuAI } from './DouDiZhuAI';
import { DouDiZhuPoker } from './DouDiZhuPoker';

const cards = (names: string): DouDiZhuPoker[] =>
  names.split(' ').map((text) => Object.assign(new DouDiZhuPoker(), { text, number: DouDiZhuPoker.textToNumber(text)! }));
const tell = (play: PokerObj): string => (play.type === POKER_TYPE.pass ? 'pass' : play.poker.join(' '));

interface Situation {
  type?: Seat['type'];
  /** `next`: the side of the next player. `nextHolds`: their cards. */
  next?: Seat['type'];
  nextHolds?: string;
  /** `old`: the cards to beat. `by`: the side that played them. */
  old?: string;
  by?: Seat['type'];
  seen?: string;
}
/** Returns the cards that the computer plays from this hand. */
function move(hand: string, { type = 'dizhu', next = 'nongmin', nextHolds = '3 4 5', old, by = 'nongmin', seen }: Situation = {}): string {
  const ai = new DouDiZhuAI();
  const pokers = cards(hand);
  let sent = '';
  const player: ComputerSeat = {
    type,
    pokers,
    next: { type: next, pokers: cards(nextHolds) },
    last: { type: 'nongmin', pokers: cards('3 4 5') },
    classifyObj: ai.getClassifyObj(pokers),
    deleteFromPokerListAndSendByObj: (play) => {
      sent = tell(play);
      return true;
    },
  };
  const table = old ? { ...DouDiZhuPoker.getObjByPokerList(cards(old))!, player: { type: by, pokers: [] } } : null;
  ai.init({ game: { oldPokerList: seen ? [{ type: POKER_TYPE.one, poker: cards(seen) }] : [], deskPokerObj: table }, player });
  if (table) ai.playByObj(table);
  else ai.playByAllType();
  return sent;
}

it.each([
  ['3 4 5 6 7 8', { oneList: '3 4 5 6 7 8' }],
  ['3 4 4 5 6 7', { oneList: '3 4 5 6 7', one: '4' }],
  ['3 3 4 4 5 5 6 7', { twoList: '3 3 4 4 5 5', one: '6 7' }],
  ['3 4 5 6 7 9 10 J Q K', { oneList: '3 4 5 6 7|9 10 J Q K' }],
  ['5 5 5 6 6 6 9 9 9 2 S', { threeList: '5 5 5 6 6 6', three: '9 9 9', poker15: '2', poker16: 'S' }],
])('the computer sorts the hand %s', (hand, sorted) => {
  const found = Object.entries(new DouDiZhuAI().getClassifyObj(cards(hand))).map(([name, groups]): [string, string] => [
    name,
    name.endsWith('List') ? groups.map((run: object) => [run].flat(3).join(' ')).join('|') : groups.flat().join(' '),
  ]);
  expect(Object.fromEntries(found.filter(([, text]) => text))).toEqual(sorted);
});

it.each<[hand: string, situation: Situation, lays: string]>([
  // The computer leads: the combination with the most cards comes first.
  ['3 9 9 K K K', {}, 'K K K 9 9'],
  ['3 K K K', {}, 'K K K 3'],
  ['2 2 2 2', {}, '2 2 2 2'],
  // The other side holds one card: singles come last, the highest first.
  ['3 S X', { nextHolds: '4' }, 'S X'],
  ['3 5 2', { nextHolds: '4' }, '2'],
  ['3 5 9 9', { type: 'nongmin', nextHolds: '4' }, '3'],
  // The computer answers another play.
  ['5 9 9 K', { old: '4 4' }, '9 9'],
  ['5 7 7 7 9 9 9', { old: '8 8 8 3' }, '9 9 9 5'],
  ['4 5 6 7 8 9', { old: '3 4 5 6 7' }, '4 5 6 7 8'],
  ['3 3 3 3 5', { old: 'A' }, '3 3 3 3'],
  ['3 3 3 3 S', { old: 'S X' }, 'pass'],
  ['5 7 7 7', { old: '6 6', nextHolds: '4' }, '7 7'],
  // A farmer leaves the play to the partner, unless the landlord could beat it and win.
  ['5 A A A', { type: 'nongmin', old: '3 3 3' }, 'pass'],
  ['5 K', { type: 'nongmin', next: 'dizhu', nextHolds: '4', old: 'A', seen: '2 2 2 2 S X' }, 'pass'],
  ['5 2', { type: 'nongmin', next: 'dizhu', nextHolds: '4', old: 'A', seen: '2 2 2 S' }, '2'],
])('from %s, in the situation %o, the computer plays %s', (hand, situation, lays) => {
  expect(move(hand, situation)).toBe(lays);
});
