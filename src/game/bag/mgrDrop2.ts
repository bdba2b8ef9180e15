/*
 * Draws from pools through a `DropTable`, and can put the result straight into the player's bag.
 * What the table remembers is saved under a key of its own, apart from that of `mgrDrop`. `onLoad`
 * must run first because it creates the table.
 */
import { rowsBy } from '@/cfg';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { listOf, mapOf } from '@/zvframework/tools/shape';
import { type DropInfo, type Dropped, DropTable } from './DropTable';

const rowsOf = rowsBy('drop2_db', ({ dropId }) => String(dropId));

/** Draws from the rows of `drop2_db`. Not all entries are items for the bag, so each has a category. */
export class mgrDrop2 extends GameManager {
  static override readonly RECORD_KEY = 'mgrDrop2';
  private static table: DropTable;

  static override onLoad(): void {
    const { dropInfo } = mgrDrop2.read<{ dropInfo: DropInfo }>({ dropInfo: mapOf(mapOf(listOf(0))) });
    mgrDrop2.table = new DropTable(rowsOf, dropInfo, () => mgrDrop2.save({ dropInfo }));
    mgrDrop2.show(() => mgrDrop2.table);
  }
  static drop(dropId: number | string, bAdd = false): Dropped[] {
    const dropped = mgrDrop2.table.drop(dropId);
    // With `bAdd`, each entry goes into the bag whatever its category, so it suits only pools that
    // hold nothing but bag items.
    if (bAdd) for (const { itemId, amount } of dropped) game.mgrItems.addItemAmount(itemId, amount, '');
    return dropped;
  }
  static getDropAllItems(dropId: number | string): { category: number; itemId: number; bUnlock: boolean }[] {
    return mgrDrop2.table.getDropAllItems(dropId);
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrDrop2: typeof mgrDrop2;
  }
}
