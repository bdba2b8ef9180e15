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

/** Seconds for which each tip is shown at least. `TIME_PER_CHARACTER`: seconds for each character of a long one. */
const MIN_TIME = 1.8;
const TIME_PER_CHARACTER = 0.15;

/** Width at which the words break into lines, so that they don't reach the task card. */
const MAX_WIDTH = 390;
/** Design units that the background adds above and below the text, and on each side. */
const [HEAD, MARGIN] = [7, 26];
/** Gap to words above or below. */
const GAP = 4;
/**
 * In the street: how far the clock reaches down from the upper edge, the gap between two tips, and how low they may hang from the middle, above the
 * player's head.
 */
const [CLOCK, NEXT, HEADROOM] = [92, 16, -90] as const;
/** Most height that a plate or a bubble adds to its words. */
const RIMS = 40;
/** Design units from one possible place to the next. */
const STEP = 8;
/** How much worse it is to cover another tip than other words. */
const TIP_WEIGHT = 10;
/** Seconds until a dialog that opens has its final place. */
const OPENED = 0.25;
/**
 * Milliseconds that a dialog needs to close by itself. A refusal that appears in this time stays when the dialog is gone, because the player is meant
 * to read it then.
 */
const CLOSES = 500;

/** The place that the open dialog, or what the player does in the street, wants for tips; undefined for none. */
const ownPlace = (): number | undefined => (DialogBase.opened.at(-1) ?? trips).tipsAt;

/** Returns the areas of all words below a node, with the plates or bubbles around them, and of the buttons. */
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
 * Returns the place near `y` where a tip covers the least of the open dialog's words and of other tips, so that the player can read both at once.
 * Places above are preferred.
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
    // If one tip lies over another, neither can be read.
    return sum(areas(words)) + TIP_WEIGHT * sum(areas(tips));
  };
  const edge = middle - high / 2;
  const places = [clamp(y, -edge, edge)];
  for (let up = y + STEP; up <= edge; up += STEP) places.push(up);
  for (let down = y - STEP; down >= -edge; down -= STEP) places.push(down);
  const areas = places.map(covered);
  return places[areas.indexOf(Math.min(...areas))]!;
}

/** A line of text that appears over the screen for a while. Newer tips hang below it, beside it over a dialog, or take its place. */
export class vMsgTip extends view<
  typeof prefab,
  { text: string; startPosition?: Point; color?: number; bInPassing?: true; bWhyNot?: true; isNews?(): boolean }
>() {
  /** Milliseconds on the clock at which the tip appeared. */
  private since = 0;
  /** For a refusal: the dialog in which the player tried what can't be done. */
  private tried: DialogBase | undefined;

  override onResourceLoaded(): void {
    const { color, startPosition: at } = this.context;
    this.labelText.string = this.text;
    if (color !== undefined) this.labelText.node.color = color;
    if (this.labelText.textWidth > MAX_WIDTH) this.breakLines();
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
  /** Whether no dialog is open, and what the player does in the street wants no other place for tips. */
  private static get bInStreet(): boolean {
    return ownPlace() === undefined && !DialogBase.hasDialogExists();
  }
  /** Whether this tip replaces another one. The latest refusal does, and so does any tip on a screen with room for only one. */
  private takesPlaceOf(other: vMsgTip): boolean {
    const bOneFits = !this.context.startPosition && ownPlace() !== undefined;
    return bOneFits || Boolean(this.context.bWhyNot && other.context.bWhyNot);
  }
  private breakLines(): void {
    const { labelText } = this;
    labelText.align = 'center';
    labelText.set({ overflow: 'wrap' });
    labelText.node.width = MAX_WIDTH;
    labelText.node.width = Math.ceil(labelText.textWidth);
  }
  /** Half of the tip's height. */
  private get half(): number {
    return this.labelText.node.height / 2 + HEAD;
  }
  private onDialog(): void {
    if (!this.context.bInPassing && !DialogBase.opened.at(-1)?.bReadAlone) {
      Timer.callLater(OPENED, () => this.moveAway(), this);
      return;
    }
    // A tip that had less than half of its time is shown again after the dialog. A refusal isn't repeated.
    if (!this.context.bWhyNot && platform.ticks() - this.since < 500 * this.seconds) game.mgrTip.say(this.context);
    this.destroy();
  }
  private onDialogGone(dialog: DialogBase): void {
    if (dialog === this.tried && platform.ticks() - this.since > CLOSES) this.destroy();
    else if (!this.context.startPosition) Timer.callLater(OPENED, () => this.leaveClock(), this);
  }
  /** Back in the street, moves a tip that hung over a dialog below the clock. */
  private leaveClock(): void {
    if (vMsgTip.bInStreet && this.y + this.half > engine.height / 2 - CLOCK) this.y = this.placeBelowClock();
  }
  /**
   * Returns a place in the street that leaves the clock free. Tips don't move while they are read: a newer one hangs below them, or takes the place
   * of the oldest.
   */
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
  /** Returns the place that the screen wants for tips, or the one near `y` that covers the fewest words. */
  private placeFrom(y: number): number {
    const around = this.column.map((other) => ({
      x: 0,
      y: engine.height / 2 + other.y - other.half - NEXT / 2,
      width: engine.width,
      height: 2 * other.half + NEXT,
    }));
    return ownPlace() ?? besideWords(y, this.labelText.node.width, this.half, around);
  }
  /** Makes way for words that have appeared, at once and again when their dialog has its full size. */
  giveWay(): void {
    this.moveAway();
    Timer.callLater(OPENED, () => this.moveAway(), this);
  }
  /** Moves to a free place. Where there is room for one tip, the newest stays. */
  private moveAway(): void {
    if (this.context.startPosition) return;
    this.y = this.placeFrom(this.y);
    if (ownPlace() !== undefined) for (const other of this.column) if (other.since <= this.since) other.destroy();
  }
  private get others(): vMsgTip[] {
    return (this.parent?.children ?? []).filter((tip): tip is vMsgTip => tip instanceof vMsgTip && tip !== this);
  }
  /** All other tips that hang in the usual place. */
  private get column(): vMsgTip[] {
    return this.others.filter(({ context }) => !context.startPosition);
  }
  get text(): string {
    return this.context.text;
  }
  /** Seconds for which the tip is shown. */
  private get seconds(): number {
    return Math.max(MIN_TIME, TIME_PER_CHARACTER * this.text.length);
  }

  showAgain(): void {
    if (!this.isResourceLoaded()) return;
    stopTweens(this);
    this.since = platform.ticks();
    this.scale = 0.9;
    tween<vMsgTip>(this).to(0.16, { opacity: 255, scale: 1 }, ease.quadOut).delay(this.seconds).to(0.2, { opacity: 0 }).removeSelf().start();
  }
}
