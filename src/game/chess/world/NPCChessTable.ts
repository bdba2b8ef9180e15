/*
 * Puts a chess table into the world at which the player can take the stool opposite a waiting
 * opponent. The title over the table appears while a side is free, and a tap leads through the
 * choice and the passing of time to sitDown, which walks the player there and opens the game. Who
 * sits where is held by mgrChessCommunicationPart under the table's id, and freeSide() reads it
 * anew at each step.
 */
import { NPCBase } from '@/world/actors/NPCBase';
import type { TitlePlace } from '@/world/actors/theWorld';
import { GameController } from '@/world/control/GameController';
import { takeTime } from '@/world/work/takeTime';
import { game } from '@/zvframework/game';
import { GAME_MINUTES } from '../gameMinutes';
import { FEE, PLAYER } from '../mgrChessCommunicationPart';

/** Map units from the middle of the table to each stool. */
const REACH = 100;
const place: TitlePlace = { interactiveDisX: 190, interactiveDisY: 90, titleOffsetX: 0, titleOffsetY: 60 };
const STORY = 50_160;

/** A table with a board and two stools. Where one stool is free, the player may sit down. */
class NPCChessTable extends NPCBase {
  override loadBaseData(): void {
    super.loadBaseData();
    this.setContentSize(240, 60);
    const { x, y } = this;
    // Side 1 is on the left, side 2 on the right: a table at x 500 has its stools at 400 and 600.
    // sitDown() walks to the same points, so both have to change together.
    game.mgrChessCommunicationPart.setChessSidePoss(this.id, 1, { x: x - REACH, y: y - 5 });
    game.mgrChessCommunicationPart.setChessSidePoss(this.id, 2, { x: x + REACH, y: y - 5 });
  }
  override playMoveAnim(): void {}
  override playIdleAnim(): void {}

  /**
   * Asked again and again while the table is in sight, so the title follows when a stool is taken
   * or freed.
   */
  override updateInSight(): void {
    if (!this.canInteractive()) {
      this.hideInteractiveTitle();
      return;
    }
    const label = game.mgrChessCommunicationPart.getJobState() === 'LOCK' ? '消遣' : '陪练';
    this.showSpecialInteractiveTitle({ label, kind: 'talk', deed: 'chess-pawn', place, onClick: () => this.showInteractive() });
  }
  canInteractive(): boolean {
    return this.freeSide() > 0;
  }
  /** The free side of the table, 1 or 2, opposite a waiting opponent; 0 when nobody waits. */
  private freeSide(): number {
    if (!game.mgrChessCommunicationPart.isOpen()) return 0;
    const { player1, player2 } = game.mgrChessCommunicationPart.getTableState(this.id);
    // Exactly one side has to be occupied. With 7 and 0 the answer is 2, with 0 and 7 it is 1; an
    // empty or a full table gives 0.
    if (player1 > 0 && player2 === 0) return 2;
    return player2 > 0 && player1 === 0 ? 1 : 0;
  }

  private showInteractive(): void {
    const chess = game.mgrChessCommunicationPart;
    // While the chess job runs, games cost no fee and there is no question beforehand.
    if (chess.getJobState() !== 'LOCK') {
      takeTime({ minutes: GAME_MINUTES, price: 0 }, () => this.sitDown(false));
      return;
    }
    // Asked once, so that the label, the check of the money and the price agree.
    const bPaid = chess.canChessReward();
    const play = () => {
      if (bPaid && game.mgrBag.gold < FEE) game.mgrTip.showMsgTip('没有钱了');
      else takeTime({ minutes: GAME_MINUTES, price: bPaid ? FEE : 0 }, () => this.sitDown(bPaid));
    };
    const options = [{ content: `下棋${bPaid ? `(${FEE}块)` : ''}\n${GAME_MINUTES}分钟` }, { content: '离开' }];
    // Options count from 1, so 1 is the game; any other answer does nothing.
    game.GameProxy.playStory(STORY, '', options, (number) => number === 1 && play());
  }

  /** Lets the player walk to the free stool. Meanwhile the tables may close, or the stool may be taken. */
  private sitDown(bPaid: boolean): void {
    const role = GameController.ins?.role;
    // Looked up again, because time has passed since the tap.
    const side = this.freeSide();
    if (!role || !side) return;
    role.move2Pos({ x: this.x + (side === 1 ? -REACH : REACH), y: this.y - 5 }, (bArrived) => {
      if (!bArrived) return;
      const chess = game.mgrChessCommunicationPart;
      // Both conditions are tested once more on arrival. The second also fails when the waiting
      // opponent has left, as freeSide() is then 0.
      if (!chess.isOpen()) game.mgrTip.showMsgTip('今天的象棋交流大会结束了,明天再来吧!');
      else if (this.freeSide() !== side) game.mgrTip.showMsgTip('这个位置已经被占了!');
      else {
        // Turns the player to the board: on the left stool the difference is about 100, on the
        // right about -100.
        role.forward(this.x - role.x);
        chess.setTableState(this.id, side, PLAYER);
        // Reached only once the stool is taken, so a walk that is broken off doesn't get here.
        if (bPaid) chess.payFee();
        // Frees the stool again; without it the table would stay full.
        const fOnSettlement = () => chess.setTableState(this.id, side, 0);
        game.mgrDirector.openDialog('vChineseChessDialog', { pos: this.id, fOnSettlement });
      }
    });
  }
}

NPCBase.registerNpcLogicEntity('NPCChessTable', NPCChessTable);
