import type { RankUser } from '@/zvframework/services/mgrSdk';
import { type Grid, readGrid } from './grid';

/** A board's score is its likes times `SCORE_SCALE`, plus the number of games that were played on it. */
export const SCORE_SCALE = 1_000_000;

/** Adds the number of games to a score that holds likes. More games than fit are cut off, so that they don't become a like. */
export const processScore = (score: number, challengeCount: number): number => score + Math.min(challengeCount, SCORE_SCALE - 1);
export const analysisScore = (score: number | string): { trueScore: number; challengeCount: number } => ({
  trueScore: Math.floor(Number(score) / SCORE_SCALE),
  challengeCount: Number(score) % SCORE_SCALE,
});

/** A board that a player has published, as the host stores it. */
export interface BoardEntry extends RankUser {
  startScore: string;
  /** A `Grid` as JSON. */
  map: string;
  roleUid: string;
}

const parseGrid = (map: unknown): Grid | null => {
  try {
    return typeof map === 'string' ? readGrid(JSON.parse(map)) : null;
  } catch {
    // The text comes from another player and can be anything.
    return null;
  }
};
const isScore = (score: unknown): boolean => Number.isSafeInteger(Number(score ?? Number.NaN)) && Number(score) >= 0;
const isUid = (uid: unknown): boolean => typeof uid === 'string' && /^[a-z\d][\w.:-]{0,99}$/i.test(uid);

/** Whether an entry from the host is complete and its board can be played. Players could have sent anything. */
export const isBoardEntry = (entry: RankUser): entry is BoardEntry =>
  isUid(entry.uid) && isScore(entry.score) && isScore(entry.startScore) && parseGrid(entry.map) !== null;

export function analyAndGetMapInfo(entry: BoardEntry): { likeAmount: number; challengeCount: number; map: Grid } {
  const { trueScore, challengeCount } = analysisScore(entry.score);
  return { likeAmount: Math.max(0, trueScore - analysisScore(entry.startScore).trueScore), challengeCount, map: parseGrid(entry.map)! };
}
