import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { Board } from '../ChessCommon';
import { boardOf } from '../grid';
import type { MapInfo } from '../mgrChineseChessSelfMade';
import { madeBoardGame } from './MadeBoardGame';
import type prefab from './vChineseChessSelfMadeUploadDialog.prefab';

interface UploadContext {
  mapInfo: MapInfo;
  /** Called when the board has been published. */
  fOnClick?(): void;
}

/** The test of a board that the player has made: its maker has to beat it before it can be published. */
export class vChineseChessSelfMadeUploadDialog extends madeBoardGame<typeof prefab, UploadContext>() {
  private bWin = false;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.tellState();
    MsgHandler.registerListeners(this, {
      MSG_CHESS_SELF_MADE_UPLOAD_SUCCESS: () => {
        // The message may be about another board.
        if (!this.context.mapInfo.bUploaded) return;
        game.mgrTip.showMsgTip('上传成功！');
        this.closeDialog();
        this.context.fOnClick?.();
      },
    });
  }
  protected override firstBoard(): Board {
    return boardOf(this.context.mapInfo.map);
  }
  protected override settle(bWin: boolean): void {
    super.settle(bWin);
    this.bWin = bWin;
    this.tellState();
  }
  protected override stays(bWin: boolean): boolean {
    return bWin;
  }
  private tellState(): void {
    this.nodeCanUpload.active = this.bWin;
    this.nodeCanNotUpload.active = !this.bWin;
    // After a win no move can be taken back.
    for (const button of [this.buttonRegret, this.buttonReset]) button.node.active = !this.bWin;
  }

  onTouchButtonRegret(): void {
    if (!this.bOver) this.board.regret();
  }
  onTouchButtonReset(): void {
    if (!this.bOver) this.board.restart();
  }
  onTouchButtonUpload(): void {
    if (this.bWin) game.mgrChineseChessSelfMade.uploadMap(this.context.mapInfo.mapUID);
    else game.mgrTip.showMsgTip('需要先挑战成功才能上传！');
  }
}
