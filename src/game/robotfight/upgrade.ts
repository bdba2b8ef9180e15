import { game } from '@/zvframework/game';
import { random } from '@/zvframework/tools/random';
import { getPropLevelConfig } from './props';
import { hall, keep } from './record';

const TOP = 5;

/** Returns the level of a prop, 1 to 5. Damaged saves may hold other numbers. */
export const getPropLevel = (propId: number): number => Math.min(TOP, Math.max(1, Math.floor(hall.record.haveProps[propId] ?? 1)));
export const getPropMaxLevel = (): number => TOP;

/** One copy more if the prop itself is part of the price, because the upgraded one stays. */
const needOf = (propId: number, itemId: number, amount: number): number => amount + (itemId === propId ? 1 : 0);

export function checkUpgradePropLevel(propId: number, bTip = true): boolean {
  const level = getPropLevel(propId);
  const row = getPropLevelConfig(propId, level);
  if (!row) return false;
  if (!getPropLevelConfig(propId, level + 1)) return game.mgrTip.refuse('已经最大等级了', bTip);
  const bEnough = row.upgradeCost.every(([itemId, amount]) => game.mgrBag.getItemAmount(itemId) >= needOf(propId, itemId, amount));
  return bEnough || game.mgrTip.refuse('物品不足', bTip);
}
/** Returns true if the upgrade was tried, even if it failed. `bAd`: after a video, which doubles the chance. */
export function doUpgradePropLevel(propId: number, bAd = false): boolean {
  if (!checkUpgradePropLevel(propId)) return false;
  const level = getPropLevel(propId);
  const { upgradeCost, upgradeRatio } = getPropLevelConfig(propId, level)!;
  for (const [itemId, amount] of upgradeCost) game.mgrBag.addItemAmount(itemId, -amount, '');
  if (random(0, 100) > upgradeRatio * (bAd ? 2 : 1)) {
    game.mgrTip.showMsgTip('强化失败');
    return true;
  }
  game.mgrTip.showMsgTip('强化成功');
  hall.record.haveProps[propId] = level + 1;
  keep();
  game.mgrTask.commitData('MSG_HAPPY_FIGHT_UPGRADE_LOTTERY', 1);
  return true;
}
