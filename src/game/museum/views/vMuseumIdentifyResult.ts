/*
 * Draws the icon and name of one relic in a grid of results. Both come from the item template, so
 * each id needs a row there.
 */
import { cfg } from '@/cfg';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vMuseumIdentifyResult.prefab';

/** One of several relics identified together. */
export class vMuseumIdentifyResult extends view<typeof prefab>() {
  @requireResourceLoaded
  fillData(itemId: number): void {
    const { icon, name } = cfg.get_item_template_db(itemId)!;
    this.spriteIcon.loadSpriteFrameAdaptDouble(icon);
    this.labelName.string = name;
  }
}
