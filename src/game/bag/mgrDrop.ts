/*
 * Connects a `DropTable` with the config rows and with the save, which keeps what the table
 * remembers of earlier draws. `onLoad` creates the table, so it must run before any draw or
 * question. The other methods pass their arguments on to the table.
 */
import { rowsBy } from '@/cfg';
import { GameManager } from '@/zvframework/GameManager';
import { listOf, mapOf } from '@/zvframework/tools/shape';
import { type DropInfo, DropTable } from './DropTable';

const rowsOf = rowsBy('drop_db', ({ dropId }) => String(dropId));

/** Draws from the rows of `drop_db`. The caller gives the items to the player. */
export class mgrDrop extends GameManager {
  static override readonly RECORD_KEY = 'mgrDrop';
  private static table: DropTable;

  static override onLoad(): void {
    const { dropInfo } = mgrDrop.read<{ dropInfo: DropInfo }>({ dropInfo: mapOf(mapOf(listOf(0))) });
    // The table changes this same `dropInfo` object in place, so the callback needs no argument to
    // save the newest state.
    mgrDrop.table = new DropTable(rowsOf, dropInfo, () => mgrDrop.save({ dropInfo }));
    mgrDrop.show(() => mgrDrop.table);
  }
  static drop(dropId: number | string): { itemId: number; amount: number }[] {
    // Leaves out the category that the table's results also carry.
    return mgrDrop.table.drop(dropId).map(({ itemId, amount }) => ({ itemId, amount }));
  }
  static getDropAllItems(dropId: number | string): { itemId: number; bUnlock: boolean }[] {
    return mgrDrop.table.getDropAllItems(dropId).map(({ itemId, bUnlock }) => ({ itemId, bUnlock }));
  }
  static getDropItemRatios(dropId: number | string): { itemId: number; ratio: number }[] {
    return mgrDrop.table.getDropItemRatios(dropId);
  }
  static isCanDrop(dropId: number | string): boolean {
    return mgrDrop.table.isCanDrop(dropId);
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrDrop: typeof mgrDrop;
  }
}
