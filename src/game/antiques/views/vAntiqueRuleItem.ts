/*
 * Puts the icon and title of one flaw row into a notebook cell. The dialog calls `fillData` for
 * each cell that its list fills.
 */
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type { AntiqueFlawRow } from '../rows';
import type prefab from './vAntiqueRuleItem.prefab';

/** A mark in this list. */
export class vAntiqueRuleItem extends view<typeof prefab>() {
  @requireResourceLoaded
  fillData({ icon, title }: AntiqueFlawRow): void {
    this.spriteIcon.loadSpriteFrame(icon);
    this.labelTitle.string = title;
  }
}
