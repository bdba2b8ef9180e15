import { ease } from '@/engine/easing';
import { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';
import { bubble, icon, shine } from '@/kit/words';
import type { GameController } from '@/world/control/GameController';
import { populate } from '@/world/control/population';
import { game } from '@/zvframework/game';

/** Over the role's feet: its name and what it says go below. */
const HEIGHT = 130;

/** The box that hangs over a delivering player. */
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
      // What is out of sight stands still.
      delivery.active = true;
      const box = delivery.children[0]!;
      stopTweens(box);
      tween(box)
        .to(0.3, { scale: 0 }, ease.backIn)
        .call(() => delivery.destroy())
        .start();
    }
    if (!this.delivery) return;
    // A meal on his head says the same, and on his way he looks for his next stop.
    this.delivery.active = !mgrDelivery.bCarries && game.mgrHud.bStands;
    game.mgrTip.setCountBadgeValue(this.delivery.children[0]!, mgrDelivery.getReceivedOrders().length);
  }
}

populate('game', (world) => void new BoxSign(world));
