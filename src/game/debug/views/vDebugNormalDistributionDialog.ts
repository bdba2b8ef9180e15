import { Graphics } from '@/engine/graphics';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { Tools } from '@/zvframework/Tools';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vDebugNormalDistributionDialog.prefab';

/** Draws the distribution that the last random number came from. */
export class vDebugNormalDistributionDialog extends dialog<typeof prefab>() {
  /** Radius of the first point in the drawing; the line is twice as wide. */
  linwidth = 2;

  override onResourceLoaded(): void {
    MsgHandler.registerListeners(this, { MSG_CHANGE_RANDOMNORMAL: this.draw });
    if (Tools._normalSamples.length > 0) this.draw();
    else this.drawOne();
  }
  /** Draws a random number, which also brings a new curve. */
  private drawOne(): void {
    Tools.randomNormal(10, 20, 0, 1);
  }
  onTouchButtonDraw(): void {
    this.drawOne();
  }
  onTouchButtonConsole(): void {
    // `Tools` can be used in the console, to try other numbers.
    Reflect.set(globalThis, 'Tools', Tools);
    console.log('Tools.randomNormal(10,20,0,1)');
  }

  draw(): void {
    const pen = this.nodeMaskMain.getComponent(Graphics) ?? this.nodeMaskMain.addComponent(Graphics);
    Object.assign(pen, { fillColor: 0, strokeColor: 0, lineWidth: 2 * this.linwidth });
    pen.clear();
    const points = Tools._normalSamples.map(({ x, ratio }) => ({ x: 100 * x, y: 10_000 * ratio }));
    const [first, ...others] = points;
    if (!first) return;
    pen.circle(first.x, first.y, this.linwidth).fill();
    pen.moveTo(first.x, first.y);
    for (const { x, y } of others) pen.lineTo(x, y);
    pen.stroke();
  }
}
