import { engine, FRAME } from '@/engine/engine';
import type { Point } from '@/engine/geometry';
import { Node } from '@/engine/node';
import { platform } from '@/engine/platform/platform';
import { MOUSE, TOUCH, type Touch } from '@/engine/touch';
import type { DialogBase } from '@/zvframework/view/DialogBase';
import { catchLateKey, isKeyLate } from '@/zvframework/view/lateTap';
import { tapWayOut } from '@/zvframework/view/wayOut';
import { cover } from './build';
import { answers, choices, first, isPlayed, isQuestion, meant, nextTo, type Target, tapOf, targets, topScreen } from './pressable';
import { color } from './style';
import { bubble, say } from './words';

/** Keys that press a button. In games space may have another use, and E steers cars. */
const PRESSING: readonly string[] = ['enter', ' ', 'e'];
const up = { x: 0, y: 1 };
const down = { x: 0, y: -1 };
const left = { x: -1, y: 0 };
const right = { x: 1, y: 0 };
const DIRECTIONS: Record<string, Point> = { arrowup: up, w: up, arrowdown: down, s: down, arrowleft: left, a: left, arrowright: right, d: right };
/** Layer of the frame round the marked button, and of the digits beside answers. It lies above all dialogs. */
const ABOVE_ALL = 3;
/** Milliseconds between two searches for answers that need a digit. */
const LOOK = 200;
/**
 * Milliseconds after a press that continued a talk, or found nothing to press. Another press within this time is probably meant to continue a talk,
 * too.
 */
const READS_ON = 3000;
/** Seconds between two presses of a player who continues a talk at a steady pace. */
const BEAT = 1.2;
/** Distance between the mark and its button, and between an answer and its digit. */
const AIR = 7;

/** What keys use in the street, when no dialog is open. */
interface Street {
  /** The large button. */
  action: Node;
  /** Whether the large button is for something urgent, so that no press of it may be lost. */
  isUrgent(): boolean;
  /** Continues the scene that is played in the street. Returns false if there is none. */
  readOn(): boolean;
}

/**
 * Lets keys press buttons on all screens. Each press is a tap where a finger would reach the same button, so a button that is covered can't be
 * pressed.
 * Enter, space and E press the marked button, or else the main one. If there is neither, they continue the talk. The arrows, WASD and tab move the
 * mark, digits choose answers, and escape closes a dialog.
 */
class Keys {
  /** Whether the player has a keyboard or a mouse. */
  bAtDesk = false;
  /** Whether the player used a key last, and not a finger or the mouse. Only then the mark and the digits are shown. */
  bUsed = false;
  inStreet: Street | undefined;
  marked: Node | undefined;
  /** The screen on which the mark is. */
  private on: DialogBase | undefined;
  private readonly layer = new Node('keys');
  private readonly frame = new Node('keyMark');
  private readonly digits: Node[] = [];
  private choice: readonly Target[] = [];
  private lookedAt = 0;
  /** The screen on which the last key went down. If another one opens, the key is still held for the first, such as to walk in the street. */
  private downOn: DialogBase | undefined;
  /** Ends the tap of the key that is down. */
  private release: (() => void) | undefined;
  /** Time in milliseconds at which a key last continued or answered a talk, or found nothing to press. */
  private readAt = Number.NEGATIVE_INFINITY;

  listen(): void {
    engine.canvas.addChild(this.layer, ABOVE_ALL);
    this.layer.addChild(this.frame).active = false;
    cover(this.frame, 'keyMark');
    engine.on(FRAME.keyDown, (key: string, event?: KeyboardEvent) => this.press(key, event), this);
    engine.on(FRAME.keyHeld, (key: string) => this.downOn === topScreen() && this.go(key), this);
    engine.on(FRAME.keyUp, () => this.lift(), this);
    engine.on(FRAME.beforeDraw, () => this.show(), this);
    engine.on(
      MOUSE.move,
      () => {
        this.bAtDesk = true;
      },
      this,
    );
    engine.scene.on(TOUCH.start, (touch: Touch) => this.rest(touch), this, true);
  }
  private rest(touch: Touch): void {
    // Keys make touches too, with ids below 0.
    if (touch.id < 0) return;
    this.bUsed = false;
    this.mark(undefined);
  }

  private press(key: string, event?: KeyboardEvent): void {
    if (event?.ctrlKey || event?.altKey || event?.metaKey) return;
    this.downOn = topScreen();
    this.bUsed = true;
    this.bAtDesk = true;
    if (key === 'escape') tapWayOut();
    else if (PRESSING.includes(key)) this.tap(key);
    else if (/^[1-9]$/.test(key)) this.choose(Number(key));
    else if (key === 'tab') this.step(event?.shiftKey ? -1 : 1);
    else this.go(key);
  }

  private tap(key: string): void {
    const screen = topScreen();
    const bPlayed = screen !== undefined && isPlayed(screen);
    if (key !== 'enter' && (screen?.bPlaysWithSpace || (key === 'e' && bPlayed))) return;
    const all = targets();
    const marked = all.find(({ node }) => node === this.marked);
    const large = screen ? undefined : all.find(({ node }) => node === this.inStreet?.action);
    const target = marked ?? large ?? meant(all);
    const bUrgent = target !== undefined && target === large && this.inStreet!.isUrgent();
    if (!target && !bPlayed && this.readOn(screen)) return;
    if (!bUrgent && isKeyLate()) return;
    const bReads = platform.ticks() - this.readAt < READS_ON && all.length > 1;
    if (target && (marked || bUrgent || !bReads)) this.touch(target);
    else if (target) {
      // This press was probably meant to continue a talk, so it only marks the button. The next press presses it.
      this.mark(target.node);
      catchLateKey(BEAT);
    } else if (screen && !bPlayed) {
      this.readAt = platform.ticks();
      if (isQuestion(all)) return;
      this.mark(first(all)?.node);
      if (bReads) catchLateKey(BEAT);
    }
    // The player now walks to the marked place in the street. There the same key presses the large button.
    if (marked && !screen) this.mark(undefined);
  }
  /** Taps the target for as long as the key stays down. */
  private touch({ at }: Target): void {
    const screen = topScreen();
    this.readAt = screen && tapOf(screen) ? platform.ticks() : Number.NEGATIVE_INFINITY;
    this.lift();
    this.release = engine.touches.pressIn(engine.scene, at);
  }
  private lift(): void {
    const { release } = this;
    this.release = undefined;
    release?.();
  }
  /** Continues a talk, a text on a dark screen, or a scene in the street. Returns false if none of them is shown. */
  private readOn(screen: DialogBase | undefined): boolean {
    const tap = screen && tapOf(screen);
    tap?.();
    const bReads = screen ? tap !== undefined : this.inStreet?.readOn() === true;
    if (bReads) this.readAt = platform.ticks();
    return bReads;
  }
  private choose(digit: number): void {
    const answer = topScreen() && choices(targets())[digit - 1];
    if (!answer || isKeyLate()) return;
    this.mark(undefined);
    this.touch(answer);
  }

  // ——— the mark

  private mark(node: Node | undefined): void {
    this.marked = node;
    this.on = topScreen();
    this.show();
  }
  private step(by: 1 | -1): void {
    // Tab passes over the large button, which space presses anyway. So it begins with the first task also after a press too many has marked it.
    const all = targets().filter(({ node }) => node !== this.inStreet?.action);
    const now = all.findIndex(({ node }) => node === this.marked);
    this.mark((now < 0 ? first(all) : all[(now + by + all.length) % all.length])?.node);
  }
  private go(key: string): void {
    const way = DIRECTIONS[key];
    const screen = topScreen();
    if (!way) return;
    if (!screen) {
      this.readAt = Number.NEGATIVE_INFINITY;
      this.mark(undefined);
    } else if (!isPlayed(screen)) this.move(way);
  }
  private move(way: Point): void {
    const all = targets();
    const from = this.marked ?? meant(all)?.node;
    this.mark((from ? nextTo(from, way) : first(all))?.node ?? from);
  }

  /** Called in each frame, so that the mark stays with its button. */
  private show(): void {
    const { marked, frame } = this;
    if (!this.bUsed || this.on !== topScreen() || !marked?.activeInHierarchy) this.marked = undefined;
    frame.active = this.marked !== undefined && answers(this.marked);
    if (this.marked) {
      const { x, y, width, height } = this.marked.worldBounds;
      frame.setContentSize(width + 2 * AIR, height + 2 * AIR);
      frame.position = frame.parent!.toLocal({ x: x + width / 2, y: y + height / 2 });
    }
    this.showDigits();
  }
  private showDigits(): void {
    if (!this.bUsed && this.choice.length === 0) return;
    if (platform.ticks() - this.lookedAt >= LOOK) {
      this.lookedAt = platform.ticks();
      this.choice = this.bUsed && topScreen() ? choices(targets()) : [];
    }
    for (const i of this.choice.keys()) this.digits[i] ??= this.layer.addChild(digitOf(i + 1));
    for (const [i, digit] of this.digits.entries()) {
      const node = this.choice[i]?.node;
      digit.active = node?.activeInHierarchy === true;
      if (!digit.active) continue;
      const { x, y, height } = node!.worldBounds;
      digit.position = digit.parent!.toLocal({ x: x - AIR, y: y + height / 2 });
    }
  }
}

const digitOf = (number: number): Node =>
  bubble('toast', [say(String(number), 'title', { size: 17, color: color.white })], { width: 28, height: 28, padding: 0 }).build();

export const keys = new Keys();
