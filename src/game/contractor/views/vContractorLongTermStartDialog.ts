import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { game } from '@/zvframework/game';
import { LeadStart } from '../leadStart';

/** A day of the long project. The first one takes it on. */
export class vContractorLongTermStartDialog extends LeadStart {
  protected readonly terms = cfg.get_contracter_engineering_long_term_db(1)!;
  protected readonly hours = game.mgrContracter.longTermHours;
  protected readonly reason = ITEM_REASON_DB_ID.longProjectBegun;
  protected readonly site = 'vEngineeringLongTermDialog';

  protected override enter(): void {
    if (!game.mgrContracter.isGotLongTermEngineering()) game.mgrContracter.getLongTermEngineering();
  }
}
