import { engine } from '@/engine/engine';
import { Node } from '@/engine/node';
import { platform } from '@/engine/platform/platform';
import { isTapping, isUnderWay } from '@/world/busy';
import { game } from '@/zvframework/game';
import { hasJustArrived } from '@/zvframework/leadTo';
import { DialogBase } from '@/zvframework/view/DialogBase';
import { catchLateTap, catchTapOfSent, hasPressedButton } from '@/zvframework/view/lateTap';

/**
 * Seconds for which the street ignores taps after something over it has closed. `TAPPED_ON`: the player may have tapped once too often. `LED_AWAY`:
 * the tap would also lead them away from where they were sent. After a press on a close button no time is needed, because the next tap is meant.
 */
const [TAPPED_ON, LED_AWAY] = [1, 3];

/**
 * Blocks taps on the street for a moment after something that lay over it has closed, be it a talk, a dream, the night, an arrival or a scene:
 * players often tap once more than it had lines. Lies over the map, but under the joystick and the HUD.
 */
export class LateTaps extends Node {
  /** Whether anything lies over the street. */
  bCovered = false;
  /** When the street takes taps again, in milliseconds of the clock: counted in frames it would take too long on a slow machine. */
  private listensAt = 0;
  /** Number of the next tap after something has opened by itself; 0 if the player opened it. */
  private meantBefore = 0;

  /** `parts`: parts of the scene that take a touch when nothing lies over them. */
  constructor(private readonly parts: readonly Node[]) {
    super('lateTaps');
    this.setContentSize(4 * engine.width, 4 * engine.height);
  }
  /** Whether the street ignores taps now. */
  get bDeaf(): boolean {
    return this.blocksTouch;
  }

  /** Whether this tap may have been meant for the street: it is the first since something opened by itself. */
  isMeantBelow(): boolean {
    return engine.touches.taps === this.meantBefore;
  }

  /** Called once a frame, so that a slow machine has shown the street before it takes taps. `bLed`: the player is being led somewhere. */
  update(bLed: boolean): void {
    const bCovered = this.isCovered();
    if (this.bCovered && !bCovered) {
      this.listensAt = platform.ticks() + (hasPressedButton() ? 0 : 1000 * (bLed ? LED_AWAY : TAPPED_ON));
      // Also catches the second tap of a player who double-taps a button whose dialog has closed at once.
      catchLateTap();
      if (bLed) catchTapOfSent();
    }
    if (!this.bCovered && bCovered) {
      const bByItself = !isTapping() && !isUnderWay() && !hasJustArrived();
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
