/*
 * Shows one entry's icon, name and selection mark, and passes a touch on to whoever set
 * `fOnClick`. The cell keeps no entry itself, so the callback has to know which one is meant.
 */
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type { PhoneQianduRow } from '../rows';
import type prefab from './vPhoneQianDuItem.prefab';

/** An entry in the list of the encyclopedia. */
export class vPhoneQianDuItem extends view<typeof prefab>() {
  fOnClick: (() => void) | null = null;

  @requireResourceLoaded
  fillData({ name, icon }: PhoneQianduRow, bSelected: boolean): void {
    this.spriteIcon.loadSpriteFrameAdaptDouble(icon);
    this.labelName.string = name;
    this.nodeSelect.active = bSelected;
  }
  onTouchButtonItem(): void {
    this.fOnClick?.();
  }
}
