import { beginChallenge, PURSE } from '@/world/clock/challenge';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vChallengeStartDialog.prefab';

/** What the challenge is about, before the player leaves his life for it. */
export class vChallengeStartDialog extends dialog<typeof prefab>() {
  onTouchButtonLater(): void {
    this.closeDialog();
  }
  onTouchButtonBegin(): void {
    if (this.bClosing) return;
    this.closeDialog(true);
    beginChallenge();
    // What one brings along has not been earned today.
    game.mgrHouseBuy.addDailyIncome(-PURSE);
  }
}
