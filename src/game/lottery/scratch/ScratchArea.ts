import { Component } from '@/engine/component';
import type { Foil } from '@/engine/foil';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import type { Touch } from '@/engine/touch';
import { tween } from '@/engine/tween';
import { type MessageWith, MsgHandler } from '@/zvframework/MsgHandler';
import { pDistance } from '@/zvframework/tools/geometry';

/** Distance between two counted points on the way of a finger. */
const SAMPLE = 5;
const FADE = 0.3;
/** Presses of a key after which all silver is gone. */
const STRIPS = 4;

type Cells = Set<string>;
const key = (x: number, y: number): string => `${x},${y}`;

/**
 * Silver over a ticket, divided into cells. An item of the ticket is open when the cells over it are scratched off. This class doesn't know what the
 * ticket shows, and reports by messages.
 */
export abstract class ScratchArea extends Component {
  /** The cover; its size gives the number of cells. */
  maskBg!: Node;
  mask!: Foil;
  nodePatterns: readonly Node[] = [];
  bFinish = false;
  /** Half the side of a cell, and the radius of a finger. */
  protected readonly linwidth: number = 15;
  protected readonly hidePoints: Cells = new Set();
  protected hidePointsLength = 0;
  protected readonly nodeHidePoints: Cells[] = [];
  protected readonly scrapeOpenNodes = new Set<number | 'multiple'>();
  private lastPoint: Point | null = null;
  private strips = 0;
  /** Called where silver comes off, for crumbs and sounds. */
  fOnRub: ((at: Point) => void) | null = null;

  /** Counts the cells. Call it when all parts are in their places. */
  begin(): void {
    this.mask.brush = this.linwidth;
    const [wide, high] = [this.maskBg.width, this.maskBg.height].map((size) => Math.ceil(Math.floor(size / this.cell) / 2)) as [number, number];
    for (let y = -high; y < high; y++) for (let x = -wide; x <= wide; x++) this.hidePoints.add(key(x, y));
    this.hidePointsLength = this.hidePoints.size;
    for (const node of this.nodePatterns) this.nodeHidePoints.push(this.cellsOf(node));
  }
  private get cell(): number {
    return 2 * this.linwidth;
  }
  protected cellOf({ x, y }: Readonly<Point>): [x: number, y: number] {
    return [Math.floor(x / this.cell), Math.floor(y / this.cell)];
  }
  /** Place of a node, from the middle of the area. */
  protected placeOf(node: Node): Point {
    return this.node.toLocal(node.toWorld({ x: 0, y: 0 }));
  }
  /** The cells in a rectangle, without those beyond the cover. */
  protected block(from: readonly [number, number], to: readonly [number, number]): Cells {
    const cells: Cells = new Set();
    for (let y = from[1]; y <= to[1]; y++) for (let x = from[0]; x <= to[0]; x++) if (this.hidePoints.has(key(x, y))) cells.add(key(x, y));
    return cells;
  }
  protected around(node: Node): Cells {
    const [x, y] = this.cellOf(this.placeOf(node));
    return this.block([x - 1, y - 1], [x + 1, y + 1]);
  }
  protected abstract cellsOf(node: Node): Cells;

  /** Takes all touches on the screen, so that a finger can also come from beside the silver. */
  touched(touch: Touch): void {
    if (touch.bBegin || touch.bMove) {
      this.rubTo(this.node.toLocal(touch.getLocation()));
      return;
    }
    this.lift();
  }
  private lift(): void {
    this.lastPoint = null;
    this.mask.lift();
  }
  /** Scratches a strip of the silver from side to side, below the last one. */
  rubStrip(): void {
    const { width, height } = this.maskBg;
    const top = height / 2 - (this.strips++ * height) / STRIPS;
    for (let y = top; y > top - height / STRIPS; y -= this.linwidth) for (const x of [-width / 2, width / 2]) this.rubTo({ x, y });
    this.lift();
  }
  /** Scratches from the last point to this one. The first point leaves a dot, which does not count yet. */
  rubTo(point: Point): void {
    const last = this.lastPoint;
    this.lastPoint = { ...point };
    if (!this.bFinish) {
      this.mask.rub(point.x, point.y);
      if (Math.abs(point.x) <= this.maskBg.width / 2 && Math.abs(point.y) <= this.maskBg.height / 2) this.fOnRub?.(point);
    }
    if (!last) {
      if (this.bDotsCount) this.rub(point);
      return;
    }
    const way = pDistance(point, last);
    for (let at = SAMPLE; at <= way; at += SAMPLE) {
      this.rub({ x: last.x + ((point.x - last.x) * at) / way, y: last.y + ((point.y - last.y) * at) / way });
    }
    this.rub(point);
  }
  private rub(point: Point): void {
    if (this.bFinish) return;
    const bare = key(...this.cellOf(point));
    this.hidePoints.delete(bare);
    for (const [i, cells] of this.nodeHidePoints.entries()) {
      cells.delete(bare);
      if (this.scrapeOpenNodes.has(i) || cells.size > this.mostLeft) continue;
      this.scrapeOpenNodes.add(i);
      MsgHandler.sendMsg(this.openMessage, i);
    }
    this.alsoRubbed(bare);
    if (!this.isDone()) return;
    tween(this.maskBg).to(FADE, { opacity: 0 }).start();
    this.bFinish = true;
    MsgHandler.sendMsg(this.finishMessage);
  }
  protected alsoRubbed(_cell: string): void {}
  protected abstract isDone(): boolean;
  /** Whether a dot counts like a line. Only useful where no item can be opened by mistake. */
  protected readonly bDotsCount: boolean = false;
  /** Most covered cells of an item that counts as open. */
  protected readonly mostLeft: number = 3;
  protected readonly openMessage: MessageWith<number> = 'MSG_SCRAPE_OPEN';
  protected readonly finishMessage: MessageWith<undefined> = 'MSG_LOTTEY_EVENT_FINISH';
}
