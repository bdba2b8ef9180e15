import { beginChallenge, PURSE } from '@/world/clock/challenge';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vChallengeStartDialog.prefab';

/** Explains the challenge before the player leaves their life for it. */
export class vChallengeStartDialog extends dialog<typeof prefab>() {
  onTouchButtonLater(): void {
    this.closeDialog();
  }
  onTouchButtonBegin(): void {
    if (this.bClosing) return;
    this.closeDialog(true);
    beginChallenge();
    // The money with which the challenge begins doesn't count as earned today.
    game.mgrHouseBuy.addDailyIncome(-PURSE);
  }
}
