import { cfg } from '@/cfg';
import { boundsOf, type Point, type Rect } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { tween } from '@/engine/tween';
import { picture, show } from '@/kit/build';
import { SFSM } from '@/zvframework/SFSM';
import { Tools } from '@/zvframework/Tools';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import type { SortingBelt } from '../views/SortingBelt';
import { isOutside } from './belt';
import type { DiversionTrack } from './DiversionTrack';

const ST_TIP_STAGE = 1;
const ST_TRACK = 2;
const ST_SUCCESS = 4;
const ST_ERROR = 5;
const ST_DAMAGE = 6;

const ABOVE_TRACKS = 100;
/** Height of the number above the first parcel. */
const TAG = 40;

/** A former place of the first parcel, and the track on which it was. */
interface Sample {
  pos: Point;
  angle: number;
  track: DiversionTrack | null;
}

/** A row of parcels that runs like a train: the first one finds the way, and the others follow. */
export class DiversionGoods {
  readonly unitDistance: number;
  readonly width: number;
  readonly height: number;
  readonly goodsItems: Node[] = [];
  targetTipNode: Node | null = null;
  /** A raised hand beside the number, shown while the parcels wait. */
  private readonly waitSign = picture('icon/raised-hand', { width: 26, height: 26 });
  /** 1 to the right, −1 to the left. */
  moveDir: 1 | -1 = 1;
  curLineIndex = 0;
  headTrack: DiversionTrack | null = null;
  /** Former places of the first parcel, the newest first, as far back as the last parcel. */
  private moveHeadPoints: Sample[] = [];
  rect: Rect = { x: 0, y: 0, width: 0, height: 0 };
  bPause = false;
  endSiteIndex = 0;
  private collisionItem: Node | null = null;
  private readonly FSM = new SFSM();
  private readonly damageIcon: string;

  constructor(
    readonly itemId: number,
    readonly amount: number,
    readonly exitIndex: number,
    readonly targetIndex: number,
    readonly moveSpeed: number,
    private readonly panel: SortingBelt,
  ) {
    const { distance, width, height, damageIcon } = cfg.get_diversion_goods_db(itemId)!;
    this.unitDistance = distance;
    this.width = width;
    this.height = height;
    this.damageIcon = damageIcon;
    this.FSM.rgState(ST_TIP_STAGE, this.inTipStage, null, null, this);
    this.FSM.rgState(ST_TRACK, this.inTrack, this.exeTrack, null, this);
    this.FSM.rgState(ST_SUCCESS, this.inSuccess, null, null, this);
    this.FSM.rgState(ST_ERROR, this.inError, null, null, this);
    this.FSM.rgState(ST_DAMAGE, this.inDamage, null, null, this);
    this.FSM.setNextState(ST_TIP_STAGE);
    // So that the parcels take up their door from the first moment.
    this.tryUpdate(0);
  }

  get Head(): Node {
    return this.goodsItems[0]!;
  }
  get Trial(): Node {
    return this.goodsItems.at(-1)!;
  }
  /** Whether the parcels were hit. They then break no others. */
  get bDamage(): boolean {
    return this.FSM.getNextState() === ST_DAMAGE;
  }
  get isRuning(): boolean {
    return this.FSM.getCurState() === ST_TRACK;
  }
  getUsingExitIndex(): number {
    return this.panel.getInsideSiteIndex(this.rect);
  }

  tryUpdate(dt: number): void {
    this.FSM.update(dt);
    if (!this.targetTipNode?.isValid) return;
    const { x, y } = this.Head;
    this.targetTipNode.setPosition(x, y + TAG);
    this.targetTipNode.active = !isOutside(x);
    const [w, h] = [this.width / 2, this.height / 2];
    this.rect = boundsOf(
      this.goodsItems.flatMap((item) => [
        { x: item.x - w, y: item.y - h },
        { x: item.x + w, y: item.y + h },
      ]),
    );
  }

  /** Stops the parcels so that others can pass, or lets them go on. */
  pause(): void {
    this.bPause = !this.bPause;
    this.waitSign.active = this.bPause;
  }

  // ——— signal at the door

  private inTipStage(): void {
    this.panel.showGoodsOutTip(this.exitIndex, () => this.FSM.setNextState(ST_TRACK));
    const start = this.panel.getExitPos(this.exitIndex);
    this.moveDir = start.x < 0 ? 1 : -1;
    const { icon } = cfg.get_diversion_goods_db(this.itemId)!;
    for (let i = 0; i < this.amount; i++) {
      const item = picture(icon, { width: this.width, height: this.height });
      item.position = start;
      item.scaleX = this.moveDir;
      registerTouchHandler(item, (touch) => this.panel.onTouchGoods(this, touch));
      // The first parcel lies on top of those behind it.
      this.panel.goodsRoot.addChild(item, ABOVE_TRACKS + this.amount - i);
      this.goodsItems.push(item);
    }
    this.targetTipNode = this.panel.goodsTargetNode(this.targetIndex);
    this.targetTipNode.addChild(this.waitSign).setPosition(26, 10);
    this.waitSign.active = false;
  }

  // ——— on the way

  private inTrack(): void {
    this.headTrack = null;
    this.curLineIndex = this.exitIndex;
  }

  private exeTrack(dt: number): void {
    if (this.bPause) return;
    this.moveHead(dt);
    this.moveHeadPoints.unshift({ pos: this.Head.position, angle: this.Head.angle, track: this.headTrack });
    this.moveFollowers();
    for (const item of this.goodsItems) item.active = !isOutside(item.x);
    const arrived = this.panel.getArrivedSiteIndex(this.Trial, this.moveDir);
    if (arrived) {
      this.endSiteIndex = arrived;
      this.FSM.setNextState(arrived === this.targetIndex ? ST_SUCCESS : ST_ERROR);
    }
    const collision = this.panel.checkCollision(this);
    if (!collision) return;
    this.damage(collision.selfItem);
    collision.goods.damage(collision.otherItem);
  }

  private moveHead(dt: number): void {
    const { Head: head } = this;
    if (!this.headTrack) {
      head.x += dt * this.moveSpeed * this.moveDir;
      this.headTrack = this.panel.getCanUseTrack(this.curLineIndex, this.moveDir, head.x);
      this.headTrack?.hideCloseButton();
    } else if (this.headTrack.moveWithTrack(head, this.moveSpeed, dt)) {
      const { toIndex } = this.headTrack;
      this.curLineIndex = toIndex >= 4 ? toIndex - 3 : toIndex + 3;
      this.headTrack = null;
    }
  }

  /** Puts each parcel on the way that the first one has gone. A track disappears when the last parcel has left it. */
  private moveFollowers(): void {
    const { moveHeadPoints: way, unitDistance } = this;
    let next = 1;
    let missing = unitDistance;
    for (let i = 0; i + 1 < way.length; i++) {
      const [newer, older] = [way[i]!, way[i + 1]!];
      const length = Tools.pDistance(newer.pos, older.pos);
      let gone = 0;
      while (length - gone >= missing && next < this.amount) {
        gone += missing;
        missing = unitDistance;
        const part = gone / length;
        const item = this.goodsItems[next++]!;
        item.setPosition(newer.pos.x + part * (older.pos.x - newer.pos.x), newer.pos.y + part * (older.pos.y - newer.pos.y));
        item.angle = Tools.lerpAngle(newer.angle, older.angle, part);
      }
      missing -= length - gone;
      if (next < this.amount) continue;
      for (const { track } of way.splice(i + 2)) if (track !== older.track) track?.destroy();
      return;
    }
  }

  // ——— arrival and damage

  private inSuccess(): void {
    this.panel.finishOne(this.panel.getSitePosition(this.endSiteIndex), this.endSiteIndex <= 3 ? 100 : -100);
    this.leave();
  }
  private inError(): void {
    this.panel.errorOne(this.panel.getSitePosition(this.endSiteIndex));
    this.leave();
  }
  private leave(): void {
    this.panel.removeGoods(this);
    this.destory();
  }

  damage(item: Node): void {
    this.collisionItem = item;
    this.FSM.setNextState(ST_DAMAGE);
  }
  private inDamage(): void {
    this.panel.damageOne(this.Head.position, this.damageIcon);
    this.panel.removeGoods(this);
    show(this.collisionItem!.getComponent(Sprite)!, this.damageIcon);
    for (const item of this.goodsItems) {
      const fading = tween(item).delay(0.5).to(0.5, { opacity: 0 });
      if (item === this.Trial) fading.call(() => this.destory());
      fading.start();
    }
  }

  destory(): void {
    for (const item of this.goodsItems) item.destroy();
    for (const { track } of this.moveHeadPoints) track?.destroy();
    this.headTrack?.destroy();
    this.targetTipNode?.destroy();
  }
}
