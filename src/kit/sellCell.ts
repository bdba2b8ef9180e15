import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { area, bubble, chosen, image, text, touchable } from './words';

const size = { width: 112, height: 120 } as const;

/** An item of the bag at a counter: picture, name and amount. Its view is a `SellCell`. */
export const sellCell = touchable(
  'buttonItem',
  area(size, [
    bubble('card', [], { ...size, x: 0, y: 0 }),
    chosen(size),
    image('spriteIcon', 64, { x: 0, y: 14 }),
    text('labelName', 'note', { width: 102, textAlign: 'center', overflow: 'shrink', x: 0, y: -40 }),
    text('labelAmount', 'number', { x: 34, y: -16 }),
  ]),
);

/** An item of the bag that can be sold; with id 0 it is an empty place. */
export abstract class SellCell extends view<typeof sellCell, { fOnClick?(itemId: number): void }>() {
  private itemId = 0;

  @requireResourceLoaded
  fillData(itemId: number, chosenId: number): void {
    const item = cfg.get_item_template_db(itemId);
    this.itemId = item ? itemId : 0;
    this.spriteIcon.node.active = item !== undefined;
    if (item) this.spriteIcon.loadSpriteFrameAdaptDouble(item.icon);
    this.labelName.string = item?.name ?? '';
    this.labelAmount.string = item ? `x${game.mgrBag.getItemAmount(itemId)}` : '';
    this.nodeSelect.active = item !== undefined && itemId === chosenId;
  }
  onTouchButtonItem(): void {
    if (this.itemId) this.context.fOnClick?.(this.itemId);
  }
}
