import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vFindMeDialog.prefab';

/** Explains how to find the game again on this channel. */
export class vFindMeDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    const name = game.mgrSdk.baseChannelInfo.gameName || '永兴镇';
    this.labelWhere.string = game.mgrChannel._isSupportInstallShortcut
      ? `把“${name}”放到桌面上，点一下就回来了。`
      : `下次搜“${name}”，或者把这一页收藏起来。`;
  }
}
