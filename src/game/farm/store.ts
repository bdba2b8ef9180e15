/*
 * Lists farm tools and seeds for the bag and the shop, and sells them. The lists filter the config
 * tables and return bare item ids. Both purchases share two steps: `payFor` takes the money, and
 * only if that works does `take` hand over the goods, report the purchase and refresh the list.
 */
import { cfg, rowsBy } from '@/cfg';
import { Condition } from '@/world/condition/Condition';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { sortArrayByField } from '@/zvframework/tools/data';
import { season_type } from './codes';
import type { FarmToolRow } from './rows';

/**
 * If several seeds ripen into the same crop, the first row found counts as its seed.
 */
const seedsOf = rowsBy('farm_seed_db', ({ ripeItemId }) => ripeItemId);
/** Returns the seed of a crop; 0 if it has none. */
export const getSeedIdByRipeItemId = (ripeItemId: number): number => seedsOf(ripeItemId)[0]?.id ?? 0;

/**
 * A held tool whose `operateType` isn't listed here stays out of `getTools`. The store list
 * doesn't look at this.
 */
const farming: readonly FarmToolRow['operateType'][] = ['plow', 'seeding', 'feeding', 'water', 'disinsection', 'extract'];
/** Moves the tools for which `comesFirst` holds to the front, the last one first. */
const ahead = (tools: FarmToolRow[], comesFirst: (tool: FarmToolRow) => boolean): FarmToolRow[] => [
  ...tools.filter(comesFirst).reverse(),
  ...tools.filter((tool) => !comesFirst(tool)),
];

/** Item ids of the farm tools in the player's bag. */
export function getTools(): number[] {
  // Without the config row this is undefined, which equals no id, so only the `bAd` tools move
  // forward.
  const extractor = cfg.get_farm_base_config_db(1)?.extractGeneItemId;
  const held = Object.values(cfg.get_farm_tool_db_map()).filter(
    ({ id, operateType }) => farming.includes(operateType) && game.mgrBag.getItemAmount(id) > 0,
  );
  // With held tools 1, 2 (`bAd`), 3 and 4 (the extractor), the result is 4, 2, 1, 3.
  return ahead(held, ({ id, bAd }) => bAd === true || id === extractor).map(({ id }) => id);
}
export function getToolsInStore(): number[] {
  // `bAd` outweighs `bNotSell`: such a tool is offered even when it is marked as not for sale.
  const offered = Object.values(cfg.get_farm_tool_db_map()).filter(({ bAd, bNotSell }) => bAd || !bNotSell);
  return sortArrayByField(
    ahead(offered, ({ bAd }) => bAd === true),
    'buyNeedLevel',
  ).map(({ id }) => id);
}
/** `season`: a `season_type`. */
export function getSeedIdsBySeason(season: number, bOnlyOwned: boolean): number[] {
  const seeds = Object.values(cfg.get_farm_seed_db_map()).filter(
    ({ id, unlockCondition = '', canPlantSeasons }) =>
      (season === season_type.all || canPlantSeasons.includes(season)) &&
      (!bOnlyOwned || game.mgrBag.getItemAmount(id) > 0) &&
      Condition.holds(unlockCondition, `the seed ${id}`),
  );
  return sortArrayByField(seeds, 'buyNeedLevel').map(({ id }) => id);
}

/** Like `buyTool`, returns whether anything was bought. */
export function buySeed(seedId: number, amount: number): boolean {
  const seed = cfg.get_farm_seed_db(seedId);
  // The row is looked up first, so an unknown id costs nothing.
  if (!seed || !payFor(seed, amount)) return false;
  take(seedId, amount, 'MSG_BUY_FARM_SEED', 76_408);
  return true;
}
export function buyTool(toolId: number, amount: number, bFree = false): boolean {
  const tool = cfg.get_farm_tool_db(toolId);
  // `bFree` skips the payment altogether, so the caller must have settled what the player gives
  // instead.
  if (!tool || (!bFree && !payFor(tool, amount))) return false;
  take(toolId, amount, 'MSG_BUY_FARM_TOOL', 76_409);
  return true;
}
function payFor({ price }: { price: number }, amount: number): boolean {
  return game.mgrGameVip.pay(price * amount, '') || game.mgrTip.refuse('货币不足!');
}
function take(itemId: number, amount: number, event: 'MSG_BUY_FARM_SEED' | 'MSG_BUY_FARM_TOOL', statis: number): void {
  game.mgrBag.giveAndShow([[itemId, amount]]);
  // Commits 1 for each purchase, whatever the amount: five seeds bought at once count once.
  game.mgrTask.commitData(event, 1);
  MsgHandler.sendMsg('MSG_REFRESH_FARM_LIST');
  game.mgrSdk.statisCommonEvent(statis);
}
