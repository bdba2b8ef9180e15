import { cfg } from '@/cfg';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vAnniversaryRatioItem.prefab';

export interface Ratio {
  itemId: number;
  ratio: number;
}

/** A line of the list of chances: two items, each with its percentage. */
export class vAnniversaryRatioItem extends view<typeof prefab>() {
  @requireResourceLoaded
  fillData(line: readonly Ratio[]): void {
    for (const n of [1, 2] as const) {
      const one = line[n - 1];
      const item = one && cfg.get_item_template_db(one.itemId);
      this[`node${n}`].active = item !== undefined;
      if (!one || !item) continue;
      this[`icon${n}`].loadSpriteFrameAdaptDouble(item.icon);
      this[`name${n}`].string = item.name;
      this[`ratio${n}`].string = `${(100 * one.ratio).toFixed(1)}%`;
    }
  }
}
