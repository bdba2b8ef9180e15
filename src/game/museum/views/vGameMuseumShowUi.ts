import { hudPart } from '@/world/HudPart';
import { game } from '@/zvframework/game';
import type prefab from './vGameMuseumShowUi.prefab';

/** Loading screen for the way out. */
const WAY_OUT_SCREEN_ID = 14;

/** The HUD in the museum's hall: how many kinds of relics stand there, and the points to collect. */
export class vGameMuseumShowUi extends hudPart<typeof prefab>() {
  protected override readonly every = 0.2;

  protected override refresh(): void {
    const { mgrMuseum } = game;
    const [collected, total] = mgrMuseum.getCollectAllProgress();
    const share = total > 0 ? collected / total : 0;
    this.labelProgress.string = `${Math.round(100 * share)}%`;
    this.barProgress.progress = share;
    this.nodeCanTakeIncome.active = !mgrMuseum.getIntegralTaked();
    this.nodeTakedIncome.active = mgrMuseum.getIntegralTaked();
    this.labelIncome.string = String(mgrMuseum.getIntegralIncome());
  }
  onTouchButtonProgress(): void {
    game.mgrDirector.openDialog('vMuseumCollectDialog');
  }
  onTouchButtonTakeIncome(): void {
    if (game.mgrMuseum.tryTakeIntegralIncome()) this.refresh();
  }
  onTouchButtonExit(): void {
    game.mgrDirector.openDialog('vCurrency2LoadingDialog', { loadingId: WAY_OUT_SCREEN_ID });
  }
}
