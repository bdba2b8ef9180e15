import { engine } from '@/engine/engine';
import { contains, type Point, type Rect } from '@/engine/geometry';
import { MAX_Z, MIN_Z, type Node } from '@/engine/node';
import { BTTree } from '@/world/behaviour/BTTree';
import { Database } from '@/world/behaviour/Database';
import { LONGEST_FRAME } from '@/zvframework/tools/time';
import type { Acting } from './Acting';
import { ACTOR_RES_TYPE, type ActorRes, ActorResNode } from './ActorResNode';
import { Entry, type QuadTreeActors, type TreeActor } from './QuadTreeActors';
import { type BubbleOptions, type SpecialTitle, theWorld } from './theWorld';

/** Types of actors: those that move are filed in another tree than those that stand. */
export const ACTOR_TYPE = { STATIC: 0, DYNAMIC: 1 } as const;
export type ActorType = (typeof ACTOR_TYPE)[keyof typeof ACTOR_TYPE];
/** Values for `category` in a feedback row. */
export const ACTOR_CATEGORY = { LOVE_FOOD: 'LOVE_FOOD' } as const;

/** An offence for a guard on patrol: its kind of task, what 邢队 says about it, and where it is. An offender who walks on is followed. */
export interface Offence {
  kind: 'normal' | 'special';
  says: string;
  at: Readonly<Point>;
}

/** Seconds between two lazy turns of an actor. */
export const LAZY_CYCLE = 0.33334;
const LONGEST_LAZY_STEP = 1.2;
/** While nobody watches the game: seconds between two turns of all actors except the player, and most seconds that a turn may take. */
export const UNWATCHED = 3;
const LONGEST_UNWATCHED_STEP = 3.3;
const NEVER = Number.NaN;
/** Map units that a walker needs to each side. */
const SHOULDERS = 14;

/** The methods for updates. An actor that overrides none of them just stands there. */
const own = ['update', 'updateLazy', 'updateInSight'] as const;

let lastUuid = 0;

/**
 * Place and look of an actor. Like `entry`, it has the same layout for all actors, because reading fields of hundreds of different classes is slow.
 */
class Shape {
  readonly _pos: Point = { x: 0, y: 0 };
  readonly _anchor: Point = { x: 0.5, y: 0.5 };
  readonly _size = { width: 10, height: 10 };
  _scaleX = 1;
  _scaleY = 1;
  _opacity = 255;
  _zIndex = 0;
  _extraActive = true;
  /** Whether the actor's rectangle has changed since the tree filed the actor. */
  bMoved = false;
}

/**
 * A person or thing on the map: what it is, where it is, what it does. It isn't a node: its picture is made when it first comes near the screen. Hand
 * a new one to `GameController.ins.addActor`, which calls `begin`.
 */
export class Actor extends BTTree implements TreeActor<Actor> {
  /** Data that the behaviour trees of all actors share. */
  static readonly sharedDataBase = new Database();

  readonly uuid = ++lastUuid;
  readonly entry: Entry<Actor> = new Entry<Actor>(this, this.uuid);
  /** The name by which talks, tasks and titles know the actor. */
  interactiveName: string;
  /** Kind and path of the actor's picture. A subclass may change both before the picture is made. */
  readonly actorResData: ActorRes;
  type: ActorType = ACTOR_TYPE.STATIC;
  /** Whether the actor is also updated far from the screen. */
  bGlobalUpdate = false;
  /** Whether the actor is kept out of the trees: it is updated in every frame, wherever it is, and never hidden. */
  bBanQuadTree = false;
  /** Whether the actor's whole rectangle stops the player. Houses needn't set this, because the map's ways lead round them. */
  bBlocking = false;
  bLoadingRes = false;
  bBanBubble = false;
  /** The scene that leads the actor now, in place of its own tree. */
  acting: Acting | null = null;
  /** Whether the actor begins at its place on the map; the player begins where the save says. */
  bNeedFixPosition = true;
  lastDealFlyerTime = 0;
  lastDealState: 'none' | 'receive' | 'reject' = 'none';

  private begun = false;
  private readonly _shape = new Shape();
  private _resNode: ActorResNode | null = null;

  constructor(
    readonly name: string,
    readonly id: number,
    readonly parent: Node,
  ) {
    super();
    this.interactiveName = id === 0 ? name : `${name}_${id}`;
    this.actorResData = { path: `game/prefabs/${name}`, type: ACTOR_RES_TYPE.prefab };
  }

  /** Reads the actor's data and builds its tree. Called once, after the constructor. */
  begin(): this {
    if (this.begun) return this;
    this.begun = true;
    this.init();
    this.initDatabase();
    this.entry.bStill = this.root === null && own.every((turn) => this[turn] === Actor.prototype[turn]);
    return this;
  }
  override init(): void {
    this.loadBaseData();
    this.createAITree();
  }

  // ——— for subclasses

  /** Reads place, size and type from the map or the tables. */
  loadBaseData(): void {}
  /** Builds the behaviour tree in `root`. Most things have none. */
  createAITree(): void {}
  /** Makes the picture. Called when the actor first comes near the screen. */
  loadRes(): void {
    this.setResNode(new ActorResNode(this));
  }
  /**
   * Outline of a thing that people walk round, such as a greenhouse. They can still go in by its door.
   * @piece street
   */
  get corners(): readonly Point[] {
    return [];
  }
  /** Whether this is a house, not a person. */
  get isHouse(): boolean {
    return this.interactiveName.startsWith('Building');
  }
  /** Whether this is a thing that lies on the ground until the player picks it up. */
  get bLies(): boolean {
    return false;
  }
  /** Whether this point is on the visible actor, for taps. */
  isSeenAt(point: Readonly<Point>): boolean {
    return contains(this.entry._rect, point);
  }
  /** Called when the player is far away, perhaps after a jump: updates the actor once more, so that it can react. */
  leaveBehind(): void {
    if (this.bLively) this.updateLazy();
  }
  /**
   * Part of the road that an actor covers, such as a waiting car, so that traffic drives round it.
   * @piece street
   */
  get onRoad(): Rect | null {
    return null;
  }
  /** The offence here, at this moment, to which a guard on patrol is called. */
  get offence(): Offence | null {
    return null;
  }
  /** Whether the actor leaves no room to stand at this point. */
  stopsAt({ x, y }: Point): boolean {
    const { x: left, y: foot, width, height } = this.runTimeRect;
    return x >= left - SHOULDERS && x <= left + width + SHOULDERS && y >= foot - SHOULDERS && y <= foot + height + SHOULDERS;
  }
  /** Called when a tap on the ground has led the player here. */
  whenSentTo(): void {}
  /** Called a few times a second, on the screen or near it. */
  updateLazy(): void {
    if (this.entry._active) this.updateInSight();
  }
  /** Called a few times a second while the actor is on the screen, and at once when it comes there. */
  updateInSight(): void {}
  /** Whether the actor has anything to do out of sight. */
  get bLively(): boolean {
    return this.bGlobalUpdate || this.updateLazy !== Actor.prototype.updateLazy;
  }
  /** Sets the drawing order by the actor's feet: actors lower on the map are in front. */
  tryUpdateZIndex(): void {
    this.zIndex = depthOf(this._shape._pos.y);
  }
  destory(): void {
    if (this.entry._destoryed) return;
    this.entry._destoryed = true;
    this.dispose();
    this._resNode?.destroy();
  }

  /** Map units a second. */
  get moveSpeed(): number {
    return 0;
  }
  playMoveAnim(_dt: number): void {}
  playIdleAnim(_dt = 0): void {}
  /** Faces the direction of a step to the side. */
  forward(_dx: number): void {}
  /** Plays a motion. `onEnd` is always called: for an actor out of sight, after half a second. */
  playAnim(_name: string, _track = 0, _bLoop = false, onEnd?: () => void): void {
    if (onEnd) theWorld.current?.after(0.5, onEnd);
  }
  /** Finishes at once what the actor is doing. */
  finishMotion(): void {}

  /** Lets the actor speak to the player and offer its options, as after a tap on its title. */
  startInteractive(): void {
    theWorld.current?.startInteractive(this);
  }
  /** Shows the actor's title and options while the player is near. */
  showGenerallInteractiveTitle(): void {
    theWorld.current?.showNpcTitle(this);
  }
  showSpecialInteractiveTitle(title: SpecialTitle): void {
    theWorld.current?.showNpcTitle(this, title);
  }
  hideInteractiveTitle(): void {
    theWorld.current?.hideNpcTitle(this);
  }
  /** Shows words over the actor's head, unless `bBanBubble` is set. */
  playBubble(text: string, style = 'normal', options: BubbleOptions = {}): void {
    const world = theWorld.current;
    if (!this.bBanBubble && world?.bGameMode) world.showBubble(this, text, style, options);
    else if (options.onEnd) world?.after(options.seconds ?? 2, options.onEnd);
  }

  // ——— updates

  tryUpdate(time: number, slice: number, sliceCount: number): boolean {
    const { entry } = this;
    const dt = Math.min(engine.bWatched ? LONGEST_FRAME : LONGEST_UNWATCHED_STEP, time - entry.lastUpdateTime);
    entry.lastUpdateTime = time;
    entry.lastLazyTime = time;
    if (!this.acting) this.update(dt);
    if (isLazyTurn(entry, time, slice, sliceCount)) this.updateLazy();
    if (entry._bNeedUpdateRect_) this.tryUpdateZIndex();
    return entry._bNeedUpdateRect_;
  }

  tryUpdateLazy(time: number, slice: number, sliceCount: number): boolean {
    const { entry } = this;
    if (!isLazyTurn(entry, time, slice, sliceCount)) return false;
    if (this.bGlobalUpdate) {
      const dt = Math.min(engine.bWatched ? LONGEST_LAZY_STEP : LONGEST_UNWATCHED_STEP, time - entry.lastLazyTime);
      entry.lastLazyTime = time;
      entry.lastUpdateTime = time;
      if (!this.acting) this.update(dt);
    }
    this.updateLazy();
    return entry._bNeedUpdateRect_;
  }

  // ——— place in the quadtree

  get quadTreeNode(): QuadTreeActors<Actor> | null {
    return this.entry.node;
  }
  set quadTreeNode(node: QuadTreeActors<Actor> | null) {
    this.entry.node = node;
    this._shape.bMoved = false;
  }
  get rect(): Rect {
    return this.entry._rect;
  }
  get runTimeRect(): Rect {
    const { entry, _shape: shape } = this;
    const { _rect: rect } = entry;
    if (entry._bNeedUpdateRect_) {
      entry._bNeedUpdateRect_ = false;
      const width = shape._size.width * Math.abs(shape._scaleX);
      const height = shape._size.height * Math.abs(shape._scaleY);
      const x = shape._pos.x - width * shape._anchor.x;
      const y = shape._pos.y - height * shape._anchor.y;
      if (x === rect.x && y === rect.y && width === rect.width && height === rect.height) return rect;
      entry.node?.noteMove(rect, { x, y, width, height });
      rect.x = x;
      rect.y = y;
      rect.width = width;
      rect.height = height;
      shape.bMoved = true;
    }
    return rect;
  }
  isRectChanged(): boolean {
    void this.runTimeRect;
    return this._shape.bMoved;
  }
  isVailed(): boolean {
    return !this.entry._destoryed;
  }
  get destroyed(): boolean {
    return this.entry._destoryed;
  }

  // ——— picture

  tryLoadRes(): void {
    if (this.entry._destoryed) return;
    this._resNode?.preloadPicture();
    if (this.bLoadingRes) return;
    this.bLoadingRes = true;
    this.loadRes();
  }
  get resNode(): ActorResNode | null {
    return this._resNode;
  }
  /** `bKeepResShape`: the picture has its own size and anchor. */
  setResNode(resNode: ActorResNode, bKeepResShape = true): void {
    this._resNode = resNode;
    this.syncAttri2ResNode(bKeepResShape);
  }
  /** Drops the picture, which is made again when the actor comes near the screen. */
  protected dropResNode(): void {
    this._resNode?.destroy();
    this._resNode = null;
    this.bLoadingRes = false;
  }
  isResLoaded(): boolean {
    return this._resNode?.isLoaded() ?? false;
  }
  /** Lets the world attach or detach the picture, after all turns of this frame. */
  setAddOrRemoveRes(): void {
    theWorld.current?.handleRes(this);
  }
  syncAttri2ResNode(bKeepResShape = true): void {
    const node = this._resNode;
    if (!node) return;
    this.tryUpdateZIndex();
    node.setPosition(this._shape._pos.x, this._shape._pos.y);
    node.scaleX = this._shape._scaleX;
    node.scaleY = this._shape._scaleY;
    node.opacity = this._shape._opacity;
    node.zIndex = this._shape._zIndex;
    if (!bKeepResShape) {
      node.setAnchorPoint(this._shape._anchor.x, this._shape._anchor.y);
      node.setContentSize(this._shape._size.width, this._shape._size.height);
    }
    this.refreshActive();
  }
  refreshActive(): void {
    if (this._resNode) this._resNode.active = this.entry._active && this._shape._extraActive;
  }

  // ——— attributes; the picture follows at once

  get x(): number {
    return this._shape._pos.x;
  }
  set x(x: number) {
    if (this._shape._pos.x === x) return;
    this._shape._pos.x = x;
    this.entry._bNeedUpdateRect_ = true;
    if (this._resNode) this._resNode.x = x;
  }
  get y(): number {
    return this._shape._pos.y;
  }
  set y(y: number) {
    if (this._shape._pos.y === y) return;
    this._shape._pos.y = y;
    this.entry._bNeedUpdateRect_ = true;
    if (this._resNode) this._resNode.y = y;
  }
  get position(): Readonly<Point> {
    return this._shape._pos;
  }
  /** Moves the actor at once, also in its tree, for code that searches there before the next turn. */
  setPosition(x: number, y: number): void {
    this.x = x;
    this.y = y;
    this.tryUpdateZIndex();
    const { node } = this.entry;
    node?.remap(this, node.objects.indexOf(this));
  }
  get width(): number {
    return this._shape._size.width;
  }
  set width(width: number) {
    this.setContentSize(width, this._shape._size.height);
  }
  get height(): number {
    return this._shape._size.height;
  }
  set height(height: number) {
    this.setContentSize(this._shape._size.width, height);
  }
  setContentSize(width: number, height: number): void {
    this._shape._size.width = width;
    this._shape._size.height = height;
    this.entry._bNeedUpdateRect_ = true;
    this._resNode?.setContentSize(width, height);
  }
  get anchorX(): number {
    return this._shape._anchor.x;
  }
  set anchorX(anchor: number) {
    this.setAnchorPoint(anchor, this._shape._anchor.y);
  }
  get anchorY(): number {
    return this._shape._anchor.y;
  }
  set anchorY(anchor: number) {
    this.setAnchorPoint(this._shape._anchor.x, anchor);
  }
  setAnchorPoint(x: number, y: number): void {
    this._shape._anchor.x = x;
    this._shape._anchor.y = y;
    this.entry._bNeedUpdateRect_ = true;
    this._resNode?.setAnchorPoint(x, y);
  }
  get scaleX(): number {
    return this._shape._scaleX;
  }
  set scaleX(scale: number) {
    this._shape._scaleX = scale;
    this.entry._bNeedUpdateRect_ = true;
    if (this._resNode) this._resNode.scaleX = scale;
  }
  get scaleY(): number {
    return this._shape._scaleY;
  }
  set scaleY(scale: number) {
    this._shape._scaleY = scale;
    this.entry._bNeedUpdateRect_ = true;
    if (this._resNode) this._resNode.scaleY = scale;
  }
  get scale(): number {
    return this._shape._scaleX;
  }
  set scale(scale: number) {
    this.scaleX = scale;
    this.scaleY = scale;
  }
  /** 0 to 255. At 0 the actor's title is hidden, too. */
  get opacity(): number {
    return this._shape._opacity;
  }
  set opacity(opacity: number) {
    this._shape._opacity = Math.max(0, Math.min(255, opacity));
    if (this._resNode) this._resNode.opacity = this._shape._opacity;
  }
  get zIndex(): number {
    return this._shape._zIndex;
  }
  set zIndex(zIndex: number) {
    this._shape._zIndex = zIndex;
    if (this._resNode) this._resNode.zIndex = zIndex;
  }
  /** Whether the actor is on the screen. Only the world sets this. */
  get active(): boolean {
    return this.entry._active;
  }
  set active(active: boolean) {
    if (this.entry._active === active) return;
    this.entry._active = active;
    if (active) {
      this.entry.lazyTurn = NEVER;
      this.tryLoadRes();
    }
    this.refreshActive();
  }
  /** The actor's own switch: while it is off, the actor is invisible and blocks nobody. */
  get extraActive(): boolean {
    return this._shape._extraActive;
  }
  set extraActive(active: boolean) {
    if (this._shape._extraActive === active) return;
    this._shape._extraActive = active;
    this.refreshActive();
  }
}

/** Whether the actor's lazy turn is due. Each actor has its own moment in the cycle, and doesn't lose its turn if a slow frame skips that moment. */
function isLazyTurn(entry: Entry<Actor>, time: number, _slice: number, sliceCount: number): boolean {
  const turn = Math.floor(time / LAZY_CYCLE - (entry.uuid % sliceCount) / sliceCount);
  if (turn === entry.lazyTurn) return false;
  entry.lazyTurn = turn;
  return true;
}

/** Returns the drawing order for a height on the map. The map is 11,000 high, so there are five steps to a unit. */
export const depthOf = (y: number): number => Math.max(MIN_Z + 2, Math.min(MAX_Z - 2, Math.round(-y * 5)));
