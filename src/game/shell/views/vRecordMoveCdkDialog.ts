import { game } from '@/zvframework/game';
import { vCdkDialog } from './vCdkDialog';

/** Redeems the code that brings the voucher for moving a save. */
export class vRecordMoveCdkDialog extends vCdkDialog {
  protected override done(): void {
    super.done();
    game.mgrRecordMove.doMarkCdkExchange();
  }
}
