/*
 * Walks one order to the player. When the two meet, the runner stands idle and passes its order to
 * `game.mgrTakeaway`, which decides whether there is anything to say.
 */
import type { Node } from '@/engine/node';
import { Runner } from '@/world/control/Runner';
import { game } from '@/zvframework/game';
import { randomOne } from '@/zvframework/tools/random';
import type { Order } from '../mgrTakeaway';

const words = ['您的餐！汤没洒，洒的是汗。', '趁热！我下一单都凉了。', '闻着是您点的，没错吧？', '到了到了！别追，我先走了。'];

/** 小飞 from the restaurant, who brings the orders of all shops. */
export class DeliveryPerson extends Runner {
  protected readonly home = 'BuildingRestaurantChina';

  constructor(
    name: string,
    id: number,
    parent: Node,
    private readonly menuIds: Order,
    outCallback: () => void,
  ) {
    super(name, id, parent, outCallback);
  }

  protected meet(): void {
    this.playIdleAnim();
    // The `takeaway` trip may hand over the same order at nightfall, hence the check.
    if (game.mgrTakeaway.handOver(this.menuIds)) this.playBubble(randomOne(words)!);
  }
}
