/*
 * Gives ten prizes and shows them as two rows of cells. `next` takes a prize, lets its cell pop up
 * and calls itself when that animation ends, until `itemIndex` reaches ten and the button appears.
 * A forced close takes the rest without showing them, so the number of prizes doesn't depend on
 * the animation.
 */
import { ease } from '@/engine/easing';
import { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { picture, skin, words } from '@/kit/build';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { SOUND } from '@/zvframework/sounds';
import { randomOne } from '@/zvframework/tools/random';
import { dialog } from '@/zvframework/view/view';
import { MINUTES, type Prize, REASONS, REWARD, takePrize } from '../prizes';
import type prefab from './vGetTurntableItem10Dialog.prefab';

const { fragment, fifty, twenty, sausage, nothing } = REWARD;
/** Rewards from which the second to tenth prize are drawn. The first prize is the one at which the wheel stopped. */
const others = [fragment, fifty, twenty, twenty, sausage, sausage, sausage, nothing, nothing, nothing, nothing, nothing];
const [COUNT, COLUMNS] = [10, 5] as const;
const CELL = { width: 112, height: 116 } as const;
const GAP = 9;

/** Shows ten prizes, one after the other. */
export class vGetTurntableItem10Dialog extends dialog<typeof prefab, { rewardId: number }>() {
  /**
   * Number of prizes already given, and so also the place of the next one.
   */
  private itemIndex = 0;
  /**
   * The vehicle completed last among the ten prizes; 0 if there is none.
   */
  private vehicleId = 0;

  override onResourceLoaded(): void {
    this.spriteLight.node.opacity = 120;
    CustomTween.rotateForever(this.spriteLight.node, 5);
    this.buttonSure.node.active = false;
    this.next();
  }
  private take(): Prize {
    const prize = takePrize(this.itemIndex === 0 ? this.context.rewardId : randomOne(others)!, REASONS.ten);
    this.vehicleId = prize.vehicleId ?? this.vehicleId;
    // Counted as soon as the prize is given, so that a forced close doesn't give it again.
    this.itemIndex++;
    return prize;
  }
  private next(): void {
    if (this.itemIndex >= COUNT) {
      this.buttonSure.node.active = true;
      tween(this.buttonSure.node).set({ opacity: 0 }).to(0.3, { opacity: 255 }).start();
      return;
    }
    // Read before `take` raises the index.
    const place = this.itemIndex;
    const cell = this.nodeLayout.addChild(cellOf(this.take()));
    // Centres the cells around 0: for five columns of 112 the first is at (0 - 2) × 121 = -242 and
    // the last at 242.
    const at = (index: number, count: number, size: number) => (index - (count - 1) / 2) * (size + GAP);
    cell.setPosition(at(place % COLUMNS, COLUMNS, CELL.width), -at(Math.floor(place / COLUMNS), COUNT / COLUMNS, CELL.height));
    game.mgrSound.play(SOUND.brick);
    tween(cell)
      .set({ scale: 0.1 })
      .to(0.3, { scale: 1 }, ease.backOut)
      .delay(0.1)
      .call(() => this.next())
      .start();
  }
  /** Gives the remaining prizes if the dialog is closed early. */
  override onForcedClose(): void {
    while (this.itemIndex < COUNT) this.take();
  }

  onTouchButtonSure(): void {
    // A second tap during closing would show the tips and pass the time again.
    if (this.bClosing) return;
    if (this.vehicleId) game.mgrTip.addGotItemTip(this.vehicleId, 1);
    // Each prize has only owed its 5 minutes; here they pass together.
    game.mgrShift.passHours();
    game.mgrTip.showMsgTip(`消耗${COUNT * MINUTES}分钟时间!`);
    this.closeDialog();
  }
}

function cellOf({ icon, small = icon, label, name }: Prize): Node {
  const cell = new Node();
  cell.addChild(skin('card', CELL.width, CELL.height));
  cell.addChild(picture(small, { width: 64, height: 64 })).y = 10;
  // Money has no label, so its name, such as 50块, stands there.
  cell.addChild(words(label || name, 'number', { size: 16 }).node).y = -40;
  return cell;
}
