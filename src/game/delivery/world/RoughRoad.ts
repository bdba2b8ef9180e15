import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { bubble, say, shine } from '@/kit/words';
import type { GameController } from '@/world/control/GameController';
import { farOn, pointOn } from '@/world/nav/alongWay';
import type { Role } from '@/world/role/Role';
import { roleWays } from '@/world/role/roleWays';
import { game } from '@/zvframework/game';
import { SOUND } from '@/zvframework/sounds';
import { clamp } from '@/zvframework/tools/data';
import { lengthOf, pDistance } from '@/zvframework/tools/geometry';
import { randomFloat } from '@/zvframework/tools/random';
import { besideWay, CLOSES, LEAPS, liesFree, type Place, placeOn, WET } from './freeSight';
import { ABOVE_ALL, Puddle } from './Puddle';

/** Seconds of riding to the first puddle, and from one to the next; on foot so many map units at least. */
const [FIRST, NEXT] = [
  { seconds: 1.8, least: 320 },
  { seconds: 2.8, least: 1150 },
] as const;
/** No trip has them where the last one had: so many times as far away. */
const FARTHER = [1, 1.5] as const;
const WHY = ['水坑！先走慢点', '按“端稳”就不洒'] as const;
/** For whoever has brought a meal before. */
const HOW = ['水坑！按“端稳”不洒', '等它变成“跳！”再按，跳过去'] as const;
/** So near the door there is none. */
const DRY = 100;
/**
 * Whoever steers goes round it when he would pass so far from its middle, or farther off so many times as far aside as he has still to go; and after so
 * many seconds in which he doesn't come to it any more it is given up.
 */
const ROUND = { passes: 75, wide: 0.36, seconds: 0.25 } as const;
/** Pace of somebody who carries a full bowl through a puddle, from so near on: however early he has thought of it, it costs him no more. */
const [CAREFUL, CLOSE] = [0.45, 130] as const;
/** Whoever leaps is so much quicker for some seconds. */
const LEAP = { push: 1.4, pushes: 1.7 } as const;
/** So many map units behind the middle of the water he lands, and so many seconds he flies at least and at most. */
const LANDS = { behind: WET + 10, least: 0.35, most: 1 } as const;
/** How many times as wide as the puddle its ring is at first; and the part of that which is left until it closes with a start. */
const [RING, STARTS] = [2.2, 0.15] as const;
/** So many map units into the water it spills: until then a finger counts that was on its way. */
const SPILLS = 60;
/** Where more than one lies in a row, the next ring closes for so many seconds, after he has landed; and it lies at most so many map units farther on. */
const [NEXT_CLOSES, LATER] = [0.5, 270] as const;
/** How many lie in a row at most, and what makes it likelier that another one follows: each leap since he spilt something, and each level. */
const ROW = { length: 3, leap: 0.2, level: 0.1, most: 0.75 } as const;
/** Whoever has spilt something rides in peace for so many times as long; and so much longer for each more that has lain in a row. */
const [AFTER_SPILLING, AFTER_ONE_MORE] = [2, 0.7] as const;
/** Seconds. */
const SECOND_TAP = 0.25;
/** Seconds from one look for a place to the next, and from when he sets off to the first: until then his orders have folded. */
const [LOOKS_AGAIN, SETS_OFF] = [0.4, 0.3] as const;
/** Seconds before it in which he can think of it; on foot from so far on. */
const SEES = { seconds: 2.2, least: 400 } as const;
/** Whoever is new to it meets the first one sooner, and shies before it: from so near on he does so many map units a second, with his first meal hardly any. */
const SHY = { sooner: 0.5, from: 220, speed: 70, first: 18 } as const;

/** Seconds for which one lies there behind him, and map units that somebody sees ahead who steers. */
const [BEHIND, FAR] = [2, 3000] as const;

type Step = readonly [Readonly<Point>, Readonly<Point>];
/** Where that step leads, so many map units on. */
function steered([before, now]: Step, far: number): readonly Point[] {
  const steps = far / (pDistance(before, now) || 1);
  return [now, { x: now.x + (now.x - before.x) * steps, y: now.y + (now.y - before.y) * steps }];
}

/** Whether he is still quicker for a leap: then the wind lies behind him. */
export const push = { bBlows: false };

/** Without that wind. */
const usualPace = ({ moveSpeed }: Role): number => moveSpeed / (push.bBlows ? LEAP.push : 1);

/** At which he comes to a puddle, without that wind. */
const ringPace = (role: Role): number => (game.mgrDelivery.isNew() ? Math.min(SHY.speed, usualPace(role)) : usualPace(role));

/** How somebody goes through a puddle. Whoever would leap before the ring has closed holds his meal steady. */
export type Passage = 'spills' | 'holds' | 'leapsEarly' | 'leaps';

/**
 * Puddles on the way of a rider with an order in hand. Whoever presses the button as the ring round one has closed leaps over it, and is quicker for a
 * moment; whoever does so before goes carefully until he is through it, if there is a meal that he could spill.
 */
export class RoughRoad {
  /** Those that lie before him, a leap apart: the nearest first. */
  private row: Puddle[] = [];
  private hint: Node | null = null;
  /** The ring round the nearest closes as he comes nearer, and never opens: from 1 to 0, and the seconds that are left for it. */
  private closing = { open: 1, left: 0 };
  /** Where he goes, and the seconds for which that has not led through the nearest any more. */
  private way: readonly Point[] = [];
  private aside = 0;
  private talk: Readonly<Point> = { x: 0, y: 0 };
  /** Map units since his wheels are in the water. */
  private wet: number | null = null;
  private bSeen = false;
  private next: typeof FIRST | typeof NEXT = FIRST;
  private farther: number | null = null;
  /** How many times as far away as usual the next ones lie. */
  private peace = 1;
  /** Seconds until he comes where the next ones may lie. */
  private rests = 0;
  private before = { x: 0, y: 0 };
  private goes: Passage = 'spills';
  /** Seconds for which he is still quicker than usual. */
  private pushed = 0;
  /** Seconds until he lands. */
  private flies = 0;
  /** Puddles over which he has leapt since he spilt something. */
  leaps = 0;

  constructor(
    private readonly world: GameController,
    /** He goes through a puddle, or over it, in so many seconds. */
    private readonly jolt: (goes: Passage, flies: number) => void,
  ) {
    roleWays.addSpeedEffect('a full bowl', (speed, role) => this.slow(speed, role));
  }
  private slow(speed: number, role: Role): number {
    if (push.bBlows) return LEAP.push * speed;
    const [puddle] = this.row;
    const { mgrDelivery } = game;
    if (!puddle || !mgrDelivery.bCarries) return speed;
    const far = pDistance(role, puddle.node);
    if (this.goes !== 'spills') return far < CLOSE ? CAREFUL * speed : speed;
    return mgrDelivery.isNew() && far < SHY.from ? Math.min(mgrDelivery.isFirstMeal() ? SHY.first : SHY.speed, speed) : speed;
  }

  /** Whether he holds his meal steady until he is through the next puddle. */
  get bHolds(): boolean {
    return this.goes !== 'spills';
  }
  /** Another meal, or none. */
  begin(): void {
    this.leave();
    if (!game.mgrDelivery.isWorking()) this.leaps = 0;
    this.pushed = 0;
    push.bBlows = false;
    this.next = FIRST;
    this.peace = 1;
    this.rests = SETS_OFF;
  }
  update(role: Role, dt: number): void {
    this.pushed -= dt;
    this.flies -= dt;
    push.bBlows = this.pushed > 0;
    const step = [this.before, { x: role.x, y: role.y }] as const;
    this.before = step[1];
    const [puddle] = this.row;
    if (!puddle) {
      if (role.isWalking) this.rests -= dt;
      if (role.isWalking && this.rests <= 0) this.lay(role, step);
      return;
    }
    // Whoever stops to read still means to go there.
    if (role.target) this.way = role.wayAhead;
    else if (role.isWalking) this.way = steered(step, FAR);
    const far = pDistance(role, puddle.node);
    game.mgrDelivery.bNearsPuddle ||= far < Math.max(SEES.least, SEES.seconds * usualPace(role));
    this.bSeen ||= game.mgrDelivery.bNearsPuddle && liesFree(this.world.camera.toScreen(puddle.node.position));
    if (this.wet !== null) this.wet += pDistance(...step);
    else if (pDistance(pointOn(step, farOn(step, puddle.node)).at, puddle.node) < WET) this.wet = 0;
    this.aside = this.comesTo(role, puddle.node) ? 0 : this.aside + dt;
    if (this.isElsewhere(role, puddle.node) || this.aside > ROUND.seconds || !this.close(role, puddle)) {
      this.leave();
      return;
    }
    const { goes, wet } = this;
    if (wet !== null && (goes !== 'spills' || wet > SPILLS)) {
      this.pass(goes);
      return;
    }
    this.offer();
    this.warn(role);
  }
  /** He is led past it, or stands at a pot or a door, or where he does not see it. */
  private isElsewhere(role: Role, puddle: Node): boolean {
    if (role.target) return this.aside > 0;
    const { mgrDelivery } = game;
    if (role.isWalking) return false;
    return mgrDelivery.getReceivedOrders().some((order) => mgrDelivery.isAtStop(order)) || !liesFree(this.world.camera.toScreen(puddle.position));
  }
  /** Whether his way leads through it, or he steers there. Once the ring has closed, and in the water, he does as long as he moves. */
  private comesTo(role: Role, puddle: Node): boolean {
    const { way, wet } = this;
    const bMoves = role.isWalking || role.target !== null;
    if (wet !== null || (!bMoves && this.isClosed)) return bMoves;
    const far = farOn(way, puddle);
    const passes = pDistance(pointOn(way, far).at, puddle);
    return role.target ? passes < WET : far > 0 && passes < Math.max(ROUND.passes, ROUND.wide * far);
  }
  /** At once, from wherever he is. */
  private leap(): void {
    const role = this.world.role!;
    this.leaps++;
    this.pushed = LEAP.pushes;
    push.bBlows = true;
    const far = farOn(this.way, this.row[0]!.node) + LANDS.behind;
    this.pass('leaps', clamp(far / role.moveSpeed, LANDS.least, LANDS.most));
  }
  /** Whoever holds his meal steady does so until he is through all of them, and whoever spills it spills it once. */
  private pass(goes: Passage, flies = 0): void {
    if (goes === 'spills') this.leaps = 0;
    this.row.shift()!.dry(BEHIND);
    this.flies = flies;
    if (goes === 'spills') this.peace = AFTER_SPILLING;
    if (goes === 'spills' || this.row.length === 0) this.leave();
    else {
      this.goes = goes === 'leaps' ? 'spills' : 'holds';
      this.wet = null;
      this.offer();
    }
    this.jolt(goes, flies);
  }
  /**
   * The ring takes as long for each part of its way, and has closed so many seconds before the water that he can press then. Whoever gets slower sees it
   * close more slowly, and never open again. False where he would not see it at all: he has come on another way than was thought.
   */
  private close(role: Role, { node, ring, closes }: Puddle): boolean {
    const left = this.secondsTo(role, farOn(this.way, node) - WET) - LEAPS;
    const { closing } = this;
    if (!ring.active) {
      // One thing after the other.
      if (!this.bSeen && left < CLOSES.least) return false;
      ring.active = this.bSeen && !game.mgrDelivery.isFirstMeal() && this.goes === 'spills' && this.flies <= 0 && left < closes;
      closing.open = clamp(left / closes, 0, 1);
    } else closing.open *= left > 0 ? Math.min(1, left / closing.left) : 0;
    closing.left = left;
    ring.scale = 1 + (RING - 1) * this.seenOpen;
    return true;
  }
  private get isClosed(): boolean {
    return this.row[0]?.ring.active === true && this.closing.open === 0;
  }
  /** It closes with a start. */
  private get seenOpen(): number {
    const { open } = this.closing;
    return open > 0 ? STARTS + (1 - STARTS) * open : 0;
  }
  /** As long as the wind blows he gets on quicker. */
  private secondsTo(role: Role, far: number): number {
    const pushed = Math.max(0, this.pushed);
    const quick = LEAP.push * usualPace(role);
    return far < pushed * quick ? far / quick : pushed + (far - pushed * quick) / ringPace(role);
  }
  private offer(): void {
    const { ring } = this.row[0]!;
    const open = ring.active ? this.seenOpen : null;
    const run = () => {
      // A second tap on the button that has let him leap means no other puddle.
      if (this.pushed > LEAP.pushes - SECOND_TAP) return;
      if (open === 0) {
        // Beside it, or with his back to it, there is nothing to leap over.
        if (this.aside > 0) this.leave();
        else this.leap();
        return;
      }
      this.goes = open === null ? 'holds' : 'leapsEarly';
      game.mgrSound.play(SOUND.wheelTick);
    };
    // With nothing to hold steady he has nothing to do but to leap.
    const bAsks = this.bSeen && this.goes === 'spills' && (game.mgrDelivery.bCarries || ring.active || push.bBlows);
    game.mgrDelivery.holdSteady = bAsks ? { open, run } : null;
  }
  private warn(role: Role): void {
    // Near by it would lie over his face.
    for (const puddle of this.row) puddle.warn(this.bSeen && this.goes === 'spills' && pDistance(role, puddle.node) > 2 * WET);
    if (!this.hint) return;
    // It speaks of the button, and so stands there as long as that.
    this.hint.active = game.mgrDelivery.holdSteady !== null;
    const { x, y } = this.world.camera.node;
    this.hint.setPosition(x + this.talk.x, y + this.talk.y);
  }

  /** On the way along which he is led, or where he steers. */
  private lay(role: Role, step: Step): void {
    const { seconds, least } = this.next;
    this.farther ??= randomFloat(...FARTHER);
    const gap = this.peace * this.farther * Math.max(least, (game.mgrDelivery.isNew() ? SHY.sooner : 1) * seconds * usualPace(role));
    const way = role.target ? role.wayAhead : steered(step, gap + DRY);
    const last = lengthOf(way) - DRY;
    // On a short way there is one as well, nearer than usual.
    const from = this.next === FIRST ? Math.min(gap, last) : gap;
    if (last < from) return;
    this.rests = LOOKS_AGAIN;
    const first = placeOn(this.world, way, { from, to: last, pace: ringPace(role), most: CLOSES.seconds });
    if (!first) return;
    this.way = way;
    this.layRow(role, way, first, last);
    this.talk = besideWay(this.world, way, first.place);
    this.peace = 1 + AFTER_ONE_MORE * (this.row.length - 1);
    this.next = NEXT;
    // Whoever is slower here than elsewhere reads why.
    const says = game.mgrDelivery.isFirstMeal() ? WHY : HOW;
    const lines = says.map((line) => say(line, 'label'));
    this.hint = game.mgrDelivery.isTaught() ? this.world.overlay.addChild(bubble('panelSmall', lines, { gap: 2 }).build(), ABOVE_ALL) : null;
    if (this.hint) {
      shine(this.hint);
      this.world.tips.answerAt(this.hint);
      this.hint.active = false;
    }
  }
  /** One puddle, or more for whoever leaps well, where he sees the ring round each of them close. */
  private layRow(role: Role, way: readonly Point[], first: Place, last: number): void {
    const { mgrDelivery } = game;
    this.row.push(new Puddle(this.world, pointOn(way, first.place).at, first.closes));
    const quick = LEAP.push * usualPace(role);
    const more = mgrDelivery.isFirstMeal() ? 0 : Math.min(ROW.most, ROW.leap * this.leaps + ROW.level * (mgrDelivery.calcLevel() - 1));
    const gap = LANDS.behind + WET + (NEXT_CLOSES + LEAPS) * quick;
    let { place } = first;
    while (this.row.length < ROW.length && randomFloat(0, 1) < more) {
      const next = placeOn(this.world, way, { from: place + gap, to: Math.min(last, place + gap + LATER), pace: quick, most: NEXT_CLOSES });
      if (!next) return;
      place = next.place;
      this.row.push(new Puddle(this.world, pointOn(way, place).at, next.closes));
    }
  }
  /** What is left of them is gone before he could ride through it. */
  private leave(): void {
    this.goes = 'spills';
    this.wet = null;
    this.aside = 0;
    this.bSeen = false;
    game.mgrDelivery.holdSteady = null;
    game.mgrDelivery.bNearsPuddle = false;
    for (const puddle of this.row) puddle.dry(0);
    this.row = [];
    this.hint?.destroy();
    this.hint = null;
    this.farther = null;
  }
}
