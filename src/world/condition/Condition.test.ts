import { beforeEach, expect, it, vi } from 'vitest';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { NodePlatform } from '@/engine/platform/nodePlatform';
import { usePlatform } from '@/engine/platform/platform';
import { MapData } from '@/world/MapData';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { Condition } from './Condition';
import { EXPRESSION } from './EXPRESSION';

usePlatform(new NodePlatform({ files: {} }));
EXPRESSION.addTerms({ LEVEL: () => 3, SUM: (a, b) => Number(a) + Number(b), NIGHT: () => true });

it.each([
  ['', true],
  ['LEVEL>2', true],
  ['LEVEL>=3&&LEVEL<3', false],
  // "&&" binds first, brackets before everything.
  ['LEVEL==3||LEVEL==4&&LEVEL==5', true],
  ['[LEVEL==3||LEVEL==4]&&LEVEL==5', false],
  ['LEVEL==5||[LEVEL==4||LEVEL==3]&&[LEVEL>1||LEVEL>2]', true],
  ['[LEVEL==3&&LEVEL>1]', true],
  ['SUM(1,2)==3', true],
  ['SUM(1, 2)==3', false],
  ['NIGHT()==1', true],
  // A condition has at most one sum. "-" is looked for before "+", wherever they stand.
  ['10-2-3==8', true],
  ['3>-1', true],
  ['7%4==3', true],
  ['weather==rain', true],
  ['LEVEL=3', false],
  // An unknown name.
  ['LEVLE<9', false],
  ['LEVLE!=9', true],
  // A bare value holds if it is 0 or less.
  ['LEVEL', false],
  ['RANDOM(1,1)==1&&RANDOM(2,2)==2', true],
])('"%s" is %s', (text, answer) => {
  // For any other name this gives undefined, so LEVEL still comes from the terms. Both sides of
  // "weather==rain" are looked up as names and both give "rain".
  const weather = (name: string) => (name === 'weather' || name === 'rain' ? 'rain' : undefined);
  expect(Condition.tryAnalysisCondition(text, weather)).toBe(answer);
});

it('draws a random number again at each check, and a broken row stops no other', () => {
  // A third of the draws hold. If the first answer were kept, all 60 would be equal; by chance
  // that happens about once in 10^10 runs.
  const drawn = new Set(Array.from({ length: 60 }, () => Condition.tryAnalysisCondition('RANDOM(1,3)==2')));
  expect(drawn.size).toBe(2);
  expect(() => Condition.tryAnalysisCondition('RANDOM(1, 2)>0')).toThrow('RANDOM(1, 2)>0 条件配置错误: 随机数格式错误');
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  // The minus sign doesn't fit the expected digits, so each check throws again inside, but the
  // same row and text are logged only once.
  expect([1, 2, 3].map(() => Condition.holds('RANDOM(-1,2)>0', 'npc 7'))).toEqual([false, false, false]);
  expect(error).toHaveBeenCalledTimes(1);
  error.mockRestore();
});

const done: unknown[][] = [];
const note =
  (name: string) =>
  (...values: unknown[]) =>
    void done.push([name, ...values]);
const bag: Record<number, number> = {};

beforeEach(() => {
  done.length = 0;
  Condition.commands.set('lottery', note('lottery'));
  Object.assign(game, {
    mgrPlayerState: { addStateByType: note('body') },
    mgrTip: { addGotItemTip: note('tip') },
    mgrBag: {
      getItemAmount: (id: number) => bag[id] ?? 0,
      addItemAmount: (id: number, amount: number, reason: string) => {
        done.push(['item', id, amount, reason]);
        // Item 404 keeps its amount, which is how a refusal is noticed: the amounts before and
        // after are compared.
        if (id !== 404) bag[id] = (bag[id] ?? 0) + amount;
      },
    },
  });
  MapData.pathPointDatas = { [MapData.mapId]: { NPCHotel: { x: 5, y: 6 } } };
});

it.each([
  [
    'fe+5;;mo-100',
    [
      ['body', 1, 5],
      ['item', 2, -100, ITEM_REASON_DB_ID.eaten],
    ],
  ],
  ['fu+x;he-2.5', [['body', 3, -2.5]]],
  ['lottery:1', [['lottery', '1']]],
  [
    'addItem:1001',
    [
      ['item', 1001, 1, ''],
      ['tip', 1001, 1],
    ],
  ],
  // An item that the bag refuses isn't announced.
  ['addItem:404', [['item', 404, 1, '']]],
  ['goto:NPCHotel;goto:nowhere', [['walk', { x: 5, y: 6 }]]],
])('"$effects" changes the player\'s items and walks as written', (effects, expected) => {
  const owner = {};
  MsgHandler.registerListeners(owner, { MSG_MOVE_TO_POS: note('walk') });
  Condition.useEffect(effects, ITEM_REASON_DB_ID.eaten);
  // Otherwise this row's listener would also note the walks of later rows.
  MsgHandler.removeListeners(owner);
  expect(done).toEqual(expected);
});
