import { SellCell } from '@/kit/sellCell';

/** A thing out of the bag, for screens that let one choose among what one has. */
export class vSupermarketSellItem extends SellCell {}
