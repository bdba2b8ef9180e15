/*
 * Throws pieces of rubbish onto the station floor, lets a touch or another caller take them up,
 * and counts them in a bin until they are sold. A piece enters _rubbishNodes in throwRubbish,
 * leaves it in staffTakeRubbish, and adds to _rubbishPutInCount when its flight to the bin ends;
 * doRecycle sets that count back to 0. tryStart must come first, because later steps reach the
 * floor and its people through gameCtl.
 */
import { Component } from '@/engine/component';
import type { Point } from '@/engine/geometry';
import type { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import type { Touch } from '@/engine/touch';
import { stopTweens, tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { keepPlace } from '@/world/stage/keepPlace';
import { game } from '@/zvframework/game';
import { random, randomOne } from '@/zvframework/tools/random';
import type { ExpressGameCtl } from './ExpressGameCtl';

const wrappings = ['g01', 'g02', 'g03', 'g04'].map((name) => `2d/ui/express/${name}`);
const SIZE = { width: 34, height: 34 };

/** Rubbish that customers drop on their way out, and the bin in which it is collected for sale. */
export class ExpressRecycle extends Component {
  nodeRubbishSpr!: Node;
  nodeRubbishRecycle!: Node;
  nodeRubbishParent!: Node;
  nodeArea!: Node;
  labelCount!: Label;

  private gameCtl!: ExpressGameCtl;
  private _rubbishPutInCount = 0;
  private _rubbishNodes: Node[] = [];
  private _generateNpcTime = 0;

  tryStart(gameCtl: ExpressGameCtl): void {
    this.gameCtl = gameCtl;
    this.refreshCount();
    this.refreshUnlock();
  }
  refreshUnlock(bAnimate = false): void {
    const { node } = this;
    node.active = game.mgrExpress.isOpenRecycle();
    if (!bAnimate || !node.active) return;
    // The place is read before the node moves to the origin, because the jump has to end there.
    const place = node.position;
    node.setPosition(0, 0);
    node.scale = 0.1;
    tween(node)
      .parallel(tween(node).to(0.5, { scale: 1 }), tween(node).jump(0.5, place, 100))
      .call(() => this.gameCtl.burst(node.toWorld({ x: 0, y: 30 })))
      .start();
  }
  private refreshCount(): void {
    this.labelCount.string = String(this._rubbishPutInCount);
    this.nodeRubbishSpr.active = this._rubbishPutInCount > 0;
  }

  /** Lets the waste-paper buyer come from time to time, if the bin isn't empty. */
  tryUpdate(dt: number): void {
    if (!this.node.active || !this.gameCtl.isCanGenerateRecycleNpc()) return;
    // The clock also runs while the bin is empty, and isn't reset then. With a recycleSpace of 60
    // and 80 already passed, the buyer is called on the first update after a piece has landed.
    this._generateNpcTime += dt;
    if (this._rubbishPutInCount === 0 || this._generateNpcTime <= game.mgrExpress.config.recycleSpace) return;
    this._generateNpcTime = 0;
    this.gameCtl.createNpcRecycle();
  }

  throwRubbish(from: Point): void {
    const { x, y, width, height } = this.nodeArea;
    const floor = this.gameCtl.getNodeRoot();
    const piece = floor.addChild(picture(randomOne(wrappings)!, SIZE), 1000);
    piece.name = 'rubbish';
    piece.position = floor.toLocal(from);
    piece.scale = 0.1;
    // The position of nodeArea counts as its middle: with a width of 200, a piece lands at most
    // 100 to either side.
    const target = { x: x + random(-width / 2, width / 2), y: y + random(-height / 2, height / 2) };
    tween(piece)
      .parallel(tween(piece).to(0.5, { scale: 1 }), tween(piece).jump(0.5, target, 50))
      .call(() => {
        this.nodeRubbishParent.addChild(piece, 0);
      })
      .start();
    // The piece is listed while it still flies, so it can be taken in the air.
    this._rubbishNodes.push(piece);
  }

  checkClick(touch: Touch): boolean {
    const at = touch.getLocation();
    const piece = this._rubbishNodes.find((node) => node.hitTest(at));
    return piece !== undefined && this.staffTakeRubbish(piece);
  }
  /** Returns false if the piece has been taken already. */
  staffTakeRubbish(piece: Node): boolean {
    if (!this.isRubbishNodesPart(piece)) return false;
    this._rubbishNodes = this._rubbishNodes.filter((other) => other !== piece);
    // Without this, a piece taken in the air would still finish its landing and be moved to
    // nodeRubbishParent.
    stopTweens(piece);
    keepPlace(piece, this.nodeRubbishRecycle);
    tween(piece)
      .parallel(tween(piece).to(0.5, { scale: 0.3 }), tween(piece).jump(0.5, { x: 0, y: 0 }, 50))
      .call(() => {
        // Counted on landing: during the flight the piece is neither in the list nor in the count,
        // and a sale in that time leaves it for the next one.
        this._rubbishPutInCount++;
        this.refreshCount();
      })
      .removeSelf()
      .start();
    return true;
  }
  /** Empties the bin, and returns the number of pieces that were in it. */
  doRecycle(): number {
    const count = this._rubbishPutInCount;
    this._rubbishPutInCount = 0;
    this.refreshCount();
    return count;
  }
  getRubbishPutInCount(): number {
    return this._rubbishPutInCount;
  }
  getRubbishNodes(): Node[] {
    return this._rubbishNodes;
  }
  isRubbishNodesPart(piece: Node): boolean {
    return this._rubbishNodes.includes(piece);
  }
  isCanTakeRubbish(): boolean {
    return this._rubbishNodes.length > 0;
  }
  getRandomRubbishNode(): Node | undefined {
    return randomOne(this._rubbishNodes);
  }
}
