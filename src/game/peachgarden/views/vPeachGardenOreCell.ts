/*
 * Draws one find, or an empty slot when the data is null. Lists reuse these cells, so a fill has
 * to undo what the previous one left behind.
 */
import { show } from '@/kit/build';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vPeachGardenOreCell.prefab';

export interface OreCell {
  icon: string;
  name: string;
  /**
   * Free text under the name; callers put a price or a purity here.
   */
  note: string;
  bDone?: boolean;
}

export class vPeachGardenOreCell extends view<typeof prefab>() {
  @requireResourceLoaded
  fillData(ore: OreCell | null): void {
    for (const part of [this.spriteIcon, this.labelName, this.labelNote]) part.node.active = ore !== null;
    this.nodeDone.active = ore?.bDone ?? false;
    if (!ore) return;
    show(this.spriteIcon, ore.icon);
    // Set in both cases, or a cell reused after a done ore would stay dim.
    this.spriteIcon.node.opacity = ore.bDone ? 110 : 255;
    this.labelName.string = ore.name;
    this.labelNote.string = ore.note;
  }
}
