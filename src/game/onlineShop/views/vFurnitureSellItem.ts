import { SellCell } from '@/kit/sellCell';

/** A thing from the bag on a sales counter. */
export class vFurnitureSellItem extends SellCell {}
