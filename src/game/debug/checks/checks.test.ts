/*
 * Tests the table checks in two ways. The tables of lives 1 and 2 are checked through the debug
 * dialog and must give no fault, while small made-up tables go through check and must give exactly
 * the expected lines. Both ways read the lines from said, which the spy on console.error fills.
 * The list outlives a single test, so the first way empties it before the tap and the second when
 * it takes the lines out.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { newGame } from '@/headless';
import { game } from '@/zvframework/game';
import { mgrDebug } from '../mgrDebug';
import type { Row } from './check';
import { checkTables } from './checkTables';

const said: string[] = [];
/**
 * Runs the checks over the given tables and returns the lines they reported. A table that isn't
 * given counts as empty, so a case names just the tables it needs.
 */
const check = (tables: Record<string, Row[]>): string[] => {
  const rows = (table: string) => tables[table] ?? [];
  // Ids are compared strictly here, so a case must write them as the same type on both sides,
  // unlike in the reader for the played game.
  checkTables({ rows, row: (table, id) => rows(table).find((row) => row.id === id) });
  return said.splice(0);
};

beforeEach(() => {
  // With a loadRes that does nothing, pictures and prefabs add no lines, and the expected lists
  // hold only what the checks themselves report.
  Object.assign(game, { mgrDebug, mgrDirector: { loadRes: () => {} } });
  // Keeps the first argument of each call, as a text.
  vi.spyOn(console, 'error').mockImplementation((line) => said.push(String(line)));
  vi.spyOn(console, 'log').mockImplementation(() => {});
});

it.each([1, 2] as const)('the tables of life %i have no faults', async (slot) => {
  const play = await newGame({ slot });
  await play.open('vDebugInfoDialog');
  // Drops the lines from starting the game and opening the dialog, so that only those after the
  // tap count.
  said.length = 0;
  await play.tap('vDebugInfoDialog/检查配置表');
  expect(said).toEqual([]);
  expect(play.game.mgrDebug.isHaveConfigError()).toBe(false);
});

const items = [{ id: 2, name: '钱', icon: 'coin' }];
/**
 * things(1, 9) gives the ids 100 to 108, one item fewer than the 10 that a turn needs.
 */
const things = (turn: number, count: number) => Array.from({ length: count }, (_, id) => ({ id: turn * 100 + id, turn, name: '灯', describe: '亮' }));
const turn = { startTime: [2024, 1, 1], voteEndTime: [2024, 1, 5], turnEndTime: [2024, 1, 9] };
const reward = [2, 10];
/**
 * The effect [1, 2] asks for place 2 of effect 1. The row in the case below has only one kind and
 * one param, hence its two lines.
 */
const news = { id: 5, effects: [[1, 2]], conversationId: 1, hosts: [] };

// Each case has a title, its tables and the expected lines, where a heading stands before the
// faults of its check. The first case expects no lines, so a check without faults must not leave
// its heading here.
it.each<[string, Record<string, Row[]>, string[]]>([
  ['nothing', {}, []],
  [
    'a thing too few, and votes that fall',
    {
      next_forecast_turn_db: [{ ...turn, turn: 1 }],
      next_forecast_vote_reward_db: [{ id: 1, rewards: [reward, reward, reward], voteCnt: [10, 20, 15] }],
      next_forecast_item_db: [...things(1, 9), ...things(2, 10)],
    },
    ['下期预测', 'error: 当前批次 1 第2 个奖励需要投票的次数 15 和第1 个奖励需要投票的次数20 顺序错误!!!', 'error: 当前批次 1 物品表物品有缺失!!!'],
  ],
  [
    'a kind of brick that is wanted twice and made once',
    {
      contracter_move_brick_stage_db: [{ id: 3, targets: [[1], [1]], productionLines: [7, 8], basketGroup: 4 }],
      move_brick_product_line_db: [{ id: 7, brickId: [30] }],
      move_brick_basket_db: [{ id: 1, goup: 4, demand: [[30], [30]] }],
      move_brick_brick_db: [{ id: 30, type: 1 }],
    },
    ['包工头搬砖关卡', '3 生产线里面没有所有的目标类型', '1'],
  ],
  [
    'an animal that gives nothing of nothing',
    {
      item_template_db: items,
      ranch_cattle_db: [
        {
          ...{ id: 7, outShitItems: [[0, 0], reward, reward], outMilkItems: [reward], weightToNextStages: [1, 2] },
          ...Object.fromEntries(
            'meatPrices outShitTime weightFloors weightUpSpeeds baseFulls fullDownSpeeds fullUpSpeeds baseFells fellDownSpeeds'
              .split(' ')
              .map((field) => [field, [1, 2, 3]]),
          ),
        },
      ],
    },
    ['牧场动物', ...Array<string>(4).fill('id7 outShitItems 不对 ')],
  ],
  [
    'news whose effect has no second kind',
    {
      radio_station_news_db: [news],
      radio_station_effect_db: [{ id: 1, mold: ['FIX'], params: [3] }],
      radio_station_conversation_db: [{ id: 1 }],
    },
    ['广播新闻', 'id5 对应的效果Id:1 在radio_station_effect_db中不存在第2个类型', 'id5 对应的效果Id:1 在radio_station_effect_db中不存在第2个参数'],
  ],
  [
    'rows that lead nowhere, without stopping',
    {
      pet_level_db: [{ id: 1, upgradeNeedItems: [[9]], rewards: null, skillId: 4 }],
      gamble_raw_stone_db: [{ id: 2 }],
      happy_fight_tower_db: [{ id: 6, props: [[1, 1]], firstRewards: [[9]] }],
    },
    [
      '宠物等级',
      'id1 升级物品没有成对出现',
      'id1 upgradeNeedItems 不存在物品id9',
      'id1 宠物技能不存在 4',
      '赌石原石',
      ...['weights', 'crackPos', 'jadeiteProbability'].map((field) => `id2 ${field} 不对 `),
      '机器人爬塔',
      '不存在机器人等级配置,id:6',
      '不存在道具id:1, 6',
      'firstRewards id:6  index:0 len 错误',
      'firstRewards id:6 index:0  itemId:9 错误',
    ],
  ],
])('the check reports %s', (_, tables, lines) => {
  // The order and the number of lines count too, so a fault reported once too often fails the
  // test.
  expect(check(tables)).toEqual(lines);
});
