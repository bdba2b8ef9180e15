import { game } from '@/zvframework/game';
import { leadTo } from '@/zvframework/leadTo';
import type { DialogBase } from '@/zvframework/view/DialogBase';

/**
 * Puts the bill of work away that has paid in goods, and walks to who buys them: `carryTo('BuildingWoodYard', this)`. The hours of the work pass
 * first; if the day ends with them, the goods keep.
 * @piece work
 */
export function carryTo(buyer: string, bill: DialogBase): void {
  if (bill.bClosing) return;
  bill.closeDialog(true);
  if (!game.mgrGameTimer.isDayOver()) leadTo(buyer);
}
