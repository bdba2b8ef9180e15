import { cfg } from '@/cfg';
import { Condition } from '@/world/condition/Condition';
import { game } from '@/zvframework/game';
import { type Amount, disaster, takeAll } from '../disaster';
import { calcDiscountValue } from '../rebuilding/discount';

export const isSubSubmitReward = (submitId: number): boolean => disaster.farmland.submitedIds.includes(submitId);
export function submitMaterial(submitId: number): boolean {
  const row = cfg.get_submit_materials_db(submitId);
  if (!row || isSubSubmitReward(submitId) || !Condition.holds(row.condition, `submit_materials_db ${submitId}`)) return false;
  const [itemId, amount] = row.submitItem;
  if (!takeAll([[itemId, calcDiscountValue(amount)]])) return false;
  disaster.farmland.submitedIds.push(submitId);
  game.mgrBag.giveAndShow(row.rewards);
  game.mgrCataclysm3.saveRecord();
  return true;
}
/** Share of the town's requests for food that are fulfilled, 0 to 1. */
export function getSubmitTotalProgress(): number {
  const ids = Object.values(cfg.get_submit_materials_db_map()).map(({ id }) => id);
  return ids.length > 0 ? ids.filter(isSubSubmitReward).length / ids.length : 0;
}

export const isReceivedSubsidy = (subsidyId: number): boolean =>
  disaster.farmland.receiveDailySubsidyInfo[subsidyId] === game.mgrGameTimer.getCurDayIndex();
export function getCanReceiveSubsidyRewards(subsidyId: number): readonly Amount[] {
  const row = cfg.get_cataclysm_subsidy_db(subsidyId);
  return row && Condition.holds(row.condition, `cataclysm_subsidy_db ${subsidyId}`) ? row.rewards : [];
}
/** Pays a subsidy, once a day. */
export function receiveSubsidy(subsidyId: number): boolean {
  const rewards = getCanReceiveSubsidyRewards(subsidyId);
  if (isReceivedSubsidy(subsidyId) || rewards.length === 0) return false;
  disaster.farmland.receiveDailySubsidyInfo[subsidyId] = game.mgrGameTimer.getCurDayIndex();
  game.mgrBag.giveAndShow(rewards);
  game.mgrCataclysm3.saveRecord();
  return true;
}
