import { LADDER } from '#content/tables/chess/chessClub.story';
import type { ChallengeConfigRow } from '@/game/chess/rows';

/** The item that the club gives as a prize, besides money. */
export const CHESSMAN = 117_020_001;
const GOLD = 2;

/** 元 and chess pieces for each round. The page shows only the first prize, so no other may be smaller. */
export const prizes: [money: number, pieces: number][] = [
  [60, 2],
  [62, 2],
  [64, 2],
  [66, 2],
  [72, 4],
];
export const prizeOf = ([money, pieces]: [number, number]): [number, number][] => [
  [GOLD, money],
  [CHESSMAN, pieces],
];

/** Returns the settings of the challenge. The two lives differ only in the player's face. */
export const challengeConfig = (who: 'role' | 'role2'): ChallengeConfigRow => ({
  id: 1,
  daliyNpcAmount: 3,
  challengeRefreshPlotTaskId: LADDER,
  roleHeadIcon: `portrait/${who}/smile`,
  roleHeadIcon2: `portrait/${who}/face`,
});
