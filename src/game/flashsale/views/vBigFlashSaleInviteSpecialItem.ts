/*
 * Shows one possible helper, with a button if they aren't in the team and a mark if they are. A
 * tap passes the code to `fOnInvite`; the dialog decides whether there is room.
 */
import { game } from '@/zvframework/game';
import { view } from '@/zvframework/view/view';
import type prefab from './vBigFlashSaleInviteSpecialItem.prefab';

/** A player who has agreed to help. */
export class vBigFlashSaleInviteSpecialItem extends view<typeof prefab>() {
  fOnInvite: ((code: string) => void) | null = null;
  private code = '';

  fillData(code: string, team: readonly string[]): void {
    this.code = code;
    // The label and buttons exist only once the view is loaded, while the code is kept at once.
    this.waitLoadingFinished(() => {
      this.labelAccount.string = game.mgrAccount.changeAccountToZeroByFull(code);
      this.buttonInvite.node.active = !team.includes(code);
      this.nodeInvited.active = team.includes(code);
    });
  }
  onTouchButtonInvite(): void {
    this.fOnInvite?.(this.code);
  }
}
