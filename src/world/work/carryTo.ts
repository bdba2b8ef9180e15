import { game } from '@/zvframework/game';
import { leadTo } from '@/zvframework/leadTo';
import type { DialogBase } from '@/zvframework/view/DialogBase';

/**
 * Closes the bill of a job that has paid in goods, and leads the player to their buyer. Example: `carryTo('BuildingWoodYard', this)`. The hours of
 * the job pass first; if they end the day, the player keeps the goods.
 * @piece work
 */
export function carryTo(buyer: string, bill: DialogBase): void {
  if (bill.bClosing) return;
  bill.closeDialog(true);
  if (!game.mgrGameTimer.isDayOver()) leadTo(buyer);
}
