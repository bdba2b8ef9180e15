import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { show } from '@/kit/build';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vFarmStoreItem.prefab';

/** A seed or tool on the store's shelf. */
export class vFarmStoreItem extends view<typeof prefab>() {
  fOnClick: ((itemId: number) => void) | null = null;
  fOnLocked: (() => void) | null = null;
  private itemId = 0;

  @requireResourceLoaded
  fillData(itemId: number, selectedId: number, menu: number): void {
    this.itemId = itemId;
    const row = menu === 0 ? cfg.get_farm_seed_db(itemId) : cfg.get_farm_tool_db(itemId);
    this.nodeSelect.active = row !== undefined && itemId === selectedId;
    this.spriteIcon.node.active = row !== undefined;
    if (!row) return;
    const bLocked = game.mgrFarm.getLevelInfo().level < row.buyNeedLevel;
    this.nodeAd.active = 'bAd' in row && row.bAd === true;
    this.nodeLock.active = bLocked;
    this.spriteIcon.node.opacity = bLocked ? 110 : 255;
    this.spriteIcon.loadSpriteFrameAdaptDouble(row.icon);
    // A seed that can't be sown now shows its next season.
    const season = menu === 0 && !bLocked ? game.mgrFarm.nextSeasonOf(itemId) : undefined;
    this.spriteSeason.node.active = season !== undefined;
    if (season) show(this.spriteSeason, `icon/season${season}`);
    this.labelName.string = bLocked ? `${row.buyNeedLevel}级解锁` : row.name;
  }

  onTouchButtonGood(): void {
    if (!this.isResourceLoaded()) return;
    if (this.nodeAd.active) game.mgrAd.triggerAdEvent(AD_EVENT_DB_ID.kvideo_free_get_super_manure, { toolId: this.itemId }, true);
    else if (this.nodeLock.active) {
      game.mgrTip.showMsgTip(`农场等级不够!当前${game.mgrFarm.getLevelInfo().level}级`);
      this.fOnLocked?.();
    } else if (this.itemId) this.fOnClick?.(this.itemId);
  }
}
