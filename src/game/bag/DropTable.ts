import { Condition } from '@/world/condition/Condition';
import { game } from '@/zvframework/game';
import { RoundTableProbability, random } from '@/zvframework/tools/random';
import type { DropRow } from './rows';

/** Items that were already given, by drop id and position of the row. */
export type DropInfo = Record<string, Record<number, number[]>>;
export interface Dropped {
  itemId: number;
  amount: number;
  category: number;
}
interface Candidate extends Dropped {
  most: number;
  weight: number;
  condition: string;
}
interface Pool {
  row: DropRow;
  items: Candidate[];
}
const NORMAL = 1;

const itemsOf = (row: DropRow): Candidate[] =>
  Object.entries(row)
    .filter(([column, item]) => column.includes('dropItem') && Array.isArray(item) && item.length > 0)
    .map(([, item]) => {
      const [itemId, least, most, weight, condition = '', category] = item as unknown as (number | string)[];
      return {
        itemId: Number(itemId),
        amount: Number(least),
        most: Number(most),
        weight: Number(weight),
        condition: String(condition),
        category: Number(category) || NORMAL,
      };
    });

/** Draws the contents of boxes and bins, and the gifts of helpers. A drop id can have several rows of chances. */
export class DropTable {
  private readonly pools = new Map<string, Pool[]>();

  constructor(
    private readonly rowsOf: (dropId: string) => readonly DropRow[],
    private readonly info: DropInfo,
    private readonly save: () => void,
  ) {}

  private of(dropId: number | string): readonly Pool[] {
    const id = String(dropId);
    let pools = this.pools.get(id);
    if (!pools) {
      pools = this.rowsOf(id).map((row) => ({ row, items: itemsOf(row) }));
      this.pools.set(id, pools);
    }
    return pools;
  }
  private given(dropId: number | string, index: number): readonly number[] {
    return this.info[String(dropId)]?.[index] ?? [];
  }
  isDroped(dropId: number | string, index: number, itemId: number): boolean {
    return this.given(dropId, index).includes(itemId);
  }
  recordDrop(dropId: number | string, index: number, itemId: number): void {
    if (this.isDroped(dropId, index, itemId)) return;
    this.info[String(dropId)] ??= {};
    this.info[String(dropId)]![index] = [...this.given(dropId, index), itemId];
    this.save();
  }

  drop(dropId: number | string): Dropped[] {
    return this.of(dropId).flatMap((pool, index) => {
      const { condition, dropProbability, id } = pool.row;
      return Condition.holds(condition, `drop ${id}`) && random(1, 100) <= dropProbability ? this.draw(dropId, index, pool) : [];
    });
  }
  /**
   * Draws from one row. With mode `L` or `G` no item comes twice in a draw. Later draws repeat an item never (`L`), or only if the player has none
   * left (`G`).
   */
  private draw(dropId: number | string, index: number, { row, items }: Pool): Dropped[] {
    const mode = row.noneRepeatMode;
    const bOnce = mode === 'L' || mode === 'G';
    const isLeft = ({ itemId, category }: Candidate): boolean => {
      if (category !== NORMAL || !bOnce) return true;
      return mode === 'L' ? !this.isDroped(dropId, index, itemId) : game.mgrBag.getItemAmount(itemId) <= 0;
    };
    const dropped: Dropped[] = [];
    let candidates = items.filter((item) => Condition.holds(item.condition, `drop ${row.id}`) && isLeft(item));
    while (dropped.length < row.dropAmount) {
      const drawn = RoundTableProbability(candidates, 'weight');
      if (!drawn) break;
      const { itemId, category, amount, most } = drawn;
      dropped.push({ itemId, amount: random(amount, most), category });
      if (category !== NORMAL || !bOnce) continue;
      candidates = candidates.filter((other) => other.itemId !== itemId || other.category !== NORMAL);
      if (mode === 'L') this.recordDrop(dropId, index, itemId);
    }
    return dropped;
  }

  isCanDrop(dropId: number | string): boolean {
    return this.of(dropId).some(({ row, items }, index) => {
      if (!Condition.holds(row.condition, `drop ${row.id}`)) return false;
      if (row.noneRepeatMode === 'N') return true;
      return items.some(({ itemId }) =>
        row.noneRepeatMode === 'G' ? game.mgrBag.getItemAmount(itemId) <= 0 : row.noneRepeatMode === 'L' && !this.isDroped(dropId, index, itemId),
      );
    });
  }

  /** Returns all items that can come out, and whether the condition of each holds now. */
  getDropAllItems(dropId: number | string): { category: number; itemId: number; bUnlock: boolean }[] {
    const all = new Map<string, { category: number; itemId: number; bUnlock: boolean }>();
    for (const { items } of this.of(dropId)) {
      for (const { itemId, weight, category, condition } of items) {
        if (!itemId || weight <= 0) continue;
        const key = `${category} ${itemId}`;
        const bUnlock = all.get(key)?.bUnlock || Condition.holds(condition, `drop ${dropId}`);
        all.set(key, { category, itemId, bUnlock });
      }
    }
    return [...all.values()].sort((a, b) => a.category - b.category || a.itemId - b.itemId);
  }

  getDropItemRatios(dropId: number | string): { itemId: number; ratio: number }[] {
    const weights = new Map<number, number>();
    let total = 0;
    for (const { itemId, weight } of this.of(dropId).flatMap(({ items }) => items)) {
      weights.set(itemId, (weights.get(itemId) ?? 0) + weight);
      total += weight;
    }
    return [...weights].sort(([a], [b]) => a - b).map(([itemId, weight]) => ({ itemId, ratio: Math.ceil((10_000 * weight) / total) / 10_000 }));
  }
}
