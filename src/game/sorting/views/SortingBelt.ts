import { GUIDE } from '@/cfgIds';
import { contains, overlaps, type Point, type Rect } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import type { Touch } from '@/engine/touch';
import { stopTweens, type Tween, tween } from '@/engine/tween';
import { picture, words } from '@/kit/build';
import { ScleableButton } from '@/zvframework/component/ScleableButton';
import { game } from '@/zvframework/game';
import { SFSM } from '@/zvframework/SFSM';
import { Tools } from '@/zvframework/Tools';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import { dialog } from '@/zvframework/view/view';
import { DOOR, doorAt, EXITS, LANES, laneOf, laneY, nearestLane, stepAt } from '../belt/belt';
import type { DiversionGoods } from '../belt/DiversionGoods';
import { DiversionTrack } from '../belt/DiversionTrack';
import type prefab from './vDiversionDialog.prefab';

/** `zIndex` of the doors, above the parcels. */
const DOOR_Z = 200;
/** Speed of the belts while the player draws, and the seconds in which it changes. */
const SLOW = 0.3;
const TURN = 0.3;
/** Within this distance of a door, parcels on their way to it can't turn off any more. */
const NEAR_DOOR = 400;
/** Greatest distance from the middle at which a drag begins or ends, and the greatest and least lean of a track for its height. */
const MARGIN = 340;
const FLATTEST = 1.85;
const STEEPEST = 0.16;
/** Distance from the first parcel to the bend of a track that is drawn from it, so that the parcel hasn't passed it when the finger is lifted. */
const NOSE = 70;
/** A new track replaces one that begins within this distance, unless parcels are on it. */
const SAME_PLACE = 70;

export interface Collision {
  goods: DiversionGoods;
  selfItem: Node;
  otherItem: Node;
}

const clamp = (value: number, most: number): number => Math.max(-most, Math.min(most, value));

/** Three belts with a door at each end, the parcels on them, and the tracks that the player lays. */
export abstract class SortingBelt extends dialog<typeof prefab>() {
  readonly FSM = new SFSM();
  allGoods: DiversionGoods[] = [];
  readonly createdTracks = new Set<DiversionTrack>();
  private showingTracks: DiversionTrack[] = [];
  private touchTracks: Node[] = [];
  private exitRects: { inside: Rect; near: Rect }[] = [];
  private stroke: { lane: number; from: Point; goods: DiversionGoods | null } | null = null;
  /** The pale track of a lesson. It is laid whichever way the player draws between its lanes. */
  private lessonTrack: readonly [from: Point, to: Point] | null = null;
  private readonly blinking = new Map<number, Tween<Node>>();

  protected abstract isRuning(): boolean;
  abstract finishOne(at: Point, offset: number): void;
  abstract errorOne(at: Point): void;
  abstract damageOne(at: Point, damageIcon: string): void;

  override onResourceLoaded(): void {
    this.touchTracks = [this.nodeTrack1, this.nodeTrack2, this.nodeTrack3];
    for (const exit of EXITS) this[`nodeExit${exit}`].zIndex = DOOR_Z;
    this.nodeSnail.zIndex = DOOR_Z + 2;
  }
  get goodsRoot(): Node {
    return this.nodeGoodsRoot;
  }

  // ——— drawing tracks

  protected registerTouch(): void {
    registerTouchHandler(this.goodsRoot, (touch) => this.onStroke(touch));
  }
  private mayDraw(): boolean {
    const { mgrGuide } = game;
    const watches = mgrGuide.isStepGuiding(GUIDE.sorting, 0) || mgrGuide.isStepGuiding(GUIDE.sorting, 2) || mgrGuide.isStepWaiting(GUIDE.sorting, 2);
    return this.isRuning() && !watches;
  }
  /** A tap on a group stops it or lets it go on. A drag that begins on it lays a track just in front of it. */
  onTouchGoods(goods: DiversionGoods, touch: Touch): void {
    if (touch.isClick()) goods.pause();
    this.onStroke(touch, goods.isRuning && !goods.headTrack ? goods : null);
  }
  private onStroke(touch: Touch, goods: DiversionGoods | null = null): void {
    const point = this.goodsRoot.toLocal(touch.getLocation());
    if (touch.bBegin) {
      const lane = goods ? nearestLane(goods.Head.y) : this.touchTracks.findIndex((node) => contains(node.worldBounds, touch.getLocation())) + 1;
      this.stroke = lane && this.mayDraw() ? { lane, from: { x: clamp(point.x, MARGIN), y: laneY(lane) }, goods } : null;
      if (this.stroke && !game.mgrGuide.isGuiding()) this.setPace(SLOW);
    }
    if (!this.stroke) return;
    const { lane, from, goods: drawnFrom } = this.stroke;
    if (drawnFrom) from.x = clamp(drawnFrom.Head.x + drawnFrom.moveDir * NOSE, MARGIN);
    const target = this.forcastTrack(lane, point);
    this.clearShowingTracks();
    this.nodeSnail.active = touch.bBegin || touch.bMove;
    this.nodeSnail.setPosition(point.x - 46, point.y + 46);
    if (touch.bBegin) return;
    // A tap on a belt draws nothing.
    const drawn = target > 0 && !touch.isClick();
    const [start, end] = this.lessonTrack ?? [from, this.endOf(lane, from, point.x, target)];
    if (drawn) this.createTrackFromTo(start, end, touch.bMove);
    if (touch.bMove) return;
    this.endStroke();
    if (drawn) this.endLesson();
    else if (this.lessonTrack) this.createTrackFromTo(start, end, true);
  }
  protected teachTrack(from: Point, to: Point): void {
    this.lessonTrack = [from, to];
    this.createTrackFromTo(from, to, true);
  }
  private endLesson(): void {
    this.lessonTrack = null;
    game.mgrGuide.trySendMsg('diversionDrawTrack');
  }
  private endStroke(): void {
    this.stroke = null;
    this.clearShowingTracks();
    this.nodeSnail.active = false;
    this.setPace(1);
  }
  protected setPace(timeScale: number): void {
    stopTweens(this.FSM);
    tween(this.FSM).to(TURN, { timeScale }).start();
  }

  /** Returns the lane under the finger, or the next one that it has crossed; 0 while it is still on the first. */
  forcastTrack(start: number, point: Point): number {
    const under = this.touchTracks.findIndex((node, i) => i + 1 !== start && contains(node.worldBounds, this.goodsRoot.toWorld(point)));
    if (under >= 0) return under + 1;
    const down = LANES.find((lane) => lane > start && laneY(lane) < point.y && point.y < laneY(start));
    const up = [...LANES].reverse().find((lane) => lane < start && laneY(lane) > point.y && point.y > laneY(start));
    return down ?? up ?? 0;
  }
  /** Returns the end of the track. A vertical line is bent in the direction of the lane, because parcels can't turn on the spot. */
  private endOf(lane: number, from: Point, x: number, target: number): Point {
    const height = Math.abs(laneY(target) - from.y);
    const wanted = clamp(x, MARGIN) - from.x;
    const side = Math.abs(wanted) < STEEPEST * height ? this.flow(lane, from.x) : Math.sign(wanted);
    const lean = Math.max(STEEPEST * height, Math.min(FLATTEST * height, Math.abs(wanted)));
    return { x: from.x + side * lean, y: laneY(target) };
  }
  /** Returns the direction of the nearest group on a lane that hasn't passed this place yet. */
  private flow(lane: number, x: number): 1 | -1 {
    const coming = this.allGoods
      .filter(({ Head, moveDir }) => nearestLane(Head.y) === lane && (x - Head.x) * moveDir > 0)
      .sort((a, b) => Math.abs(a.Head.x - x) - Math.abs(b.Head.x - x));
    return coming[0]?.moveDir ?? 1;
  }

  createTrackFromTo(from: Point, to: Point, bShow: boolean): void {
    const track = new DiversionTrack(from, to, bShow, this);
    if (bShow) {
      this.showingTracks.push(track);
      return;
    }
    for (const old of this.createdTracks)
      if (!old.bTaken && old.fromIndex === track.fromIndex && Math.abs(old.p2.x - from.x) < SAME_PLACE) old.destroy();
    this.createdTracks.add(track);
  }
  clearShowingTracks(): void {
    for (const track of this.showingTracks) track.destroy();
    this.showingTracks = [];
  }
  removeTrack(track: DiversionTrack): void {
    this.createdTracks.delete(track);
  }

  // ——— parts of a track

  getTrackIndex(dx: number, y: number): number {
    return nearestLane(y) + (dx > 0 ? 3 : 0);
  }
  getTrackNodes(from: Point, to: Point): [Node, Node, Node] {
    const right = to.x > from.x;
    const [near, far] = to.y > from.y ? (['Top', 'Bottom'] as const) : (['Bottom', 'Top'] as const);
    const piece = (name: string) => picture(`game/sorting/track${name}`);
    return [
      piece(`${right ? 'Right' : 'Left'}${near}`),
      piece(`Vertical${Math.abs(nearestLane(to.y) - nearestLane(from.y))}`),
      piece(`${right ? 'Left' : 'Right'}${far}`),
    ];
  }
  trackCloseNode(onClick: () => void): Node {
    const node = picture('2d/ui/kit/close');
    node.addComponent(ScleableButton).registerOnTouchCallback(() => onClick());
    return node;
  }
  get trackDirNode(): Node {
    return picture('game/sorting/arrow');
  }
  /** Returns a tag with the number of the door to which a group has to go. */
  goodsTargetNode(targetIndex: number): Node {
    const lane = laneOf(targetIndex);
    const tag = picture(`game/sorting/tag${lane}`);
    tag.addChild(words(String(lane), 'number', { size: 22, color: 0xffffff }).node).setPosition(0, 5);
    return this.goodsRoot.addChild(tag, DOOR_Z + 1);
  }

  // ——— doors

  getExitPos(exit: number): Point {
    return stepAt(exit);
  }
  getSitePosition(exit: number): Point {
    return doorAt(exit);
  }
  private initExitRect(): void {
    this.exitRects = EXITS.map((exit) => {
      const { x, y, width, height } = this[`nodeExit${exit}`];
      const inside = { x: x - width / 2, y: y - height / 2, width, height };
      return { inside, near: { ...inside, x: inside.x - NEAR_DOOR, width: width + 2 * NEAR_DOOR } };
    });
  }
  getInsideSiteIndex(rect: Rect): number {
    if (this.exitRects.length === 0) this.initExitRect();
    return this.exitRects.findIndex(({ inside }) => overlaps(inside, rect)) + 1;
  }
  /** Whether parcels are in this door, or on their way to it. */
  isExitIsBeUsing(exit: number): boolean {
    if (this.exitRects.length === 0) this.initExitRect();
    const { inside, near } = this.exitRects[exit - 1]!;
    const towards = exit <= 3 ? -1 : 1;
    return this.allGoods.some(({ rect, moveDir }) => overlaps(inside, rect) || (moveDir === towards && overlaps(near, rect)));
  }
  getArrivedSiteIndex(tail: Node, dir: number): number {
    return tail.x * dir < DOOR ? 0 : nearestLane(tail.y) + (dir > 0 ? 3 : 0);
  }

  /** Blinks twice over a door before parcels come out, in the time of the belts. */
  showGoodsOutTip(exit: number, callback: () => void): void {
    if (this.blinking.has(exit)) {
      console.log('正在提示..');
      return;
    }
    const light = this[`nodeLightExit${exit as 1}`];
    light.opacity = 0;
    light.active = true;
    const done = () => {
      light.active = false;
      this.blinking.delete(exit);
      callback();
    };
    const blink = tween(light).to(0.3, { opacity: 255 }).to(0.3, { opacity: 0 }).to(0.3, { opacity: 255 }).to(0.3, { opacity: 0 }).call(done);
    this.blinking.set(exit, blink);
  }

  // ——— moving parcels

  protected moveAll(dt: number): void {
    for (const blink of [...this.blinking.values()]) blink.advance(dt);
    for (const goods of [...this.allGoods]) goods.tryUpdate(dt);
  }
  getCanUseTrack(index: number, dir: number, x: number): DiversionTrack | null {
    for (const track of this.createdTracks) if (!track.bTaken && track.fromIndex === index && track.isNear(dir, x)) return track;
    return null;
  }
  checkCollision(goods: DiversionGoods): Collision | null {
    let found: Collision | null = null;
    const reach = goods.width ** 2 / 2;
    for (const other of this.allGoods) {
      if (other === goods || other.bDamage || !overlaps(other.rect, goods.rect)) continue;
      for (const otherItem of other.goodsItems)
        for (const selfItem of goods.goodsItems)
          if (Tools.distanceSQ(selfItem.x, selfItem.y, otherItem.x, otherItem.y) < reach) found = { goods: other, selfItem, otherItem };
    }
    return found;
  }
  removeGoods(goods: DiversionGoods): void {
    this.allGoods = this.allGoods.filter((other) => other !== goods);
    // The touch began on a parcel that is gone, so its end will not be reported.
    if (this.stroke?.goods === goods) this.endStroke();
  }
}
