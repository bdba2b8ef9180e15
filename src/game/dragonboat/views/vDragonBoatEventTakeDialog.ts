/*
 * Fills the dialog with a text and a row of item cells built in code, and tells whoever opened it
 * when the button is tapped.
 */
import { cfg } from '@/cfg';
import type { ItemAmount } from '@/game/bag/rows';
import { partsOf } from '@/kit/partsOf';
import { area, color, image, picture, text } from '@/kit/words';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vDragonBoatEventTakeDialog.prefab';

const [CELL, GAP] = [79, 12];
const gift = () =>
  partsOf(
    area({ width: CELL, height: CELL }, [
      picture('2d/ui/kit/slot', { width: CELL, height: CELL }),
      image('icon', 50, { x: 0, y: 4 }),
      text('amount', 'number', { outline: { width: 3, color: color.white }, x: 20, y: -24 }),
    ]),
  );

interface Context {
  desc: string;
  items: readonly ItemAmount[];
  fOnCb?(): void;
}

/** Shows the things that a neighbour has given to the player. */
export class vDragonBoatEventTakeDialog extends dialog<typeof prefab, Context>() {
  override onResourceLoaded(): void {
    const { desc, items } = this.context;
    this.labelDesc.string = desc;
    for (const [i, [itemId, count]] of items.entries()) {
      const { node, icon, amount } = gift();
      icon.loadSpriteFrameAdaptDouble(cfg.get_item_template_db(itemId)?.icon ?? '');
      amount.string = `x${count}`;
      // Centres the row on the spot, one step being 79 + 12 = 91: three items stand at -91, 0 and
      // 91, two at -45.5 and 45.5, and a single one at 0.
      this.nodeItem.addChild(node).setPosition((i - (items.length - 1) / 2) * (CELL + GAP), 0);
    }
  }
  onTouchButtonOk(): void {
    // Without this check, a second tap while the dialog is closing would run the callback again.
    if (this.bClosing) return;
    this.context.fOnCb?.();
    this.closeDialog();
  }
}
