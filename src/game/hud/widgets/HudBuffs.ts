import { engine } from '@/engine/engine';
import type { Point } from '@/engine/geometry';
import { MOUSE, TOUCH, type Touch } from '@/engine/touch';
import { hideSoon, keepShown } from '@/kit/linger';
import { game } from '@/zvframework/game';
import type { ViewBase } from '@/zvframework/view/ViewBase';
import type { vHud } from '../views/vHud';

type BuffView = ViewBase & { fillData(buffId: number): void };

const SIZE = 44;
/** Position of the details below the row of buffs. */
const BELOW = { x: 110, y: -72 };

/** Shows the active buffs. A touch on one shows its details. */
export class HudBuffs {
  private readonly buffNodes = new Map<number, BuffView>();
  private readonly buffDetails: BuffView;
  private shownId = 0;

  constructor(private readonly hud: vHud) {
    const { nodeBuffs } = hud;
    this.buffDetails = hud.nodeBuffDetails.addChild(game.mgrDirector.createView('vGlobalBuffDetails') as BuffView);
    this.hideBuffDetails();
    for (const event of [TOUCH.start, TOUCH.move]) nodeBuffs.on(event, (touch: Touch) => this.tryTouchShowBuffDetails(touch.getLocation()));
    for (const event of [TOUCH.end, TOUCH.cancel]) nodeBuffs.on(event, () => hideSoon(this.buffDetails, () => this.hideBuffDetails()));
    const look = (at: Point) =>
      nodeBuffs.hitTest(at) && engine.touches.reaches(nodeBuffs, at) ? this.tryTouchShowBuffDetails(at) : this.hideBuffDetails();
    engine.on(MOUSE.move, look, hud);
  }

  updateBuff(): void {
    const active = game.mgrBuff.getBuffsByType();
    for (const [id, node] of this.buffNodes) {
      if (active.includes(id)) continue;
      node.destroy();
      this.buffNodes.delete(id);
      if (id === this.shownId) this.hideBuffDetails();
    }
    for (const id of active) {
      if (this.buffNodes.has(id)) continue;
      const node = this.hud.nodeBuffs.addChild(game.mgrDirector.createView('vGlobalBuff') as BuffView);
      node.fillData(id);
      this.buffNodes.set(id, node);
    }
    for (const [i, node] of [...this.buffNodes.values()].entries()) node.setPosition(this.left + i * this.step, 0);
  }
  private get left(): number {
    return (SIZE - this.hud.nodeBuffs.width) / 2;
  }
  /** Distance between two buffs. If there are many, they overlap like cards. */
  private get step(): number {
    return Math.min(SIZE, (this.hud.nodeBuffs.width - SIZE) / Math.max(1, this.buffNodes.size - 1));
  }

  private tryTouchShowBuffDetails(at: Point): void {
    const { x } = this.hud.nodeBuffs.toLocal(at);
    // The frontmost one at this position.
    const [id] = [...this.buffNodes].findLast(([, node]) => Math.abs(x - node.x) <= SIZE / 2) ?? [];
    if (!id) return;
    keepShown(this.buffDetails);
    if (id === this.shownId) return;
    this.shownId = id;
    this.buffDetails.setPosition(this.left + BELOW.x, BELOW.y);
    this.buffDetails.fillData(id);
  }
  private hideBuffDetails(): void {
    this.shownId = 0;
    this.buffDetails.active = false;
  }
}
