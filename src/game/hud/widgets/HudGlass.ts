import type { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';
import { GameController } from '@/world/control/GameController';
import { trips } from '@/world/trips';
import { game } from '@/zvframework/game';
import type { vHud } from '../views/vHud';

/** Opacity of the offers at the edge while the player walks. */
const OFFERS_OPACITY = 150;
/** Opacity of a button or the stick that covers a person. Any lower, it would look as if it couldn't be pressed. */
const COVERING_OPACITY = 210;
const FADE = 0.3;

/** Makes the offers at the edge half transparent while the player walks, and a button or the stick while it covers a person. */
export class HudGlass {
  /** The opacity that each part has or is fading to. */
  private readonly opacities = new Map<Node, number>();

  constructor(private readonly hud: vHud) {}

  update(): void {
    const world = GameController.ins;
    if (!world) return;
    const { nodeOffers, buttonBag, buttonMap, buttonPhone } = this.hud;
    this.fade(nodeOffers, world.role?.isWalking ? OFFERS_OPACITY : 255);
    nodeOffers.active = !trips.bLooksAhead;
    const { stick } = game.mgrHud;
    for (const node of [buttonBag.node, buttonMap.node, buttonPhone.node, ...(stick?.isValid ? [stick] : [])]) {
      // Buttons are round, so a person behind a corner of their rectangle is visible.
      const { x, y, width, height } = node.worldBounds;
      const from = world.camera.toContent({ x: x + width / 3, y: y + height / 6 });
      const to = world.camera.toContent({ x: x + (2 * width) / 3, y: y + (5 * height) / 6 });
      this.fade(node, world.isSomebodyIn({ ...from, width: to.x - from.x, height: to.y - from.y }) ? COVERING_OPACITY : 255);
    }
  }
  private fade(node: Node, opacity: number): void {
    if ((this.opacities.get(node) ?? 255) === opacity) return;
    this.opacities.set(node, opacity);
    stopTweens(node);
    tween(node).to(FADE, { opacity }).start();
  }
}
