import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';

/** Takes the money, or says that there is too little of it. */
export function pay(price: number, complaint: string): boolean {
  if (game.mgrBag.gold < price) return game.mgrTip.refuse(complaint);
  game.mgrBag.addItemAmount(ItemConst.ITEM_ID_GOLD, -price, '');
  return true;
}
