import { cfg } from '@/cfg';
import type { Point } from '@/engine/geometry';
import { view } from '@/zvframework/view/view';
import type { ExpressNpcBase } from '../people/ExpressNpcBase';
import type prefab from './vExpressCircle.prefab';

/** Share of the patience that is left, from which the first ring is shown, and from which the second. Below both it is the third ring. */
const [PLENTY, LITTLE] = [0.7, 0.3];
/** The ring turns in this many steps, and is drawn anew only after each of them. */
const STEPS = 60;

/** The ring over a customer's head: it shows what they want, and how much patience is left. */
export class vExpressCircle extends view<typeof prefab, { npc: ExpressNpcBase }>() {
  private shown = -1;

  override onResourceLoaded(): void {
    for (const ring of this.rings) Object.assign(ring, { type: 'filled', fill: { kind: 'radial', start: 0.25, range: 1 } });
    this.spriteIcon.loadSpriteFrame(cfg.get_express_customer_type_db(this.context.npc.typeId)!.typeIcon);
  }
  private get rings() {
    return [this.sprite1, this.sprite2, this.sprite3];
  }

  override update(): void {
    if (!this.isResourceLoaded()) return;
    const { npc } = this.context;
    const part = (npc.getAIData<number>('waitTimeCur') ?? 1) / (npc.getAIData<number>('waitTimeAll') ?? 1);
    const left = Math.ceil(part * STEPS) / STEPS;
    if (left === this.shown) return;
    this.shown = left;
    const present = left >= PLENTY ? this.sprite1 : left >= LITTLE ? this.sprite2 : this.sprite3;
    for (const ring of this.rings) ring.node.active = ring === present;
    present.fillRange = left;
  }

  checkClick(at: Point): boolean {
    return this.isResourceLoaded() && this.nodeResource!.hitTest(at);
  }
}
