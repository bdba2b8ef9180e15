import { cfg } from '@/cfg';
import type { BoardPlayer } from '@/kit/BoardGame';
import { show } from '@/kit/build';
import { game } from '@/zvframework/game';
import { Timer } from '@/zvframework/Timer';
import { nextOf } from '@/zvframework/tools/random';
import { GAME_MINUTES } from '../gameMinutes';
import { passerby } from '../passerby';
import type { ChallengeNpcRow } from '../rows';
import { type ChessContext, chessGame } from './ChessGame';
import type prefab from './vChineseChessFightDialog.prefab';

interface FightContext extends ChessContext {
  /** The opponent: a row of `chiness_chess_challenge_db`; with `player2`, of `memory_chess_bishop_ending_db`. */
  npcId: number;
  /** The passer-by for whom the player replays a lost game: a row of `pedestrain_db`. */
  player2?: number;
}
/** Seconds before the opponent's greeting, and between two remarks. */
const GREETING_DELAY = 0.8;
const REMARK_INTERVAL = 16;

/** An endgame against a member of 聚贤棋社, or a game from a passer-by's memory. */
export class vChineseChessFightDialog extends chessGame<typeof prefab, FightContext>() {
  protected override readonly lasts = 60 * GAME_MINUTES;

  /** The opponent's row; undefined in a game from a memory. */
  private get member(): ChallengeNpcRow | undefined {
    return this.context.player2 === undefined ? cfg.get_chiness_chess_challenge_db(this.context.npcId) : undefined;
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.sellMoves();
    this.showGridAd('vChineseChessDialog', 'gridAdRadio2', '10002');
    this.nodeReward.active = false;
    const { member } = this;
    this.nodeMemory.active = !member;
    if (!member) return;
    show(this.spriteGround, 'game/chessClub/hall');
    Timer.callLater(GREETING_DELAY, () => this.bOver || this.exclaim(member.begins, 'talk'), this);
    Timer.callLoop(REMARK_INTERVAL, () => this.bOver || this.exclaim(nextOf(member.habits)!, 'talk'), this);
  }
  protected override get mapName(): string {
    return this.context.mapName || 'initMap42';
  }
  protected players(): [BoardPlayer, BoardPlayer?] {
    const { npcId, player2 } = this.context;
    if (player2 === undefined) return [{ name: this.member!.name, who: this.member!.headIcon3 }];
    const { npcName, headIcon } = cfg.get_memory_chess_bishop_ending_db(npcId)!;
    return [{ name: npcName, who: headIcon }, passerby(player2)];
  }

  protected override settle(bWin: boolean): void {
    super.settle(bWin);
    const { fOnSettlement } = this.context;
    if (this.member) {
      if (bWin) game.mgrTask.commitData('MSG_CHALLENGE_CHINESE_CHESS_WIN', 1);
      game.mgrTask.commitData('MSG_CHESS_WIN', Number(bWin));
      fOnSettlement?.(bWin);
      return;
    }
    if (bWin) game.mgrTask.commitData('MSG_MEMORY_CHESS_WIN', 1);
    else game.mgrTask.commitData('MSG_CHESS_WIN', 0);
    // The passer-by answers when the dialog is closed and the street can be seen again.
    this.context.fOnDialogClose = () => fOnSettlement?.(bWin);
  }
  protected override lastWords(bWin: boolean): string {
    return (bWin ? this.member?.loses : this.member?.wins) ?? '';
  }
}
