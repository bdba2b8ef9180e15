import { beginChallenge } from '@/world/clock/challenge';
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
  }
}
