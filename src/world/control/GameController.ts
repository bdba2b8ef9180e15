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

/** `TALK_DISTANCE`: distance between two people who talk. `GREETING`: seconds before they begin. */
const TALK_DISTANCE = 48;
const GREETING = 0.5;
/** Greatest distance from the middle of a walking person to a tap that still means them. */
const TAP_DISTANCE = 90;
/** Greatest distance from a tap to a person with a task whom the player is being led past. */
const PASSING = 180;
/** Times that the player follows a person who keeps walking. */
const TRIES = 8;
/** Greatest distance from a person's own place, such as a cart, at which they still count as being there. */
const BESIDE = 160;
/** Most pictures that are added to the scene in one frame. */
const PICTURES_A_FRAME = 40;
/** Far actors that have to be updated get a turn only in each third cycle. */
const FAR_CYCLES = 3;
/** Least seconds between two calls of a callback while the page isn't watched. */
const UNWATCHED_CHECK = 10;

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
 * Everything that lives on the map while a map scene is open, as `GameController.ins`. Actors on the screen are updated each frame, those near it a
 * few times a second, and all others rest.
 *
 * How features add to it:
 * - people and things: `populate`, `spawnOn`, `NPCBase` and `BuildingBase` (see there);
 * - titles and speech bubbles: set `talk` from a `populate` line;
 * - things that move along with actors: `addStep('late' or 'overlay', …)`, with their nodes under `overlay`;
 * - regular checks: `registerCallback(call, seconds)`.
 */
export class GameController extends WorldView implements World {
  static ins: GameController | null = null;

  /** On the building screen: names of the things on the map that are shown. */
  buildNames: Record<string, boolean> = {};
  /** On the building screen: the area in which trees, lamps and benches are shown as well. */
  buildSight: Rect | null = null;

  allBuildings: ById<Actor> = {};
  allNpcs: ById<Actor> = {};
  allCars: ById<Actor> = {};
  allDecorates: Actor[] = [];
  allInteractiveDecorates: Actor[] = [];
  allCarWalls: Actor[] = [];
  /** The player's figure; null on the building screen. */
  override role: Role | null = null;
  waterGun: Actor | null = null;
  brother: Actor | null = null;
  manorAreas: Actor | null = null;
  allMapBuildAreas: Actor[] = [];
  /** Cattle, sheep and chickens, in the order in which they came. Pigs are in `allPig`, by their numbers. */
  allCattles: Actor[] = [];
  allPig: Record<number, Actor> = {};

  readonly actorsMap = new Map<number, Actor>();
  readonly staticActors = new Map<number, Actor>();
  readonly dynamicActors = new Map<number, Actor>();
  /** Actors that aren't in the quad trees. They are updated in every frame, wherever they are. */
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
  /** Actors near the screen, by the part of the cycle in which each has its turn. */
  private readonly lazyTurns: Entry<Actor>[][] = Array.from({ length: this.invisibleSliceCount }, () => []);
  private readonly lazyAround: (readonly Entry<Actor>[])[] = [];
  private readonly lively: (readonly Entry<Actor>[])[] = [];
  private timed: { at: number; call(): void }[] = [];
  private readonly actorNeedHandleResArr = new Set<Actor>();

  /** Draws titles and speech bubbles and knows what people answer. Null on the building screen. */
  talk: Talk | null = null;
  private readonly goalMark = new GoalMark();
  /** The layer over all actors, which moves along with the map. */
  readonly overlay = new Node('overlay');
  /** Signs over the player's head. */
  readonly tips = new RoleTips(this);
  /** Signs over animals and people. */
  readonly marks = new ActorMarks(this);
  /** The person or thing that the player is going to. `until`: time at which the talk begins, after the arrival. */
  private host: { who: Actor; at: Point | null; until: number } | null = null;

  /** Builds the world at once. The camera has to be set before. */
  tryStart(mode?: GameMode): void {
    for (const pieces = this.build(mode); !pieces.next().done; );
  }
  /** Builds the world in steps of a few milliseconds. */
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

  // ——— actors

  addActor<T extends Actor>(actor: T): T {
    actor.begin();
    this.mapActor(actor);
    return actor;
  }
  /** Removes an actor from the world. A second call does nothing. */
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
    // Reading it updates the actor's rectangle.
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

  /** Returns actors on the screen that overlap the rectangle. */
  actorsIn(rect: Rect, filter?: (actor: Actor) => boolean): Actor[] {
    const found: Actor[] = [];
    for (const tree of this.quadTrees) tree.retrieve(rect, found, filter);
    return found;
  }

  /** Returns people near the player who take flyers, the nearest first. */
  getNearbyActorsFlyer(width: number, height: number, filter?: (actor: Actor) => boolean): Actor[] {
    return this.getNearbyActors(width, height, ({ bCanLoveFlyer }) => bCanLoveFlyer, filter);
  }
  /** Returns places near the player where two can eat, the nearest first. */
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

  // ——— signs and speech above the actors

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
   * Shows what the player found or was given, over their head. `tips.addTip` shows signs of your own, `tips.addSign` those that stay, and
   * `tips.answerAt` those elsewhere.
   * @piece street
   */
  addItemTip(itemId: number, amount: number): void {
    this.tips.addItemTip(itemId, amount);
  }
  /** Lets dragon wood fly to the festival's button together with the next sign. */
  set bShowDragonCloudFly(on: boolean) {
    this.tips.bShowDragonCloudFly = on;
  }
  playUseProgress(): void {
    this.tips.playUseProgress();
  }
  /**
   * Shows two bars over an animal: how full and how content it is, 0–1. `showProblem` shows a call for help over a person.
   * @piece street
   */
  showHp(actor: Actor, x: number, y: number, hp: number, mp: number): void {
    this.marks.showHp(actor, x, y, hp, mp);
  }
  hideHp(actor: Actor): void {
    this.marks.hideHp(actor);
  }
  /** Shows a call for help over a person. */
  showProblem(actor: Actor, text: string, x: number, y: number): void {
    this.marks.showProblem(actor, text, x, y);
  }
  hideNpcProblem(actor: Actor): void {
    this.marks.hideNpcProblem(actor);
  }

  // ——— each frame

  /**
   * Calls a function every `every` seconds. Returns a function that stops it, for callers that end before the world does. `bSeen`: calls only while
   * the town can be seen. A call that was due before follows as soon as the town is seen again.
   */
  registerCallback(call: (elapsed: number) => void, every = 0, bSeen = false): () => void {
    const uuid = this._callbackUuid++;
    this._registeredCallbacks.set(uuid, { call, every, bSeen, elapsed: 0, bDue: false });
    return () => this._registeredCallbacks.delete(uuid);
  }
  /**
   * Adds a step to each frame. `late`: after all actors, before the camera. `overlay`: after the camera, and only while the town can be seen. A step
   * with the same name is replaced.
   */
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
      // Callbacks of every frame are never slowed down, because they move people.
      if (elapsed >= (engine.bWatched || every === 0 ? every : Math.max(every, UNWATCHED_CHECK))) {
        callback.elapsed = 0;
        callback.bDue = true;
      }
      if (!callback.bDue || (bHidden && callback.bSeen)) continue;
      callback.bDue = false;
      callback.call(elapsed);
    }
  }

  /** Part of the present cycle, 0–19. */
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

  /** Updates all actors on the screen except the player. */
  private updateOthersInSight(): void {
    const { _curTime_: time, slice, invisibleSliceCount: count, curVisibleActorStates: states } = this;
    this.lastSeen = time;
    for (const tree of this.quadTrees) tree.tryUpdateDynamic(this.visibleRect, this.bGameMode, time, slice, count, states);
    for (const [uuid, seen] of states) {
      // False until the actor is found on the screen again.
      states.set(uuid, false);
      if (seen) continue;
      const actor = this.actorsMap.get(uuid);
      if (actor) actor.active = false;
      states.delete(uuid);
    }
  }

  /** Gives each actor near the screen one turn in a cycle, a twentieth of them at a time. */
  updateInvisibleActors(): void {
    if (!this.bGameMode || DialogBase.isFullScreen()) return;
    const { _curTime_: time, slice, invisibleSliceCount: count } = this;
    // The time is taken slightly late, so that a turn at the very edge of its part isn't missed.
    const now = Math.floor((time / LAZY_CYCLE) * count - 1e-6);
    if (!engine.bWatched && (now - this.lastLazyTurn) / count < UNWATCHED / LAZY_CYCLE) return;
    // After a pause each actor gets at most one turn.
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
      // `lazyAround` returns the same list until the player moves: only a new list has to be gone through.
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

  // ——— moving the player to another place

  /** Moves the player at once to a path point or the door of a building. Companions come along. */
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

  /** Leads the player to a tapped place, person, thing or door, and lets them talk, pick up or go in there. Returns where they go. */
  touchMap(point: Point): Point | null {
    const met = this.whoIsAt(point);
    // A sign of the present job comes before a person who stands behind it.
    const deed = met && this.isWanted(met) ? undefined : this.tips.deedAt(point);
    if (deed) {
      deed();
      return this.role?.target ?? null;
    }
    const caller = met && !met.isHouse ? met : this.callerNear(point);
    if (caller && this.callsInPassing(caller)) return this.hearOnTheWay(caller);
    if (!met && this.role?.isLed && this.tips.isAt(point)) return this.role.target;
    if (!met || !isGoal(met.interactiveName)) forgetRide();
    return met ? this.goUpTo(met) : this.stroll(point, () => this.stepOn(point));
  }
  private stepOn(point: Point): void {
    for (const actor of this.actorsIn(around(point, TALK_DISTANCE, TALK_DISTANCE))) actor.whenSentTo();
  }
  /** Whether this person has something for a player who is being led past them to another goal. */
  private callsInPassing(actor: Actor): boolean {
    return this.role?.isLed === true && !actor.isHouse && this.isWanted(actor) && !isGoal(actor.interactiveName);
  }
  /** Returns the person whom a tap near them probably meant. The street moves under the finger while the player is being led. */
  private callerNear(point: Point): Actor | undefined {
    if (!this.role?.isLed) return undefined;
    const far = ({ x, y, height }: Actor) => pDistance({ x, y: y + height / 2 }, point);
    const isMeant = (actor: Actor) => actor.opacity > 0 && this.callsInPassing(actor) && this.hasWord(actor) && far(actor) < PASSING;
    return this.actorsIn(around(point, 2 * PASSING, 2 * PASSING), isMeant).sort((a, b) => far(a) - far(b))[0];
  }
  /** Lets the player talk to this person, and go on to their goal afterwards. */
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
  /** Leads the player to a person or thing. If the person walks on, the player follows, and the person stops when reached. */
  goUpTo(somebody: Actor, onward: Readonly<Point> | null = null, tries = TRIES): Point | null {
    const at = this.stroll(this.placeBefore(somebody), () => {
      if (walks(somebody) && somebody.active && tries > 0) {
        if (pDistance(this.role!, somebody) > 2 * TALK_DISTANCE) {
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
  /** Whether the player is going to this actor or about to talk to them, so that no second tap is needed. */
  isGoneUpTo(actor: Actor): boolean {
    const { host, role } = this;
    return host?.who === actor && (role?.target ? role.target === host.at : this._curTime_ < host.until);
  }
  /**
   * Returns whom or what a tap means, in this order:
   * 1. the person whose speech bubble is there;
   * 2. a thing that lies there;
   * 3. a person there, first one whom a task asks for, else the one whose middle is nearest;
   * 4. a person close by whom a task asks for, or who has just walked out from under the finger;
   * 5. the house there;
   * 6. a walking person close by;
   * 7. where nobody can walk: the widest thing with a picture whose wall is there.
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
    const people = near.filter((actor) => !actor.isHouse && this.hasWord(actor) && far(actor) < TAP_DISTANCE).sort((a, b) => far(a) - far(b));
    const missed = people.find((actor) => this.isWanted(actor)) ?? this.wasAt(point) ?? first ?? people.find(walks);
    if (missed || MapData.isWalkable(point)) return missed;
    // Signs of some houses reach a little above the wall.
    const walls = near.filter((actor) => point.y >= actor.rect.y && actor.stopsAt(point) && mapPicturePath(actor));
    return walls.sort((a, b) => b.width - a.width)[0];
  }
  /** Whether a tap there means a person, and not a house or the ground. */
  isSomebodyAt(point: Point): boolean {
    const met = this.whoIsAt(point);
    return met !== undefined && !met.isHouse;
  }
  /** Whether a person stands in this area whom the player can talk to. */
  isSomebodyIn(rect: Rect): boolean {
    const stands = (actor: Actor) => actor.extraActive && actor.opacity > 0 && !walks(actor) && figureOf(actor.interactiveName) !== undefined;
    return this.actorsIn(rect, (actor) => stands(actor) && this.hasWord(actor)).length > 0;
  }
  private hasWord(actor: Actor): boolean {
    const bSpeaks = MapData.getNpcFeedbackConfig(actor.interactiveName) !== undefined || MapData.npcConversionConfigs.has(actor.name);
    return bSpeaks || actor.bLies || this.offerOf(actor) !== undefined;
  }
  /** Returns what the player could do with this actor now. */
  offerOf(actor: Actor) {
    return game.mgrHud.actionOf(actor);
  }
  private placeBefore(actor: Actor): Point {
    if (actor.bLies) return { ...actor.position };
    const door = MapData.getPathPointData(actor.interactiveName) ?? MapData.getPathPointData(actor.name);
    const { x, y, width } = actor.rect;
    // The person may be away from their own place.
    const bAway = !actor.isHouse && door && pDistance(door, actor) > BESIDE;
    if (actor.type === ACTOR_TYPE.STATIC && !bAway) return door ?? { x: x + width / 2, y: y - 40 };
    // If they already stand side by side, the player talks at once, without a step.
    if (this.role && pDistance(this.role, actor) < 2 * TALK_DISTANCE) return { ...this.role.position };
    const side = (this.role?.x ?? 0) < actor.x ? -1 : 1;
    return { x: actor.x + side * TALK_DISTANCE, y: actor.y };
  }
  /** Whether the player is just about to talk to someone. */
  get bGreeting(): boolean {
    return this.host !== null && this._curTime_ < this.host.until;
  }
  /**
   * Lets the player talk to a person or enter a house after a short moment. Nothing happens if the player has moved on, or a dialog or scene has
   * begun. Things to hand over change hands at once. `onward`: where the player is led afterwards.
   */
  greet(actor: Actor, onward: Readonly<Point> | null = null): void {
    const { role } = this;
    if (!role) return;
    const at = { ...role.position };
    const host = { who: actor, at: null, until: this._curTime_ + GREETING };
    this.host = host;
    const bDeed = trips.deedWith(actor) !== undefined;
    this.after(bDeed ? 0 : GREETING, () => {
      // If the player has already handed the thing over with the button, there is nothing left to do.
      if (bDeed && !trips.deedWith(actor)) return;
      // If the player was sent to the same person again, only the last greeting counts.
      if (this.host !== host || role.target || DialogBase.hasDialogExists() || scene.cast || pDistance(role, at) > 1) return;
      role.forward(actor.x - role.x);
      const offer = this.offerOf(actor);
      if (offer) offer.run();
      else this.speakInPassing(actor);
      if (onward) role.onMsgMoveToPos(onward);
    });
  }
  /**
   * Lets a person with nothing to offer say a line from `role_conversation_db`.
   * @piece street
   */
  speakInPassing(actor: Actor): void {
    const words = smallTalk(actor.name);
    if (words) actor.playBubble(words);
  }

  /** Adds the light behind a person who stands on a save point. The save point sets its place. */
  addBuildingSavePointBack(id: number): Actor {
    return this.addActor(BuildingBase.getNpcLogicEntity('BuildingSavePointBack', id, this.node));
  }

  /** Shows an animation on the map for some seconds. It follows `position`, which may change meanwhile. */
  addEffect(type: EffectType, id: string, seconds: number, position: Readonly<Point>, zIndex?: number): EffectLifeTime {
    return this.addActor(new EffectLifeTime('effect', 0, this.node, type, id, seconds, position, zIndex));
  }
}
