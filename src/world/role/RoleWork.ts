import type { Point } from '@/engine/geometry';
import { theWorld } from '@/world/actors/theWorld';
import { MapData } from '@/world/MapData';
import { motionsOf } from './errands';
import { RoleWalker } from './RoleWalker';

/** Map units to the side between the figure and its work. */
export const ARM = 55;
/** Seconds of a dig. */
const DIG = 1;

/**
 * Lets the player dig, farm, take or use something for a feature, as `GameController.ins.role`. `take`, `use`, `playDigAnim(spot, toolId, done)` and
 * `playFarmAnim` call back when they are done; `bInOperate` is true meanwhile. `move2Pos` lets the figure walk.
 * @piece street
 */
export abstract class RoleWork extends RoleWalker {
  /** Whether the player is on the way to a piece of work or at it: there is only one at a time. */
  bInOperate = false;
  private bAtWork = false;

  override get bBusyFigure(): boolean {
    return this.bAtWork || this.allParts.some(({ bBusy }) => bBusy);
  }
  /** A player who walks away before the work has begun gives it up. */
  override stopWalk(): void {
    super.stopWalk();
    if (!this.bAtWork) this.bInOperate = false;
  }

  /** Walks to `stand`, turns to the x `facing`, and works there once. `begin` is called on arrival and returns the animation. */
  playFarmAnim(stand: Point, facing: number, begin: () => string, done: () => void): void {
    if (this.bInOperate || this.bBusyFigure) return;
    this.OnMsgMainRoleMoveEnd();
    this.workAt(stand, facing, () => this.playAnim(begin(), 0, false, () => this.finish(done)));
  }
  /** Digs beside the spot, or where the player stands if there is none. */
  playDigAnim(spot: Readonly<Point> | null, toolId: number, done: () => void): void {
    if (this.bInOperate || this.bBusyFigure) return;
    this.OnMsgMainRoleMoveEnd();
    const strike = (): void => {
      this.playAnim(motionsOf(toolId).playAnim ?? '', 0, false);
      theWorld.current?.after(DIG, () => this.finish(done));
    };
    const beside = spot && { x: spot.x + (this.x > spot.x ? ARM : -ARM), y: spot.y };
    const stand = [beside, spot].find((point) => point && MapData.isWalkable(point));
    if (spot && stand) this.workAt(stand, spot.x, strike);
    else this.work(strike);
  }

  /** Walks to `stand` and works there. If no way leads there, no work begins. */
  private workAt(stand: Point, facing: number, act: () => void): void {
    this.move2Pos(stand, (bArrived) => {
      if (!bArrived) return;
      this.forward(facing - this.x);
      this.work(act);
    });
    this.bInOperate = true;
  }
  private work(act: () => void): void {
    this.bAtWork = true;
    this.bInOperate = true;
    this.getOff();
    act();
  }
  private finish(done: () => void): void {
    this.bAtWork = false;
    this.bInOperate = false;
    done();
  }
}
