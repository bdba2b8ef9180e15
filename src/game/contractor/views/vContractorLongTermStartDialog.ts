import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { game } from '@/zvframework/game';
import { LeadStart } from '../leadStart';

/** The terms of a day at the long project. The first day accepts the project. */
export class vContractorLongTermStartDialog extends LeadStart {
  protected readonly terms = cfg.get_contracter_engineering_long_term_db(1)!;
  protected readonly hours = game.mgrContracter.longTermHours;
  protected readonly reason = ITEM_REASON_DB_ID.longProjectBegun;
  protected readonly site = 'vEngineeringLongTermDialog';

  protected override enter(): void {
    if (!game.mgrContracter.isGotLongTermEngineering()) game.mgrContracter.getLongTermEngineering();
  }
}
