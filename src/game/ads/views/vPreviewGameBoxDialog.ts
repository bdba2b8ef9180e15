/*
 * Shows the player's figure between two buttons to other games. Where the channel permits it, the
 * host also draws two lists, which don't belong to the dialog's nodes and therefore have to be
 * closed by name.
 */
import { show } from '@/kit/build';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vPreviewGameBoxDialog.prefab';

const grids = [
  { name: 'game_left_box', x: 0.01 },
  { name: 'game_right_box', x: 0.8 },
] as const;

/** The box of other games: two that the game shows, and two columns that the host draws beside it. */
export class vPreviewGameBoxDialog extends dialog<typeof prefab>() {
  private bGrids = false;

  override onResourceLoaded(): void {
    show(this.spriteRole, game.mgrGameRole.getRoleRes('hudFace') ?? '');
    for (const place of [this.nodeJumpLeft, this.nodeJumpRight]) place.addChild(game.mgrDirector.createView('vJumpOtherGameSingle'));
    game.mgrTip.showJumpOtherGameBanner(this, { x: 0, y: 50 });
    // The answer is kept, so that `onDestroy` closes the lists exactly when they were opened, even
    // if the channel would answer differently by then.
    this.bGrids = game.mgrChannel.canGameInterPush4();
    if (this.bGrids) for (const { name, x } of grids) game.mgrSdk.openGrid(x, 0.8, name, 'list');
  }
  protected override onDestroy(): void {
    super.onDestroy();
    if (this.bGrids) for (const { name } of grids) game.mgrSdk.closeGrid(name, 'list');
  }
}
