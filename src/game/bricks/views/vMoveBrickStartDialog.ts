import { cfg } from '@/cfg';
import { GAME_ROLE_DIF_RES_DB_ID } from '@/cfgIds';
import { WorkStart } from '@/world/work/workStart';
import { E_JOB_ID } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import type { ViewName } from '@/zvframework/view/view';
import { tellPay } from '../brickWage';

/** Stage of the flood from which on the shift is on the flooded site. */
const FLOODED_STAGE = 3;

export class vMoveBrickStartDialog extends WorkStart {
  protected readonly jobId = E_JOB_ID.moveBrick;
  protected readonly portrait = GAME_ROLE_DIF_RES_DB_ID.kvMoveBrickStartDialog_role;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.labelPays.string = tellPay();
  }
  protected hours() {
    return cfg.get_move_brick_titlte_db(game.mgrMoveBrick.level)!;
  }
  protected mayStart(): boolean {
    return game.mgrMoveBrick.checkCanMoveBrick();
  }
  protected place(): ViewName {
    return game.mgrCataclysm.getCataclysmStage() >= FLOODED_STAGE ? 'vMoveBrickGameDialogV2ForBreak' : 'vMoveBrickGameDialogV2';
  }
}
