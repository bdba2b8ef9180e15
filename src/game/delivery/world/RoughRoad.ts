import type { Point } from '@/engine/geometry';
import { MIN_Z, Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { bubble, icon, say, shine } from '@/kit/words';
import type { GameController } from '@/world/control/GameController';
import { MapData } from '@/world/MapData';
import { farOn, pointOn } from '@/world/nav/alongWay';
import type { Role } from '@/world/role/Role';
import { roleWays } from '@/world/role/roleWays';
import { game } from '@/zvframework/game';
import { clamp } from '@/zvframework/tools/data';
import { lengthOf, pDistance } from '@/zvframework/tools/geometry';
import { randomFloat } from '@/zvframework/tools/random';

/** Seconds of riding to the first puddle, and from one to the next; on foot so many map units at least. */
const [FIRST, NEXT] = [
  { seconds: 2.2, least: 400 },
  { seconds: 3.5, least: 1300 },
] as const;
/** No trip has them where the last one had: so many times as far away. */
const FARTHER = [0.9, 1.7] as const;
const WHY = ['水坑！先走慢点', '按“端稳”就不洒'] as const;
/** For whoever has brought a meal before. */
const HOW = ['水坑！按“端稳”不洒', '等它变成“跳！”再按，跳过去'] as const;
/** So near the door there is none. */
const DRY = 100;
/** Half of its width. */
const WET = 50;
/** Whoever has steered so far away from it has gone round it. */
const ROUND = 90;
/** Pace of somebody who carries a full bowl through a puddle, from so near on: however early he has thought of it, it costs him no more. */
const [CAREFUL, CLOSE] = [0.45, 130] as const;
/** Whoever presses as its ring has closed leaps over it: so many seconds before it, on foot from so near on. Then he is so much quicker for some seconds. */
const LEAP = { seconds: 0.4, least: 70, push: 1.4, pushes: 1.5 } as const;
/** Nobody presses to the moment: so many seconds before the ring has closed he leaps as well, and with his wheels in the water. */
const [EARLY, LATE] = [0.2, 0.2] as const;
/** And so many seconds after the button has spoken of it for the last time: his finger was on its way. */
const ON_ITS_WAY = 0.12;
/** Seconds for which the ring closes, and how wide it is at first. */
const CLOSES = { seconds: 1.2, width: 2.2 } as const;
/** How high its sign stands over it. */
const SIGN = 8;
/** What is said of it stands at the lower edge, between the stick and the buttons: neither over him nor over the puddle. */
const TALK = 48;
/** Over all names and all that people say. */
const ABOVE_ALL = 5;
/** Seconds before it in which he can think of it; on foot from so far on. */
const SEES = { seconds: 2.2, least: 320 } as const;
/** Whoever is new to it meets the first one sooner, and shies before it: from so near on he does so many map units a second, with his first meal hardly any, until he goes away from it. */
const SHY = { sooner: 0.5, from: 220, speed: 70, first: 18, away: 1 } as const;

/** Whether he is still quicker for a leap: then the wind lies behind him. */
export const push = { bBlows: false };

/** How somebody goes through a puddle. Whoever would leap before the ring has closed holds his meal steady. */
export type Passage = 'spills' | 'holds' | 'leapsEarly' | 'leaps';

/**
 * Puddles on the way of a rider with a meal. Whoever presses the button before one goes carefully until he is through it; whoever does so when the ring
 * round it has closed leaps over it, and is quicker for a moment.
 */
export class RoughRoad {
  private puddle: Node | null = null;
  private rim: Node | null = null;
  private sign: Node | null = null;
  private hint: Node | null = null;
  /** It closes round the puddle as he comes nearer, and never opens: from 1 to 0, and the seconds that are left for it. */
  private ring: Node | null = null;
  private closing = { open: 1, left: 0 };
  /** Seconds since his wheels are in the water. */
  private wet: number | null = null;
  private bSeen = false;
  private next: typeof FIRST | typeof NEXT = FIRST;
  private farther: number | null = null;
  private nearest = Number.POSITIVE_INFINITY;
  private before = { x: 0, y: 0 };
  private goes: Passage = 'spills';
  /** Seconds for which he is still quicker than usual. */
  private pushed = 0;

  constructor(
    private readonly world: GameController,
    /** He goes through a puddle. */
    private readonly jolt: (goes: Passage) => void,
  ) {
    roleWays.addSpeedEffect('a full bowl', (speed, role) => this.slow(speed, role));
  }
  private slow(speed: number, role: Role): number {
    if (push.bBlows || this.goes === 'leaps') return LEAP.push * speed;
    if (!this.puddle) return speed;
    const { mgrDelivery } = game;
    const far = pDistance(role, this.puddle);
    if (this.goes !== 'spills') return far < CLOSE ? CAREFUL * speed : speed;
    const bShies = mgrDelivery.isNew() && far < SHY.from && far < this.nearest + SHY.away;
    return bShies ? Math.min(mgrDelivery.isFirstMeal() ? SHY.first : SHY.speed, speed) : speed;
  }

  /** Another meal, or none. */
  begin(): void {
    this.leave(0);
    this.pushed = 0;
    push.bBlows = false;
    this.next = FIRST;
    this.farther = null;
  }
  update(role: Role, dt: number): void {
    this.pushed -= dt;
    push.bBlows = this.pushed > 0;
    const step = [this.before, { x: role.x, y: role.y }] as const;
    this.before = step[1];
    const { puddle } = this;
    if (!puddle) {
      this.lay(role, step);
      return;
    }
    const far = pDistance(role, puddle);
    this.bSeen ||= far < Math.max(SEES.least, (SEES.seconds * role.moveSpeed) / (push.bBlows ? LEAP.push : 1));
    this.close(role, puddle);
    if (this.wet !== null) this.wet += role.isWalking ? dt : 0;
    else if (pDistance(pointOn(step, farOn(step, puddle)).at, puddle) < WET) this.wet = 0;
    const { goes, wet } = this;
    if (wet !== null && (goes !== 'spills' || wet > LATE + ON_ITS_WAY)) {
      this.leave(2);
      if (goes === 'leaps') this.pushed = LEAP.pushes;
      this.jolt(goes);
      return;
    }
    this.offer();
    this.warn(role, puddle);
    this.nearest = Math.min(this.nearest, far);
    if (wet === null && (role.target ? !this.isAhead(role, puddle) : far > this.nearest + ROUND)) this.leave(2);
  }
  /** At his pace the ring takes as long for each part of its way. Whoever gets slower sees it close more slowly, and never open again. */
  private close(role: Role, puddle: Node): void {
    const { moveSpeed } = role;
    const pace = game.mgrDelivery.isNew() ? Math.min(SHY.speed, moveSpeed) : moveSpeed;
    const left = (this.wayTo(role, puddle) - Math.max(LEAP.least, LEAP.seconds * pace)) / pace;
    const { closing } = this;
    if (!this.ring!.active) {
      // One thing after the other.
      this.ring!.active = !game.mgrDelivery.isFirstMeal() && this.goes === 'spills' && left < CLOSES.seconds;
      closing.open = clamp(left / CLOSES.seconds, 0, 1);
    } else closing.open *= left > 0 ? Math.min(1, left / closing.left) : 0;
    closing.left = left;
    this.ring!.scale = 1 + (CLOSES.width - 1) * this.seenOpen;
  }
  /** It looks closed as soon as he may leap. */
  private get seenOpen(): number {
    const early = EARLY / CLOSES.seconds;
    return Math.max(0, (this.closing.open - early) / (1 - early));
  }
  /** Whether the way leads through it on which he is led. */
  private isAhead(role: Role, puddle: Node): boolean {
    const way = role.wayAhead;
    return pDistance(pointOn(way, farOn(way, puddle)).at, puddle) < WET;
  }
  /** Map units to the water, round all corners. */
  private wayTo(role: Role, puddle: Node): number {
    return (this.isAhead(role, puddle) ? farOn(role.wayAhead, puddle) : pDistance(role, puddle)) - WET;
  }
  private offer(): void {
    const open = this.ring!.active ? this.seenOpen : null;
    const run = () => {
      this.goes = open === 0 ? 'leaps' : open === null ? 'holds' : 'leapsEarly';
    };
    game.mgrDelivery.holdSteady = this.bSeen && this.goes === 'spills' ? { open, bOver: this.wet !== null && this.wet > LATE, run } : null;
  }
  private warn(role: Role, { x, y }: Node): void {
    // Near by it would lie over his face.
    this.sign!.active = this.bSeen && this.goes === 'spills' && pDistance(role, { x, y }) > 2 * WET;
    this.rim!.active = !this.sign!.active;
    if (!this.hint) return;
    // It speaks of the button, and so stands there as long as that.
    this.hint.active = game.mgrDelivery.holdSteady !== null;
    const { view } = this.world.camera;
    this.hint.setPosition(view.x + view.width / 2, view.y + TALK);
  }
  /** On the way along which he is led, or where he steers. */
  private lay(role: Role, [before, now]: readonly [Readonly<Point>, Readonly<Point>]): void {
    if (!role.isWalking) return;
    const { seconds, least } = this.next;
    this.farther ??= randomFloat(...FARTHER);
    const gap = this.farther * Math.max(least, (game.mgrDelivery.isNew() ? SHY.sooner : 1) * seconds * role.moveSpeed);
    const far = (gap + DRY) / (pDistance(before, now) || 1);
    const steered = [now, { x: now.x + (now.x - before.x) * far, y: now.y + (now.y - before.y) * far }];
    const way = role.target ? role.wayAhead : steered;
    if (lengthOf(way) < gap + DRY) return;
    const { at } = pointOn(way, gap);
    if (!MapData.isWalkable(at)) return;
    this.puddle = this.world.node.addChild(new Node('puddle'), MIN_Z + 1);
    this.puddle.setPosition(at.x, at.y);
    this.puddle.addChild(picture('map/WaterPuddle'));
    // By its rim it is told from those that do no harm.
    this.rim = this.puddle.addChild(picture('map/puddleRim'));
    shine(this.rim);
    // It is as good as the large button.
    this.world.tips.answerAt(this.puddle, () => game.mgrDelivery.holdSteady?.run());
    // The same over trees and roofs, with the ring that closes round it.
    this.sign = this.world.overlay.addChild(new Node('puddle sign'), ABOVE_ALL);
    this.sign.setPosition(at.x, at.y);
    this.sign.addChild(picture('map/puddleRim'));
    this.ring = this.sign.addChild(new Node('ring'));
    this.ring.addChild(picture('map/closingRing'));
    this.sign.addChild(icon('warning', 40).build()).setPosition(0, SIGN);
    shine(this.sign);
    // Whoever is slower here than elsewhere reads why.
    const says = game.mgrDelivery.isFirstMeal() ? WHY : HOW;
    const lines = says.map((line) => say(line, 'label'));
    this.hint = game.mgrDelivery.isNew() ? this.world.overlay.addChild(bubble('panelSmall', lines, { gap: 2 }).build(), ABOVE_ALL) : null;
    if (this.hint) {
      shine(this.hint);
      this.world.tips.answerAt(this.hint);
      this.hint.active = false;
    }
    this.sign.active = this.ring.active = false;
    this.nearest = Number.POSITIVE_INFINITY;
  }
  /** It dries up behind him. */
  private leave(seconds: number): void {
    const { puddle } = this;
    this.goes = 'spills';
    this.wet = null;
    this.bSeen = false;
    game.mgrDelivery.holdSteady = null;
    if (!puddle) return;
    this.puddle = null;
    for (const mark of [this.rim, this.sign, this.hint]) mark?.destroy();
    this.rim = this.sign = this.hint = this.ring = null;
    this.next = NEXT;
    this.farther = null;
    tween(puddle).delay(seconds).to(0.4, { opacity: 0 }).removeSelf().start();
  }
}
