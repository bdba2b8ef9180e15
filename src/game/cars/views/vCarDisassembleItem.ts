import type { ItemStack } from '@/world/items/ItemStack';
import { vCarAssembleItem } from './vCarAssembleItem';

/** A car that may be taken apart. */
export class vCarDisassembleItem extends vCarAssembleItem {
  protected override amountOf({ amount }: ItemStack): string {
    return `数量:${amount}`;
  }
}
