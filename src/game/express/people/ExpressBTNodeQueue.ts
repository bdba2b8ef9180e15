/*
 * Enters the customer into a queue on evaluation, then updates their place in the line on each
 * tick while the children take turns. Both steps use the same queue and customer ids. Once the
 * controller gives no more queue point, the node sets the counter's point as target, if there is
 * one, and ends.
 */
import type { Point } from '@/engine/geometry';
import { BTNode, BTResult } from '@/world/behaviour/BTNode';
import type { ExpressNpcBase } from './ExpressNpcBase';

/** Takes a place in a queue, walks there, and ends at the counter. If the queue is full, the customer strolls about. */
export class ExpressBTNodeQueue extends BTNode {
  private _activeIndex = -1;
  private readonly point: Point = { x: 0, y: 0 };

  constructor(
    private readonly npc: ExpressNpcBase,
    readonly queueId: number,
  ) {
    super();
  }
  private get activeChild(): BTNode | undefined {
    return this.children[this._activeIndex];
  }

  override doEvaluate(): boolean {
    if (!this.npc.gameCtl.enterQueue(this.queueId, this.npc.npcId)) {
      this.database!.setData('saunter', true);
      return false;
    }
    const child = this.activeChild ?? this.children[0];
    if (child?.evaluate()) return true;
    this.clear();
    return false;
  }

  override tick(dt: number): BTResult {
    const { gameCtl, npcId } = this.npc;
    if (gameCtl.getQueueQueuePoint(this.queueId, npcId, this.point)) {
      if (!this.activeChild) this._activeIndex = 0;
      // Passes a copy, since `point` is one object that later ticks use again.
      this.npc.setMoveTarget({ ...this.point });
      // A finished child hands over to the next: with two children the index goes 0, 1, 0.
      if (this.activeChild!.tick(dt) === BTResult.Ended) this._activeIndex = (this._activeIndex + 1) % this.children.length;
      return BTResult.Running;
    }
    if (gameCtl.getQueueLocPoint(this.queueId, npcId, this.point)) this.npc.setMoveTarget({ ...this.point });
    return BTResult.Ended;
  }

  override clear(): void {
    this._activeIndex = -1;
    for (const child of this.children) child.clear();
  }
}
