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

/** Moving actors are filed apart from those that stand. */
export const ACTOR_TYPE = { STATIC: 0, DYNAMIC: 1 } as const;
export type ActorType = (typeof ACTOR_TYPE)[keyof typeof ACTOR_TYPE];
/** What `category` of a feedback row may say. */
export const ACTOR_CATEGORY = { LOVE_FOOD: 'LOVE_FOOD' } as const;

/** An offence for the patrol: its kind of task, what 邢队 says about it, and where to go. An offender who walks on is followed. */
export interface Offence {
  kind: 'normal' | 'special';
  says: string;
  at: Readonly<Point>;
}

/** Seconds in which everybody has one lazy turn. */
export const LAZY_CYCLE = 0.33334;
const LONGEST_LAZY_STEP = 1.2;
/** Seconds between two turns of everybody but the player, while nobody looks, and those that such a turn may take. */
export const UNWATCHED = 3;
const LONGEST_UNWATCHED_STEP = 3.3;
const NEVER = Number.NaN;
/** Walkers need so much room to each side. */
const SHOULDERS = 14;

/** Turns that an actor overrides when it does more than stand there. */
const own = ['update', 'updateLazy', 'updateInSight'] as const;

let lastUuid = 0;

/** Where an actor stands and how he looks. Fields of his own are laid out anew for each of hundreds of classes; like his `entry` this is the same for all. */
class Shape {
  readonly _pos: Point = { x: 0, y: 0 };
  readonly _anchor: Point = { x: 0.5, y: 0.5 };
  readonly _size = { width: 10, height: 10 };
  _scaleX = 1;
  _scaleY = 1;
  _opacity = 255;
  _zIndex = 0;
  _extraActive = true;
  /** Whether its rectangle has changed since the tree filed it. */
  bMoved = false;
}

/**
 * Somebody or something on the map: what it is, where it is, what it does. It is no node; the node that shows it is made when it
 * first comes near the screen. Hand a new one to `GameController.ins.addActor`, which calls `begin`.
 */
export class Actor extends BTTree implements TreeActor<Actor> {
  /** Seen by the trees of all actors. */
  static readonly sharedDataBase = new Database();

  readonly uuid = ++lastUuid;
  readonly entry: Entry<Actor> = new Entry<Actor>(this, this.uuid);
  /** Under which talks, tasks and titles know it. */
  interactiveName: string;
  /** What shows it. A subclass may change it until its picture is made. */
  readonly actorResData: ActorRes;
  type: ActorType = ACTOR_TYPE.STATIC;
  /** The actor has its turns also far from the screen. */
  bGlobalUpdate = false;
  /** Kept out of the trees: has its turn in every frame, wherever it is, and is never hidden. */
  bBanQuadTree = false;
  /** Stands in the role's way with its whole rectangle, as long as it is there. Houses need not say so: the map's ways lead round them. */
  bBlocking = false;
  bLoadingRes = false;
  bBanBubble = false;
  /** While he plays a part, it leads him and not his own tree. */
  acting: Acting | null = null;
  /** Stands on its map place at the start; the role stands where it was. */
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

  /** Reads its data and builds its tree; once, after the whole object is there. */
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

  /** Place, size and type, from the map or the tables. */
  loadBaseData(): void {}
  /** Sets `root` and its list; most things do nothing by themselves. */
  createAITree(): void {}
  /** Makes the picture, when it first comes near the screen. */
  loadRes(): void {
    this.setResNode(new ActorResNode(this));
  }
  /**
   * The outline of what blocks the way: who walks by himself goes round it, or in by its door, such as a greenhouse.
   * @piece street
   */
  get corners(): readonly Point[] {
    return [];
  }
  /** It is a house, and nobody. */
  get isHouse(): boolean {
    return this.interactiveName.startsWith('Building');
  }
  /** It lies on the ground until somebody stoops for it. */
  get bLies(): boolean {
    return false;
  }
  /** Whether a finger there is on what one sees of it. */
  isSeenAt(point: Readonly<Point>): boolean {
    return contains(this.entry._rect, point);
  }
  /** Tells the actor that the player is far away, perhaps all at once: it has one more turn, and sees that he is gone. */
  leaveBehind(): void {
    if (this.bLively) this.updateLazy();
  }
  /**
   * What an actor covers of the road, such as a car that waits: those who drive by go round it.
   * @piece street
   */
  get onRoad(): Rect | null {
    return null;
  }
  /** What a guard on patrol is called to because of it, at this moment. */
  get offence(): Offence | null {
    return null;
  }
  /** Whether nobody can stand there while it blocks the way. */
  stopsAt({ x, y }: Point): boolean {
    const { x: left, y: foot, width, height } = this.runTimeRect;
    return x >= left - SHOULDERS && x <= left + width + SHOULDERS && y >= foot - SHOULDERS && y <= foot + height + SHOULDERS;
  }
  /** A tap on the ground has led the player here. */
  whenSentTo(): void {}
  /** A few times a second, in sight or near it. */
  updateLazy(): void {
    if (this.entry._active) this.updateInSight();
  }
  /** A turn that only matters on the screen, each frame and at once when the actor comes there. */
  updateInSight(): void {}
  /** Most things have nothing to do while nobody sees them. */
  get bLively(): boolean {
    return this.bGlobalUpdate || this.updateLazy !== Actor.prototype.updateLazy;
  }
  /** Sorts it by its feet: lower on the map is in front. */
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
  /** Plays a motion. `onEnd` always comes: out of sight any motion takes half a second. */
  playAnim(_name: string, _track = 0, _bLoop = false, onEnd?: () => void): void {
    if (onEnd) theWorld.current?.after(0.5, onEnd);
  }
  /** Whatever he was about to finish is finished now. */
  finishMotion(): void {}

  /** Says its word to the player and offers what can be done here, as after a tap on its title. */
  startInteractive(): void {
    theWorld.current?.startInteractive(this);
  }
  /** Shows its title and what can be done here while the player is near. */
  showGenerallInteractiveTitle(): void {
    theWorld.current?.showNpcTitle(this);
  }
  showSpecialInteractiveTitle(title: SpecialTitle): void {
    theWorld.current?.showNpcTitle(this, title);
  }
  hideInteractiveTitle(): void {
    theWorld.current?.hideNpcTitle(this);
  }
  /** Says something over its head. Nobody is heard while bubbles are banned. */
  playBubble(text: string, style = 'normal', options: BubbleOptions = {}): void {
    const world = theWorld.current;
    if (!this.bBanBubble && world?.bGameMode) world.showBubble(this, text, style, options);
    else if (options.onEnd) world?.after(options.seconds ?? 2, options.onEnd);
  }

  // ——— turns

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

  // ——— where it is filed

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

  // ——— its picture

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
  /** The picture is made anew when the actor comes near the screen again. */
  protected dropResNode(): void {
    this._resNode?.destroy();
    this._resNode = null;
    this.bLoadingRes = false;
  }
  isResLoaded(): boolean {
    return this._resNode?.isLoaded() ?? false;
  }
  /** The world attaches and detaches pictures after everybody had his turn. */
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
  /** Moves it at once, also for code that looks before its next turn. */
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
  /** 0–255; at 0 its title is hidden too. */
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
  /** On the screen: the world says so. */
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
  /** The actor's own switch. Off, it is not shown and blocks nobody, though it is still there. */
  get extraActive(): boolean {
    return this._shape._extraActive;
  }
  set extraActive(active: boolean) {
    if (this._shape._extraActive === active) return;
    this._shape._extraActive = active;
    this.refreshActive();
  }
}

/** Everybody has a slice of his own; at few frames a second a slice that was jumped over still counts. */
function isLazyTurn(entry: Entry<Actor>, time: number, _slice: number, sliceCount: number): boolean {
  const turn = Math.floor(time / LAZY_CYCLE - (entry.uuid % sliceCount) / sliceCount);
  if (turn === entry.lazyTurn) return false;
  entry.lazyTurn = turn;
  return true;
}

/** Drawing order by the foot line: the map is 11,000 high, so a step of order is a fifth of a unit. */
export const depthOf = (y: number): number => Math.max(MIN_Z + 2, Math.min(MAX_Z - 2, Math.round(-y * 5)));
