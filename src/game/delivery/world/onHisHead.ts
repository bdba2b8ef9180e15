/*
 * Shows the meal that is being carried above the rider's head and makes it sway and hop while they
 * walk. Each frame looks up the first order in state GO_TARGET and compares its id with the
 * remembered one. A difference tears the old picture down, lets the people concerned speak and
 * builds the new one. The later steps of the frame work on whatever that left behind, so the
 * change has to come first.
 */
import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import type { GameController } from '@/world/control/GameController';
import { populate } from '@/world/control/population';
import { game } from '@/zvframework/game';
import { SOUND } from '@/zvframework/sounds';
import { randomOne } from '@/zvframework/tools/random';
import { E_DELIVERY_ORDER_STATE } from '../mgrDelivery';

const { GO_TARGET, FINISHED } = E_DELIVERY_ORDER_STATE;
/** Above the role's feet. */
const HEIGHT = 92;
const SOUP = 1;
/** Seconds of running between two bumps. */
const BUMP_EVERY = 2.6;
/** Seconds for which everything hangs in the air. */
const IN_THE_AIR = 0.4;
const JUMP = 34;
const UPRIGHT = 5;
/** Half of the time over, and it steams no more. */
const LUKEWARM = 0.4;

const cooks = ['别洒！', '趁热！', '跑起来！', '汤比你金贵！', '走平的那边！'];
const customers = ['勺子都拿好了！', '来了来了！', '我闻到了！', '筷子，筷子呢？', '你头上那个是我的吧？'];

/** The meal stands on the rider's head. At each bump all of the soup leaves its bowl, keeps its shape, and comes down again. Always. */
class OnHisHead {
  private node: Node | null = null;
  private soup: Node | null = null;
  private steam: Node | null = null;
  private orderId = 0;
  /**
   * Seconds walked since the last bump. Standing still doesn't add to it, so the sway stops where
   * it is and goes on from there.
   */
  private ran = 0;

  constructor(private readonly world: GameController) {
    world.addStep('overlay', 'a meal on his head', (dt) => this.update(dt));
  }

  private update(dt: number): void {
    const order = game.mgrDelivery.getAllOrders().find(({ orderState }) => orderState === GO_TARGET);
    // Without an order the left side is undefined, which differs from 0, so change(0) runs in each
    // such frame. After the first time it finds no former order and no node, and nobody speaks.
    if (order?.orderId !== this.orderId) this.change(order?.orderId ?? 0);
    if (!order || !this.node) return;
    // With a time limit of 30, the steam shows while more than 12 are left.
    if (this.steam) this.steam.active = order.leftDuration > LUKEWARM * cfg.get_delivery_db(order.orderId)!.timeLimitMins;
    if (!this.world.role?.isWalking) return;
    this.ran += dt;
    this.node.angle = UPRIGHT * Math.sin(9 * this.ran);
    if (this.ran < BUMP_EVERY) return;
    this.ran = 0;
    this.bump();
  }
  private bump(): void {
    // A boxed meal has no soup, so its only child, the box, hops instead.
    const flies = this.soup ?? this.node!.children[0]!;
    // The resting height is read at take-off. That works because a hop lasts 0.16 + 0.4 + 0.12 =
    // 0.68 seconds, well under the 2.6 seconds of walking between two bumps.
    const rest = flies.y;
    tween(flies)
      .to(0.16, { y: rest + JUMP }, ease.quadOut)
      .delay(IN_THE_AIR)
      .to(0.12, { y: rest }, ease.quadIn)
      .call(() => this.soup && game.mgrSound.play(SOUND.wrong))
      .start();
  }

  /**
   * An id of 0 means that nothing is carried. If one meal directly follows another, the customer
   * of the finished one and the cook of the new one both speak.
   */
  private change(orderId: number): void {
    const before = this.orderId;
    this.orderId = orderId;
    this.node?.destroy();
    this.node = null;
    this.soup = null;
    this.steam = null;
    // A former order in any other state than FINISHED leaves the customer silent.
    if (before && game.mgrDelivery.getOrderState(before) === FINISHED) this.letSpeak(cfg.get_delivery_db(before)!.endNpcId, customers);
    if (!orderId) return;
    const { type, startNpcId } = cfg.get_delivery_db(orderId)!;
    this.letSpeak(startNpcId, cooks);
    this.node = this.world.tips.addTip(new Node('meal'), HEIGHT);
    if (type !== SOUP) {
      this.node.addChild(picture('game/delivery/box')).setPosition(0, 18);
      return;
    }
    this.steam = this.node.addChild(picture('game/delivery/steam')).setPosition(0, 46);
    this.node.addChild(picture('game/delivery/bowl')).setPosition(0, 12);
    this.soup = this.node.addChild(picture('game/delivery/soup')).setPosition(0, 20);
  }
  private letSpeak(npcId: number, lines: readonly string[]): void {
    const tag = cfg.get_fix_NPC_feedback_db(npcId)?.npcTag;
    for (const actor of this.world.actorsMap.values()) if (actor.interactiveName === tag) actor.playBubble(randomOne(lines)!);
  }
}
populate('game', (world) => void new OnHisHead(world));
