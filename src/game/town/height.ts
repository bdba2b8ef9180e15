import type { Node } from '@/engine/node';
import { platform } from '@/engine/platform/platform';
import { game } from '@/zvframework/game';
import { town } from './townRecord';

const TALL_SCALE = 1.06;

export const isTall = (): boolean => town.record.bTall;
export function setTall(tall: boolean): void {
  town.record.bTall = tall;
  game.mgrGame.saveRecord();
}
export const isShowedTall = (): boolean => town.record.bShowTall;
export const isShowedShort = (): boolean => town.record.bShowShort;
export const getHeight = (): number => (town.record.bShowTall ? 178 : 165);
export function tryChangeRoleToTall(figure: Node): void {
  figure.scaleY = Math.abs(figure.scaleX) * (town.record.bTall ? TALL_SCALE : 1);
}

/** Tells the player in the morning that they have grown taller, or are back to their old height. Each is told once in a life. */
export function tryShowHeight(): void {
  const { bTall, bShowTall, bShowShort } = town.record;
  if (bTall && !bShowTall) showTall();
  else if (!bTall && bShowTall && !bShowShort) showShort();
}
function showTall(): void {
  town.record.bShowTall = true;
  game.mgrGame.saveRecord();
  game.mgrTip.alertPrompt('长高了', '裤脚短了一截，门框也矮了一点。你量了量：178cm！', '太好了');
}
function showShort(): void {
  town.record.bShowShort = true;
  game.mgrGame.saveRecord();
  game.mgrTip.alertPrompt('变回来了', '鞋垫没换，人却矮了回去。还是从前的裤子合身。', '也好');
}

/** Lets food make the player taller. Its chance adds up, once a day, until it has worked. */
export function eatFoodTryTall(chance: number): void {
  const { record } = town;
  const day = game.mgrGameTimer.getCurDayIndex();
  if (record.bTall || record.bShowTall || record.lastTryTallDay === day) return;
  record.lastTryTallDay = day;
  record.becomeTallRatio += chance;
  if (platform.random() < record.becomeTallRatio) Object.assign(record, { becomeTallRatio: 0, bTall: true });
  game.mgrGame.saveRecord();
}
export function eatFoodTryShort(chance: number): void {
  const { record } = town;
  const day = game.mgrGameTimer.getCurDayIndex();
  if (!record.bTall || record.bShowShort || record.lastTryShortDay === day) return;
  record.lastTryShortDay = day;
  record.becomeShortRatio += chance;
  if (platform.random() < record.becomeShortRatio) Object.assign(record, { becomeShortRatio: 0, bTall: false });
  game.mgrGame.saveRecord();
}
