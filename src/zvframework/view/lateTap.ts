import { engine } from '@/engine/engine';
import { common, type Rect } from '@/engine/geometry';
import { Node } from '@/engine/node';
import { platform } from '@/engine/platform/platform';
import { TAP_REACH, type Touch } from '@/engine/touch';
import { tween } from '@/engine/tween';
import { Const } from '../Const';
import { game } from '../game';
import { MsgHandler } from '../MsgHandler';
import { registerTouchHandler, type TouchHandler } from '../touchHandler';

/** Seconds in which a finger may go on tapping where something has just closed. */
export const GOES_ON = 1;
/** Milliseconds after a change in which a finger may still mean what was there before. */
export const SETTLES = 600;
export const isTooNew = (since: number): boolean => platform.ticks() - since < SETTLES;
/** Milliseconds between the taps of a finger that drums and reads nothing; and how long such a place stays shut at most. */
const [DRUMS, AT_MOST] = [400, 2000] as const;
/** How wide a place it taps: it does not come down where it did before. */
const FINGERTIP = 120;
/** Where a lid over such a place lies, seen from the dialogs. */
export const [ABOVE, BELOW] = [1, -1] as const;

/** Its name in the tree of nodes. */
export const LID = 'lateTap';
/** The pause in which keys press nothing: when it began, how long a press prolongs it, and when it ends. Milliseconds. */
const keyPause = { from: 0, lasts: 0, until: 0 };

/** Called when something comes up or closes. Keys press nothing for this many seconds, wherever the mark is: a key needs no time to get there. */
export function catchLateKey(seconds = SETTLES / 1000): void {
  const [from, lasts] = [platform.ticks(), 1000 * seconds];
  Object.assign(keyPause, { from, lasts, until: from + lasts });
}
/** Whether a key that goes down now comes too early. Such presses prolong the pause, so that quick ones answer nothing unread. */
export function isKeyLate(): boolean {
  const now = platform.ticks();
  const { from, lasts, until } = keyPause;
  if (now >= until) return false;
  keyPause.until = Math.max(until, Math.min(from + AT_MOST, now + lasts));
  return true;
}

const fingertip = (): Rect => {
  const { x, y } = engine.touches.lastPlace;
  return { x: x - FINGERTIP / 2, y: y - FINGERTIP / 2, width: FINGERTIP, height: FINGERTIP };
};

/** Whether the last thing that a finger did, just now, was to press a button. */
export function hasPressedButton(): boolean {
  const { idle, lastTaken } = engine.touches;
  return idle < 1000 * GOES_ON && lastTaken !== null && lastTaken.height < engine.height / 2;
}

/** What comes to light under a finger is not what it means: it may tap once more than a talk had lines. */
export function catchLateTap(): void {
  if (engine.touches.idle < 1000 * GOES_ON) cover(fingertip(), GOES_ON);
}

/** Whoever was sent off by a button, and has not seen it go yet, presses it once more: he means nobody who stands below it. */
export function catchTapOfSent(): void {
  if (hasPressedButton()) cover(fingertip(), AT_MOST / 1000, BELOW);
}

/** A finger that taps twice where it has just paid or answered does so once. */
export function catchPressedTwice(): void {
  if (hasPressedButton()) cover(fingertip(), SETTLES / 1000);
}

/**
 * What has just come up in `view` is not what a finger means that taps once more at the same place. Everywhere else it answers at once, also close by
 * if that lies outside `within`.
 */
export function catchSecondTap(view: Node, within?: Rect): void {
  const place = fingertip();
  layLid(view, Const.GLOBAL_ORDER_DIALOG, within ? common(place, within) : place, SETTLES / 1000);
}

/** Answers come up with the words that they answer: whoever still taps to hear on chooses none of them unread. */
export function coverAnswers(answers: readonly Node[]): void {
  for (const answer of answers) if (answer.activeInHierarchy) cover(answer.worldBounds, GOES_ON);
}

/** Nobody answers a question that he has not seen yet: a finger that was on its way as it came up by itself means what lies below. */
export function catchEarlyTap(): void {
  const tapped = (touch: Touch) => touch.isClick() && MsgHandler.sendMsg('MSG_TAP_BESIDE', touch.getLocation());
  cover({ x: 0, y: 0, width: engine.width, height: engine.height }, SETTLES / 1000, ABOVE, tapped);
}

/**
 * Takes the taps there for so long: before they reach the next dialog, or only what lies below all of them. Fingers go by the clock: where frames are slow
 * and the game's seconds long, an honest tap would be lost.
 */
export function cover(place: Rect, seconds: number, order: typeof ABOVE | typeof BELOW = ABOVE, onTouch?: TouchHandler): void {
  layLid(game.mgrDirector.getUIRoot(), Const.GLOBAL_ORDER_DIALOG + order, place, seconds, onTouch);
}
/** The same behind all that hangs on `on`, which goes on answering. */
export const coverBehind = (on: Node, place: Rect, seconds: number): void => layLid(on, BELOW, place, seconds);
function layLid(on: Node, zIndex: number, { x, y, width, height }: Rect, seconds: number, onTouch?: TouchHandler): void {
  const lid = on.addChild(new Node(LID), zIndex);
  const from = platform.ticks();
  let until = from + 1000 * seconds;
  if (zIndex !== BELOW && zIndex !== Const.GLOBAL_ORDER_DIALOG + BELOW) catchLateKey(seconds);
  // A second tap is short, and a third one may follow in the same beat. Whoever pulls at a list has seen it, and his finger goes on there.
  const letPull = (touch: Touch) => {
    if (touch.bBegin) until = Math.max(until, Math.min(from + AT_MOST, platform.ticks() + DRUMS));
    if (!touch.bMove || touch.strayed <= TAP_REACH) return;
    lid.destroy();
    engine.touches.began(touch.getID(), touch.getStartLocation());
  };
  lid.setContentSize(width + 8, height + 8);
  lid.position = on.toLocal({ x: x + width / 2, y: y + height / 2 });
  registerTouchHandler(lid, onTouch ?? letPull);
  tween(lid)
    .over(AT_MOST / 1000, () => platform.ticks() >= until && lid.destroy())
    .removeSelf()
    .start();
}
