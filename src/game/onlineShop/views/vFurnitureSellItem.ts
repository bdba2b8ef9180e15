import { SellCell } from '@/kit/sellCell';

/** A thing out of the bag at any counter. */
export class vFurnitureSellItem extends SellCell {}
