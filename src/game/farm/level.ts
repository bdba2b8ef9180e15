import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { farm } from './record';

export const getLevelInfo = (): { level: number; exp: number } => farm.record.levelInfo;
export const getExpMax = (): number => cfg.get_farm_level_db(farm.record.levelInfo.level)?.upgradeNeedExp ?? 0;
export const isMaxLevel = (): boolean => !cfg.get_farm_level_db(farm.record.levelInfo.level + 1);
export const checkCanUpgrade = (): boolean => !isMaxLevel() && farm.record.levelInfo.exp >= getExpMax();
export function addExp(exp: number): void {
  farm.record.levelInfo.exp += exp;
}

/** Raises the farm by one level if its experience suffices. The rest counts for the next level. */
export function tryUpgrade(bShowDialog: boolean): true | undefined {
  if (!checkCanUpgrade()) return undefined;
  const { levelInfo } = farm.record;
  const { rewards, upgradeNeedExp } = cfg.get_farm_level_db(levelInfo.level)!;
  levelInfo.level += 1;
  levelInfo.exp -= upgradeNeedExp;
  for (const [itemId, amount] of rewards) {
    const bHeld = game.mgrBag.getItemAmount(itemId) > 0;
    game.mgrBag.addItemAmount(itemId, amount, '');
    if (cfg.get_farm_tool_db(itemId) || cfg.get_farm_seed_db(itemId))
      MsgHandler.sendMsg(bHeld ? 'MSG_REFRESH_FARM_LIST_ACTIVE_CELL' : 'MSG_REFRESH_FARM_LIST');
  }
  game.mgrTask.commitData('MSG_FARM_UPGRADE', 1);
  if (bShowDialog) game.mgrDirector.openDialog('vFarmLevelUpDialog');
  game.mgrSdk.statisCommonEvent(76_412, String(levelInfo.level));
  game.mgrFarm.saveRecord();
  return true;
}

/** Whether reaching the level after `level` brings a bed to buy, or a new customer. */
export const isLevelRewardField = (level: number): boolean =>
  Object.values(cfg.get_farm_grid_db_map()).some(({ buyNeedLevel }) => buyNeedLevel === level + 1);
export const isLevelRewardOrder = (level: number): boolean =>
  Object.values(cfg.get_farm_order_db_map()).some(({ unlockLevel }) => unlockLevel === level + 1);

/** For the developers' page. */
export function _debugAddLevel(): void {
  if (isMaxLevel()) return;
  farm.record.levelInfo.level += 1;
  game.mgrFarm.saveRecord();
}
