import { getLevelRows, getPlayMethodLevel } from './playMethods';

/** A medal on its way from the first to the last. */
export interface MedalPlace {
  playMethodId: number;
  medalId: number;
  /** At which it is earned. */
  level: number;
  /** Of the medal after it; 0 for the last. */
  nextLevel: number;
  bLast: boolean;
}

export function medalTrack(playMethodId: number): MedalPlace[] {
  const rows = getLevelRows(playMethodId).filter(({ medalId }) => medalId);
  return rows.map(({ medalId = 0, level }, i) => ({
    playMethodId,
    medalId,
    level,
    nextLevel: rows[i + 1]?.level ?? 0,
    bLast: i === rows.length - 1,
  }));
}
/** How much of the way to the next medal lies behind the player, 0 to 1. */
export function wayToNext({ playMethodId, level, nextLevel, bLast }: MedalPlace): number {
  const reached = getPlayMethodLevel(playMethodId);
  return bLast || level >= reached ? 0 : Math.min(1, (reached - level) / (nextLevel - level));
}
