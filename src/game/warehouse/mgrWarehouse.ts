import { cfg } from '@/cfg';
import { GameManager } from '@/zvframework/GameManager';
import { ItemConst } from '@/zvframework/ItemConst';
import { equalData } from '@/zvframework/tools/data';
import { listOf, mapOf } from '@/zvframework/tools/shape';

/** A stack of items as the first versions saved it. −1, 0 and `null` stand for nothing. */
export interface OldStack {
  amount: number;
  price: number;
  dateOfManufacture: number;
  quatilyGuaranteeDuration: number;
  durability?: number;
  weight?: number;
}
const BLANK = { amount: 0, price: 0, dateOfManufacture: -1, quatilyGuaranteeDuration: -1 } as const;

/**
 * Merges equal stacks. The first versions counted items twice, so the smallest amount of a group is taken off for each of its stacks. Small amounts,
 * and money under 10,000, were never doubled.
 */
function regroup(itemId: number, stacks: readonly OldStack[]): OldStack[] {
  const real = itemId === ItemConst.ITEM_ID_GOLD ? 10_000 : 2;
  const groups: OldStack[][] = [];
  for (const stack of stacks) {
    const alike = ({ amount: _, ...facts }: OldStack) => facts;
    const group = groups.find(([first]) => equalData(alike(first!), alike(stack)));
    if (group) group.push(stack);
    else groups.push([stack]);
  }
  return groups.map((group) => {
    const amounts = group.map(({ amount }) => amount);
    const least = Math.min(...amounts);
    const doubled = group.length > 1 && least >= real ? least * group.length : 0;
    return { ...group[0]!, amount: amounts.reduce((sum, amount) => sum + amount, 0) - doubled };
  });
}

/** The warehouse of the first versions. It is only read: `mgrWarehouse2` takes its items over, once. */
export class mgrWarehouse extends GameManager {
  static override readonly RECORD_KEY = 'mgrWarehouse';
  static itemData_general: Record<string, OldStack[]> = {};

  static override onLoad(): void {
    const saved = mgrWarehouse.read({ itemData_general: mapOf(listOf<OldStack>(BLANK)) }).itemData_general;
    mgrWarehouse.itemData_general = {};
    cfg.forDb_item_template_db((id, { defaultAmount = 0 }) => {
      const stacks = saved[id] ?? (defaultAmount > 0 ? [{ ...BLANK, amount: defaultAmount }] : []);
      if (stacks.length > 0) mgrWarehouse.itemData_general[id] = regroup(Number(id), stacks);
    });
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrWarehouse: typeof mgrWarehouse;
  }
}
