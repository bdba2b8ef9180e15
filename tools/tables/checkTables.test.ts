import { expect, it } from 'vitest';
import type { WayIn } from '#content/wayIn';
import type { TableHome, Tables } from '@/cfg';
import { AD_EVENT_DB_ID, COP_DB_ID, ITEM_REASON_DB_ID, PARTICLE_DB_ID } from '@/cfgIds';
import { ItemConst } from '@/zvframework/ItemConst';
import { checkNames } from './checkNames';
import { checkTables } from './checkTables';
import { checkThings } from './checkThings';
import { openWays } from './openWays';
import { COMMON, gather, readChecks, readTables, type Source } from './readTables';

it('the content has no faults', async () => {
  const [sources, checks] = [await readTables(), await readChecks()];
  expect([...checkTables(sources, checks), ...checkThings(sources, checks), ...checkNames(sources)]).toEqual([]);
});

const source = (file: string, name: string, home: TableHome, ...rows: object[]): Source => ({ file, name, home, rows });
const bread = source('bread.ts', 'item_template_db', 'common', { id: 1, icon: 'icon/bread' });

it.each<[what: string, sources: Source[], complaints: string[]]>([
  [
    'an id that stands twice',
    [bread, source('buns.ts', 'item_template_db', 'common', { id: 1 })],
    ['buns.ts: item_template_db 1 stands in bread.ts already'],
  ],
  [
    "a role's table that hides the common one",
    [bread, source('buns.ts', 'item_template_db', 'slot2', { id: 2 })],
    ["buns.ts: item_template_db is common in bread.ts, and a role's table would hide it"],
  ],
  ['an id for each slot', [source('a.ts', 'weather_db', 'slot1', { id: 1 }), source('b.ts', 'weather_db', 'slot2', { id: 1 })], []],
  [
    'an icon that nobody draws, deep in a list',
    [source('shop.ts', 'npc_shop_db', 'common', { id: 4, dialogParam: [['包子', 'icon/bnu']] })],
    ['shop.ts: npc_shop_db 4: dialogParam names the icon bnu, which nobody draws'],
  ],
  [
    'a face that nobody has',
    [source('talk.ts', 'story_db', 'common', { id: 5, iconHead: 'portrait/NPCTony/smlie' })],
    [
      'talk.ts: story_db 5: iconHead shows portrait/NPCTony/smlie, whom nobody draws: people stand in art/people/cast.ts, their faces in portraits.ts',
    ],
  ],
  [
    'an item that only the other slot has',
    [source('one.ts', 'item_template_db', 'slot1', { id: 1 }), source('box.ts', 'gift_package_db', 'slots', { id: 7, items: [[1, 5]] })],
    ['box.ts: gift_package_db 7: items[].0 names 1, which is not in item_template_db'],
  ],
])('the check of rows complains about %s', (_what, sources, complaints) => {
  expect(checkTables(sources, [{ gift_package_db: { 'items[].0': 'item_template_db' } }])).toEqual(complaints);
});

const eats = (id: number) => source('food.ts', 'food_db', 'common', { id });
const sells = (itemId: number) => source('shop.ts', 'npc_shop_db', 'common', { id: 4, itemId });
const takes = (...list: [number, number][]) => source('offers.ts', 'fix_NPC_option_db', 'common', { id: 5, effects: [{ do: 'items', list }] });
it.each<[what: string, sources: Source[], complaints: RegExp[]]>([
  ['bread that nobody sells', [eats(1)], [/can't be got/]],
  ['bread that nobody can eat', [sells(1)], [/good for nothing/]],
  ['bread that is sold and eaten', [sells(1), eats(1)], []],
  ['bread that an option swaps for money', [sells(1), takes([1, -2], [2, 5])], []],
  ['bread that somebody waits for', [sells(1), source('wish.ts', 'small_wish_db', 'slot1', { id: 6, when: 'DAY>3&&ITEM(1)>0' })], []],
])('the check of items looks at %s', (_what, sources, complaints) => {
  const found = checkThings([bread, ...sources], [{ food_db: { wants: ['id'] }, npc_shop_db: { gives: ['itemId'] } }]);
  expect(found).toEqual(complaints.map((complaint) => expect.stringMatching(complaint)));
});

it('a task that waits for a deed that is never reported is a fault', () => {
  const told = ['MSG_MOVE_A_BRICK', 'MSG_FINISH_DRIVING_TEST3', 'MSG_COUNT_CLOUDS'].map((exeMsg, i) => ({ id: i + 1, exeMsg }));
  const about = checkNames([source('tasks.ts', 'base_task_db', 'common', ...told)]).filter((complaint) => complaint.startsWith('tasks wait'));
  expect(about).toEqual([expect.stringContaining('MSG_COUNT_CLOUDS')]);
});

const ways = (...found: WayIn[]) =>
  openWays(
    found.map((way, i) => ({ file: `${i}.ts`, found: way })),
    [],
  );
const xin = {
  speakers: { xin: ['辛师傅', 'NPCXin'] },
  talk: [[90, 'NPCXin', ['早。', '晚。'], ['nap']]],
  offers: { nap: { id: 7, name: '打个盹' } },
} as const;

it('a second offer with the same name is a fault, because everybody would offer it in place of the first', () => {
  const faults = ways(xin, { offers: { nap: { id: 8, name: '打个盹' } } }).flatMap(({ faults = [] }) => faults);
  expect(faults).toEqual([expect.stringContaining('"nap" is also the name of another offer')]);
});

it('a person says and offers what all features together give them', () => {
  const snack = { talk: [[90, '', [], ['eat']]], moments: [[90, 'FULL<25', '饿了？']], offers: { eat: { id: 8, name: '吃一口' } } } as const;
  const sources = ways(xin, snack);
  expect(sources.flatMap(({ faults = [] }) => faults)).toEqual([]);
  const { story_db, fix_NPC_option_condition_db: greetings } = gather(sources, COMMON);
  expect(Object.values(story_db!)).toMatchObject(['早。', '晚。', '饿了？'].map((conversation) => ({ talker: '辛师傅', conversation })));
  expect(Object.values(greetings!)).toMatchObject(['', '', 'FULL<25'].map((Condition) => ({ npcId: 90, Condition, option: [7, 8] })));
});

it.each<[what: string, way: WayIn, fault: string]>([
  ['an offer that nobody has', { ...xin, offers: {} }, '0.ts: 90 offers "nap", which stands in nobody\'s offers'],
  ['somebody without a name', { ...xin, speakers: {} }, '0.ts: NPCXin says "早。" and has no name: add him to speakers'],
  [
    'words of a stranger',
    { moments: [[91, '', '谁？']] },
    '0.ts: "谁？" is said by 91, who has no words in talk: give him a portrait and a line there',
  ],
  ['the thanks of a stranger', { thanks: [[7, 'xin/smile', '好。']] }, '0.ts: xin/smile says thanks and has no name: add him to speakers'],
])('a fault names the file with %s', (_what, way, fault) => {
  expect(checkTables(ways(way), [])).toContain(fault);
});

it.each<[table: keyof Tables, ids: object]>([
  ['cop_db', COP_DB_ID],
  ['ad_event_db', AD_EVENT_DB_ID],
  ['particle_db', PARTICLE_DB_ID],
  ['item_reason_db', ITEM_REASON_DB_ID],
])('%s has a row for every id that code names', async (table, ids) => {
  const rows = gather(await readTables(), ['common'])[table] ?? {};
  expect(Object.values(ids).filter((id) => !(id in rows))).toEqual([]);
});

it('every item that code names exists', async () => {
  const items = gather(await readTables(), ['common']).item_template_db ?? {};
  const named = Object.entries(ItemConst).filter(([name]) => name.startsWith('ITEM_ID_'));
  expect(named.filter(([, id]) => !(id in items))).toEqual([]);
});
