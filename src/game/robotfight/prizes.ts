/*
 * Runs the prize machine. The clock picks a turn, turn and level pick a row, and the row sets the
 * price and the drop table. doLottery takes the payment, adds each drop to the item bag and
 * returns the winnings summed by item.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { RoundTableProbability, random } from '@/zvframework/tools/random';
import { time } from '@/zvframework/tools/texts';
import { HOUR } from '@/zvframework/tools/time';
import { baseConfig } from './record';
import { type HappyFightLotteryRow, happy_fight_prop_grade } from './rows';

export interface Prize {
  itemId: number;
  amount: number;
}
const turnSeconds = (): number => baseConfig().lotteryTurnHours * HOUR;

export const getLotteryConfig = (turnIdx: number, level: number): HappyFightLotteryRow | undefined =>
  game.mgrHappyFight.lotteryConfigs[turnIdx]?.[level];
/** Returns the turn whose prizes are offered now, or `ahead` turns later. Turns change with the device's clock, several times a day. */
export const getCurLotteryTurnIdx = (ahead = 0): number =>
  ((Math.floor(time() / turnSeconds()) + ahead) % Math.max(1, game.mgrHappyFight.lotteryMaxTurn)) + 1;
/**
 * Goes from a full turn down to 1; at the very start of a turn it gives the full length, not 0.
 */
export const getLotteryRestSeconds = (): number => Math.ceil(turnSeconds() - (time() % turnSeconds()));

/** Draws a rare prop. One of the best grade is nine times less likely than any other. */
function rareProp(): number {
  const rare = Object.values(cfg.get_happy_fight_prop_db_map())
    .filter(({ grade }) => grade >= baseConfig().lotteryRareGrade)
    .map(({ id, grade }) => ({ id, weight: grade === happy_fight_prop_grade.best ? 10 : 90 }));
  // 0 means no prop, and doLottery then leaves the drop as it was.
  return RoundTableProbability(rare, 'weight')?.id ?? 0;
}

export function doLottery(bTen: boolean, level: number): Prize[] {
  const row = getLotteryConfig(getCurLotteryTurnIdx(), level);
  if (!row) return [];
  const draws = bTen ? 10 : 1;
  // Picks beforehand which of the ten draws gets a rare prop; -1 matches none.
  const replaced = bTen && row.b10Replace ? random(0, 9) : -1;
  const [costId, each] = row.cost;
  if (game.mgrBag.getItemAmount(costId) < each * draws) {
    game.mgrTip.refuse('物品不足');
    return [];
  }
  // Paid before drawing, so items won can't help to cover the price.
  game.mgrBag.addItemAmount(costId, -each * draws, '');
  const won = new Map<number, number>();
  for (let i = 0; i < draws; i++) {
    const items = game.mgrDrop.drop(row.dropId).map(({ itemId, amount }) => ({ itemId, amount }));
    const rare = i === replaced && items.length > 0 ? rareProp() : 0;
    // Replaces only the first item of that draw; its other items stay.
    if (rare) items[0] = { itemId: rare, amount: 1 };
    for (const { itemId, amount } of items) {
      game.mgrBag.addItemAmount(itemId, amount, '');
      won.set(itemId, (won.get(itemId) ?? 0) + amount);
    }
  }
  // Counts draws, not calls: ten at once add 10.
  game.mgrTask.commitData('MSG_HAPPY_FIGHT_DO_LOTTERY', draws);
  return [...won].map(([itemId, amount]) => ({ itemId, amount }));
}
