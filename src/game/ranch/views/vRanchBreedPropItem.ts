import { cfg } from '@/cfg';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { type BreedEntry, type BreedSlot, SLOT } from './breedSlots';
import type prefab from './vRanchBreedPropItem.prefab';

/** An item that helps with breeding. */
export class vRanchBreedPropItem extends view<typeof prefab, { fOnClick?(entry: BreedEntry, slot: BreedSlot): void }>() {
  private entry: BreedEntry | null = null;

  @requireResourceLoaded
  fillData(entry: BreedEntry, chosen: BreedEntry | undefined): void {
    this.entry = entry;
    const row = cfg.get_ranch_item_db(entry.id);
    this.nodeSelect.active = chosen?.id === entry.id;
    this.spriteIcon.loadSpriteFrameAdaptDouble(row?.icon ?? '');
    this.labelName.string = row?.name ?? '';
    this.labelDesc.string = row?.des ?? '';
  }
  onTouchButtonItem(): void {
    if (this.entry) this.context.fOnClick?.(this.entry, SLOT.prop);
  }
}
