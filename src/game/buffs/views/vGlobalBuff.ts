import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vGlobalBuff.prefab';

/** The icon of an active buff above the town, with a bar for the time that has passed. */
export class vGlobalBuff extends view<typeof prefab>() {
  private buffId = 0;

  @requireResourceLoaded
  fillData(buffId: number): void {
    this.buffId = buffId;
    this.spriteBuff.loadSpriteFrameAdaptDouble(cfg.get_buff_db(buffId)?.icon ?? '');
  }
  override update(): void {
    if (!this.buffId) return;
    const { left, max } = game.mgrBuff.getBuffLeftTime(this.buffId);
    this.progressBarBuff.progress = 1 - left / max;
  }
}
