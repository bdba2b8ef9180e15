import { cfg } from '@/cfg';
import { play_method } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { exact } from '@/zvframework/tools/data';
import { disaster } from '../disaster';
import type { Skill } from '../record';
import type { MedalBuff, SkillLevelRow } from '../rows';
import { calcValueByMedalBuff } from './medals';

/** The levels of each kind of work, from 1 upward. */
const tables: Readonly<Record<number, () => Readonly<Record<string, SkillLevelRow>>>> = {
  [play_method.clean]: () => cfg.get_clean_street_level_db_map(),
  [play_method.moveBrick]: () => cfg.get_move_brick_level_db_map(),
  [play_method.steel]: () => cfg.get_steel_level_db_map(),
  [play_method.wood]: () => cfg.get_wood_level_db_map(),
  [play_method.fishing]: () => cfg.get_fishing_level_db_map(),
  [play_method.farm]: () => cfg.get_seed_synthesis_level_db_map(),
  [play_method.ranch]: () => cfg.get_ranch_level_db_map(),
};
export const getLevelRows = (playMethodId: number): SkillLevelRow[] => Object.values(tables[playMethodId]?.() ?? {});
const levelRow = (playMethodId: number, level: number): SkillLevelRow | undefined => tables[playMethodId]?.()[level];

function skillOf(playMethodId: number): Skill {
  const skill = (disaster.flood.playMethodLevel[playMethodId] ??= { level: 1, exp: 0 });
  // Corrects a damaged save to the nearest level that exists.
  if (!levelRow(playMethodId, skill.level)) skill.level = Math.max(1, Math.min(getLevelRows(playMethodId).length, Math.floor(skill.level)));
  return skill;
}
export const getPlayMethodLevel = (playMethodId: number): number => skillOf(playMethodId).level;
export const getPlayMethodExp = (playMethodId: number): number => skillOf(playMethodId).exp;
export const isPlayMethodLevelMax = (playMethodId: number): boolean => !levelRow(playMethodId, getPlayMethodLevel(playMethodId) + 1);
/** Experience needed for the next level; 0 at the highest. */
export const getPlayMethodCurNeedExp = (playMethodId: number): number =>
  isPlayMethodLevelMax(playMethodId) ? 0 : levelRow(playMethodId, getPlayMethodLevel(playMethodId))!.needExp;
/** Returns the level that the player had before `gained` experience was added. */
export function levelBefore(playMethodId: number, gained: number): number {
  let { level, exp } = skillOf(playMethodId);
  for (exp = exact(exp - gained); exp < 0 && level > 1; exp = exact(exp + levelRow(playMethodId, level)!.needExp)) level--;
  return level;
}
export const getNextMedalLevel = (playMethodId: number): SkillLevelRow | undefined =>
  getLevelRows(playMethodId).find(({ medalId, level }) => medalId && level > getPlayMethodLevel(playMethodId));

export function addPlayMethodExp(playMethodId: number, exp: number): void {
  if (!(exp > 0)) return;
  skillOf(playMethodId).exp += exp;
  tryUpCleanLevel(playMethodId);
  game.mgrCataclysm2.saveRecord();
}
/**
 * Adds the experience of a shift for the town, medals included, and returns it. `done`: for the work itself, 0 if nothing was done. `extra`: on top
 * of it for a whole shift. `worked`: share of the shift for which the player stayed, 0 to 1.
 */
export function learnFromShift(playMethodId: number, buff: MedalBuff, done: number, extra: number, worked: number): number {
  const exp = calcValueByMedalBuff(buff, done > 0 ? done + extra * worked : 0);
  addPlayMethodExp(playMethodId, exp);
  return exp;
}
/** Raises the level as far as the experience allows, and gives the medal of each level. */
export function tryUpCleanLevel(playMethodId: number): void {
  const skill = skillOf(playMethodId);
  while (!isPlayMethodLevelMax(playMethodId) && skill.exp >= getPlayMethodCurNeedExp(playMethodId)) {
    skill.exp -= getPlayMethodCurNeedExp(playMethodId);
    skill.level++;
    const { medalId } = levelRow(playMethodId, skill.level)!;
    if (medalId) game.mgrBag.giveAndShow([[medalId, 1]]);
  }
}
/** Gives lost medals for washing back, and returns them. `bTownBuilt`: gives all of them, because no mud is left to earn the rest. */
export function returnMedals(bTownBuilt: boolean): number[] {
  const rows = getLevelRows(play_method.clean).filter(({ medalId }) => medalId);
  const last = rows.at(-1)?.level ?? 1;
  if (bTownBuilt && getPlayMethodLevel(play_method.clean) < last) Object.assign(skillOf(play_method.clean), { level: last, exp: 0 });
  const lost = rows.flatMap(({ medalId = 0, level }) =>
    level <= getPlayMethodLevel(play_method.clean) && game.mgrBag.getItemAmountIncludeWarehouse(medalId) <= 0 ? medalId : [],
  );
  for (const medalId of lost) game.mgrBag.addItemAmount(medalId, 1, '');
  return lost;
}
