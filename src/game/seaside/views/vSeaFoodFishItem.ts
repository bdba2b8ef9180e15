/*
 * Shows one fish in a cell and reports a touch on it to whoever set `fOnClick`. The cell draws
 * nothing for a missing fish, or for one on the counter.
 */
import { cfg } from '@/cfg';
import type { ItemStack } from '@/world/items/ItemStack';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vSeaFoodFishItem.prefab';

/** A fish of the player's; the place is empty while the fish lies on the counter. */
export class vSeaFoodFishItem extends view<typeof prefab, { fOnClick?(fish: ItemStack): void }>() {
  private fish: ItemStack | null = null;

  @requireResourceLoaded
  fillData(fish: ItemStack | null, bOnCounter: boolean): void {
    this.fish = fish;
    // Without a row the icon hides and both texts are empty, but `fish` stays set, so a touch on
    // the empty place still takes that fish back from the counter.
    const row = fish && !bOnCounter ? cfg.get_fish_db(fish.itemId) : undefined;
    this.spriteIcon.node.active = row !== undefined;
    if (row) this.spriteIcon.loadSpriteFrameAdaptDouble(row.icon);
    this.labelName.string = row ? cfg.get_item_template_db(row.id)!.name : '';
    this.labelWeight.string = row ? `${(fish?.param?.weight ?? 0).toFixed(2)} kg` : '';
  }
  onTouchButtonFish(): void {
    if (this.fish) this.context.fOnClick?.(this.fish);
  }
}
