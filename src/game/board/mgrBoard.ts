/*
 * Holds one saved flag, whether the board was read, which the board sets when it opens and the
 * light over it reads. `onLoad` must run first, since it fills the record that the other methods
 * use.
 */
import { GameManager } from '@/zvframework/GameManager';

interface BoardRecord {
  bShowedBoard: boolean;
}

/** Remembers whether the player has ever read the bulletin board. */
export class mgrBoard extends GameManager {
  static override readonly RECORD_KEY = 'mgrBulletinBoard';
  private static record: BoardRecord;

  static override onLoad(): void {
    mgrBoard.record = mgrBoard.read<BoardRecord>({ bShowedBoard: false });
    Reflect.set(globalThis, 'mgrBulletinBoard', mgrBoard);
  }
  static isShowedBoard(): boolean {
    return mgrBoard.record.bShowedBoard;
  }
  static showBoard(): void {
    // Later visits stop here, so the record is saved only when the flag changes.
    if (mgrBoard.record.bShowedBoard) return;
    mgrBoard.record.bShowedBoard = true;
    mgrBoard.save(mgrBoard.record);
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrBoard: typeof mgrBoard;
  }
}
