import type { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';
import { GameController } from '@/world/control/GameController';
import { trips } from '@/world/trips';
import { game } from '@/zvframework/game';
import type { vHud } from '../views/vHud';

/** Opacity of what the street shines through. */
const FAINT = 150;
const FADE = 0.3;

/** The offers at the edge are faint while the player walks; the buttons round his thumbs, as long as somebody stands behind them. */
export class HudGlass {
  private readonly faint = new Set<Node>();

  constructor(private readonly hud: vHud) {}

  update(): void {
    const world = GameController.ins;
    if (!world) return;
    const { nodeOffers, buttonBag, buttonMap, buttonPhone } = this.hud;
    this.fade(nodeOffers, world.role?.isWalking === true);
    nodeOffers.active = !trips.bLooksAhead;
    const { stick } = game.mgrHud;
    for (const node of [buttonBag.node, buttonMap.node, buttonPhone.node, ...(stick?.isValid ? [stick] : [])]) {
      // They are round, and whoever only looks out at the side is seen: a faint button looks as if it could not be pressed.
      const { x, y, width, height } = node.worldBounds;
      const from = world.camera.toContent({ x: x + width / 3, y: y + height / 6 });
      const to = world.camera.toContent({ x: x + (2 * width) / 3, y: y + (5 * height) / 6 });
      this.fade(node, world.isSomebodyIn({ ...from, width: to.x - from.x, height: to.y - from.y }));
    }
  }
  private fade(node: Node, bFaint: boolean): void {
    if (this.faint.has(node) === bFaint) return;
    if (bFaint) this.faint.add(node);
    else this.faint.delete(node);
    stopTweens(node);
    tween(node)
      .to(FADE, { opacity: bFaint ? FAINT : 255 })
      .start();
  }
}
