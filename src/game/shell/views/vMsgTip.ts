import { ease } from '@/engine/easing';
import { engine } from '@/engine/engine';
import type { Point, Rect } from '@/engine/geometry';
import { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import { platform } from '@/engine/platform/platform';
import { RichText } from '@/engine/richText';
import { Sprite } from '@/engine/sprite';
import { stopTweens, tween } from '@/engine/tween';
import { trips } from '@/world/trips';
import { ScleableButton } from '@/zvframework/component/ScleableButton';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { Timer } from '@/zvframework/Timer';
import { clamp, sum } from '@/zvframework/tools/data';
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
/** Between it and words below or above it. */
const GAP = 4;
/** In the street: how far the clock and its shadow reach down from the upper edge, between two tips, and how low they may hang from its middle, above the player's head. */
const [CLOCK, NEXT, HEADROOM] = [92, 16, -90] as const;
/** Of a plate or a bubble, above and below its words together. */
const RIMS = 40;
/** How far a possible place lies from the next. */
const STEP = 8;
/** How many times as bad as over other words. */
const TWO_TIPS = 10;
/** Seconds until a dialog stands where it will stay. */
const OPENED = 0.25;
/** Milliseconds in which a dialog that closes by itself is gone: what it has said then is meant for later. */
const CLOSES = 500;

/** Where the dialog, or what he does in the street, wants its tips. */
const ownPlace = (): number | undefined => (DialogBase.opened.at(-1) ?? trips).tipsAt;

/** All that can be read there, with the plate or the bubble round it, and the buttons. */
function wordsOn(node: Node): Rect[] {
  if (!node.active || node.opacity === 0) return [];
  const below = node.children.flatMap(wordsOn);
  if (node.getComponent(ScleableButton)) return [node.worldBounds, ...below];
  if (!(node.getComponent(Label) ?? node.getComponent(RichText))?.string) return below;
  const { parent } = node;
  const bRimmed = parent?.getComponent(Sprite)?.type === 'sliced' && parent.height < node.height + RIMS;
  return [(bRimmed ? parent : node).worldBounds, ...below];
}

/**
 * Nobody has to wait for a tip to go before he can read what has opened, or what hangs there: it finds a place where it covers the least of both,
 * rather above than below `y`.
 */
function besideWords(y: number, width: number, half: number, tips: readonly Rect[]): number {
  const dialog = DialogBase.opened.at(-1);
  if (!dialog) return y;
  const [wide, high] = [width + 2 * MARGIN, 2 * (half + GAP)];
  const [left, middle] = [(engine.width - wide) / 2, engine.height / 2];
  const words = wordsOn(dialog);
  const covered = (place: number): number => {
    const bottom = middle + place - high / 2;
    const areas = (rects: readonly Rect[]) =>
      rects.map(({ x, y, width, height }) => {
        const long = Math.min(x + width, left + wide) - Math.max(x, left);
        return Math.max(0, long) * Math.max(0, Math.min(y + height, bottom + high) - Math.max(y, bottom));
      });
    // Of two tips, one over the other, nobody can read either.
    return sum(areas(words)) + TWO_TIPS * sum(areas(tips));
  };
  const edge = middle - high / 2;
  const places = [clamp(y, -edge, edge)];
  for (let up = y + STEP; up <= edge; up += STEP) places.push(up);
  for (let down = y - STEP; down >= -edge; down -= STEP) places.push(down);
  const areas = places.map(covered);
  return places[areas.indexOf(Math.min(...areas))]!;
}

/** One floating line. Newer ones hang below it, beside it over a dialog, or take its place. */
export class vMsgTip extends view<
  typeof prefab,
  { text: string; startPosition?: Point; color?: number; bInPassing?: true; bWhyNot?: true; isNews?(): boolean }
>() {
  /** Milliseconds at which it was hung up. */
  private since = 0;
  /** In which it tells why something can't be done. */
  private tried: DialogBase | undefined;

  override onResourceLoaded(): void {
    const { color, startPosition: at } = this.context;
    this.labelText.string = this.text;
    if (color !== undefined) this.labelText.node.color = color;
    if (this.labelText.textWidth > WIDEST) this.breakLines();
    const replaced = this.others.filter((other) => this.takesPlaceOf(other));
    const replacedAt = replaced[0]?.y ?? engine.height / 2 - 110;
    for (const other of replaced) other.destroy();
    if (at) this.setPosition(at.x - engine.width / 2, at.y - engine.height / 2);
    else this.setPosition(0, vMsgTip.bInStreet ? this.placeBelowClock() : this.placeFrom(replacedAt));
    this.opacity = 0;
    this.showAgain();
    if (this.context.bWhyNot) this.tried = DialogBase.opened.at(-1);
    MsgHandler.registerListeners(this, {
      ...(!at && { MSG_DIALOG_ONLOAD: () => this.onDialog() }),
      MSG_DIALOG_CLOSE: ({ dialog }) => this.onDialogGone(dialog),
    });
  }
  /** Nothing is open, and what he does there has no place of its own for it. */
  private static get bInStreet(): boolean {
    return ownPlace() === undefined && !DialogBase.hasDialogExists();
  }
  /** Of the last answer to a tap, and of whatever hangs where a screen has kept room for one tip. */
  private takesPlaceOf(other: vMsgTip): boolean {
    const bOneFits = !this.context.startPosition && ownPlace() !== undefined;
    return bOneFits || Boolean(this.context.bWhyNot && other.context.bWhyNot);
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
    if (!this.context.bInPassing && !DialogBase.opened.at(-1)?.bReadAlone) {
      Timer.callLater(OPENED, () => this.moveAway(), this);
      return;
    }
    // Whoever has had half of the time knows what it says, and why something could not be done is no news later.
    if (!this.context.bWhyNot && platform.ticks() - this.since < 500 * this.seconds) game.mgrTip.say(this.context);
    this.destroy();
  }
  private onDialogGone(dialog: DialogBase): void {
    if (dialog === this.tried && platform.ticks() - this.since > CLOSES) this.destroy();
    else if (!this.context.startPosition) Timer.callLater(OPENED, () => this.leaveClock(), this);
  }
  /** Back in the street, what has hung over a dialog goes below the clock. */
  private leaveClock(): void {
    if (vMsgTip.bInStreet && this.y + this.half > engine.height / 2 - CLOCK) this.y = this.placeBelowClock();
  }
  /** In the street the hour can be read at any time, and no line moves while somebody reads it: a newer one hangs below it, or where it was. */
  private placeBelowClock(): number {
    const high = 2 * this.half;
    const { shownCard } = game.mgrTip;
    let top = shownCard ? shownCard.worldBounds.y - engine.height / 2 - NEXT : engine.height / 2 - CLOCK;
    for (const { y, half } of this.column.sort((a, b) => b.y - a.y)) if (top - high < y + half + NEXT) top = Math.min(top, y - half - NEXT);
    const [oldest] = this.column;
    if (top - high > HEADROOM || !oldest) return top - this.half;
    oldest.destroy();
    return this.placeBelowClock();
  }
  /** In its own place, or at `y` if that covers no words of the dialog, and no other tip. */
  private placeFrom(y: number): number {
    const around = this.column.map((other) => ({
      x: 0,
      y: engine.height / 2 + other.y - other.half - NEXT / 2,
      width: engine.width,
      height: 2 * other.half + NEXT,
    }));
    return ownPlace() ?? besideWords(y, this.labelText.node.width, this.half, around);
  }
  /** To words that have opened, at once, and again where they stay: their dialog may still be growing. */
  giveWay(): void {
    this.moveAway();
    Timer.callLater(OPENED, () => this.moveAway(), this);
  }
  /** Where there is room for one tip, the newest has it. */
  private moveAway(): void {
    if (this.context.startPosition) return;
    this.y = this.placeFrom(this.y);
    if (ownPlace() !== undefined) for (const other of this.column) if (other.since <= this.since) other.destroy();
  }
  private get others(): vMsgTip[] {
    return (this.parent?.children ?? []).filter((tip): tip is vMsgTip => tip instanceof vMsgTip && tip !== this);
  }
  /** All others that hang where tips do. */
  private get column(): vMsgTip[] {
    return this.others.filter(({ context }) => !context.startPosition);
  }
  get text(): string {
    return this.context.text;
  }
  /** To read it in. */
  private get seconds(): number {
    return Math.max(LEAST, A_SIGN * this.text.length);
  }

  showAgain(): void {
    if (!this.isResourceLoaded()) return;
    stopTweens(this);
    this.since = platform.ticks();
    this.scale = 0.9;
    tween<vMsgTip>(this).to(0.16, { opacity: 255, scale: 1 }, ease.quadOut).delay(this.seconds).to(0.2, { opacity: 0 }).removeSelf().start();
  }
}
