import type { Point } from '@/engine/geometry';
import { theWorld } from '@/world/actors/theWorld';
import { MapData } from '@/world/MapData';
import { motionsOf } from './errands';
import { RoleWalker } from './RoleWalker';

/** How far to the side of its work the role stands. */
export const ARM = 55;
/** Seconds of a dig. */
const DIG = 1;

/**
 * What the role does with its hands for the features whose work it is, as `GameController.ins.role`: `take`, `use`, `playDigAnim(spot, toolId,
 * done)`, `playFarmAnim`. It calls back when it is done, and is `bInOperate` meanwhile; `move2Pos` lets it walk.
 * @piece street
 */
export abstract class RoleWork extends RoleWalker {
  /** On its way to something or at it: one thing at a time. */
  bInOperate = false;
  private bAtWork = false;

  override get bBusyFigure(): boolean {
    return this.bAtWork || this.allParts.some(({ bBusy }) => bBusy);
  }
  /** Walking away before a work has begun gives it up. */
  override stopWalk(): void {
    super.stopWalk();
    if (!this.bAtWork) this.bInOperate = false;
  }

  /** Walks to `stand`, turns to what is to be worked on, and does it once; `begin` is called when he stands there, and names the motion. */
  playFarmAnim(stand: Point, facing: number, begin: () => string, done: () => void): void {
    if (this.bInOperate || this.bBusyFigure) return;
    this.OnMsgMainRoleMoveEnd();
    this.workAt(stand, facing, () => this.playAnim(begin(), 0, false, () => this.finish(done)));
  }
  /** Digs beside the spot, or where he stands when there is none. */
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

  /** Without a way there nothing begins. */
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
