import { cfg } from '@/cfg';
import { area, bubble, image, strip, text, touchable } from '@/kit/words';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { shortAmount } from '../amounts';

const SIZE = 75;
/** Colours of an amount: too little, enough, and where none is needed. */
const [SHORT, ENOUGH, NEVER_MIND] = [0xf76866, 0x6aff3c, 0xffffff];

/** A material in a price: how much the player has, and how much is needed. */
export const materialCell = touchable(
  'buttonItem',
  area({ width: SIZE, height: SIZE }, [
    bubble('slot', [], { width: SIZE, height: SIZE, padding: 0, x: 0, y: 0 }),
    image('spriteIcon', 42, { x: 0, y: 9 }),
    // The strip is wider than the slot, so that two amounts in thousands fit.
    strip([text('labelHaveCount', 'number', { size: 13 }), text('labelNeedCount', 'number', { size: 13, color: 0xffffff })], {
      width: SIZE + 6,
      height: 18,
      x: 0,
      y: -25,
    }),
  ]),
);

export class MaterialCell extends view<typeof materialCell>() {
  fOnClick: ((itemId: number) => void) | null = null;
  private itemId = 0;

  @requireResourceLoaded
  fillData(itemId: number, needed: number): void {
    this.itemId = itemId;
    const has = game.mgrBag.getItemAmount(itemId);
    const icon = cfg.get_item_template_db(itemId)?.icon;
    if (icon) this.spriteIcon.loadSpriteFrameAdaptDouble(icon);
    this.labelHaveCount.string = shortAmount(has);
    this.labelHaveCount.node.color = needed === 0 ? NEVER_MIND : has < needed ? SHORT : ENOUGH;
    this.labelNeedCount.string = `/${shortAmount(needed)}`;
  }
  onTouchButtonItem(): void {
    this.fOnClick?.(this.itemId);
  }
}
