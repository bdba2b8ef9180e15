import type { Touch } from '@/engine/touch';
import { beginChallenge } from '@/world/clock/challenge';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vChallengeStartDialog.prefab';

/** What the challenge is about, before the player leaves his life for it. */
export class vChallengeStartDialog extends dialog<typeof prefab>() {
  onTouchButtonLater(touch: Touch): void {
    if (touch.isClick()) this.closeDialog();
  }
  onTouchButtonBegin(touch: Touch): void {
    if (!touch.isClick() || this.bClosing) return;
    this.closeDialog(true);
    beginChallenge();
  }
}
