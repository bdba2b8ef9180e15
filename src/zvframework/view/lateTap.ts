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
/** Milliseconds after a change in which a tap may still be meant for what was there before. */
export const SETTLES = 600;
export const isTooNew = (since: number): boolean => platform.ticks() - since < SETTLES;
/**
 * `TAP_PAUSE_MS`: milliseconds between the taps of a finger that taps on without reading. `MAX_COVER_MS`: milliseconds for which a place can be covered in all.
 */
const [TAP_PAUSE_MS, MAX_COVER_MS] = [400, 2000] as const;
/** Width of the area that repeated taps of a finger hit, because they don't all hit the same point. */
const FINGERTIP = 120;
/** Whether a cover lies above or below the dialogs. */
export const [ABOVE, BELOW] = [1, -1] as const;

/** Node name of a cover. */
export const LID = 'lateTap';
/** The pause in which keys press nothing, in milliseconds: its start, by how much a press prolongs it, and its end. */
const keyPause = { from: 0, lasts: 0, until: 0 };

/**
 * Called when something opens or closes. For `seconds` no key presses a button, because a key, unlike a finger, needs no time to reach a new button.
 */
export function catchLateKey(seconds = SETTLES / 1000): void {
  const [from, lasts] = [platform.ticks(), 1000 * seconds];
  Object.assign(keyPause, { from, lasts, until: from + lasts });
}
/** Whether a key that goes down now comes too early. Such presses prolong the pause, so that a player who presses quickly answers nothing unread. */
export function isKeyLate(): boolean {
  const now = platform.ticks();
  const { from, lasts, until } = keyPause;
  if (now >= until) return false;
  keyPause.until = Math.max(until, Math.min(from + MAX_COVER_MS, now + lasts));
  return true;
}

const fingertip = (): Rect => {
  const { x, y } = engine.touches.lastPlace;
  return { x: x - FINGERTIP / 2, y: y - FINGERTIP / 2, width: FINGERTIP, height: FINGERTIP };
};

/** Whether the last thing that a finger did, a moment ago, was to press a button. */
export function hasPressedButton(): boolean {
  const { idle, lastTaken } = engine.touches;
  return idle < 1000 * GOES_ON && lastTaken !== null && lastTaken.height < engine.height / 2;
}

/** Stops taps at the finger's place after something has closed there: a player may tap once more than a talk had lines. */
export function catchLateTap(): void {
  if (engine.touches.idle < 1000 * GOES_ON) cover(fingertip(), GOES_ON);
}

/** Stops further taps on a button that has just sent the player to a place. They aren't meant for people in the street below the button. */
export function catchTapOfSent(): void {
  if (hasPressedButton()) cover(fingertip(), MAX_COVER_MS / 1000, BELOW);
}

/** Stops a second tap at the place where the player has just paid or answered. */
export function catchPressedTwice(): void {
  if (hasPressedButton()) cover(fingertip(), SETTLES / 1000);
}

/**
 * Stops a second tap at the same place after something has opened in `view`. Everything else can be tapped at once. `within`: covers the place only
 * inside this area.
 */
export function catchSecondTap(view: Node, within?: Rect): void {
  const place = fingertip();
  layLid(view, Const.GLOBAL_ORDER_DIALOG, within ? common(place, within) : place, SETTLES / 1000);
}

/** Stops taps on answers that have just appeared: a player who still taps through the talk would choose one unread. */
export function coverAnswers(answers: readonly Node[]): void {
  for (const answer of answers) if (answer.activeInHierarchy) cover(answer.worldBounds, GOES_ON);
}

/** Stops taps on a question that has come up by itself, because the player hasn't seen it yet. The taps count for what lies below the question. */
export function catchEarlyTap(): void {
  const tapped = (touch: Touch) => touch.isClick() && MsgHandler.sendMsg('MSG_TAP_BESIDE', touch.getLocation());
  cover({ x: 0, y: 0, width: engine.width, height: engine.height }, SETTLES / 1000, ABOVE, tapped);
}

/**
 * Stops taps in an area for `seconds`: `ABOVE` before they reach a dialog, `BELOW` only for what lies below all dialogs. In real seconds, because
 * slow frames would make the pause longer, and taps that are meant would be lost.
 */
export function cover(place: Rect, seconds: number, order: typeof ABOVE | typeof BELOW = ABOVE, onTouch?: TouchHandler): void {
  layLid(game.mgrDirector.getUIRoot(), Const.GLOBAL_ORDER_DIALOG + order, place, seconds, onTouch);
}
/** Stops taps in an area of the node `on`, but behind its children, which can still be tapped. */
export const coverBehind = (on: Node, place: Rect, seconds: number): void => layLid(on, BELOW, place, seconds);
function layLid(on: Node, zIndex: number, { x, y, width, height }: Rect, seconds: number, onTouch?: TouchHandler): void {
  const lid = on.addChild(new Node(LID), zIndex);
  const from = platform.ticks();
  let until = from + 1000 * seconds;
  if (zIndex !== BELOW && zIndex !== Const.GLOBAL_ORDER_DIALOG + BELOW) catchLateKey(seconds);
  // A second tap prolongs the cover, because a third may follow. A finger that drags is passed on: a player who scrolls a list has seen it.
  const letPull = (touch: Touch) => {
    if (touch.bBegin) until = Math.max(until, Math.min(from + MAX_COVER_MS, platform.ticks() + TAP_PAUSE_MS));
    if (!touch.bMove || touch.strayed <= TAP_REACH) return;
    lid.destroy();
    engine.touches.began(touch.getID(), touch.getStartLocation());
  };
  lid.setContentSize(width + 8, height + 8);
  lid.position = on.toLocal({ x: x + width / 2, y: y + height / 2 });
  registerTouchHandler(lid, onTouch ?? letPull);
  tween(lid)
    .over(MAX_COVER_MS / 1000, () => platform.ticks() >= until && lid.destroy())
    .removeSelf()
    .start();
}
