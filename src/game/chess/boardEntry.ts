import type { RankUser } from '@/zvframework/services/mgrSdk';
import { type Grid, readGrid } from './grid';

/** Of the boards that players make for each other: likes count in these units, and below them how often a board was played. */
export const SCORE_SCALE = 1_000_000;

/** `score` is the true one, already in units of `SCORE_SCALE`. What was played too often to be counted stays just below the next like. */
export const processScore = (score: number, challengeCount: number): number => score + Math.min(challengeCount, SCORE_SCALE - 1);
export const analysisScore = (score: number | string): { trueScore: number; challengeCount: number } => ({
  trueScore: Math.floor(Number(score) / SCORE_SCALE),
  challengeCount: Number(score) % SCORE_SCALE,
});

/** A board that somebody has published, as the host keeps it. */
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
    // Somebody else's text: it need not be any.
    return null;
  }
};
const isScore = (score: unknown): boolean => Number.isSafeInteger(Number(score ?? Number.NaN)) && Number(score) >= 0;
const isUid = (uid: unknown): boolean => typeof uid === 'string' && /^[a-z\d][\w.:-]{0,99}$/i.test(uid);

/** Others may have written anything: what no game could be played on is no entry. */
export const isBoardEntry = (entry: RankUser): entry is BoardEntry =>
  isUid(entry.uid) && isScore(entry.score) && isScore(entry.startScore) && parseGrid(entry.map) !== null;

export function analyAndGetMapInfo(entry: BoardEntry): { likeAmount: number; challengeCount: number; map: Grid } {
  const { trueScore, challengeCount } = analysisScore(entry.score);
  return { likeAmount: Math.max(0, trueScore - analysisScore(entry.startScore).trueScore), challengeCount, map: parseGrid(entry.map)! };
}
