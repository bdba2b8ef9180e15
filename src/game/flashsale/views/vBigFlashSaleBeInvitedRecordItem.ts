/*
 * Shows one account with either a button to agree or a mark that this is done. It doesn't agree by
 * itself but passes its code to `fOnAgree`, which the list's owner sets.
 */
import { game } from '@/zvframework/game';
import { view } from '@/zvframework/view/view';
import type prefab from './vBigFlashSaleBeInvitedRecordItem.prefab';

/** Another player's request for help. */
export class vBigFlashSaleBeInvitedRecordItem extends view<typeof prefab>() {
  fOnAgree: ((code: string) => void) | null = null;
  private code = '';

  fillData(code: string): void {
    this.code = code;
    // Labels and buttons may be touched only after loading.
    this.waitLoadingFinished(() => {
      const bAgreed = game.mgrCataclysm.isAgreedInviter(code);
      this.labelAccount.string = game.mgrAccount.changeAccountToZeroByFull(code);
      this.buttonAgree.node.active = !bAgreed;
      this.nodeAgreed.active = bAgreed;
    });
  }
  onTouchButtonAgree(): void {
    this.fOnAgree?.(this.code);
  }
}
