import { ease } from '@/engine/easing';
import { engine } from '@/engine/engine';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { platform } from '@/engine/platform/platform';
import { stopTweens, tween } from '@/engine/tween';
import type { Somebody } from '@/kit/Somebody';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { Timer } from '@/zvframework/Timer';
import { DialogBase } from '@/zvframework/view/DialogBase';
import { view } from '@/zvframework/view/view';
import type prefab from './vMsgTip.prefab';

/** Seconds that nobody reads a tip in less than, and seconds a sign for long ones. */
const LEAST = 1.8;
const A_SIGN = 0.15;

/** Its words take another line before they reach the task card beside them. */
const WIDEST = 390;
/** What its ground is higher than its words, and wider, above and on each side. */
const [HEAD, MARGIN] = [7, 26];
/** Between it and a title. */
const GAP = 9;
/** No tip hangs higher. */
const HIGHEST = 28;
/** Seconds until a dialog stands where it will stay. */
const OPENED = 0.25;
/** Milliseconds in which a dialog that closes by itself is gone: what it has said then is meant for later. */
const CLOSES = 500;

/**
 * Nobody has to wait for a tip to go before he can read what has opened, or what somebody says there: it hangs above a title and a keeper's words that
 * are in its way, or below them where there is no room.
 */
function besideWords(y: number, width: number, half: number): number {
  const { nodeTitlePlate, keeper } = (DialogBase.opened.at(-1) ?? {}) as { nodeTitlePlate?: Node; keeper?: Somebody };
  const inTheWay = [nodeTitlePlate, keeper?.bubble].flatMap((node) => {
    if (!node?.isValid || !node.activeInHierarchy) return [];
    const { x, y: bottom, width: long, height } = node.worldBounds;
    const bBeside = Math.abs(x + long / 2 - engine.width / 2) > (long + width) / 2 + MARGIN;
    return bBeside ? [] : { at: bottom + height / 2 - engine.height / 2, clear: height / 2 + half + GAP };
  });
  const places = [y, ...inTheWay.map(({ at, clear }) => at + clear), ...inTheWay.map(({ at, clear }) => at - clear)];
  const isFree = (place: number) => inTheWay.every(({ at, clear }) => Math.abs(place - at) >= clear - 0.01);
  return places.find((place) => isFree(place) && (place === y || place <= engine.height / 2 - HIGHEST)) ?? y;
}

/** One floating line. Newer ones push it up. */
export class vMsgTip extends view<typeof prefab, { text: string; startPosition?: Point; color?: number; bInPassing?: true; bWhyNot?: true }>() {
  override onResourceLoaded(): void {
    const { color, startPosition: at } = this.context;
    this.labelText.string = this.text;
    if (color !== undefined) this.labelText.node.color = color;
    if (this.labelText.textWidth > WIDEST) this.breakLines();
    for (const other of this.others) other.rise(2 * this.half + 16);
    if (at) this.setPosition(at.x - engine.width / 2, at.y - engine.height / 2);
    else this.setPosition(0, this.placeFrom(engine.height / 2 - 110));
    this.opacity = 0;
    this.showAgain();
    if (!at) MsgHandler.registerListeners(this, { MSG_DIALOG_ONLOAD: () => this.onDialog() });
    if (this.context.bWhyNot) this.goWith(DialogBase.opened.at(-1));
  }
  private goWith(tried?: DialogBase): void {
    const since = platform.ticks();
    MsgHandler.registerListeners(this, {
      MSG_DIALOG_CLOSE: ({ dialog }) => dialog === tried && platform.ticks() - since > CLOSES && this.destroy(),
    });
  }
  private breakLines(): void {
    const { labelText } = this;
    labelText.align = 'center';
    labelText.set({ overflow: 'wrap' });
    labelText.node.width = WIDEST;
    labelText.node.width = Math.ceil(labelText.textWidth);
  }
  /** Of its height. */
  private get half(): number {
    return this.labelText.node.height / 2 + HEAD;
  }
  private onDialog(): void {
    if (!this.context.bInPassing) {
      Timer.callLater(OPENED, () => this.giveWay(), this);
      return;
    }
    game.mgrTip.tellInPassing(this.text);
    this.destroy();
  }
  /** Where the dialog wants its tips, or there if that covers none of its words. */
  private placeFrom(y: number): number {
    return DialogBase.opened.at(-1)?.tipsAt ?? besideWords(y, this.labelText.node.width, this.half);
  }
  /** To words that have opened, with all tips on that side. */
  private giveWay(): void {
    const lift = this.placeFrom(this.y) - this.y;
    for (const other of this.others) if ((other.y - this.y) * lift > 0) other.rise(lift);
    this.y += lift;
  }
  private get others(): vMsgTip[] {
    return (this.parent?.children ?? []).filter((tip): tip is vMsgTip => tip instanceof vMsgTip && tip !== this);
  }
  /** Nobody reads half a line at the edge of the screen. */
  private rise(way: number): void {
    this.y += way;
    if (this.y > engine.height / 2 - this.half) this.destroy();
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
