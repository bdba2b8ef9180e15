/*
 * Looks up what a prop does at a level and turns it into text or prepared effects. A prop's type
 * decides which of three tables holds its row, and a missing prop or level gives undefined, which
 * the description turns into an empty text.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import type { FightProp } from './record';
import {
  type CloserPropLevelRow,
  type EffectPropLevelRow,
  type HappyFightPropRow,
  type PropLevelRow,
  prop_type,
  type ThrowPropLevelRow,
} from './rows';

/** Returns the first and last column and row of a prop's shape in the bag. */
export function boundsOf({ grids }: Pick<HappyFightPropRow, 'grids'>) {
  // Cells [0,0], [1,0] and [1,1] give columns 0 to 1 and rows 0 to 1. A shape needs at least one
  // cell, since without any the bounds are infinite.
  const [xs, ys] = [grids.map(([x]) => x), grids.map(([, y]) => y)];
  return { gridMinX: Math.min(...xs), gridMinY: Math.min(...ys), gridMaxX: Math.max(...xs), gridMaxY: Math.max(...ys) };
}

export const getEffectPropLevelConfig = (propId: number, level: number): EffectPropLevelRow | undefined =>
  game.mgrHappyFight.effectPropLevelConfig[propId]?.[level];
export const getThrowPropLevelConfig = (propId: number, level: number): ThrowPropLevelRow | undefined =>
  game.mgrHappyFight.throwPropLevelConfig[propId]?.[level];
export const getCloserPropLevelConfig = (propId: number, level: number): CloserPropLevelRow | undefined =>
  game.mgrHappyFight.closerPropLevelConfig[propId]?.[level];
/**
 * Use this when the type isn't known; the three getters above each search one table only.
 */
export function getPropLevelConfig(propId: number, level: number): PropLevelRow | undefined {
  const type = cfg.get_happy_fight_prop_db(propId)?.propType;
  if (type === prop_type.effect) return getEffectPropLevelConfig(propId, level);
  if (type === prop_type.throw) return getThrowPropLevelConfig(propId, level);
  return type === prop_type.closer ? getCloserPropLevelConfig(propId, level) : undefined;
}

export const getPropsByGrade = (grade: number): number[] =>
  Object.values(cfg.get_happy_fight_prop_db_map())
    .filter((row) => row.grade === grade)
    .map(({ id }) => id);

/** Returns what a prop does on a level. `colors`: colours of its numbers, one for all or one for each. */
export function getPropDesc(propId: number, level: number, bColor = false, colors: readonly string[] = []): string {
  const row = getPropLevelConfig(propId, level);
  return (row?.richTextParams ?? []).reduce<string>((text, value, i) => {
    const color = colors[i] ?? colors[0];
    const shown = (words: string): string => (bColor ? `<color=#${color}>${words}</c>` : words);
    const [share, plain] = [`%p${i + 1}`, `p${i + 1}`];
    // The form with a percent sign is tried first because it contains the plain one. A value of 80
    // turns `%p1` into `80%`, but `p1` into `80`. Each parameter fills one place.
    return text.includes(share) ? text.replace(share, () => shown(`${value}%`)) : text.replace(plain, () => shown(`${value}`));
  }, row?.richTextDesc ?? '');
}

/** Prepares the effects of a fight before it begins. */
export function preprocessedAnimation(props: readonly FightProp[]): void {
  for (const { propId, level } of props) {
    const row = getEffectPropLevelConfig(propId, level) ?? getThrowPropLevelConfig(propId, level);
    // Closer props have no row in either table and are skipped here too.
    if (row?.effType !== 2) continue;
    const node = game.mgrPool.get('animNode', row.effName);
    if (!node) return;
    // Put straight back: the point is that the pool holds the node before the fight asks for it.
    game.mgrPool.put(node);
  }
}
