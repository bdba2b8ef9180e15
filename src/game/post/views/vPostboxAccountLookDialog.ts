import { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vPostboxAccountLookDialog.prefab';

/** Shows the player's own postal code, digit by digit. */
export class vPostboxAccountLookDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    this.show(this.nodeSeason, game.mgrAccount.getAccountIdSeason());
    this.show(this.nodeRanks, game.mgrAccount.getAccountIdRank());
  }
  private show({ children }: Node, number: number): void {
    const digits = String(number).padStart(children.length, '0').slice(-children.length);
    for (const [i, cell] of children.entries()) {
      cell.getChildByName('num')!.getComponent(Label)!.string = digits[i]!;
      cell.getChildByName('choose')!.active = false;
    }
  }
  onTouchButtonCopy(): void {
    game.mgrSdk.setClipboardData(game.mgrAccount.getFullAccountIdZero());
    this.labelCopy.string = '复制好了';
  }
}
