import { engine } from '@/engine/engine';
import { overlaps, type Point, type Rect } from '@/engine/geometry';
import { MAX_Z, MIN_Z, Node } from '@/engine/node';
import type { FixNpcFeedbackRow } from '@/game/town/rows';
import { ACTOR_CATEGORY, ACTOR_TYPE, type Actor, LAZY_CYCLE, UNWATCHED } from '@/world/actors/Actor';
import { BuildingBase } from '@/world/actors/BuildingBase';
import { EffectLifeTime, type EffectType } from '@/world/actors/EffectLifeTime';
import { mapPicturePath } from '@/world/actors/MapPicture';
import { figureOf } from '@/world/actors/NPCBase';
import { type Entry, QuadTreeActors } from '@/world/actors/QuadTreeActors';
import { smallTalk } from '@/world/actors/smallTalk';
import { type BubbleOptions, type Speaker, type SpecialTitle, type Talk, theWorld, type World } from '@/world/actors/theWorld';
import { MapData } from '@/world/MapData';
import { roundWalls } from '@/world/nav/roundWalls';
import type { Role } from '@/world/role/Role';
import { scene } from '@/world/scene';
import { trips } from '@/world/trips';
import { game } from '@/zvframework/game';
import { forgetRide, isGoal } from '@/zvframework/leadTo';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { pDistance } from '@/zvframework/tools/geometry';
import { DialogBase } from '@/zvframework/view/DialogBase';
import { ActorMarks } from './ActorMarks';
import { ClearSight } from './ClearSight';
import { GoalMark } from './GoalMark';
import { loadBuildingLogics, loadNpcLogics } from './loadMap';
import { populateWorld } from './population';
import { RoleTips } from './RoleTips';
import { around, WorldView } from './WorldView';

export const GAME_MODE = { game: 1, build: 2 } as const;
export type GameMode = (typeof GAME_MODE)[keyof typeof GAME_MODE];

/** People stand so far apart when they talk, and need a moment before they begin. */
const ARM = 48;
const GREETING = 0.5;
/** From the middle of somebody who walks, to a finger that meant him. */
const FINGER = 90;
/** The same to somebody with a task, while the player is led past him. */
const PASSING = 180;
/** How often the player sets out again after somebody who walks. */
const TRIES = 8;
/** Somebody beside his cart is drawn no farther from its middle than this. */
const BESIDE = 160;
/** The most pictures that come into the scene in one frame. */
const PICTURES_A_FRAME = 40;
/** Actors that are needed far from the screen have a turn there in one of so many cycles. */
const FAR_CYCLES = 3;
/** Seconds between two calls of a check now and then, while nobody looks. */
const UNWATCHED_CHECK = 10;

/** Whether he is on his way somewhere. */
const walks = (actor: Actor): boolean => actor.type === ACTOR_TYPE.DYNAMIC && Boolean(actor.database?.getData('target'));

interface Callback {
  call(elapsed: number): void;
  every: number;
  bSeen: boolean;
  elapsed: number;
  bDue: boolean;
}
type ById<T> = Record<string, Record<number, T>>;

/**
 * Everything that lives on the map while a map scene is open, as `GameController.ins`. What is on the screen has a turn each frame,
 * what is near it a few turns a second, all else rests.
 *
 * Where others hook in:
 * - people and things of a feature: `populate`, `spawnOn`, `NPCBase` and `BuildingBase` (see there);
 * - titles and bubbles: set `talk` from a `populate` line;
 * - something that moves with the world: `addStep('late' or 'overlay', …)`; its nodes go under `overlay`, which lies over everybody and
 *   moves with the map;
 * - a check now and then: `registerCallback(call, seconds)`.
 */
export class GameController extends WorldView implements World {
  static ins: GameController | null = null;

  /** What can be built where one builds. */
  buildNames: Record<string, boolean> = {};
  /** The ground on which trees, lamps and benches are there as well. */
  buildSight: Rect | null = null;

  allBuildings: ById<Actor> = {};
  allNpcs: ById<Actor> = {};
  allCars: ById<Actor> = {};
  allDecorates: Actor[] = [];
  allInteractiveDecorates: Actor[] = [];
  allCarWalls: Actor[] = [];
  /** Nobody where one builds. */
  override role: Role | null = null;
  waterGun: Actor | null = null;
  brother: Actor | null = null;
  manorAreas: Actor | null = null;
  /** The building grounds of the new district. */
  allMapBuildAreas: Actor[] = [];
  /** Cattle, sheep and chickens, in the order in which they came, and pigs by their numbers. */
  allCattles: Actor[] = [];
  allPig: Record<number, Actor> = {};

  readonly actorsMap = new Map<number, Actor>();
  readonly staticActors = new Map<number, Actor>();
  readonly dynamicActors = new Map<number, Actor>();
  /** Kept out of the trees: a turn in every frame, wherever they are. */
  banQuadTreeActors: Actor[] = [];
  quadTrees: QuadTreeActors<Actor>[] = [];
  private readonly blockers = new Set<Actor>();
  private readonly curVisibleActorStates = new Map<number, boolean>();

  _curTime_ = 0;
  upCount = 0;
  upLazyCount = 0;
  readonly invisibleSliceCount = 20;
  private readonly _registeredCallbacks = new Map<number, Callback>();
  private _callbackUuid = 0;
  private steps: Record<'late' | 'overlay', readonly { name: string; step(dt: number): void }[]> = { late: [], overlay: [] };
  private lastLazyTurn = -1;
  private lastSeen = 0;
  /** Hidden actors round the screen, by slice. */
  private readonly lazyTurns: Entry<Actor>[][] = Array.from({ length: this.invisibleSliceCount }, () => []);
  private readonly lazyAround: (readonly Entry<Actor>[])[] = [];
  private readonly lively: (readonly Entry<Actor>[])[] = [];
  private timed: { at: number; call(): void }[] = [];
  private readonly actorNeedHandleResArr = new Set<Actor>();

  /** How titles and bubbles are drawn, and what people answer; nothing where one builds. */
  talk: Talk | null = null;
  private readonly goalMark = new GoalMark();
  /** Lies over everybody and moves with the map. */
  readonly overlay = new Node('overlay');
  /** What rises over the role's head. */
  readonly tips = new RoleTips(this);
  /** What hangs over animals and people. */
  readonly marks = new ActorMarks(this);
  /** Whom the player goes up to, and until when he greets him. */
  private host: { who: Actor; at: Point | null; until: number } | null = null;

  /** Builds the world at once. The camera is set before. */
  tryStart(mode?: GameMode): void {
    for (const pieces = this.build(mode); !pieces.next().done; );
  }
  /** Builds the world in pieces of a few milliseconds. */
  *build(mode: GameMode = GAME_MODE.game): Generator<void> {
    this.bGameMode = mode === GAME_MODE.game;
    GameController.ins = this;
    theWorld.current = this;
    this.node.addChild(this.ground, MIN_Z);
    this.node.addChild(this.goalMark, MIN_Z + 1);
    this.node.addChild(this.overlay, MAX_Z);
    const { mapId, rootWidth, rootHeight } = MapData;
    const map = around({ x: 0, y: 0 }, rootWidth[mapId] || 1024, rootHeight[mapId] || 1024);
    this.quadTrees = Object.values(ACTOR_TYPE).map(() => new QuadTreeActors<Actor>(null, map, this));
    if (this.bGameMode) new ClearSight(this);
    yield* loadBuildingLogics(this);
    yield* loadNpcLogics(this);
    yield* populateWorld(this);
    this.role?.doRoleInit();
    for (const actor of [this.role, this.waterGun]) if (actor) actor.active = true;
    this.updateCamera();
    yield;
    this.updateVisibleActors();
    yield;
    this.handlePictures(Number.POSITIVE_INFINITY);
  }

  override onDestroy(): void {
    trips.end('leave');
    if (GameController.ins === this) {
      GameController.ins = null;
      theWorld.current = null;
    }
    MsgHandler.removeListeners(this);
    for (const actor of [...this.actorsMap.values(), this.role, this.waterGun]) actor?.destory();
  }

  // ——— who is here

  addActor<T extends Actor>(actor: T): T {
    actor.begin();
    this.mapActor(actor);
    return actor;
  }
  /** A second call does nothing. */
  removeActor(actor: Actor): void {
    if (!this.actorsMap.has(actor.uuid)) return;
    this.unmapActor(actor);
    actor.quadTreeNode?.removeActor(actor);
    this.banQuadTreeActors = this.banQuadTreeActors.filter((other) => other !== actor);
    this.curVisibleActorStates.delete(actor.uuid);
    this.hideNpcTitle(actor);
    this.hideNpcBubble(actor);
    this.marks.forget(actor);
    actor.destory();
  }

  mapActor(actor: Actor): void {
    // Looking at it brings its rectangle up to date.
    void actor.runTimeRect;
    this.actorsMap.set(actor.uuid, actor);
    (actor.type === ACTOR_TYPE.DYNAMIC ? this.dynamicActors : this.staticActors).set(actor.uuid, actor);
    if (actor.bBlocking) this.blockers.add(actor);
    if (actor.bBanQuadTree) {
      this.banQuadTreeActors.push(actor);
      actor.active = true;
    } else this.quadTrees[actor.type]!.insert(actor);
  }
  unmapActor(actor: Actor): void {
    const { uuid } = actor;
    this.blockers.delete(actor);
    this.actorsMap.delete(uuid);
    this.dynamicActors.delete(uuid);
    this.staticActors.delete(uuid);
  }

  isBlocked(point: Point): boolean {
    for (const actor of this.blockers) if (actor.bBlocking && actor.extraActive && actor.stopsAt(point)) return true;
    return false;
  }

  wayRound(path: readonly Point[]): readonly Point[] {
    let way = path;
    for (const actor of this.blockers) if (actor.bBlocking && actor.extraActive) way = roundWalls(way, actor);
    return way;
  }

  /** Actors on the screen that meet the rectangle. */
  actorsIn(rect: Rect, filter?: (actor: Actor) => boolean): Actor[] {
    const found: Actor[] = [];
    for (const tree of this.quadTrees) tree.retrieve(rect, found, filter);
    return found;
  }

  /** People who take leaflets and are no farther than so from the role, the nearest first. */
  getNearbyActorsFlyer(width: number, height: number, filter?: (actor: Actor) => boolean): Actor[] {
    return this.getNearbyActors(width, height, ({ bCanLoveFlyer }) => bCanLoveFlyer, filter);
  }
  /** Places where two can eat, no farther than so from the role, the nearest first. */
  getNearbyActorsRestaurant(width: number, height: number, filter?: (actor: Actor) => boolean): Actor[] {
    return this.getNearbyActors(width, height, ({ category }) => category.includes(ACTOR_CATEGORY.LOVE_FOOD), filter);
  }
  private getNearbyActors(width: number, height: number, isOne: (row: FixNpcFeedbackRow) => boolean, filter?: (actor: Actor) => boolean): Actor[] {
    const { role } = this;
    if (!role) return [];
    const fits = (actor: Actor) => {
      const row = MapData.getNpcFeedbackConfig(actor.interactiveName);
      return actor.opacity > 0 && row !== undefined && isOne(row) && (filter?.(actor) ?? true);
    };
    const way = ({ x, y }: Actor) => Math.hypot(x - role.x, y - role.y);
    return this.actorsIn(around(role, 2 * width, 2 * height), fits).sort((a, b) => way(a) - way(b));
  }

  // ——— what lies over them

  showNpcTitle(actor: Actor, title?: SpecialTitle): void {
    this.talk?.showNpcTitle(actor, title);
  }
  hideNpcTitle(actor: Actor): void {
    this.talk?.hideNpcTitle(actor);
  }
  startInteractive(somebody: Speaker): void {
    this.talk?.startInteractive(somebody);
  }
  showBubble(actor: Actor, text: string, style = 'normal', options: BubbleOptions = {}): void {
    if (this.talk) this.talk.showBubble(actor, text, style, options);
    else if (options.onEnd) this.after(options.seconds ?? 2, options.onEnd);
  }
  hideNpcBubble(actor: Actor): void {
    this.talk?.hideNpcBubble(actor);
  }
  isTelling(): boolean {
    return this.talk?.isTelling() ?? false;
  }
  speakerAt(point: Point): Actor | undefined {
    return this.talk?.speakerAt(point);
  }
  /**
   * A sign that rises over the role's head: what was found or given in passing. `tips.addTip` is for signs of your own, `tips.addSign` for those that stay, `tips.answerAt` for what hangs elsewhere.
   * @piece street
   */
  addItemTip(itemId: number, amount: number): void {
    this.tips.addItemTip(itemId, amount);
  }
  /** With the next of these, the dragon flies past. */
  set bShowDragonCloudFly(on: boolean) {
    this.tips.bShowDragonCloudFly = on;
  }
  playUseProgress(): void {
    this.tips.playUseProgress();
  }
  /**
   * Two bars over an animal, 0–1: how full and how content it is. `showProblem` hangs a word over who needs the player.
   * @piece street
   */
  showHp(actor: Actor, x: number, y: number, hp: number, mp: number): void {
    this.marks.showHp(actor, x, y, hp, mp);
  }
  hideHp(actor: Actor): void {
    this.marks.hideHp(actor);
  }
  /** Hangs a word over somebody who needs the player. */
  showProblem(actor: Actor, text: string, x: number, y: number): void {
    this.marks.showProblem(actor, text, x, y);
  }
  hideNpcProblem(actor: Actor): void {
    this.marks.hideNpcProblem(actor);
  }

  // ——— a frame

  /**
   * Calls now and then. Answers how to take it back, which a caller has to do that goes before the world does. With `bSeen` it is only about what
   * one sees: it rests behind a full screen and while nobody looks, and comes as soon as the town is seen again.
   */
  registerCallback(call: (elapsed: number) => void, every = 0, bSeen = false): () => void {
    const uuid = this._callbackUuid++;
    this._registeredCallbacks.set(uuid, { call, every, bSeen, elapsed: 0, bDue: false });
    return () => this._registeredCallbacks.delete(uuid);
  }
  /** `late`: after everybody had his turn, before the camera looks. `overlay`: after that, and only while the town is seen. */
  addStep(when: 'late' | 'overlay', name: string, step: (dt: number) => void): void {
    const others = this.steps[when];
    const at = others.findIndex((other) => other.name === name);
    this.steps[when] = at < 0 ? [...others, { name, step }] : others.with(at, { name, step });
  }
  after(seconds: number, call: () => void): void {
    this.timed.push({ at: this._curTime_ + seconds, call });
  }

  private readonly frame: readonly ((dt: number) => void)[] = [
    () => this.callTimed(),
    () => this.updateVisibleActors(),
    () => this.updateInvisibleActors(),
    (dt) => this.runSteps('late', dt),
    () => this.role?.target || this.goalMark.hide(),
    () => this.updateCamera(),
    (dt) => DialogBase.isFullScreen() || this.runSteps('overlay', dt),
    () => this.handlePictures(PICTURES_A_FRAME),
    (dt) => this.runCallbacks(dt),
  ];

  tryUpdate(dt: number): void {
    this.curUpdateDt = dt;
    this._curTime_ += dt;
    for (const step of this.frame) step(dt);
  }

  private callTimed(): void {
    const due = this.timed.filter(({ at }) => at <= this._curTime_);
    if (due.length === 0) return;
    this.timed = this.timed.filter(({ at }) => at > this._curTime_);
    for (const { call } of due) call();
  }
  private runSteps(when: 'late' | 'overlay', dt: number): void {
    for (const { step } of this.steps[when]) step(dt);
  }
  private runCallbacks(dt: number): void {
    const bHidden = !engine.bWatched || DialogBase.isFullScreen();
    for (const callback of this._registeredCallbacks.values()) {
      callback.elapsed += dt;
      const { elapsed, every } = callback;
      // What comes in every frame leads somebody.
      if (elapsed >= (engine.bWatched || every === 0 ? every : Math.max(every, UNWATCHED_CHECK))) {
        callback.elapsed = 0;
        callback.bDue = true;
      }
      if (!callback.bDue || (bHidden && callback.bSeen)) continue;
      callback.bDue = false;
      callback.call(elapsed);
    }
  }

  /** 0–19: the step within the present lazy cycle. */
  private get slice(): number {
    return Math.floor(((this._curTime_ % LAZY_CYCLE) / LAZY_CYCLE) * this.invisibleSliceCount);
  }

  updateVisibleActors(): void {
    this.upCount = 0;
    this.upLazyCount = 0;
    if (DialogBase.isFullScreen()) return;
    const { _curTime_: time, slice, invisibleSliceCount: count } = this;
    if (this.bGameMode) for (const actor of [this.role, this.waterGun]) actor?.tryUpdate(time, slice, count);
    if (engine.bWatched || time - this.lastSeen > UNWATCHED) this.updateOthersInSight();
    for (const actor of this.banQuadTreeActors) actor.tryUpdate(time, slice, count);
  }

  /** Whoever is on the screen, but for the player. */
  private updateOthersInSight(): void {
    const { _curTime_: time, slice, invisibleSliceCount: count, curVisibleActorStates: states } = this;
    this.lastSeen = time;
    for (const tree of this.quadTrees) tree.tryUpdateDynamic(this.visibleRect, this.bGameMode, time, slice, count, states);
    for (const [uuid, seen] of states) {
      // Until he is met the next time.
      states.set(uuid, false);
      if (seen) continue;
      const actor = this.actorsMap.get(uuid);
      if (actor) actor.active = false;
      states.delete(uuid);
    }
  }

  /** In each cycle everybody round the screen has one turn, a twentieth of them at a time. */
  updateInvisibleActors(): void {
    if (!this.bGameMode || DialogBase.isFullScreen()) return;
    const { _curTime_: time, slice, invisibleSliceCount: count } = this;
    // A hair late, or a turn at the very edge of its slice would be missed.
    const now = Math.floor((time / LAZY_CYCLE) * count - 1e-6);
    if (!engine.bWatched && (now - this.lastLazyTurn) / count < UNWATCHED / LAZY_CYCLE) return;
    // Nobody gets more than one turn for a pause.
    for (let turn = Math.max(this.lastLazyTurn, now - count) + 1; turn <= now; turn++) {
      if (turn % count === 0 || this.lively.length === 0) this.planLazyTurns(Math.floor(turn / count));
      this.quadTrees[0]?.updateLazily(this.lazyTurns[turn % count]!, time, slice, count);
    }
    this.lastLazyTurn = now;
  }
  private planLazyTurns(cycle: number): void {
    for (const turn of this.lazyTurns) turn.length = 0;
    for (const [i, tree] of this.quadTrees.entries()) {
      if (engine.bWatched) tree.tryLoadRes(this.cacheResRect);
      const around = tree.lazyAround(this.lazyUpdateRect);
      // Houses and trees are the same as long as the player stays where he is.
      if (around !== this.lazyAround[i]) {
        for (const { actor, _rect } of this.lazyAround[i] ?? [])
          if (!actor.bGlobalUpdate && !overlaps(_rect, this.lazyUpdateRect)) actor.leaveBehind();
        this.lazyAround[i] = around;
        this.lively[i] = around.filter(({ actor }) => actor.bLively);
      }
      for (const entry of this.lively[i]!)
        if (!engine.bWatched || (entry.uuid + cycle) % FAR_CYCLES === 0 || overlaps(entry._rect, this.lazyUpdateRect))
          this.lazyTurns[entry.uuid % this.invisibleSliceCount]!.push(entry);
    }
  }

  handleRes(actor: Actor): void {
    this.actorNeedHandleResArr.add(actor);
  }
  private handlePictures(most: number): void {
    let rest = most;
    for (const actor of this.actorNeedHandleResArr) {
      if (rest <= 0) return;
      this.actorNeedHandleResArr.delete(actor);
      const node = actor.resNode;
      if (!node?.isValid) continue;
      if (node.active ? node.tryHandleAddRes() : node.tryHandleRemoveRes()) rest--;
    }
  }

  // ——— the role somewhere else

  /** At once, at a path point or at the door of a building. Whoever comes along is there as soon. */
  transmitToFunc(name: string, offsetY = 0): void {
    const point = MapData.getPathPointData(name);
    if (point) this.transmitToPos(point.x, point.y + offsetY);
    else console.error(`there is no way to ${name}`);
  }
  transmitToPos(x: number, y: number): void {
    if (!this.role) return;
    trips.end('teleport');
    this.role.OnMsgMainRoleMoveEnd();
    this.role.stopWalk();
    this.role.forgetGoal();
    this.role.setPosition(x, y);
    this.role.savePlace();
    if (!this.brother?.acting) this.brother?.update(0);
    this.updateCamera();
  }
  moveToPos(point: Point): void {
    this.role?.move2Pos(point);
  }

  // ——— touches

  wasAt(point: Point): Actor | undefined {
    return this.talk?.wasAt(point);
  }
  isWanted(actor: Actor): boolean {
    return this.talk?.isWanted(actor) ?? false;
  }

  /** Leads the role to a tap: to the place, to a person or a thing there, or to the door of the house; there it speaks, picks up or goes in. Answers where it goes. */
  touchMap(point: Point): Point | null {
    const met = this.whoIsAt(point);
    // What his work has hung up hides whoever stands behind it.
    const deed = met && this.isWanted(met) ? undefined : this.tips.deedAt(point);
    if (deed) {
      deed();
      return this.role?.target ?? null;
    }
    const caller = met && !met.isHouse ? met : this.whoCallsNear(point);
    if (caller && this.callsInPassing(caller)) return this.hearOnTheWay(caller);
    if (!met && this.role?.isLed && this.tips.isAt(point)) return this.role.target;
    if (!met || !isGoal(met.interactiveName)) forgetRide();
    return met ? this.goUpTo(met) : this.stroll(point, () => this.stepOn(point));
  }
  private stepOn(point: Point): void {
    for (const actor of this.actorsIn(around(point, ARM, ARM))) actor.whenSentTo();
  }
  /** Whether somebody whom he passes on his way, and who is not where it ends, has something for him. */
  private callsInPassing(actor: Actor): boolean {
    return this.role?.isLed === true && !actor.isHouse && this.isWanted(actor) && !isGoal(actor.interactiveName);
  }
  /** The street runs on below a finger that means him. */
  private whoCallsNear(point: Point): Actor | undefined {
    if (!this.role?.isLed) return undefined;
    const far = ({ x, y, height }: Actor) => pDistance({ x, y: y + height / 2 }, point);
    const isMeant = (actor: Actor) => actor.opacity > 0 && this.callsInPassing(actor) && this.hasWord(actor) && far(actor) < PASSING;
    return this.actorsIn(around(point, 2 * PASSING, 2 * PASSING), isMeant).sort((a, b) => far(a) - far(b))[0];
  }
  /** He turns round to him, and goes on when he has heard him. */
  private hearOnTheWay(somebody: Actor): Point | null {
    const { goalBehindDoor, target } = this.role!;
    return this.goUpTo(somebody, goalBehindDoor ?? target);
  }
  private stroll(to: Point, done: () => void): Point | null {
    const goal = MapData.nearestFree(to);
    if (!this.role || !goal) return null;
    this.role.strollTo(goal, done);
    this.goalMark.show(goal);
    return goal;
  }
  /** Somebody who has walked on meanwhile is followed, and stands still for whoever has caught up with him. */
  goUpTo(somebody: Actor, onward: Readonly<Point> | null = null, tries = TRIES): Point | null {
    const at = this.stroll(this.placeBefore(somebody), () => {
      if (walks(somebody) && somebody.active && tries > 0) {
        if (pDistance(this.role!, somebody) > 2 * ARM) {
          this.goUpTo(somebody, onward, tries - 1);
          return;
        }
        somebody.database!.setData('bTalking', true);
      }
      this.greet(somebody, onward);
    });
    this.host = { who: somebody, at, until: 0 };
    return at;
  }
  /** Whether the player is on his way to him, or about to speak: nobody has to tap him once more. */
  isGoneUpTo(actor: Actor): boolean {
    const { host, role } = this;
    return host?.who === actor && (role?.target ? role.target === host.at : this._curTime_ < host.until);
  }
  /**
   * Whom a finger means, in this order: whose words are read there; what lies there; of the people there whom a task asks for, or in whose middle it is;
   * whom a task asks for and who stands close by; who has just walked out from under it; the house, or the one into whose wall one would walk, which
   * is the widest thing with a picture there.
   */
  private whoIsAt(point: Point): Actor | undefined {
    const speaker = this.speakerAt(point);
    if (speaker && speaker !== this.role && this.hasWord(speaker)) return speaker;
    const near = this.actorsIn(around(point, BESIDE, BESIDE), ({ opacity }) => opacity > 0);
    const there = near.filter((actor) => actor.isSeenAt(point) && this.hasWord(actor));
    const turn = (actor: Actor) => (actor.bLies || this.offerOf(actor)?.bLies ? 3 : actor.isHouse ? 0 : this.isWanted(actor) ? 2 : 1);
    const aside = ({ x }: Actor) => Math.abs(x - point.x);
    const [first] = there.sort((a, b) => turn(b) - turn(a) || (a.isHouse ? b.zIndex - a.zIndex : aside(a) - aside(b)));
    if (first && !first.isHouse) return first;
    const far = ({ x, y, height }: Actor) => pDistance({ x, y: y + height / 2 }, point);
    const people = near.filter((actor) => !actor.isHouse && this.hasWord(actor) && far(actor) < FINGER).sort((a, b) => far(a) - far(b));
    const missed = people.find((actor) => this.isWanted(actor)) ?? this.wasAt(point) ?? first ?? people.find(walks);
    if (missed || MapData.isWalkable(point)) return missed;
    // Some signs rise a little over their wall.
    const walls = near.filter((actor) => point.y >= actor.rect.y && actor.stopsAt(point) && mapPicturePath(actor));
    return walls.sort((a, b) => b.width - a.width)[0];
  }
  /** Whether a finger there means a person, and not a house or the ground. */
  isSomebodyAt(point: Point): boolean {
    const met = this.whoIsAt(point);
    return met !== undefined && !met.isHouse;
  }
  /** Whether somebody stands there who has a word for the player. */
  isSomebodyIn(rect: Rect): boolean {
    const stands = (actor: Actor) => actor.extraActive && actor.opacity > 0 && !walks(actor) && figureOf(actor.interactiveName) !== undefined;
    return this.actorsIn(rect, (actor) => stands(actor) && this.hasWord(actor)).length > 0;
  }
  private hasWord(actor: Actor): boolean {
    const bSpeaks = MapData.getNpcFeedbackConfig(actor.interactiveName) !== undefined || MapData.npcConversionConfigs.has(actor.name);
    return bSpeaks || actor.bLies || this.offerOf(actor) !== undefined;
  }
  /** What the player could do with him now. */
  offerOf(actor: Actor) {
    return game.mgrHud.actionOf(actor);
  }
  private placeBefore(actor: Actor): Point {
    if (actor.bLies) return { ...actor.position };
    const door = MapData.getPathPointData(actor.interactiveName) ?? MapData.getPathPointData(actor.name);
    const { x, y, width } = actor.rect;
    // Somebody may be away from his own place.
    const bAway = !actor.isHouse && door && pDistance(door, actor) > BESIDE;
    if (actor.type === ACTOR_TYPE.STATIC && !bAway) return door ?? { x: x + width / 2, y: y - 40 };
    // From right beside him the role speaks at once, without a step.
    if (this.role && pDistance(this.role, actor) < 2 * ARM) return { ...this.role.position };
    const side = (this.role?.x ?? 0) < actor.x ? -1 : 1;
    return { x: actor.x + side * ARM, y: actor.y };
  }
  /** Whether the player is just about to speak with somebody. */
  get bGreeting(): boolean {
    return this.host !== null && this._curTime_ < this.host.until;
  }
  /**
   * Lets the role speak to somebody, or go in, in a moment, unless it has gone on, or a dialog or a scene has begun. What changes hands does so at once.
   * `onward`: where it is led when that is over.
   */
  greet(actor: Actor, onward: Readonly<Point> | null = null): void {
    const { role } = this;
    if (!role) return;
    const at = { ...role.position };
    const host = { who: actor, at: null, until: this._curTime_ + GREETING };
    this.host = host;
    const bDeed = trips.deedWith(actor) !== undefined;
    this.after(bDeed ? 0 : GREETING, () => {
      // His own finger was quicker, and what he has come for has changed hands.
      if (bDeed && !trips.deedWith(actor)) return;
      // Whoever is sent to him once more meanwhile speaks to him once.
      if (this.host !== host || role.target || DialogBase.hasDialogExists() || scene.cast || pDistance(role, at) > 1) return;
      role.forward(actor.x - role.x);
      const offer = this.offerOf(actor);
      if (offer) offer.run();
      else this.speakInPassing(actor);
      if (onward) role.onMsgMoveToPos(onward);
    });
  }
  /**
   * Somebody with nothing to offer says a word out of `role_conversation_db`.
   * @piece street
   */
  speakInPassing(actor: Actor): void {
    const words = smallTalk(actor.name);
    if (words) actor.playBubble(words);
  }

  /** The light that rises behind somebody on a star; the star puts it in its place. */
  addBuildingSavePointBack(id: number): Actor {
    return this.addActor(BuildingBase.getNpcLogicEntity('BuildingSavePointBack', id, this.node));
  }

  /** An animation on the map for a time. Its place may move. */
  addEffect(type: EffectType, id: string, seconds: number, position: Readonly<Point>, zIndex?: number): EffectLifeTime {
    return this.addActor(new EffectLifeTime('effect', 0, this.node, type, id, seconds, position, zIndex));
  }
}
