import { cfg } from '@/cfg';
import { GAME_ROLE_DIF_RES_DB_ID as RES } from '@/cfgIds';
import type { BoardPlayer } from '@/kit/BoardGame';
import { game } from '@/zvframework/game';
import type { DialogContext } from '@/zvframework/view/DialogBase';
import { dialogOn } from '@/zvframework/view/view';
import { ChessGame } from './ChessGame';

/** A game against a member of the club on a board that a player has made. It takes no game time, and leaving it costs nothing. */
export abstract class MadeBoardGame<C extends object> extends ChessGame {
  declare readonly context: C & DialogContext;

  protected players(): [BoardPlayer] {
    const who = game.mgrGameRole.getRoleRes(RES.kvChineseChessSelfMadeChallengeDialog_enemy) ?? '';
    const name = Object.values(cfg.get_chiness_chess_challenge_db_map()).find(({ headIcon3 }) => headIcon3 === who)?.name ?? '';
    return [{ name, who }];
  }
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.nodeReward.active = false;
  }
  /** Does nothing: unlike in other games, an interrupted game doesn't count as lost. */
  override onForcedClose(): void {}
}

export const madeBoardGame = <P, C extends object>() => dialogOn<MadeBoardGame<C>, P, C>(MadeBoardGame);
