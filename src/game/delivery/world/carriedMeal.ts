import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import { engine } from '@/engine/engine';
import type { Point } from '@/engine/geometry';
import { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { color } from '@/kit/style';
import type { GameController } from '@/world/control/GameController';
import { populate } from '@/world/control/population';
import { floatUp } from '@/world/stage/floatUp';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { SOUND } from '@/zvframework/sounds';
import { Turns } from '@/zvframework/tools/random';
import { type DeliveryOrder, E_DELIVERY_ORDER_STATE } from '../order';
import { liesFree, signsOver } from './freeSight';
import { type Passage, RoughRoad } from './RoughRoad';
import { leadsTo, viewTowards } from './ridersView';
import { CHEER } from './stopSigns';

const { GO_TARGET, FINISHED } = E_DELIVERY_ORDER_STATE;
/** Height of the meal above the player's feet. */
const HEIGHT = 92;
/** Place of the number of orders, at the edge of the meal. */
const COUNT = { x: 30, y: 30 } as const;
const SOUP = 1;
const STARS = 'Quor_star_once_01';
/** Seconds for which the soup hangs in the air, at least. */
const IN_THE_AIR = 0.4;
const JUMP = 34;
/** Height of the player's own leap. */
const LEAP = 46;
const UPRIGHT = 5;

const cooks = ['别洒！', '趁热！', '跑起来！', '走平的那边！', '盖子别掀！', '送完回来还有！', '绕开水坑！', '别偷吃！'];
const overSoup = [...cooks, '汤比你金贵！', '一滴都有数！'];
/** Cheers after 5 puddles in a row, after 10, and after each 10 more. */
const inARow = ['汤都没醒', '鞋还是干的', '青蛙想拜师', '水坑认得你了', '影子没跟上', '鸟请你让路', '天气预报提你了'];
/** Returns the cheer for this number of leaps; undefined for most numbers. */
const rowSays = (leaps: number): string | undefined =>
  leaps === 5 ? inARow[0] : leaps % 10 === 0 ? inARow[(leaps / 10) % inARow.length] : undefined;
/** Seconds until a cook or customer calls after the player. */
const CALLS_AFTER = 0.8;
const customers = [
  ...['勺子都拿好了！', '来了来了！', '我闻到了！', '筷子，筷子呢？', '你头上那个是我的吧？', '再晚我就啃桌子了！'],
  ...['轻点放，它还烫！', '隔壁也闻到了，快！', '我都听见汤响了！', '肚子，安静，到了！', '进来坐？哦，你忙。', '碗我洗好了！'],
];

/** Size of the soup after each spill. */
const LEFT = [1, 0.75, 0.5] as const;
/** Places for cheers, from the player's feet: above the meal, or beside the head if the clock or the edge of the screen is in the way. */
const CHEERS = [
  { x: 0, y: 165 },
  { x: 150, y: 50 },
  { x: -150, y: 50 },
] as const;
/** `x`, `y`: half the size of a cheer. `rises`: half of the way that it floats up. `gets`: map units that the player covers meanwhile. */
const WORDS = { x: 110, y: 55, rises: 39, gets: 200 } as const;
const ABOVE_SIGNS = 6;

/**
 * Shows the carried meal on the player's head. In each puddle the soup leaves its bowl in one piece and comes down again: all of it if the player
 * holds it steady.
 */
class CarriedMeal {
  private readonly lines = new Turns<string>();
  private node: Node | null = null;
  private soup: Node | null = null;
  private steam: Node | null = null;
  private orderId = 0;
  private ran = 0;
  private readonly road: RoughRoad;

  constructor(private readonly world: GameController) {
    this.road = new RoughRoad(world, (passage, flies) => this.jolt(passage, flies));
    world.addStep('late', 'the carried meal', (dt) => this.update(dt));
    MsgHandler.registerListeners(world, { MSG_DELIVERY_RISES: (title) => this.celebrate(`升为${title}！`) });
  }

  private get order(): DeliveryOrder | undefined {
    return game.mgrDelivery.getAllOrders().find(({ orderState }) => orderState === GO_TARGET);
  }
  private update(dt: number): void {
    const { order } = this;
    const { role } = this.world;
    const orders = game.mgrDelivery.getReceivedOrders().length;
    if ((order?.orderId ?? 0) !== this.orderId) this.change(order?.orderId ?? 0);
    // Beginners meet puddles only with a meal on their head, and learn about them there.
    if (role && (order || (orders > 0 && !game.mgrDelivery.isNew()))) this.road.update(role, dt);
    else this.road.begin();
    if (!order || !this.node) return;
    game.mgrTip.setCountBadgeValue(this.node, orders, 'vMark', COUNT.x, COUNT.y);
    if (this.steam) this.steam.active = game.mgrDelivery.getMinutesHot(order) > 0;
    if (!role?.isWalking) return;
    this.ran += dt;
    this.node.angle = this.road.bHolds ? 0 : UPRIGHT * Math.sin(9 * this.ran);
  }
  private jolt(passage: Passage, flies: number): void {
    const { order, road } = this;
    if (passage === 'leaps') {
      game.mgrDelivery.leap(road.leaps);
      const news = rowSays(road.leaps);
      if (news) this.celebrate(`${road.leaps}个！${news}`);
      else this.call(`${road.leaps > 1 ? `连跳${road.leaps}个` : '漂亮'}！快一截`, color.sun);
      this.leap(flies);
    } else if (!order) {
      this.call(passage === 'spills' ? '哗啦！' : '跳早了点', color.plateLight);
      game.mgrSound.play(SOUND.spill);
    } else if (passage === 'spills') {
      game.mgrDelivery.spill(order);
      this.call(`${game.mgrDelivery.spills(order)}了！`, color.tomato);
      game.mgrSound.play(SOUND.wrong);
    } else this.call(passage === 'holds' ? '稳！' : '稳！跳早了点', color.leaf);
    if (order) this.bump(order, flies);
  }
  private celebrate(says: string): void {
    const { role, camera } = this.world;
    if (!role) return;
    this.call(says, color.sun);
    const { x, y } = camera.toScreen(role);
    game.mgrTip.playParticleOnce(STARS, x, y + HEIGHT);
  }
  private call(says: string, tint: number): void {
    const { x, y } = this.freePlace();
    const over = this.world.tips.addTip(new Node(CHEER), y);
    over.zIndex = ABOVE_SIGNS;
    floatUp(over, { x, y: 0 }, says, tint);
    tween(over).delay(1).removeSelf().start();
  }
  /** Returns the place for a cheer, from the player's feet. It has to be free now, and when the view has turned towards the way ahead. */
  private freePlace(): Readonly<Point> {
    const { world } = this;
    const role = world.role!;
    const { x, y } = world.middleOf(role, viewTowards(leadsTo(role.wayAhead, WORDS.gets)));
    const feet = [world.camera.toScreen(role), { x: role.x - x + engine.width / 2, y: role.y - y + engine.height / 2 }];
    const over = signsOver();
    const isFree = (place: Readonly<Point>) => feet.every((at) => liesFree({ x: at.x + place.x, y: at.y + place.y + WORDS.rises }, over, WORDS));
    return CHEERS.find(isFree) ?? CHEERS[0];
  }
  /** Lifts the player and everything they ride. With each leap in a row the sound is a tone higher. */
  private leap(flies: number): void {
    game.mgrSound.play(SOUND.plates[Math.min(this.road.leaps, SOUND.plates.length) - 1]!);
    const role = this.world.role!;
    for (const part of role.resNode?.children ?? [])
      if (part !== role.ring)
        tween(part)
          .by(flies / 2, { y: LEAP }, ease.quadOut)
          .by(flies / 2, { y: -LEAP }, ease.quadIn)
          .start();
  }
  private bump({ spilt }: DeliveryOrder, flies: number): void {
    const floats = this.soup ?? this.node!.children[0]!;
    const rest = floats.y;
    tween(floats)
      .to(0.16, { y: rest + JUMP }, ease.quadOut)
      .delay(Math.max(IN_THE_AIR, flies - 0.2))
      .to(0.12, { y: rest, scale: LEFT[Math.min(spilt, LEFT.length - 1)] }, ease.quadIn)
      .start();
  }

  private change(orderId: number): void {
    const before = this.orderId;
    this.orderId = orderId;
    this.node?.destroy();
    this.node = null;
    this.soup = null;
    this.steam = null;
    this.road.begin();
    if (before && game.mgrDelivery.getOrderState(before) === FINISHED) this.letSpeak(cfg.get_delivery_db(before)!.endNpcId, customers);
    if (!orderId) return;
    const { type, startNpcId } = cfg.get_delivery_db(orderId)!;
    this.letSpeak(startNpcId, type === SOUP ? overSoup : cooks);
    this.node = this.world.tips.addSign(new Node('meal'), HEIGHT);
    if (type !== SOUP) {
      this.node.addChild(picture('game/delivery/box')).setPosition(0, 18);
      return;
    }
    this.steam = this.node.addChild(picture('game/delivery/steam')).setPosition(0, 46);
    this.node.addChild(picture('game/delivery/bowl')).setPosition(0, 12);
    this.soup = this.node.addChild(picture('game/delivery/soup')).setPosition(0, 20);
  }
  /** Lets this person call after the player has moved on, because before that the speech bubble would cover the player's face. */
  private letSpeak(npcId: number, lines: readonly string[]): void {
    const tag = cfg.get_fix_NPC_feedback_db(npcId)?.npcTag;
    const actor = [...this.world.actorsMap.values()].find(({ interactiveName }) => interactiveName === tag);
    const says = this.lines.draw(lines)!;
    this.world.after(CALLS_AFTER, () => actor?.playBubble(says, 'normal', { bUpdate: true }));
  }
}
populate('game', (world) => void new CarriedMeal(world));
