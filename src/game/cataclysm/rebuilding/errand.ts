import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { leadTo } from '@/zvframework/leadTo';
import type { Amount } from '../disaster';
import { presentToClaim, setOutFor } from './buildings';

const YARD = 'BuildingMaterialsShop';

/** Leads the player to the builders' yard, where one button sells all that this house lacks. */
export function goToYard(buildingId: number): void {
  setOutFor(buildingId);
  game.mgrDirector.closeAllViews();
  // If a story talk waits at the yard, the shop doesn't open by itself, so that the talk comes first.
  const bAwaited = game.mgrPlot.getTaskOptions(YARD).length > 0;
  leadTo(YARD, YARD, bAwaited ? undefined : () => game.mgrDirector.openDialog('vBuildingMaterialsShopDialog'));
}

/** Text of the button that takes material from a finished task, such as "领取优质木材"; '' if there is none. */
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
