/*
 * Fills an item card from the item table and explains the lock when it is touched.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vAnniversaryShopItem.prefab';

/** An item that a chest may contain. */
export class vAnniversaryShopItem extends view<typeof prefab>() {
  @requireResourceLoaded
  fillData({ itemId, bUnlock }: { itemId: number; bUnlock: boolean }): void {
    // An unknown item id ends the method here, before the icon, the name or the lock is changed.
    const item = cfg.get_item_template_db(itemId);
    if (!item) return;
    this.spriteIcon.loadSpriteFrameAdaptDouble(item.icon);
    this.labelName.string = item.name;
    this.nodeLock.active = !bUnlock;
  }
  onTouchButtonLock(): void {
    game.mgrDirector.openDialog('vAnniversaryShopLockTipDialog');
  }
}
