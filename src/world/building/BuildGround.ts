import type { Point } from '@/engine/geometry';
import { BuildingBase } from '@/world/actors/BuildingBase';
import { theWorld } from '@/world/actors/theWorld';
import { GameController } from '@/world/control/GameController';
import type { Placeable } from './Placeable';

export type Cell = readonly [col: number, row: number];

/** A ground of square cells with everything that stands on it. It decides what may stand where. */
export abstract class BuildGround extends BuildingBase {
  allBuilds: Placeable[] = [];
  allDecorates: Placeable[] = [];

  /** Side of a cell in map units. */
  protected abstract readonly side: number;
  /** The lower left corner of the cell 0 | 0 on the map. */
  protected abstract get origin(): Point;
  protected abstract hasCell(col: number, row: number): boolean;
  /** Whether the player can build on this cell. */
  protected isFree(_col: number, _row: number): boolean {
    return true;
  }

  /** Cells exist only while building, not while the player walks about. */
  private isLaidOut(col: number, row: number): boolean {
    return theWorld.current?.bGameMode === false && this.hasCell(col, row);
  }
  isUsable(col: number, row: number): boolean {
    return this.isLaidOut(col, row) && this.isFree(col, row);
  }

  /** Returns the place on the map for a thing with this lower left cell. */
  getGridMapPos(col: number, row: number): Point {
    const { x, y } = this.origin;
    return { x: x + col * this.side, y: y + row * this.side };
  }
  getGridXYByPos({ x, y }: Point): Cell | null {
    const { origin, side } = this;
    const cell = [Math.floor((x - origin.x) / side), Math.floor((y - origin.y) / side)] as const;
    return this.isLaidOut(...cell) ? cell : null;
  }

  /** Whether something else is in the way, such as a house that belongs to the ground. */
  protected isTaken(_thing: Placeable, _col: number, _row: number): boolean {
    return false;
  }
  /** Whether a thing fits there. Its own present cells count as free, so that it can be moved by less than its size. */
  checkCanPutByColRowIdx(thing: Placeable, col: number, row: number): boolean {
    const { colLen, rowLen } = thing;
    if (!colLen || !rowLen) return false;
    for (let c = col; c < col + colLen; c++) for (let r = row; r < row + rowLen; r++) if (!this.isUsable(c, r)) return false;
    return !this.isTaken(thing, col, row) && !this.all.some((other) => other !== thing && other.isIntersect(thing, col, row));
  }
  checkCanPut(thing: Placeable, at: Point): boolean {
    const cell = this.getGridXYByPos(at);
    return cell !== null && this.checkCanPutByColRowIdx(thing, ...cell);
  }

  // ——— things on the ground

  get all(): readonly Placeable[] {
    return [...this.allBuilds, ...this.allDecorates];
  }
  isHaveBuild(thing: Placeable): boolean {
    return this.allBuilds.includes(thing);
  }
  isHaveDecorate(thing: Placeable): boolean {
    return this.allDecorates.includes(thing);
  }
  hideAllOperate(): void {
    for (const thing of this.all) thing.hideOperate();
  }

  /** Puts a thing of the player's record on the ground. */
  protected settle(list: Placeable[], thing: Placeable, uid: number, col: number, row: number): void {
    thing.uid = uid;
    thing.area = this;
    thing.setAreaColRowIdx(col, row);
    const { x, y } = this.getGridMapPos(col, row);
    thing.setPosition(x, y);
    list.push(thing);
    GameController.ins!.addActor(thing);
  }
  /** Removes from the ground a thing that the player's record no longer contains. */
  protected unsettle(list: Placeable[], uid: number): void {
    const index = list.findIndex((thing) => thing.uid === uid);
    const [thing] = index < 0 ? [] : list.splice(index, 1);
    if (!thing) return;
    thing.hideInteractiveTitle();
    GameController.ins?.removeActor(thing);
  }
}
