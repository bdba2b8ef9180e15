/*
 * Supplies the shared start dialog with what is particular to sorting: job, portrait, hours,
 * permission to start and the view to open.
 */
import { cfg } from '@/cfg';
import { GAME_ROLE_DIF_RES_DB_ID } from '@/cfgIds';
import { WorkStart } from '@/world/work/workStart';
import { E_JOB_ID } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import type { ViewName } from '@/zvframework/view/view';

export class vDiversionStartDialog extends WorkStart {
  protected readonly jobId = E_JOB_ID.diversion;
  protected readonly portrait = GAME_ROLE_DIF_RES_DB_ID.kvDiversionStartDialog_role;
  protected hours() {
    // Follows the player's present sorting level, which must have a row.
    return cfg.get_diversion_title_db(game.mgrDiversion.level)!;
  }
  protected mayStart(): boolean {
    return game.mgrDiversion.checkCanDiversion();
  }
  protected place(): ViewName {
    return 'vDiversionDialog';
  }
}
