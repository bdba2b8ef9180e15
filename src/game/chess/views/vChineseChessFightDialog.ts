import { cfg } from '@/cfg';
import type { BoardPlayer } from '@/kit/BoardGame';
import { game } from '@/zvframework/game';
import { passerby } from '../passerby';
import { type ChessContext, ChessGame } from './ChessGame';

interface FightContext extends ChessContext {
  /** Whom somebody remembers: a row of `memory_chess_bishop_ending_db`. */
  npcId: number;
  /** Who remembers: a row of `pedestrain_db`. */
  player2: number;
}

/** A game that somebody lost long ago and still has in his head. The player makes his moves for him. */
export class vChineseChessFightDialog extends ChessGame<FightContext> {
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.nodeReward.active = false;
  }
  protected override get mapName(): string {
    return this.context.mapName ?? 'initMap42';
  }
  protected players(): [BoardPlayer, BoardPlayer] {
    const { npcId, player2 } = this.context;
    const { npcName, headIcon } = cfg.get_memory_chess_bishop_ending_db(npcId)!;
    return [{ name: npcName, who: headIcon }, passerby(player2)];
  }
  protected override settle(bWin: boolean): void {
    super.settle(bWin);
    if (bWin) game.mgrTask.commitData('MSG_MEMORY_CHESS_WIN', 1);
    else game.mgrTask.commitData('MSG_CHESS_WIN', 0);
  }
}
