import { GAME_ROLE_DIF_RES_DB_ID } from '@/cfgIds';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vGameMoveBrickGuideDialog.prefab';

/** The whole trade in three pictures. */
export class vGameMoveBrickGuideDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const explained = game.mgrGameRole.getRoleRes(GAME_ROLE_DIF_RES_DB_ID.kvGameMoveBrickGuideDialog_explain);
    if (explained) this.spriteExplain.loadSpriteFrame(explained);
  }
}
