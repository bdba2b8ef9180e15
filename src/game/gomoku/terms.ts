import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

export const terms: Terms = {
  /** 1 when a round of the gomoku tournament can be played today, by an invited player. */
  GOBANGFIGHT: () => Number(game.mgrChessParkFight.isInvited() && game.mgrChessParkFight.isShowChessFightOption()),
  /** Days until the next tournament opens. */
  GOBANGLEFT: () => game.mgrChessParkFight.joinLeftDay(),
  /** Rounds of the tournament that are won already. */
  GOBANGROUNDS: () => game.mgrChessParkFight.getCurChessRound() - 1,
};
