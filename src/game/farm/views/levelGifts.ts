/*
 * Fills a layout node with one card for each gift of a level. Item rewards come from the level
 * table, while new beds and customers are asked of the farm manager.
 */
import { cfg } from '@/cfg';
import type { Node } from '@/engine/node';
import type { AnyPiece } from '@/kit/piece';
import { card, icon, picture, say } from '@/kit/words';
import { game } from '@/zvframework/game';

const look = { width: 92, height: 100, gap: 4, padding: 8, justify: 'center' } as const;
const nodeReward = (path: string, amount: number): AnyPiece => card([picture(path, { width: 52, height: 52 }), say(`x${amount}`, 'number')], look);
const nodeUnlock = (path: string, name: string): AnyPiece => card([picture(path, { width: 52, height: 52 }), say(name, 'label')], look);

/** Shows what the player gets at the end of this level: items, beds to buy, a new customer. */
export function showLevelGifts(nodeLayout: Node, level: number): void {
  // The same node can be filled again for another level, so old cards must go first.
  nodeLayout.removeAllChildren();
  // A level without a row simply has no item rewards.
  const gifts = (cfg.get_farm_level_db(level)?.rewards ?? []).map(([itemId, amount]) =>
    nodeReward(cfg.get_item_template_db(itemId)?.icon ?? '', amount),
  );
  if (game.mgrFarm.isLevelRewardField(level)) gifts.push(nodeUnlock('2d/farmRewardIcon/field', '新的地'));
  if (game.mgrFarm.isLevelRewardOrder(level)) gifts.push(nodeUnlock('2d/farmRewardIcon/orders', '新客人'));
  // Must come after all other gifts are collected: it keeps the layout from being empty.
  if (gifts.length === 0) gifts.push(icon('seedling', 52));
  for (const gift of gifts) nodeLayout.addChild(gift.build());
}
