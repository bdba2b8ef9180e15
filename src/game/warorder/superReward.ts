import { cfg } from '@/cfg';
import type { ItemTemplateRow } from '@/game/bag/rows';
import { game } from '@/zvframework/game';
import type { PassReward } from './rows';

/** The big reward at the last station. */
export function superReward(): ItemTemplateRow | undefined {
  const last = game.mgrWarOrder.allLevels().findLast(({ bsuperReward }) => bsuperReward);
  return cfg.get_item_template_db(last?.normalRewards.at(-1)?.[0] ?? 0);
}
/** Rewards that are shown in the windows of the train before the player has a ticket. */
export const previewRewards = (): PassReward[] =>
  game.mgrWarOrder
    .allLevels()
    .flatMap((row) => [...(row.bNormalShowInPreview ? row.normalRewards : []), ...(row.bAdShowInPreview ? game.mgrWarOrder.adRewardsOf(row) : [])]);
