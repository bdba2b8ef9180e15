import { cfg } from '@/cfg';
import { hourText } from '@/world/work/tellHour';
import { play_method } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { cleanBuildingSludge, getRebuildingProgress, heapsLeft, thank, withMudAt } from '../rebuilding/buildings';
import { clean_prop } from './cleanProps';
import { calcValueByMedalBuff } from './medals';
import { getPlayMethodLevel } from './playMethods';
import { freshShift, keepShift, settleShift } from './shift';
import { getSludge, hideSludge, isShowing, usualHeap } from './sludge';

const SHIFT_TIME = 120;
/** Seconds until half of the shift is over. */
export const HALF = SHIFT_TIME / 2;
/** Seconds at the end of the shift in which the tank doesn't run dry and the jet is strong. */
const LAST = 15;
/** Seconds of the strong jet after a video. */
const STRONG = 20;
const GRIDS = 5;

const atRest = () => ({
  bInClean: false,
  restCleanTime: 0,
  restWater: 0,
  bInShootWater: false,
  restEffectUpTime: 0,
  restCleanDoubleTime: 0,
  cleanValue: 0,
  /** The part of `cleanValue` that came from the prop for double pay. */
  doubled: 0,
  cleanCount: 0,
  /** Progress of each house, 0 to 1, before its first mud was washed away. */
  before: {} as Record<number, number>,
  /** Houses that were finished by washing. Their owners say thank you after the shift. */
  stand: [] as number[],
  /** The prop in each place; 0 for none. */
  cleanPropIds: Array.from({ length: GRIDS }, () => 0),
});
/** The shift that is under way. Only its result is saved. */
export const run = atRest();
/** Share of the shift that is over, 0 to 1. */
export const workedSoFar = (): number => 1 - Math.max(0, run.restCleanTime) / SHIFT_TIME;
export const initCleanInfo = (): unknown => Object.assign(run, atRest());

export const getMaxWater = (): number => cfg.get_clean_street_level_db(getPlayMethodLevel(play_method.clean))?.maxWater ?? 0;
/** Most 元 an hour that the present mud allows: around the last houses little is left. */
const mostOfAnHour = (): number => (heapsLeft() * usualHeap()) / cfg.get_play_method_db(play_method.clean)!.usual!.hours;
/**
 * Adjusts 元 an hour for a clumsy and a quick player, given for a beginner, to the player's medals. A clumsy player gains only half of their effect.
 */
export function raisePay(playMethodId: number, pay: readonly [clumsy: number, quick: number]): readonly [clumsy: number, quick: number] {
  if (playMethodId !== play_method.clean) return pay;
  const [clumsy, quick] = pay.map((money) => calcValueByMedalBuff('cleam_buff2', money)) as [number, number];
  const most = mostOfAnHour();
  return [Math.min(most, 10 * Math.round((pay[0] + clumsy) / 20)), Math.min(most, 10 * Math.round(quick / 10))];
}
/** Tells what an hour of a job pays the player, such as "每小时70到190元"; '' if it pays no money. */
export function tellPay(playMethodId: number): string {
  const pay = cfg.get_play_method_db(playMethodId)?.hour;
  return pay ? hourText(...raisePay(playMethodId, pay)) : '';
}
export const isInClean = (): boolean => run.bInClean;
export const isInBigEffect = (): boolean => run.restEffectUpTime > 0;
export const isGridUnlock = (grid: number): boolean =>
  getPlayMethodLevel(play_method.clean) >= (cfg.get_clean_street_prop_grid_db(grid)?.unlockLevel ?? Number.POSITIVE_INFINITY);

export function enterClean(): void {
  initCleanInfo();
  Object.assign(run, { bInClean: true, restCleanTime: SHIFT_TIME, restWater: getMaxWater() });
}
/** Called in each frame while the street can be washed. */
export function tryUpdateCleanInfo(dt: number): void {
  if (!run.bInClean) return;
  const bLast = run.restCleanTime <= LAST;
  run.restCleanTime -= dt;
  run.restEffectUpTime = Math.max(0, run.restEffectUpTime - dt);
  if (!bLast && run.restCleanTime <= LAST) openMain();
  if (run.restCleanTime <= 0) {
    exitClean();
    return;
  }
  if (!run.bInShootWater) return;
  // Double pay lasts for seconds of washing, and waits while the player drives.
  run.restCleanDoubleTime = Math.max(0, run.restCleanDoubleTime - dt);
  run.restWater -= dt * cfg.get_cataclysm2_base_config_db(1)!.useWaterSpeed;
  if (run.restWater > 0) return;
  run.restWater = 0;
  run.bInShootWater = false;
}
/** Whether the last seconds have begun, in which the water is strong without a video. */
export const isMainOpen = (): boolean => run.bInClean && run.restCleanTime <= LAST;
function openMain(): void {
  run.restEffectUpTime = Math.max(run.restEffectUpTime, LAST);
  run.restWater = Math.max(run.restWater, LAST);
  game.mgrTip.showMsgTip('总阀全开！最后十五秒，放开了洗。');
}
/** Water flows only while the player aims, and while the tank holds some. */
export function shoot(bShoot: boolean): void {
  run.bInShootWater = bShoot && run.bInClean && run.restWater > 0;
}
export function strongerWaterGun(): void {
  run.restEffectUpTime = STRONG;
}

/** Hits a heap of mud. Returns undefined while the heap is left; when it is gone, the prop that it leaves, or 0. */
export function cleanSludge(posId: number, damage: number): number | undefined {
  const info = getSludge(posId);
  const row = info && cfg.get_clean_street_sludge_db(info.sludgeId);
  if (!info || !row || !isShowing(posId)) return undefined;
  info.hp -= calcValueByMedalBuff('cleam_buff2', isInBigEffect() ? 2 * damage : damage);
  if (info.hp > 0) return undefined;
  run.cleanCount++;
  const doubled = run.restCleanDoubleTime > 0 ? row.addCleanValue : 0;
  run.doubled += doubled;
  run.cleanValue += row.addCleanValue + doubled;
  for (const { id } of withMudAt(posId)) run.before[id] ??= getRebuildingProgress(id);
  const { cleanValue, cleanCount, before } = run;
  keepShift({ playMethodId: play_method.clean, cleanValue, doubled: run.doubled, cleanCount, before, worked: workedSoFar() });
  const [drop] = game.mgrDrop.drop(row.dropId);
  hideSludge(posId);
  run.stand.push(...cleanBuildingSludge(posId));
  game.mgrCataclysm2.saveRecord();
  if (!drop) return 0;
  tryTakeProp(drop.itemId);
  return drop.itemId;
}
function tryTakeProp(propId: number): void {
  const free = run.cleanPropIds.findIndex((id, grid) => id === 0 && isGridUnlock(grid + 1));
  if (free >= 0) run.cleanPropIds[free] = propId;
}
/** Whether a prop has an effect now: water adds nothing to a full tank, nor to an empty one. */
export const isOfUse = (propId: number): boolean => propId !== clean_prop.supplement || (run.restWater > 0 && run.restWater < getMaxWater());
export function useProp(grid: number): void {
  const propId = run.cleanPropIds[grid];
  const row = cfg.get_clean_street_prop_db(propId ?? 0);
  if (!row || !run.bInClean) return;
  if (propId === clean_prop.supplement) {
    game.mgrTip.showMsgTip('补充水箱成功！');
    run.restWater = Math.min(getMaxWater(), run.restWater * 1.5);
  } else if (propId === clean_prop.cleanDouble) {
    game.mgrTip.showMsgTip('使用道具，一段时间内获得的清洁值翻倍！');
    run.restCleanDoubleTime = row.duration;
  }
  run.cleanPropIds[grid] = 0;
}

export function exitClean(): void {
  if (!run.bInClean) return;
  const { cleanValue, doubled, cleanCount, before, stand } = run;
  const worked = workedSoFar();
  initCleanInfo();
  settleShift({ ...freshShift, playMethodId: play_method.clean, cleanValue, doubled, cleanCount, before, worked });
  for (const id of stand) thank(id);
}
