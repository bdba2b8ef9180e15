import { game } from '@/zvframework/game';
import { leadTo } from '@/zvframework/leadTo';
import { setOutFor } from './buildings';

const YARD = 'BuildingMaterialsShop';

/** Leads him to the builders' yard, where all that this house lacks lies ready on one button. */
export function goToYard(buildingId: number): void {
  setOutFor(buildingId);
  game.mgrDirector.closeAllViews();
  // Whoever waits for him there speaks first.
  const bAwaited = game.mgrPlot.getTaskOptions(YARD).length > 0;
  leadTo(YARD, YARD, bAwaited ? undefined : () => game.mgrDirector.openDialog('vBuildingMaterialsShopDialog'));
}
