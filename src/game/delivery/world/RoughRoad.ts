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

/** Seconds of riding to the first puddle, and from one to the next. `least`: the same in map units, for a player on foot. */
const [FIRST, NEXT] = [
  { seconds: 1.8, least: 320 },
  { seconds: 2.8, least: 1150 },
] as const;
/** Random factor on these distances, so that no trip has its puddles where the last one had them. */
const FARTHER = [1, 1.5] as const;
const WHY = ['水坑！先走慢点', '按“端稳”就不洒'] as const;
/** The hint for a player who has delivered a meal before. */
const HOW = ['水坑！按“端稳”不洒', '等它变成“跳！”再按，跳过去'] as const;
/** Map units before a stop in which no puddle lies. */
const DRY = 100;
/**
 * `passes`: a steering player whose way leads at least this many map units past a puddle's middle goes round it. `wide`: the same, as a part of the
 * way that is left to the puddle. `seconds`: after this long beside the puddle it is given up.
 */
const ROUND = { passes: 75, wide: 0.36, seconds: 0.25 } as const;
/**
 * `CAREFUL`: speed factor of a player who carries a meal carefully through a puddle. `CLOSE`: map units from the puddle's middle at which the player
 * slows down, so that an early press costs no more time.
 */
const [CAREFUL, CLOSE] = [0.45, 130] as const;
/** The boost after a leap: speed factor and seconds. */
const LEAP = { speed: 1.4, seconds: 1.7 } as const;
/** `behind`: map units after the middle of the water at which the player lands. `least`, `most`: seconds of the leap. */
const LANDS = { behind: WET + 10, least: 0.35, most: 1 } as const;
/** `RING`: first width of the ring, in puddle widths. `STARTS`: the part of its opening that closes with a jerk at the end. */
const [RING, STARTS] = [2.2, 0.15] as const;
/** Map units into the water at which the meal spills. Until then a late press still counts. */
const SPILLS = 60;
/** In a row of puddles: seconds for which the next ring closes after the landing, and map units by which the next puddle may lie farther on. */
const [NEXT_CLOSES, LATER] = [0.5, 270] as const;
/**
 * `length`: puddles in a row, at most. The chance for another one grows by `leap` with each leap since the last spill and by `level` with each level,
 * up to `most`.
 */
const ROW = { length: 3, leap: 0.2, level: 0.1, most: 0.75 } as const;
/** Factors on the distance to the next puddle. `AFTER_SPILLING`: after a spill. `AFTER_ONE_MORE`: added for each further puddle in the last row. */
const [AFTER_SPILLING, AFTER_ONE_MORE] = [2, 0.7] as const;
/** Seconds after a leap in which another tap on the button is ignored. */
const SECOND_TAP = 0.25;
/** Seconds from one search for a place to the next, and from setting off to the first one: until then the order cards have folded. */
const [LOOKS_AGAIN, SETS_OFF] = [0.4, 0.3] as const;
/** Seconds before a puddle at which the player can see and answer it. `least`: the same in map units, for a player on foot. */
const SEES = { seconds: 2.2, least: 400 } as const;
/**
 * Beginners meet puddles `sooner` (factor on the distance), and slow down `from` this many map units before one: to `speed` map units a second, with
 * the first meal to `first`.
 */
const SHY = { sooner: 0.5, from: 220, speed: 70, first: 18 } as const;

/** `BEHIND`: seconds for which a puddle stays behind the player. `FAR`: map units that a steering player looks ahead. */
const [BEHIND, FAR] = [2, 3000] as const;

type Step = readonly [Readonly<Point>, Readonly<Point>];
/** Returns a straight way of `far` map units in the direction of this step. */
function steered([before, now]: Step, far: number): readonly Point[] {
  const steps = far / (pDistance(before, now) || 1);
  return [now, { x: now.x + (now.x - before.x) * steps, y: now.y + (now.y - before.y) * steps }];
}

/** Whether the player is still faster after a leap. Then the wind is drawn behind them. */
export const boost = { bOn: false };

/** Returns the player's speed without the boost after a leap. */
const usualPace = ({ moveSpeed }: Role): number => moveSpeed / (boost.bOn ? LEAP.speed : 1);

/** Returns the speed at which the player comes to a puddle, without the boost after a leap. */
const ringPace = (role: Role): number => (game.mgrDelivery.isNew() ? Math.min(SHY.speed, usualPace(role)) : usualPace(role));

/** How the player gets through a puddle. With `leapsEarly` the press came before the ring had closed, so the meal is only held steady. */
export type Passage = 'spills' | 'holds' | 'leapsEarly' | 'leaps';

/**
 * Puddles on the way of a rider with an order. If the player presses the button when the ring round a puddle has closed, they leap over the puddle
 * and are faster for a moment. An earlier press makes them go through it carefully, if there is a meal to spill.
 */
export class RoughRoad {
  /** The puddles ahead, one leap apart, the nearest first. */
  private row: Puddle[] = [];
  private hint: Node | null = null;
  /** The ring round the nearest puddle: how far it is open, from 1 to 0, and the seconds that are left until it has closed. It never opens again. */
  private closing = { open: 1, left: 0 };
  /** `way`: the path that the player follows. `aside`: seconds for which this path hasn't led through the nearest puddle. */
  private way: readonly Point[] = [];
  private aside = 0;
  private talk: Readonly<Point> = { x: 0, y: 0 };
  /** Map units that the player has gone in the water; null outside of it. */
  private wet: number | null = null;
  private bSeen = false;
  private next: typeof FIRST | typeof NEXT = FIRST;
  private farther: number | null = null;
  /** Factor on the distance to the next puddles. */
  private spacing = 1;
  /** Seconds of walking until a place for the next puddles is looked for. */
  private rests = 0;
  private before = { x: 0, y: 0 };
  private passage: Passage = 'spills';
  /** Seconds that are left of the boost after a leap. */
  private boostLeft = 0;
  /** Seconds until the player lands. */
  private flies = 0;
  /** Puddles leapt over since the last spill. */
  leaps = 0;

  constructor(
    private readonly world: GameController,
    /** Called when the player has passed a puddle. `flies`: seconds in the air. */
    private readonly jolt: (passage: Passage, flies: number) => void,
  ) {
    roleWays.addSpeedEffect('a full bowl', (speed, role) => this.slow(speed, role));
  }
  private slow(speed: number, role: Role): number {
    if (boost.bOn) return LEAP.speed * speed;
    const [puddle] = this.row;
    const { mgrDelivery } = game;
    if (!puddle || !mgrDelivery.bCarries) return speed;
    const far = pDistance(role, puddle.node);
    if (this.passage !== 'spills') return far < CLOSE ? CAREFUL * speed : speed;
    return mgrDelivery.isNew() && far < SHY.from ? Math.min(mgrDelivery.isFirstMeal() ? SHY.first : SHY.speed, speed) : speed;
  }

  /** Whether the player holds the meal steady until the next puddle is passed. */
  get bHolds(): boolean {
    return this.passage !== 'spills';
  }
  /** Removes all puddles and the boost. Called when the carried meal changes or is gone. */
  begin(): void {
    this.leave();
    if (!game.mgrDelivery.isWorking()) this.leaps = 0;
    this.boostLeft = 0;
    boost.bOn = false;
    this.next = FIRST;
    this.spacing = 1;
    this.rests = SETS_OFF;
  }
  update(role: Role, dt: number): void {
    this.boostLeft -= dt;
    this.flies -= dt;
    boost.bOn = this.boostLeft > 0;
    const step = [this.before, { x: role.x, y: role.y }] as const;
    this.before = step[1];
    const [puddle] = this.row;
    if (!puddle) {
      if (role.isWalking) this.rests -= dt;
      if (role.isWalking && this.rests <= 0) this.lay(role, step);
      return;
    }
    // A player who stops keeps the last way, because they may only have stopped to read.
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
    const { passage, wet } = this;
    if (wet !== null && (passage !== 'spills' || wet > SPILLS)) {
      this.pass(passage);
      return;
    }
    this.offer();
    this.warn(role);
  }
  /** Whether the puddle is given up: the player is led past it, stands at a stop, or stands where the puddle is hidden. */
  private isElsewhere(role: Role, puddle: Node): boolean {
    if (role.target) return this.aside > 0;
    const { mgrDelivery } = game;
    if (role.isWalking) return false;
    return mgrDelivery.getReceivedOrders().some((order) => mgrDelivery.isAtStop(order)) || !liesFree(this.world.camera.toScreen(puddle.position));
  }
  /** Whether the player's way, or steering, leads through the puddle. In the water, and once the ring has closed, any movement counts. */
  private comesTo(role: Role, puddle: Node): boolean {
    const { way, wet } = this;
    const bMoves = role.isWalking || role.target !== null;
    if (wet !== null || (!bMoves && this.isClosed)) return bMoves;
    const far = farOn(way, puddle);
    const passes = pDistance(pointOn(way, far).at, puddle);
    return role.target ? passes < WET : far > 0 && passes < Math.max(ROUND.passes, ROUND.wide * far);
  }
  /** Leaps at once, wherever the player is. */
  private leap(): void {
    const role = this.world.role!;
    this.leaps++;
    this.boostLeft = LEAP.seconds;
    boost.bOn = true;
    const far = farOn(this.way, this.row[0]!.node) + LANDS.behind;
    this.pass('leaps', clamp(far / role.moveSpeed, LANDS.least, LANDS.most));
  }
  /** Goes on to the next puddle of the row. A player who carries the meal carefully does so through the whole row. A spill ends the row. */
  private pass(passage: Passage, flies = 0): void {
    if (passage === 'spills') this.leaps = 0;
    this.row.shift()!.dry(BEHIND);
    this.flies = flies;
    if (passage === 'spills') this.spacing = AFTER_SPILLING;
    if (passage === 'spills' || this.row.length === 0) this.leave();
    else {
      this.passage = passage === 'leaps' ? 'spills' : 'holds';
      this.wet = null;
      this.offer();
    }
    this.jolt(passage, flies);
  }
  /**
   * Closes the ring evenly with the way to the puddle, and early enough for a press before the water. If the player gets slower it closes more
   * slowly, but never opens. Returns false if the ring couldn't be seen, because the player has come on another way than expected.
   */
  private close(role: Role, { node, ring, closes }: Puddle): boolean {
    const left = this.secondsTo(role, farOn(this.way, node) - WET) - LEAPS;
    const { closing } = this;
    if (!ring.active) {
      // The ring begins only after the landing from the last leap.
      if (!this.bSeen && left < CLOSES.least) return false;
      ring.active = this.bSeen && !game.mgrDelivery.isFirstMeal() && this.passage === 'spills' && this.flies <= 0 && left < closes;
      closing.open = clamp(left / closes, 0, 1);
    } else closing.open *= left > 0 ? Math.min(1, left / closing.left) : 0;
    closing.left = left;
    ring.scale = 1 + (RING - 1) * this.seenOpen;
    return true;
  }
  private get isClosed(): boolean {
    return this.row[0]?.ring.active === true && this.closing.open === 0;
  }
  /** Returns how far the ring is drawn open. At the end it closes with a jerk. */
  private get seenOpen(): number {
    const { open } = this.closing;
    return open > 0 ? STARTS + (1 - STARTS) * open : 0;
  }
  /** Returns the seconds that the player needs for this distance. They are faster while the boost lasts. */
  private secondsTo(role: Role, far: number): number {
    const boosted = Math.max(0, this.boostLeft);
    const quick = LEAP.speed * usualPace(role);
    return far < boosted * quick ? far / quick : boosted + (far - boosted * quick) / ringPace(role);
  }
  private offer(): void {
    const { ring } = this.row[0]!;
    const open = ring.active ? this.seenOpen : null;
    const run = () => {
      // A second tap on the button that led to the leap doesn't mean the next puddle.
      if (this.boostLeft > LEAP.seconds - SECOND_TAP) return;
      if (open === 0) {
        // Beside the puddle, or with the back to it, there is nothing to leap over.
        if (this.aside > 0) this.leave();
        else this.leap();
        return;
      }
      this.passage = open === null ? 'holds' : 'leapsEarly';
      game.mgrSound.play(SOUND.wheelTick);
    };
    // Without a meal to hold steady the player can only leap.
    const bAsks = this.bSeen && this.passage === 'spills' && (game.mgrDelivery.bCarries || ring.active || boost.bOn);
    game.mgrDelivery.holdSteady = bAsks ? { open, run } : null;
  }
  private warn(role: Role): void {
    // Near the player the sign would cover their face.
    for (const puddle of this.row) puddle.warn(this.bSeen && this.passage === 'spills' && pDistance(role, puddle.node) > 2 * WET);
    if (!this.hint) return;
    // The hint explains the button, so both are shown together.
    this.hint.active = game.mgrDelivery.holdSteady !== null;
    const { x, y } = this.world.camera.node;
    this.hint.setPosition(x + this.talk.x, y + this.talk.y);
  }

  /** Lays the next puddles on the way along which the player is led or steers. */
  private lay(role: Role, step: Step): void {
    const { seconds, least } = this.next;
    this.farther ??= randomFloat(...FARTHER);
    const gap = this.spacing * this.farther * Math.max(least, (game.mgrDelivery.isNew() ? SHY.sooner : 1) * seconds * usualPace(role));
    const way = role.target ? role.wayAhead : steered(step, gap + DRY);
    const last = lengthOf(way) - DRY;
    // The first puddle comes on a short way, too, nearer than usual.
    const from = this.next === FIRST ? Math.min(gap, last) : gap;
    if (last < from) return;
    this.rests = LOOKS_AGAIN;
    const first = placeOn(this.world, way, { from, to: last, pace: ringPace(role), most: CLOSES.seconds });
    if (!first) return;
    this.way = way;
    this.layRow(role, way, first, last);
    this.talk = besideWay(this.world, way, first.place);
    this.spacing = 1 + AFTER_ONE_MORE * (this.row.length - 1);
    this.next = NEXT;
    // With the first meal the hint also explains why the player is slow.
    const says = game.mgrDelivery.isFirstMeal() ? WHY : HOW;
    const lines = says.map((line) => say(line, 'label'));
    this.hint = game.mgrDelivery.isTaught() ? this.world.overlay.addChild(bubble('panelSmall', lines, { gap: 2 }).build(), ABOVE_ALL) : null;
    if (this.hint) {
      shine(this.hint);
      this.world.tips.answerAt(this.hint);
      this.hint.active = false;
    }
  }
  /** Lays one puddle, or more for a player who leaps well, each where its ring can be seen closing. */
  private layRow(role: Role, way: readonly Point[], first: Place, last: number): void {
    const { mgrDelivery } = game;
    this.row.push(new Puddle(this.world, pointOn(way, first.place).at, first.closes));
    const quick = LEAP.speed * usualPace(role);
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
  /** Removes all puddles at once, so that the player can't ride through what is left of them. */
  private leave(): void {
    this.passage = 'spills';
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
