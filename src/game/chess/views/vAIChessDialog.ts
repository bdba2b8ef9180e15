/*
 * Plays through the endgames in the order of the table. Each board waits for the button, then the
 * computer plays until the game ends or the time is up, and both lead back to testMap for the next
 * one.
 */
import { cfg } from '@/cfg';
import { Timer } from '@/zvframework/Timer';
import type { DialogContext } from '@/zvframework/view/DialogBase';
import { dialog } from '@/zvframework/view/view';
import { readBoard } from '../ChessCommon';
import { ChessPlay } from '../ChessPlay';
import type prefab from './vAIChessDialog.prefab';

/** Seconds for which the game on a board is shown. */
const WATCHED = 5;

/** For testers: the computer plays both sides of all boards, one after the other. */
export class vAIChessDialog extends dialog<typeof prefab>() {
  private board!: ChessPlay;
  private watching: Timer | null = null;
  private count = 0;

  constructor(context?: DialogContext) {
    super(Object.assign(context ?? {}, { bImmediately: true }));
  }
  override onResourceLoaded(): void {
    this.board = new ChessPlay(this.nodeChess);
    Object.assign(this.board, { bDebug: true, depth: 3 });
    this.testMap();
  }
  private testMap(): void {
    // A game can end before its time is up. Its timer must then stop, or it would cut the next
    // board short.
    this.watching?.stop();
    this.board.stop();
    const boards = Object.values(cfg.get_chess_bishop_ending_db_map());
    const next = boards[this.count];
    if (!next) {
      console.log(`测试完毕所有棋盘!总计:${this.count}局!`);
      this.closeDialog();
      return;
    }
    // The board was read with the old count, so the first one, at index 0, is reported as number
    // 1.
    console.log(`第${++this.count}局棋, 序号:${next.id}`);
    this.board.tryStart(readBoard(next.board), () => this.testMap());
    this.buttonContinue.node.active = true;
  }
  onTouchButtonContinue(): void {
    this.buttonContinue.node.active = false;
    this.board.letThink();
    this.watching = Timer.callLater(WATCHED, () => this.testMap(), this);
  }
}
