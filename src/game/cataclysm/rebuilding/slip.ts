import { game } from '@/zvframework/game';
import { disaster } from '../disaster';
import { askForLess } from './buildings';

/** A slip with the director's stamp, which lowers all that the town asks for. */
export const SLIP = 116_103_010;

/** Uses the slip, once in a life. */
export function useDiscountTicket(): void {
  const { mgrBag, mgrCataclysm2, mgrTip } = game;
  if (disaster.flood.bUsedDiscountTicket || mgrBag.getItemAmount(SLIP) <= 0) return;
  mgrBag.addItemAmount(SLIP, -1, '');
  mgrTip.showMsgTip('盖章了！往后镇上要的，都按八折算。');
  askForLess(() => {
    disaster.flood.bUsedDiscountTicket = true;
  });
  mgrCataclysm2.saveRecord();
}
