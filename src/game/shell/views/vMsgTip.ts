import { ease } from '@/engine/easing';
import { engine } from '@/engine/engine';
import type { Point } from '@/engine/geometry';
import { stopTweens, tween } from '@/engine/tween';
import { DialogBase } from '@/zvframework/view/DialogBase';
import { view } from '@/zvframework/view/view';
import type prefab from './vMsgTip.prefab';

/** Seconds that nobody reads a tip in less than, and seconds a sign for long ones. */
const LEAST = 1.8;
const A_SIGN = 0.15;

/** One floating line. Newer ones push it up. */
export class vMsgTip extends view<typeof prefab, { text: string; startPosition?: Point; color?: number }>() {
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { color, startPosition: at } = this.context;
    this.labelText.string = this.text;
    if (color !== undefined) this.labelText.node.color = color;
    for (const other of this.parent?.children ?? []) if (other instanceof vMsgTip && other !== this) other.y += 56;
    if (at) this.setPosition(at.x - engine.width / 2, at.y - engine.height / 2);
    else this.setPosition(0, DialogBase.opened.at(-1)?.tipsAt ?? engine.height / 2 - 110);
    this.opacity = 0;
    this.showAgain();
  }
  get text(): string {
    return this.context.text;
  }

  showAgain(): void {
    if (!this.isResourceLoaded()) return;
    stopTweens(this);
    this.scale = 0.9;
    tween<vMsgTip>(this)
      .to(0.16, { opacity: 255, scale: 1 }, ease.quadOut)
      .delay(Math.max(LEAST, A_SIGN * this.text.length))
      .to(0.2, { opacity: 0 })
      .removeSelf()
      .start();
  }
}
