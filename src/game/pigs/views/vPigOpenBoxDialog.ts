/*
 * Lets the player switch between three boxes and then plays the opening of the chosen one. Touches
 * only move the highlight, the shaking and the arrow. Confirming sets bOpening, which locks the
 * choice for good; the reward dialog opens after the animation, and closing it closes this dialog
 * too.
 */
import { stopTweens, tween } from '@/engine/tween';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vPigOpenBoxDialog.prefab';

const OPENS = 'dianji03';
const BOB = { up: 30, seconds: 0.3 } as const;
/** Seconds from the opening of the box to the result. */
const LOOK = 2;

/** The choice between three blind boxes. All of them hold the same pigs. */
export class vPigOpenBoxDialog extends dialog<typeof prefab>() {
  /**
   * Counts from 1, so box 3 is entry 2 of boxes.
   */
  private chosen = 1;
  private bOpening = false;

  private get boxes() {
    return [
      { button: this.buttonBox1, active: this.active1, spine: this.spine1 },
      { button: this.buttonBox2, active: this.active2, spine: this.spine2 },
      { button: this.buttonBox3, active: this.active3, spine: this.spine3 },
    ];
  }
  override onResourceLoaded(): void {
    const { nodeArrow } = this;
    const { y } = nodeArrow;
    tween(nodeArrow)
      .to(BOB.seconds, { y: y + BOB.up })
      .to(BOB.seconds, { y })
      .repeat()
      .start();
    for (const { spine } of this.boxes) spine.show('manghe');
    this.choose(1);
  }
  private choose(box: number): void {
    if (this.bOpening) return;
    this.chosen = box;
    for (const [i, { active, button, spine }] of this.boxes.entries()) {
      const bChosen = i === box - 1;
      active.active = bChosen;
      // Stopping a tween leaves the box at whatever angle it had reached, so each box is also set
      // upright before the new choice starts to shake.
      spine.node.angle = 0;
      stopTweens(spine.node);
      // The chosen box shakes.
      if (bChosen) {
        // One round lasts 0.08 + 0.16 + 0.08 + 0.7 = 1.02 seconds, most of it rest.
        tween(spine.node).to(0.08, { angle: 5 }).to(0.16, { angle: -5 }).to(0.08, { angle: 0 }).delay(0.7).repeat().start();
        this.nodeArrow.x = button.node.x;
      }
    }
  }
  onTouchButtonBox1(): void {
    this.choose(1);
  }
  onTouchButtonBox2(): void {
    this.choose(2);
  }
  onTouchButtonBox3(): void {
    this.choose(3);
  }

  onTouchButtonOpenBox(): void {
    if (this.bOpening) return;
    this.bOpening = true;
    // Without the close button the player can't leave between the choice and the reward.
    for (const node of [this.buttonClose.node, this.buttonOpenBox.node, this.nodeArrow]) node.active = false;
    const { button, active, spine } = this.boxes[this.chosen - 1]!;
    active.active = false;
    stopTweens(spine.node);
    spine.node.angle = 0;
    // The outer boxes slide to the middle, across box 2, and must be drawn in front of it.
    button.node.zIndex = 100;
    // The reward opens about 2.3 seconds after the touch: 0.3 for the slide and LOOK for the
    // opening.
    tween(button.node)
      .to(0.3, { x: 0 })
      .call(() => spine.show('manghe', OPENS))
      .delay(LOOK)
      .call(() => game.mgrDirector.openDialog('vPigOpenBoxRewardDialog', { fOnDialogClose: () => this.closeDialog() }))
      .start();
  }
}
