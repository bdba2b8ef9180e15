/*
 * Lays the won treasures out in centred lines of five and lets them pop up in turn, each card a
 * tenth of a second after the one before. The button that closes the dialog appears after the last
 * card has grown.
 */
import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import { tween } from '@/engine/tween';
import { partsOf } from '@/kit/partsOf';
import { card, image, text } from '@/kit/words';
import { CustomTween } from '@/zvframework/CustomTween';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vGetTreasureItem10Dialog.prefab';

const PER_LINE = 5;
const STEP = 112;
const LINE = 132;

/** Shows the treasures out of ten iron boxes, one after the other. */
export class vGetTreasureItem10Dialog extends dialog<typeof prefab, { itemIds: readonly number[] }>() {
  override onResourceLoaded(): void {
    this.spriteLight.node.opacity = 110;
    CustomTween.rotateForever(this.spriteLight.node, 5);
    const { itemIds } = this.context;
    // Half the number of steps between lines: ten cards make two lines, so `middle` is 0.5 and the
    // lines stand at y 66 and -66.
    const middle = (Math.ceil(itemIds.length / PER_LINE) - 1) / 2;
    // With no cards there is no last one to bring the button, so it has to show at once.
    this.buttonSure.node.active = itemIds.length === 0;
    for (const [i, id] of itemIds.entries()) {
      const { node, sprite, label } = partsOf(
        card([image('sprite', 72), text('label', 'note', { width: 96, textAlign: 'center', overflow: 'shrink' })], {
          width: 106,
          height: 122,
          gap: 6,
          justify: 'center',
        }),
      );
      const row = cfg.get_treasure_identification_item_db(id);
      if (row) sprite.loadSpriteFrameAdaptDouble(row.icon);
      label.string = row?.name ?? '';
      // Number of cards in this card's line, for centring it. Of 7 cards, number 5 gets 7 - 5 + 0
      // = 2 and number 6 gets 7 - 6 + 1 = 2, so they stand at x -56 and 56.
      const inLine = Math.min(PER_LINE, itemIds.length - i + (i % PER_LINE));
      this.nodeLayout.addChild(node).setPosition(((i % PER_LINE) - (inLine - 1) / 2) * STEP, (middle - Math.floor(i / PER_LINE)) * LINE);
      // Keeps the card unseen during its delay; the tween sets the opacity when its turn comes.
      Object.assign(node, { scale: 0.1, opacity: 0 });
      const grow = tween(node)
        .delay(0.1 * i)
        .set({ opacity: 255 })
        .to(0.3, { scale: 1 }, ease.backOut);
      if (i === itemIds.length - 1) grow.call(() => this.showButton());
      grow.start();
    }
  }
  private showButton(): void {
    this.buttonSure.node.active = true;
    this.buttonSure.node.opacity = 0;
    tween(this.buttonSure.node).to(0.3, { opacity: 255 }).start();
  }
  onTouchButtonSure(): void {
    this.closeDialog();
  }
}
