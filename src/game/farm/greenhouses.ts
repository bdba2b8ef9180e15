import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { farm } from './record';

export const isUnlockGreenhouse = (fieldId: number): boolean => {
  const grids = Object.values(farm.record.farmGridInfo[fieldId] ?? {});
  return grids.length > 0 && grids.every(({ bUnlock }) => bUnlock);
};
export const isPurchasedGreenhouse = (fieldId: number): boolean => farm.record.farmFieldInfo[fieldId]?.bHaveGreenhouse ?? false;
export const isGreenhouseOpen = (fieldId: number): boolean => isPurchasedGreenhouse(fieldId) && farm.record.farmFieldInfo[fieldId]!.bOpenGreenhouse;
export const isHaveGreeenhouseOpen = (): boolean => Object.keys(farm.record.farmFieldInfo).some((fieldId) => isGreenhouseOpen(Number(fieldId)));

export function purchaseGreenhouse(fieldId: number, bFree = false): boolean | undefined {
  if (!isUnlockGreenhouse(fieldId)) {
    game.mgrTip.showMsgTip('需要解锁这片田地的所有土块才可搭建大棚!');
    return undefined;
  }
  if (isPurchasedGreenhouse(fieldId)) return false;
  if (!bFree && !game.mgrBag.pay(cfg.get_farm_base_config_db(1)!.greenhousePrice)) {
    game.mgrTip.showMsgTip('余额不足!');
    return undefined;
  }
  farm.record.farmFieldInfo[fieldId] = { bHaveGreenhouse: true, bOpenGreenhouse: true };
  game.mgrTip.showMsgTip('购买成功!');
  game.mgrSdk.statisCommonEvent(76_413, String(fieldId));
  game.mgrFarm.saveRecord();
  return true;
}
/** Sets the greenhouse up or folds it away. */
export function changeGreenhouseState(fieldId: number): boolean {
  const field = farm.record.farmFieldInfo[fieldId];
  if (!field?.bHaveGreenhouse) return false;
  field.bOpenGreenhouse = !field.bOpenGreenhouse;
  game.mgrFarm.saveRecord();
  return true;
}
