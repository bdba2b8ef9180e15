import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { leadTo } from '@/zvframework/leadTo';
import type { Amount } from '../disaster';
import { presentToClaim, setOutFor } from './buildings';

const YARD = 'BuildingMaterialsShop';

/** Leads him to the builders' yard, where all that this house lacks lies ready on one button. */
export function goToYard(buildingId: number): void {
  setOutFor(buildingId);
  game.mgrDirector.closeAllViews();
  // Whoever waits for him there speaks first.
  const bAwaited = game.mgrPlot.getTaskOptions(YARD).length > 0;
  leadTo(YARD, YARD, bAwaited ? undefined : () => game.mgrDirector.openDialog('vBuildingMaterialsShopDialog'));
}

/** "领取优质木材" on a button in place of the way to the yard; '' when nothing lies ready for him. */
export function tellClaim(missing: readonly Amount[]): string {
  const present = presentToClaim(missing);
  return present ? `领取${cfg.get_item_template_db(present.itemId)!.name}` : '';
}
export function claimPresent(missing: readonly Amount[]): void {
  const present = presentToClaim(missing);
  if (!present) return;
  game.mgrPlot.obtainTaskReward(present.taskId);
  game.mgrHud.commitTask();
  game.mgrPlot.settle();
}
