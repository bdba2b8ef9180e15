import { SellCell } from '@/kit/sellCell';

/** An item of the bag, for screens in which the player chooses among their items. */
export class vSupermarketSellItem extends SellCell {}
