import { SPINE_DB_ID } from '@/cfgIds';
import { Component } from '@/engine/component';
import { ease } from '@/engine/easing';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import type { Sprite } from '@/engine/sprite';
import type { Touch } from '@/engine/touch';
import { stopTweens, tween } from '@/engine/tween';
import { show } from '@/kit/build';
import { keepPlace } from '@/world/stage/keepPlace';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import type { Spine } from '@/zvframework/Spine';
import { randomOne } from '@/zvframework/tools/random';
import { ExpressGoodsState } from '../kinds';
import type { ExpressGameCtl } from './ExpressGameCtl';
import { pictureOf, placeNumber } from './parts';

interface Grid {
  goodsNode: Node | null;
  /** Id of the customer who has asked for this parcel; 0 for none. */
  connectNpcId: number;
  /** Whether a stranger has taken the parcel of this place home. The next parcel here is kept for the owner of the taken one. */
  bAwaited: boolean;
}

/** Design units between two places, on top of the spacing of the shelves. */
const SPACE = 50;
/** Design units around the middle of a parcel in which a touch means it. */
const TOUCH_RANGE = 25;
/** From the middle of a place down to its number. */
const NUMBER_Y = -28;
const FIRST_ROW = 87;
/** Design units between the shelves and people who stand before them. */
const FRONT_DISTANCE = 40;
/** The shelves warn when at most this many parcels are left. */
const WARN_AT_PARCELS = 3;
/** Parcels lie four to a row on the cart. */
const CART = { size: 0.54, row: 4, x: -42, y: -30, dx: 32, dy: 25, scale: 0.66 };

/** The shelves with one parcel a place, and the cart that fills them up again. */
export class ExpressShelves extends Component {
  spriteShelf!: Sprite;
  nodeGoodsRoot!: Node;
  nodeNumbers!: Node;
  /** The cart with its load. */
  nodeSupplyRoot!: Node;
  nodeTuicheRoot!: Node;
  nodeTuicheGoodsRoot!: Node;
  nodeBtnSupply!: Node;
  nodeWarningSupply!: Node;

  gridInfo: Grid[] = [];
  private gameCtl!: ExpressGameCtl;
  private _goodsTuicheArr: Node[] = [];
  private _spacingX = 0;
  private _spacingY = 0;
  private _bSupplyGoodsing = false;
  private restX = 0;
  private _spineTuiche!: Spine;

  tryStart(gameCtl: ExpressGameCtl): void {
    this.gameCtl = gameCtl;
    this.restX = this.nodeSupplyRoot.x;
    this._spineTuiche = this.nodeTuicheRoot.addChild(game.mgrPool.get('spine', SPINE_DB_ID.ktuiche)!, -1);
    this._spineTuiche.scaleX = -CART.size;
    this._spineTuiche.scaleY = CART.size;
    this.roll(false);
    CustomTween.roke(this.nodeWarningSupply);
    this.nodeWarningSupply.active = false;
    game.mgrExpress.tidyLogistics();
    this.refreshShelvesLv();
    this.fillTuicheGoods();
  }
  tryUpdate(_dt: number): void {}

  // ——— the places

  refreshShelvesLv(bEffect = false): void {
    const { id, columns, spacingX, spacingY, gridMaxCount } = game.mgrExpress.getShelvesDbData();
    this._spacingX = spacingX + SPACE;
    this._spacingY = spacingY + SPACE;
    show(this.spriteShelf, `game/express/shelf${id}`);
    this.nodeNumbers.removeAllChildren();
    for (let grid = 0; grid < gridMaxCount; grid++) {
      const { x, y } = this.placeOf(grid, columns);
      this.nodeNumbers.addChild(placeNumber(game.mgrExpress.getGoodsRowColStr(grid))).setPosition(x, y + NUMBER_Y);
    }
    for (const [grid, stock] of game.mgrExpress.getGoodsStock().entries()) {
      const known = this.gridInfo[grid];
      if (known?.goodsNode) known.goodsNode.position = this.placeOf(grid, columns);
      else
        this.gridInfo[grid] = known ?? {
          goodsNode: stock === ExpressGoodsState.empty ? null : this.newGoods(grid),
          connectNpcId: 0,
          bAwaited: false,
        };
    }
    this.tryRefreshBtnSupply();
    if (bEffect) this.arrive();
  }
  private placeOf(grid: number, columns = game.mgrExpress.getShelvesDbData().columns): Point {
    return { x: this._spacingX * ((grid % columns) - (columns - 1) / 2), y: FIRST_ROW - this._spacingY * Math.floor(grid / columns) };
  }
  /** Returns the picture of the parcel at this place. */
  getGoodsPicture(grid: number): string | undefined {
    const parcel = this.gridInfo[grid]?.goodsNode;
    return parcel ? pictureOf(parcel) : undefined;
  }
  private newGoods(grid: number): Node {
    const node = this.nodeGoodsRoot.addChild(this.gameCtl.getPoolNode('goods'));
    node.position = this.placeOf(grid);
    return node;
  }
  /** Lets new shelves drop into their place. */
  private arrive(): void {
    const { node } = this;
    const { y } = node;
    this.gameCtl.burst(node.toWorld({ x: 0, y: 50 }));
    tween(node)
      .set({ y: y + 100, scaleX: 0.6, scaleY: 0.6 })
      .to(0.3, { scaleX: 1, scaleY: 1 })
      .to(0.15, { y }, ease.sineIn)
      .to(0.2, { scaleY: 0.8 })
      .to(0.2, { scaleY: 1.1 })
      .to(0.1, { scaleY: 1 })
      .start();
  }

  checkClick(touch: Touch): boolean {
    const at = touch.getLocation();
    if (this.nodeBtnSupply.active && this.nodeSupplyRoot.hitTest(at)) {
      this.supply();
      return true;
    }
    const { x, y } = this.nodeGoodsRoot.toLocal(at);
    const grid = this.gridInfo.findIndex(({ goodsNode }, i) => {
      const place = this.placeOf(i);
      return goodsNode !== null && Math.abs(place.x - x) <= TOUCH_RANGE && Math.abs(place.y - y) <= TOUCH_RANGE;
    });
    if (grid < 0) return false;
    this.gameCtl.clickShelves(grid);
    return true;
  }
  /** Shakes a parcel that no customer has asked for. */
  refuse(grid: number): void {
    const goods = this.gridInfo[grid]?.goodsNode;
    if (goods) CustomTween.shake(goods);
  }

  /** Makes a parcel pulse, so that a new player finds it. */
  beckon(grid: number): void {
    const goods = this.gridInfo[grid]?.goodsNode;
    if (goods) CustomTween.scaleForever(goods, 0.3, 0.2);
  }

  // ——— requests

  private grids(is: (grid: Grid) => boolean): number[] {
    return this.gridInfo.flatMap((grid, i) => (is(grid) ? [i] : []));
  }
  /** Returns the places with a parcel that no customer has asked for. */
  getCanUseGrids(): number[] {
    return this.grids(({ goodsNode, connectNpcId, bAwaited }) => goodsNode !== null && connectNpcId === 0 && !bAwaited);
  }
  getEmptyCanUseGrids(): number[] {
    return this.grids(({ goodsNode, connectNpcId, bAwaited }) => goodsNode === null && connectNpcId === 0 && !bAwaited);
  }
  private getGridsToFill(): number[] {
    return this.grids(({ goodsNode, connectNpcId }) => goodsNode === null && connectNpcId === 0);
  }
  getFullGrids(): number[] {
    return this.grids(({ goodsNode }) => goodsNode !== null);
  }
  /** Returns how many empty and how many full places aren't kept for a customer. */
  getGridGoodsCount(): [empty: number, full: number] {
    return [this.getEmptyCanUseGrids().length, this.getCanUseGrids().length];
  }
  /** Keeps a place for a customer, unless it is kept for another. */
  connect(grid: number, npcId: number): void {
    const info = this.gridInfo[grid];
    if (info?.connectNpcId === 0) info.connectNpcId = npcId;
  }
  deleteConnect(npcId: number): void {
    for (const [grid, info] of this.gridInfo.entries()) {
      if (info.connectNpcId !== npcId) continue;
      info.connectNpcId = 0;
      if (info.bAwaited && info.goodsNode) game.mgrExpress.loadGoods(grid);
      info.bAwaited = false;
    }
    this.tryRefreshBtnSupply();
  }
  /** Called when a stranger takes the parcel of this place home. The next parcel here is kept for the owner of the taken one. */
  keepForOwner(grid: number): void {
    const info = this.gridInfo[grid];
    if (info) Object.assign(info, { connectNpcId: 0, bAwaited: true });
    this.tryRefreshBtnSupply();
  }
  /** Whether this place has a parcel that this customer may take. */
  hasGoods(grid: number, npcId: number): boolean {
    const info = this.gridInfo[grid];
    return info !== undefined && info.goodsNode !== null && (info.connectNpcId === 0 || info.connectNpcId === npcId);
  }

  takeGoods(grid: number, npcId: number): Node | null {
    const info = this.gridInfo[grid];
    const goods = info?.goodsNode ?? null;
    if (!info || !goods) return null;
    info.goodsNode = null;
    game.mgrExpress.takeGoods(grid, npcId);
    this.tryRefreshBtnSupply();
    return goods;
  }
  giveBackGridGoods(npcId: number, grid: number, goods: Node): void {
    const info = this.gridInfo[grid];
    if (!info || info.goodsNode) {
      this.gameCtl.putPoolNode('goods', goods);
      console.error('giveBackGridGoods npcId', npcId);
      return;
    }
    game.mgrExpress.loadGoods(grid);
    info.goodsNode = goods;
    stopTweens(goods);
    keepPlace(goods, this.nodeGoodsRoot);
    tween(goods)
      .parallel(tween(goods).to(0.5, { scale: 1 }), tween(goods).jump(0.5, this.placeOf(grid), 50))
      .start();
    this.tryRefreshBtnSupply();
  }

  /** Returns a parcel for the thief, or null. Never one that a customer has asked for, because they would wait for it for ever. */
  stealGoods(): Node | null {
    const grid = randomOne(this.getCanUseGrids());
    return grid === undefined ? null : this.takeGoods(grid, -1);
  }
  getStealPos(): Point {
    return this.gameCtl.getGridTakePos(this.getCanUseGrids()[0] ?? 0);
  }
  /** Returns the spot before this place, in the coordinates of the people. */
  placeInFront(grid: number): Point {
    return { x: this.node.x + this.placeOf(grid).x, y: this.node.y - this.node.height / 2 - FRONT_DISTANCE };
  }

  // ——— the cart

  isSupplying(): boolean {
    return this._bSupplyGoodsing;
  }
  canSupply(): boolean {
    return !this._bSupplyGoodsing && this._goodsTuicheArr.length > 0 && this.getGridsToFill().length > 0;
  }
  /** Fills the empty places that no customer has asked for. */
  supply(): void {
    if (this.canSupply()) this.doSupplyGoods1(this.getGridsToFill());
  }
  private fillTuicheGoods(): void {
    const load = 2 * game.mgrExpress.getShelvesDbData().columns;
    while (this._goodsTuicheArr.length < load) this.addTuicheGoods(this._goodsTuicheArr.length);
  }
  addTuicheGoods(index: number, flyTime = 0): void {
    const goods = this.nodeTuicheGoodsRoot.addChild(this.gameCtl.getPoolNode('goods'));
    const [column, layer] = [index % CART.row, Math.floor(index / CART.row)];
    const place = { x: CART.x + CART.dx * column, y: CART.y + CART.dy * layer };
    goods.zIndex = 100 * column + layer;
    goods.scale = CART.scale;
    goods.position = flyTime > 0 ? { x: place.x - 300, y: place.y } : place;
    if (flyTime > 0) tween(goods).jump(flyTime, place, 50).start();
    this._goodsTuicheArr.push(goods);
    this.tryRefreshBtnSupply();
  }

  doSupplyGoods1(grids: readonly number[]): void {
    const filled = grids.slice(0, this._goodsTuicheArr.length);
    if (this._bSupplyGoodsing || filled.length === 0) return;
    this._bSupplyGoodsing = true;
    this.nodeBtnSupply.active = false;
    this.nodeWarningSupply.active = false;
    let flying = filled.length;
    const throwAll = () => {
      for (const [i, grid] of filled.entries())
        this.throwUp(grid, 0.1 * i, () => {
          if (--flying === 0) this.fetchMore();
        });
    };
    this.roll(true);
    tween(this.nodeSupplyRoot)
      .to(0.6, { x: 0 })
      .call(() => {
        this.roll(false);
        throwAll();
      })
      .start();
  }
  /** Starts or stops the cart. Its load wobbles while it rolls. */
  private roll(on: boolean): void {
    const { nodeTuicheGoodsRoot: load } = this;
    this._spineTuiche.play(on ? 'run' : 'idle');
    stopTweens(load);
    load.angle = 0;
    if (on) CustomTween.roke(load, 5, 0.12);
  }
  private throwUp(grid: number, wait: number, landed: () => void): void {
    const goods = this._goodsTuicheArr.pop()!;
    keepPlace(goods, this.nodeGoodsRoot);
    goods.zIndex = 1;
    tween(goods)
      .delay(wait)
      .parallel(tween(goods).to(0.4, { scale: 1 }), tween(goods).jump(0.4, this.placeOf(grid), 50))
      .call(() => {
        this.land(grid, goods);
        landed();
      })
      .start();
  }
  private land(grid: number, goods: Node): void {
    const info = this.gridInfo[grid]!;
    goods.zIndex = 0;
    if (info.connectNpcId !== 0 || info.goodsNode) {
      this.gameCtl.putPoolNode('goods', goods);
      return;
    }
    game.mgrExpress.loadGoods(grid, info.bAwaited);
    info.goodsNode = goods;
    CustomTween.scaleElastic(goods);
  }
  /** Sends the cart out for its next load, so that it never stays empty. */
  private fetchMore(): void {
    const { nodeSupplyRoot: cart, restX } = this;
    this.roll(true);
    tween(cart)
      .to(1.2, { x: -2 * restX })
      .to(0.2, { opacity: 0 })
      .set({ x: 2 * restX })
      .call(() => this.fillTuicheGoods())
      .to(0.2, { opacity: 255 })
      .to(0.6, { x: restX })
      .call(() => {
        this.roll(false);
        this._bSupplyGoodsing = false;
        this.tryRefreshBtnSupply();
      })
      .start();
  }
  override onDestroy(): void {
    if (this._spineTuiche) game.mgrPool.put(this._spineTuiche);
  }

  tryRefreshBtnSupply(): void {
    if (this._bSupplyGoodsing) return;
    this.nodeBtnSupply.active = this.canSupply();
    this.nodeWarningSupply.active = this.getFullGrids().length <= WARN_AT_PARCELS;
  }
}
