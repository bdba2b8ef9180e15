import { show } from '@/kit/build';
import type { Pieces } from '@/kit/piece';
import { area, bubble, group, image, text, touchable } from '@/kit/words';
import { game } from '@/zvframework/game';
import { view } from '@/zvframework/view/view';

const size = { width: 66, height: 66 } as const;

/** Common parts of the farm bar's cells; the view on them is a `FarmCell`. */
export const farmCell = <const P extends Pieces>(...more: P) =>
  touchable(
    'buttonCell',
    area(size, [
      bubble('slot', [], { ...size, x: 0, y: 0 }),
      group('nodeSelect', bubble('slotOn', [], { ...size, x: 0, y: 0 }), { hidden: true }),
      image('spriteIcon', 44, { x: 0, y: 6 }),
      text('labelAmount', 'number', {
        size: 14,
        width: 58,
        textAlign: 'right',
        overflow: 'shrink',
        outline: { color: 0xffffff, width: 4 },
        x: 0,
        y: -15,
      }),
      ...more,
    ]),
  );

/** A cell of the farm bar: a tool, a seed or a gene. */
export abstract class FarmCell extends view<ReturnType<typeof farmCell<[]>>, { fOnClick(itemId: number): void }>() {
  protected itemId = 0;

  /** Fills the cell; without an icon it is empty. */
  protected fill(itemId: number, selectedId: number, icon: string | undefined): void {
    this.itemId = itemId;
    this.nodeSelect.active = icon !== undefined && itemId === selectedId;
    this.spriteIcon.node.active = icon !== undefined;
    if (icon) show(this.spriteIcon, icon);
    this.labelAmount.string = icon === undefined ? '' : `x${game.mgrBag.getItemAmount(itemId)}`;
  }
  onTouchButtonCell(): void {
    if (this.itemId) this.context.fOnClick(this.itemId);
  }
}
