import { overlaps, type Rect } from '@/engine/geometry';

/**
 * Data of an actor that is read several times in each frame. It has the same layout for all actors: reading hundreds of different classes would take
 * many times as long.
 */
export class Entry<T extends TreeActor<T>> {
  /** The rectangle by which the actor is filed and found. */
  readonly _rect: Rect = { x: 0, y: 0, width: 0, height: 0 };
  /** The node in which the actor is filed. */
  node: QuadTreeActors<T> | null = null;
  _active = false;
  _destoryed = false;
  /** Whether the actor only stands there: until it is moved, it needs no turns. */
  bStill = false;
  /** Whether the rectangle has to be calculated again. */
  _bNeedUpdateRect_ = true;
  /** Times at which the actor was last updated, and last updated out of sight. */
  lastUpdateTime = 0;
  lastLazyTime = 0;
  lazyTurn = Number.NaN;

  constructor(
    readonly actor: T,
    readonly uuid: number,
  ) {}
}

/** The part of an actor that the tree needs. */
export interface TreeActor<T extends TreeActor<T>> {
  readonly entry: Entry<T>;
  active: boolean;
  /** Whether the actor is updated wherever it is. Such an actor stays at the root. */
  readonly bGlobalUpdate: boolean;
  /** The rectangle, after updating it. */
  readonly runTimeRect: Rect;
  /** Set each time the tree has filed the actor. `isRectChanged` then tells about changes since that moment. */
  quadTreeNode: QuadTreeActors<T> | null;
  isRectChanged(): boolean;
  tryLoadRes(): void;
  /** `tryUpdate` and `tryUpdateLazy` return whether the actor may have moved. */
  tryUpdate(time: number, slice: number, sliceCount: number): boolean;
  tryUpdateLazy(time: number, slice: number, sliceCount: number): boolean;
  tryUpdateZIndex(): void;
}

/** The world in which the actors live. The tree tells it which actors are gone, and counts in it how many were updated. */
export interface TreeWorld<T> {
  removeActor(actor: T): void;
  upCount: number;
  upLazyCount: number;
}

/** More actors than this at a leaf split it. */
const MAX_ACTORS = 4;
/** Least size of a node, because actors without a size would split their place for ever. */
const MIN_SIZE = 1;

const holds = (outer: Rect, inner: Rect): boolean =>
  inner.x >= outer.x && inner.y >= outer.y && inner.x + inner.width <= outer.x + outer.width && inner.y + inner.height <= outer.y + outer.height;

/** Kinds of searches: on the screen, a little ahead of it, and round it together with all actors that are updated everywhere. */
type Circle = 'inside' | 'ahead' | 'andGlobal';
/** The result of the last search of a kind. */
interface Found<T extends TreeActor<T>> {
  rect: Rect;
  bGlobal: boolean;
  met: Entry<T>[];
  /** Whether an actor has come, gone or moved since, so that the result may have changed. */
  bOld: boolean;
}

/** A node of the tree in which the map's actors are filed by their place. */
export class QuadTreeActors<T extends TreeActor<T>> {
  readonly root: QuadTreeActors<T>;
  /** Empty for a leaf; else the upper right, upper left, lower left and lower right quarter. */
  children: QuadTreeActors<T>[] = [];
  /** Actors that lie across the children's borders, or all actors of a node without children. */
  readonly objects: T[] = [];
  /** The entries of `objects`, in the same order. */
  private readonly entries: Entry<T>[] = [];
  /** Last results of all searches, at the root. There is no new search while the player rests and nobody comes into sight or leaves it. */
  private readonly found = new Map<Circle, Found<T>>();

  constructor(
    parent: QuadTreeActors<T> | null,
    readonly rect: Rect,
    readonly world: TreeWorld<T>,
  ) {
    this.root = parent?.root ?? this;
  }

  /** Called when the rectangle of an actor changes. */
  noteMove(from: Rect, to: Rect): void {
    for (const circle of this.root.found.values()) circle.bOld ||= circle.bGlobal || overlaps(circle.rect, from) !== overlaps(circle.rect, to);
  }
  private noteChange({ _rect }: Entry<T>): void {
    for (const circle of this.root.found.values()) circle.bOld ||= circle.bGlobal || overlaps(circle.rect, _rect);
  }

  get bLeaf(): boolean {
    return this.children.length === 0;
  }

  insert(actor: T): void {
    const child = this.children[this.getQuadrant(actor.entry._rect, actor)];
    if (child) {
      child.insert(actor);
      return;
    }
    this.objects.push(actor);
    this.entries.push(actor.entry);
    this.noteChange(actor.entry);
    actor.quadTreeNode = this;
    if (this.bLeaf && this.objects.length > MAX_ACTORS && this.rect.width > MIN_SIZE && this.rect.height > MIN_SIZE) this.split();
  }

  split(): void {
    const { x, y } = this.rect;
    const width = this.rect.width / 2;
    const height = this.rect.height / 2;
    const corners = [
      [x + width, y + height],
      [x, y + height],
      [x, y],
      [x + width, y],
    ] as const;
    this.children = corners.map(([left, bottom]) => new QuadTreeActors<T>(this, { x: left, y: bottom, width, height }, this.world));
    for (const [index, actor] of [...this.objects.entries()].reverse()) {
      const child = this.children[this.getQuadrant(actor.entry._rect, actor)];
      if (!child) continue;
      this.takeOut(index);
      child.insert(actor);
    }
  }

  private takeOut(index: number): void {
    this.objects.splice(index, 1);
    this.noteChange(this.entries.splice(index, 1)[0]!);
  }

  /** Returns the index of the child that holds the whole rectangle, or −1. */
  getQuadrant(rect: Rect, actor: T): number {
    if (actor.bGlobalUpdate || this.bLeaf || !holds(this.rect, rect)) return -1;
    const { x: middle, y: horizon } = this.children[0]!.rect;
    const bRight = rect.x >= middle;
    const bLeft = rect.x + rect.width <= middle;
    if (rect.y >= horizon) return bRight ? 0 : bLeft ? 1 : -1;
    if (rect.y + rect.height > horizon) return -1;
    return bLeft ? 2 : bRight ? 3 : -1;
  }

  /** Files an actor again if it has moved. */
  remap(actor: T, index: number): void {
    if (!actor.isRectChanged()) return;
    const rect = actor.runTimeRect;
    const stays = holds(this.rect, rect);
    const child = stays ? this.children[this.getQuadrant(rect, actor)] : this.root;
    if (!child || child === this) {
      actor.quadTreeNode = this;
      return;
    }
    this.takeOut(index);
    child.insert(actor);
  }

  /** Returns false if the actor isn't filed here. */
  removeActor(actor: T): boolean {
    const index = this.objects.indexOf(actor);
    if (index < 0) return false;
    this.takeOut(index);
    actor.quadTreeNode = null;
    this.world.removeActor(actor);
    return true;
  }

  /** Adds the active actors that meet the rectangle. Only actors that the last `inside` search has found can be active. */
  retrieve(rect: Rect, out: T[], filter?: (actor: T) => boolean): void {
    for (const { _rect: own, _active, _destoryed, actor } of this.found.get('inside')?.met ?? [])
      if (_active && !_destoryed && overlaps(own, rect) && (!filter || filter(actor))) out.push(actor);
  }

  tryLoadRes(rect: Rect): void {
    for (const { actor } of this.meet(rect, 'ahead')) actor.tryLoadRes();
  }

  /** Shows the actors on the screen, and updates them in full. */
  tryUpdateDynamic(rect: Rect, _bGameMode: boolean, time: number, slice: number, sliceCount: number, visibleStates: Map<number, boolean>): void {
    for (const entry of this.meet(rect, 'inside')) {
      if (!isHere(entry)) continue;
      const { actor } = entry;
      if (!entry._active) actor.active = true;
      visibleStates.set(entry.uuid, true);
      this.world.upCount++;
      if (entry.bStill && !entry._bNeedUpdateRect_) continue;
      if (actor.tryUpdate(time, slice, sliceCount)) refile(entry);
    }
  }

  /** Updates the hidden actors round the screen, and those that are updated everywhere. */
  tryUpdateLazy(rect: Rect, _bGameMode: boolean, time: number, slice: number, sliceCount: number): void {
    this.updateLazily(this.lazyAround(rect), time, slice, sliceCount);
  }
  /** Returns the actors that `tryUpdateLazy` would update. With `updateLazily` their turns can be spread over several frames. */
  lazyAround(rect: Rect): readonly Entry<T>[] {
    return this.meet(rect, 'andGlobal');
  }
  /** Gives these actors their turns; they may be from any tree. */
  updateLazily(entries: readonly Entry<T>[], time: number, slice: number, sliceCount: number): void {
    for (const entry of entries) {
      if (!isHere(entry) || entry._active) continue;
      this.world.upLazyCount++;
      if (entry.actor.tryUpdateLazy(time, slice, sliceCount)) refile(entry);
    }
  }

  /** Shows what is on the screen and updates nothing. */
  tryUpdateStaticClean(rect: Rect, _bGameMode: boolean, _time: number, _slice: number, _count: number, visibleStates: Map<number, boolean>): void {
    this.show(rect, visibleStates, false);
  }
  /** Shows what is on the screen, and updates its drawing order. */
  tryUpdateStaticZIndex(rect: Rect, _bGameMode: boolean, _time: number, _slice: number, _count: number, visibleStates: Map<number, boolean>): void {
    this.show(rect, visibleStates, true);
  }
  private show(rect: Rect, visibleStates: Map<number, boolean>, bOrder: boolean): void {
    for (const entry of this.meet(rect, 'inside')) {
      if (!isHere(entry)) continue;
      entry.actor.active = true;
      visibleStates.set(entry.uuid, true);
      if (bOrder) entry.actor.tryUpdateZIndex();
    }
  }

  /**
   * Returns all actors that meet the rectangle. The list is made before any turn: actors move, come and go meanwhile, and none may have two turns.
   */
  private meet(rect: Rect, kind: Circle): readonly Entry<T>[] {
    const last = this.found.get(kind);
    if (last && !last.bOld && isSame(last.rect, rect)) return last.met;
    const bGlobal = kind === 'andGlobal';
    let met: Entry<T>[] = [];
    this.collect(rect, bGlobal, met);
    // An unchanged result stays the same array: callers compare it with the last one.
    if (last && last.met.length === met.length && last.met.every((entry, i) => entry === met[i])) met = last.met;
    this.found.set(kind, { rect: { ...rect }, bGlobal, met, bOld: false });
    return met;
  }
  /** `bGlobal`: also adds the actors that are updated everywhere. */
  private collect(rect: Rect, bGlobal: boolean, met: Entry<T>[]): void {
    for (let i = this.objects.length - 1; i >= 0; i--)
      // The quick test of the rectangle comes first: near the root of a busy map most actors lie across borders, far from this rectangle.
      if (overlaps(this.entries[i]!._rect, rect) || (bGlobal && this.objects[i]!.bGlobalUpdate)) met.push(this.entries[i]!);
    // Actors that are updated everywhere are all at the root.
    for (const child of this.children) if (overlaps(child.rect, rect)) child.collect(rect, false, met);
  }
}

const isSame = (a: Rect, b: Rect): boolean => a.x === b.x && a.y === b.y && a.width === b.width && a.height === b.height;

/** Whether the actor still exists: the turn of another actor may have removed it. An actor that has ended is taken out of its tree now. */
function isHere<T extends TreeActor<T>>({ node, _destoryed, actor }: Entry<T>): boolean {
  if (!node) return false;
  if (_destoryed) node.removeActor(actor);
  return !_destoryed;
}

function refile<T extends TreeActor<T>>({ node, actor }: Entry<T>): void {
  const index = node?.objects.indexOf(actor) ?? -1;
  if (node && index >= 0) node.remap(actor, index);
}
