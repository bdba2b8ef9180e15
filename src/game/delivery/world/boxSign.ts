import { ease } from '@/engine/easing';
import { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';
import { bubble, icon, shine } from '@/kit/words';
import type { GameController } from '@/world/control/GameController';
import { populate } from '@/world/control/population';
import { game } from '@/zvframework/game';

/** Map units above the player's feet, because their name and speech bubbles go below. */
const HEIGHT = 130;

/** The lunchbox above a player on duty, with the number of orders. */
class BoxSign {
  private delivery: Node | null = null;

  constructor(private readonly world: GameController) {
    world.addStep('overlay', 'the box of who delivers', () => this.updateDeliverIcon());
  }

  private updateDeliverIcon(): void {
    const { mgrDelivery } = game;
    const works = mgrDelivery.isWorking();
    if (works && !this.delivery) {
      this.delivery = this.world.tips.addSign(new Node('delivery'), HEIGHT);
      const box = this.delivery.addChild(bubble('speech', [icon('bento-box', 38)], { padding: { left: 9, right: 9, top: 7, bottom: 10 } }).build());
      shine(box);
      box.scale = 0;
      tween(box).to(0.3, { scale: 1 }, ease.backOut).start();
    } else if (!works && this.delivery) {
      const { delivery } = this;
      this.delivery = null;
      // Animations of a hidden node stand still.
      delivery.active = true;
      const box = delivery.children[0]!;
      stopTweens(box);
      tween(box)
        .to(0.3, { scale: 0 }, ease.backIn)
        .call(() => delivery.destroy())
        .start();
    }
    if (!this.delivery) return;
    // With a meal on the player's head the box isn't needed, and on the way the sign of the next stop takes its place.
    this.delivery.active = !mgrDelivery.bCarries && game.mgrHud.bStands;
    game.mgrTip.setCountBadgeValue(this.delivery.children[0]!, mgrDelivery.getReceivedOrders().length);
  }
}

populate('game', (world) => void new BoxSign(world));
