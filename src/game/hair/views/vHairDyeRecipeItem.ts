/*
 * Shows one dye among the recipes, whether it is known, chosen or in the bag, and passes its id to
 * the dialog when tapped. A locked recipe can be tapped as well, since its card is where it gets
 * unlocked.
 */
import { cfg } from '@/cfg';
import { show } from '@/kit/build';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vHairDyeRecipeItem.prefab';

/** A dye on the list of recipes. A lock shows that the player doesn't know the recipe yet. */
export class vHairDyeRecipeItem extends view<typeof prefab, { fOnClick?(dyeId: number): void }>() {
  itemId = 0;

  @requireResourceLoaded
  fillData(dyeId: number, selectId: number): void {
    const { mgrHaircut, mgrBag } = game;
    this.itemId = dyeId;
    const row = cfg.get_hair_dye_db(dyeId);
    if (!row) return;
    const bKnown = mgrHaircut.isHairDyeUnlock(dyeId);
    show(this.spriteIcon, row.colorIcon);
    this.nodeLock.active = !bKnown;
    this.nodeSelect.active = dyeId === selectId;
    this.labelName.string = row.colorName;
    this.labelAmount.string = `x${mgrBag.getItemAmount(dyeId)}`;
    // An unknown recipe hides a zero but shows dyes the player owns anyway: locked with 0 gives no
    // number, locked with 2 gives x2, known with 0 gives x0.
    this.labelAmount.node.active = bKnown || mgrBag.getItemAmount(dyeId) > 0;
  }
  onTouchButtonItem(): void {
    if (this.itemId) this.context.fOnClick?.(this.itemId);
  }
}
