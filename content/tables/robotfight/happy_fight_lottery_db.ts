/*
 * Turns the pools of each prize turn into lottery rows.
 */
import { prizeTurns, TURN_COSTS } from '#content/goods/robotPrizes';
import { rows } from '@/cfg';
import { ItemConst } from '@/zvframework/ItemConst';

const desc = ['十连也不多给，图个热闹', '十连必出一件稀罕货'] as const;

/**
 * Ids leave room for two pools a turn: the second turn gets 3 and 4. A third pool in the first
 * turn would also get 3.
 */
export default rows(
  'happy_fight_lottery_db',
  'common',
  prizeTurns.flatMap(({ title, upItems, pools }, turn) =>
    pools.map(({ id }, i) => ({
      id: 2 * turn + i + 1,
      turnIdx: turn + 1,
      level: i + 1,
      cost: [ItemConst.ITEM_ID_HAPPY_FIGHT_GOLD, TURN_COSTS[i]!] as [number, number],
      dropId: id,
      b10Replace: i === 1,
      title,
      desc: desc[i]!,
      upItems,
    })),
  ),
);
