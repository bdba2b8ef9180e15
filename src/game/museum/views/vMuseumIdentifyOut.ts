/*
 * Draws the icon of one relic already identified, taken from its item template; an id without a
 * template row would throw here.
 */
import { cfg } from '@/cfg';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vMuseumIdentifyOut.prefab';

/** A relic identified since the dialog was opened. */
export class vMuseumIdentifyOut extends view<typeof prefab>() {
  @requireResourceLoaded
  fillData(itemId: number): void {
    this.spriteIcon.loadSpriteFrameAdaptDouble(cfg.get_item_template_db(itemId)!.icon);
  }
}
