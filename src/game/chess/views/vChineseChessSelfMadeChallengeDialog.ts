/*
 * Plays a game on the board in `rankUserItem` and reports the outcome to
 * `mgrChineseChessSelfMade`. The same entry supplies the starting position and identifies the
 * board when a like, a play or a win is recorded.
 */
import { game } from '@/zvframework/game';
import { analyAndGetMapInfo, type BoardEntry } from '../boardEntry';
import type { Board } from '../ChessCommon';
import { boardOf } from '../grid';
import { madeBoardGame } from './MadeBoardGame';
import type prefab from './vChineseChessSelfMadeChallengeDialog.prefab';

interface ChallengeContext {
  rankUserItem: BoardEntry;
}

/** A game on a board that another player has made. */
export class vChineseChessSelfMadeChallengeDialog extends madeBoardGame<typeof prefab, ChallengeContext>() {
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.sellMoves();
    this.nodeLike.active = game.mgrChineseChessSelfMade.isLikedMap(this.context.rankUserItem);
  }
  protected override firstBoard(): Board {
    return boardOf(analyAndGetMapInfo(this.context.rankUserItem).map);
  }
  protected override settle(bWin: boolean): void {
    super.settle(bWin);
    const { mgrChineseChessSelfMade: boards } = game;
    // Counted for a lost game too; a win is recorded in addition.
    boards.addChallengeCount(this.context.rankUserItem);
    if (bWin) boards.winMap(this.context.rankUserItem);
  }
  onTouchButtonLike(): void {
    // The heart turns red only when the manager accepts the like; a refused one leaves it as it
    // was.
    if (game.mgrChineseChessSelfMade.likeMap(this.context.rankUserItem)) this.nodeLike.active = true;
  }
}
