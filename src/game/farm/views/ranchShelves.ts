/*
 * Lists, prices and sells the goods of the ranch store. An id carries no kind with it: each
 * function finds out by looking the id up in the ranch tables, so an id shared by two tables would
 * be treated as whichever is checked first.
 */
import { cfg } from '@/cfg';
import { Condition } from '@/world/condition/Condition';
import { game } from '@/zvframework/game';

const [ANIMALS, PROPS] = [0, 1] as const;

/** Returns what the ranch part of the store sells on a tab: animals, tools or other goods. */
export function getGoods(menu: number): number[] {
  // Any tab other than these two numbers falls through to the tools.
  if (menu === PROPS) return ids(cfg.get_ranch_item_db_map()).filter((id) => cfg.get_ranch_item_db(id)!.shop);
  if (menu !== ANIMALS) return ids(cfg.get_ranch_tool_db_map());
  const isOffered = (row: { id: number; unlockMsg: string }) => Condition.holds(row.unlockMsg, `the animal ${row.id}`);
  // Pairs come before single animals. Both need their unlock condition, but only single animals
  // also need `bBuy`.
  return [
    ...Object.values(cfg.get_ranch_itemsp_db_map()).filter(isOffered),
    ...Object.values(cfg.get_ranch_cattle_db_map()).filter((row) => row.bBuy && isOffered(row)),
  ].map(({ id }) => id);
}
const ids = (rows: Record<string, { id: number }>): number[] => Object.values(rows).map(({ id }) => id);

export const isPair = (id: number): boolean => cfg.get_ranch_itemsp_db(id) !== undefined;
export const isAlive = (id: number): boolean => isPair(id) || cfg.get_ranch_cattle_db(id) !== undefined;
/**
 * `??` moves on only when a row or its value is missing, so a price of 0 is kept.
 */
export const priceOf = (id: number): number =>
  cfg.get_ranch_cattle_db(id)?.consume ??
  cfg.get_ranch_itemsp_db(id)?.consume ??
  cfg.get_ranch_item_db(id)?.price ??
  cfg.get_ranch_tool_db(id)?.price ??
  0;
export const countOf = (id: number): number => (cfg.get_ranch_cattle_db(id) ? game.mgrRanch.getTargetCattleCount(id) : game.mgrBag.getItemAmount(id));

/** Returns whether the purchase was paid. */
export function buy(id: number, amount: number): boolean {
  // For animals, any result other than `true` counts as not paid.
  const { mgrRanch } = game;
  if (isPair(id)) return mgrRanch.tryDoBuySpItem(id, amount) === true;
  if (cfg.get_ranch_cattle_db(id)) return mgrRanch.tryDoBuyCattle(id, amount) === true;
  return cfg.get_ranch_item_db(id) ? mgrRanch.tryDoBuyProp(id, amount) : mgrRanch.tryDoBuyTool(id, amount);
}
/** Asks the player to name the newest animal. */
export function nameNewest(): void {
  // Takes the highest uid as the newest. Call it only when the ranch has an animal, because the
  // maximum of an empty list is -Infinity.
  const uid = Math.max(...Object.keys(game.mgrRanch.getCattleInfos()).map(Number));
  game.mgrDirector.openDialog('vRanchNameDialog', { uid });
}

/**
 * The id picks the line, so an animal keeps its own: id 6 gives 6 % 4 = 2, the third line.
 */
const ofAnimals = ['挑它吧，它一直在看你。', '牙口好，脾气也好，就是爱站中间。', '它还没名字，你给起一个。', '领回去的路上走慢点，它腿短。'];
/** Returns the words of 谷技术员 about a ranch purchase. */
export const remarkOn = (id: number): string => (isAlive(id) ? ofAnimals[id % ofAnimals.length]! : '这个穆伯说好用。牛没说话，牛吃了。');
