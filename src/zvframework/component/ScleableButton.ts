import { Component } from '@/engine/component';
import { ease } from '@/engine/easing';
import { TAP_REACH, Touch } from '@/engine/touch';
import { stopTweens, tween, tweensOf } from '@/engine/tween';
import { registerTouchHandler, type TouchHandler, touchHandlerOf, unregisterTouchHandler, whenTouched } from '../touchHandler';

const PRESS_TAG = 31;
const HOLD_TAG = 32;
/** `HELD`: seconds until a finger that stays down taps again. `AGAIN`: seconds between further taps. */
const [HELD, AGAIN] = [0.5, 0.1] as const;

/** Turns a node into a button: it shrinks under the finger, and passes every phase of a touch to one function. */
export class ScleableButton extends Component {
  static soundPlayHandler: (() => void) | null = null;
  fOnTouchCallback: TouchHandler | null = null;
  isAction = true;
  /** Whether the button looks like the main one of its screen. As long as no button is marked with the keyboard, a key presses this one. */
  bShines = false;
  /** Whether a finger that stays down goes on tapping, as on + and −. */
  bRepeats = false;
  private hasRepeated = false;
  /** Shows that the button is pressed or released. Buttons of `src/kit` replace this function, because they sink in instead of shrinking. */
  fOnPress: (down: boolean) => void = (down) => {
    stopTweens(this.node, PRESS_TAG);
    tween(this.node)
      .withTag(PRESS_TAG)
      .to(down ? 0.06 : 0.12, { scaleX: down ? this.scaleX * 0.94 : this.scaleX, scaleY: down ? this.scaleY * 0.94 : this.scaleY }, ease.quadOut)
      .start();
  };
  private scaleX = 1;
  private scaleY = 1;
  private pressed = false;

  static setSoundPlayHandler(play: () => void): void {
    ScleableButton.soundPlayHandler = play;
  }

  override onLoad(): void {
    // Keeps a listener that was added while the button was hidden.
    this.fOnTouchCallback ??= touchHandlerOf(this.node) ?? null;
    registerTouchHandler(this.node, (touch) => {
      if (!this.enabled) return;
      if (touch.bBegin) {
        this.press(true);
        if (this.bRepeats) this.hold(touch);
      } else if (touch.bMove) {
        if (touch.strayed > TAP_REACH) stopTweens(this.node, HOLD_TAG);
      } else {
        this.press(false);
        // The held finger has already tapped, so lifting it is no further tap.
        if (this.hasRepeated) return;
      }
      if (touch.isClick()) ScleableButton.soundPlayHandler?.();
      this.triggerOnTouchCallback(touch);
    });
  }

  override onEnable(): void {
    this.node.isButton = true;
  }
  override onDisable(): void {
    this.node.isButton = false;
    this.press(false);
  }

  override onDestroy(): void {
    unregisterTouchHandler(this.node);
  }

  registerOnTouchCallback(callback: TouchHandler | null): void {
    this.fOnTouchCallback = callback && whenTouched(callback);
  }
  triggerOnTouchCallback(touch: Touch): void {
    this.fOnTouchCallback?.(touch);
  }
  setActionEnable(on: boolean): void {
    this.isAction = on;
  }

  private hold(touch: Touch): void {
    const at = touch.getLocation();
    this.hasRepeated = false;
    const again = tween(this.node)
      .delay(AGAIN)
      .call(() => {
        // In a long frame several taps are due, and the first may have ended them.
        if (!held.isRunning) return;
        this.hasRepeated = true;
        this.triggerOnTouchCallback(new Touch(touch.getID(), 'ended', at, at, at));
      });
    const held = tween(this.node)
      .withTag(HOLD_TAG)
      .delay(HELD - AGAIN)
      .parallel(again.repeat())
      .start();
  }
  private press(down: boolean): void {
    if (!down) stopTweens(this.node, HOLD_TAG);
    if (this.pressed === down || (down && !this.isAction)) return;
    // Stores the scale at rest. While the last release is still animated, the stored value is already right.
    if (down && tweensOf(this.node, PRESS_TAG).length === 0) {
      this.scaleX = this.node.scaleX;
      this.scaleY = this.node.scaleY;
    }
    this.pressed = down;
    this.fOnPress(down);
  }
}
