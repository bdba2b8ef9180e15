import { getLevelRows, getPlayMethodLevel } from './playMethods';

/** A medal in the row of all medals of a job. */
export interface MedalPlace {
  playMethodId: number;
  medalId: number;
  /** Level at which the player earns the medal. */
  level: number;
  /** Level of the next medal; 0 for the last. */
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
/** Returns how much of the way to the next medal is done, 0 to 1. */
export function wayToNext({ playMethodId, level, nextLevel, bLast }: MedalPlace): number {
  const reached = getPlayMethodLevel(playMethodId);
  return bLast || level >= reached ? 0 : Math.min(1, (reached - level) / (nextLevel - level));
}
