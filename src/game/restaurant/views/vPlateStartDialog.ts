import { cfg } from '@/cfg';
import { WorkStart } from '@/world/work/workStart';
import { E_JOB_ID } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import type { ViewName } from '@/zvframework/view/view';
import { BEATEN, leastOfShift } from '../endShift';

export class vPlateStartDialog extends WorkStart {
  protected readonly jobId = E_JOB_ID.waiter;
  protected readonly portrait = 'plateWaiter';
  protected hours() {
    return cfg.get_plate_titlte_db(game.mgrPlate.level)!;
  }
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { occasion, most } = game.mgrPlate;
    if (occasion) this.labelDoes.string = occasion.call;
    this.labelPays.string += `\n伺候好三桌、干到收工，最少${leastOfShift()}块`;
    if (most > 0) this.labelPays.string += `\n端到${most + 1}桌就破了自己的纪录，添${BEATEN}块`;
  }
  protected mayStart(): boolean {
    return game.mgrPlate.checkCanPlate();
  }
  protected place(): ViewName {
    return 'vPlateGameDialog';
  }
}
