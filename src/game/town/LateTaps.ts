import { engine } from '@/engine/engine';
import { Node } from '@/engine/node';
import { platform } from '@/engine/platform/platform';
import { isOnHisWay, isTapping } from '@/world/busy';
import { game } from '@/zvframework/game';
import { hasJustArrived } from '@/zvframework/leadTo';
import { DialogBase } from '@/zvframework/view/DialogBase';
import { catchLateTap, catchTapOfSent, hasPressedButton } from '@/zvframework/view/lateTap';

/**
 * Seconds in which a finger may still mean what has lain over the street: where it tapped on from line to line or was on its way to do so, and where it
 * would lead the player away from where he was sent. Whoever closes a window by its button means what he taps next.
 */
const [TAPPED_ON, LED_AWAY] = [1, 3];

/**
 * A tap means what was under it when the finger decided. Whatever lies over the whole street, be it a talk, a dream, the dark of the night, somebody's
 * arrival or a scene, may be tapped once more than it had to say: for a moment afterwards neither the street nor anybody in it takes a tap. It lies over
 * the map and under the joystick and the HUD.
 */
export class LateTaps extends Node {
  /** Whether anything lies over the street. */
  bCovered = false;
  /** When the street listens again, by the clock: frames of a slow machine would make it long. */
  private listensAt = 0;
  /** Which tap is the next after something has come up by itself. */
  private meantBefore = 0;

  /** `parts`: of the scene, to which a finger comes when nothing lies over them. */
  constructor(private readonly parts: readonly Node[]) {
    super('lateTaps');
    this.setContentSize(4 * engine.width, 4 * engine.height);
  }
  /** Whether a tap in the street is one too many. */
  get bDeaf(): boolean {
    return this.blocksTouch;
  }

  /** Whether the finger that taps now beside what has come up by itself may have been on its way before. */
  isMeantBelow(): boolean {
    return engine.touches.taps === this.meantBefore;
  }

  /** Once a frame, so that a slow machine has shown the street before it listens. */
  update(bLed: boolean): void {
    const bCovered = this.isCovered();
    if (this.bCovered && !bCovered) {
      this.listensAt = platform.ticks() + (hasPressedButton() ? 0 : 1000 * (bLed ? LED_AWAY : TAPPED_ON));
      // Also for whoever presses the button of a window twice, which has closed at once.
      catchLateTap();
      if (bLed) catchTapOfSent();
    }
    if (!this.bCovered && bCovered) {
      const bByItself = !isTapping() && !isOnHisWay() && !hasJustArrived();
      this.meantBefore = bByItself ? engine.touches.taps + 1 : 0;
    }
    this.bCovered = bCovered;
    this.blocksTouch = !bCovered && platform.ticks() < this.listensAt;
  }
  private isCovered(): boolean {
    if (DialogBase.hasDialogExists() || game.mgrPerform.isPerforming()) return true;
    return !engine.touches.comesTo(this.parts, { x: engine.width / 2, y: engine.height / 2 });
  }
}
