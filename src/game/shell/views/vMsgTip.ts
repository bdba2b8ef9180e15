import { ease } from '@/engine/easing';
import { engine } from '@/engine/engine';
import type { Point } from '@/engine/geometry';
import type { Label } from '@/engine/label';
import { stopTweens, tween } from '@/engine/tween';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { Timer } from '@/zvframework/Timer';
import { DialogBase } from '@/zvframework/view/DialogBase';
import { view } from '@/zvframework/view/view';
import type prefab from './vMsgTip.prefab';

/** Seconds that nobody reads a tip in less than, and seconds a sign for long ones. */
const LEAST = 1.8;
const A_SIGN = 0.15;

/** How far from the middle of a title it leaves that free. */
const CLEAR = 52;

/** Of its height. */
const HALF = 20;
/** Seconds until a dialog stands where it will stay. */
const OPENED = 0.25;

/** Nobody has to wait for a tip to go before he can read what has opened: it hangs above a title that is in its way. */
function besideTitle(y: number): number {
  const { labelTitle } = (DialogBase.opened.at(-1) ?? {}) as { labelTitle?: Label };
  if (!labelTitle?.isValid) return y;
  const { x, y: bottom, width, height } = labelTitle.node.worldBounds;
  const title = bottom + height / 2 - engine.height / 2;
  const isInTheWay = Math.abs(x + width / 2 - engine.width / 2) < 150 && Math.abs(title - y) < CLEAR;
  return isInTheWay ? Math.min(title + CLEAR, engine.height / 2 - 28) : y;
}

/** One floating line. Newer ones push it up. */
export class vMsgTip extends view<typeof prefab, { text: string; startPosition?: Point; color?: number }>() {
  override onResourceLoaded(): void {
    const { color, startPosition: at } = this.context;
    this.labelText.string = this.text;
    if (color !== undefined) this.labelText.node.color = color;
    for (const other of this.others) other.rise(56);
    if (at) this.setPosition(at.x - engine.width / 2, at.y - engine.height / 2);
    else this.setPosition(0, DialogBase.opened.at(-1)?.tipsAt ?? besideTitle(engine.height / 2 - 110));
    this.opacity = 0;
    this.showAgain();
    if (!at) MsgHandler.registerListeners(this, { MSG_DIALOG_ONLOAD: () => void Timer.callLater(OPENED, () => this.giveWay(), this) });
  }
  /** To a title that has opened below it, with all tips above. */
  private giveWay(): void {
    const lift = besideTitle(this.y) - this.y;
    if (lift <= 0) return;
    for (const other of this.others) if (other.y > this.y) other.rise(lift);
    this.y += lift;
  }
  private get others(): vMsgTip[] {
    return (this.parent?.children ?? []).filter((tip): tip is vMsgTip => tip instanceof vMsgTip && tip !== this);
  }
  /** Nobody reads half a line at the edge of the screen. */
  private rise(way: number): void {
    this.y += way;
    if (this.y > engine.height / 2 - HALF) this.destroy();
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
