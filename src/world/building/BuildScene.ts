import { ASSET } from '@/engine/assets';
import { ease } from '@/engine/easing';
import { engine, FRAME } from '@/engine/engine';
import type { Point, Rect } from '@/engine/geometry';
import { MAX_Z, Node } from '@/engine/node';
import type { Touch } from '@/engine/touch';
import { stopTweens, tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { DragFromList } from '@/kit/dragFromList';
import { enterGameScene } from '@/world/control/enterGameScene';
import { GAME_MODE, GameController } from '@/world/control/GameController';
import { MapData } from '@/world/MapData';
import { setRolePos } from '@/world/whereabouts';
import { game } from '@/zvframework/game';
import type { ReuseList } from '@/zvframework/list/ReuseList';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { Preload } from '@/zvframework/mgrDirector';
import { SOUND } from '@/zvframework/sounds';
import { clamp } from '@/zvframework/tools/data';
import { vectorToDegress } from '@/zvframework/tools/geometry';
import { LONGEST_FRAME } from '@/zvframework/tools/time';
import { registerTouchHandler, unregisterTouchHandler } from '@/zvframework/touchHandler';
import type { ViewBase } from '@/zvframework/view/ViewBase';
import type { BuildGround } from './BuildGround';
import { BuildView } from './BuildView';
import { PENDING_OPACITY, type Placeable } from './Placeable';

/** Where the thing in the hand comes from: it stood there, it was pulled out of the drawer, or it still waits for its word. */
export type HoldSource = 'none' | 'bg' | 'buildItem' | 'decorateItem' | 'mapItem';
/** Pages of the drawer that all grounds have. */
export const PAGE = { build: 1, decorate: 2 } as const;

/** A cell of the drawer; it hands on every phase of a touch. */
export interface PageCell extends ViewBase<{ fOnTouch?(touch: Touch, cell: PageCell): void }> {
  itemId: number;
  fillData(id: number, used: number): void;
}
/** A cell of the strip that says which kinds are shown. */
interface TypeCell extends ViewBase<{ fOnClick?(type: number): void }> {
  fillData(type: number, chosen: number, page: number): void;
}
/** What the player reads about a thing of the drawer. */
export interface DetailPanel extends ViewBase {
  fillData(page: number, id: number): void;
}

/** Upwards out of the drawer, within so many degrees of straight up. */
const STEEP = 60;
/** Degrees for a finger that has already left the drawer. */
const SLANTING = 78;
const PULLED = 5;
/** How near the edge of the screen the map glides along under what one carries, and how fast. */
const EDGE = 70;
const GLIDE = 620;
/** Seconds between two looks at what neighbours make of the thing in the hand. */
const LOOK_AGAIN = 0.1;
/** Panels over things grow against the height from which one looks, up to this. */
const LARGEST_PANEL = 2;

/**
 * A building ground seen from above, with a drawer out of which things are pulled, put down and moved until the player says yes. What stands there
 * is the ground's (`BuildGround`); what still waits for its word is the scene's, and goes with it. Each thing is a `Placeable`. A view extends
 * this class and says what lies in the drawer; `buildStage` is its prefab, `pageCells` are the cards, and `walls` leads who walks there round what
 * stands. `vMapBuildScene` and `vManorScene` are two.
 * @piece home
 */
export abstract class BuildScene extends BuildView {
  gameController!: GameController;
  viewDetail!: DetailPanel;

  _curPage = 0;
  /** By page, the kind that is shown; 0 for all. */
  _pageTypes: Record<number, number> = {};
  _curHoldBuild: Placeable | null = null;
  _curTouchHoldId: HoldSource = 'none';
  /** From the finger to the point that decides on which cell the thing is. */
  _holdOffsetPos: Point = { x: 0, y: 0 };
  _lastHoldPos: Point = { x: 0, y: 0 };
  _allPutBuilds: Placeable[] = [];
  _timeRefreshLink = 0;

  private readonly drags = new DragFromList(this);
  private finger: number | null = null;
  private fingerAt: Point = { x: 0, y: 0 };
  private readonly nodeGrid = new Node('grid');
  private readonly nodeGridGreenParent = this.nodeGrid.addChild(new Node('green'));
  private readonly nodeGridRedParent = this.nodeGrid.addChild(new Node('red'));
  private readonly _pool: Record<string, Node[]> = {};
  private bottomHome = 0;

  // ——— what differs from ground to ground

  /** What stands there besides the things of the ground: names on the map. */
  protected abstract readonly scenery: readonly string[];
  /** From where to where one sees trees, lamps and benches. */
  protected abstract get sight(): Rect;
  /** One goes back there. */
  protected abstract readonly wayBack: string;
  protected abstract get grounds(): readonly BuildGround[];
  /** Side of a cell. */
  protected abstract readonly side: number;
  /** Views of the cells of both pages and of the strip, and of what tells more about a thing. */
  protected abstract readonly cells: { build: string; decorate: string; type: string; detail: string };
  /** The buttons over things. */
  protected abstract readonly operateView: string;
  /** What lies on a page; type 0 is everything. */
  protected abstract getPageIds(page: number, type: number): number[];
  protected abstract getTypeIds(page: number): number[];
  /** Something new out of the drawer; nothing, once the player was told why not. */
  protected abstract create(page: number, id: number): Placeable | null;
  /** Something that stood there was moved: the record has to know. */
  protected abstract saveMove(thing: Placeable): void;
  /** Money, and what counts there. */
  protected abstract refreshLabels(): void;
  /** Looks again at what the thing in the hand and its neighbours do to each other there. */
  protected tryRefreshLink(): void {}
  /** Nothing stays of that: the thing is gone, or back where it was. */
  protected forgetLinks(): void {}
  /** While one may not take anything. */
  protected get isResting(): boolean {
    return false;
  }
  /** Somebody says something about it. */
  protected comment(_about: 'lifted' | 'placed' | 'refused' | 'gone', _thing: Placeable): void {}

  /** Buttons are there with the first thing that is put down. */
  override _getPreloadRess(): Preload[] {
    const views = [this.operateView, ...Object.values(this.cells)];
    return [
      ...views.map((name) => ({ path: `view/node/${name}`, assetType: ASSET.prefab })),
      ...['cross-mark', 'check-mark', 'wastebasket', 'up-arrow'].map((name) => ({ path: `icon/${name}`, assetType: ASSET.spriteFrame })),
    ];
  }

  // ——— set up

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.gameController = this.nodeRoot.addComponent(GameController);
    this.gameController.camera = this.camera;
    this.gameController.buildSight = this.sight;
    for (const name of this.scenery) this.gameController.buildNames[name] = true;
    this.gameController.tryStart(GAME_MODE.build);
    this.nodeRoot.addChild(this.nodeGrid, MAX_Z - 1);
    this.buildUi();
    this.fillData();
    engine.on(FRAME.beforeDraw, () => this.onEventBeforeDraw(), this);
    engine.on(FRAME.hide, () => game.mgrRecord.forceRecord(), this);
  }
  protected buildUi(): void {
    const fill = (cell: PageCell, id: number) => cell.fillData(id, this.getAllPutBuildUsedDecorateItem(id));
    for (const [page, list] of this.pageLists) {
      const listen = (touch: Touch, cell: PageCell) => this.onTouchPageItem(page, touch, cell);
      const filled = list.setCells(page === PAGE.build ? this.cells.build : this.cells.decorate, (cell: PageCell, id: number) => {
        cell.context.fOnTouch = listen;
        fill(cell, id);
      });
      this.drags.from(filled, {
        means: (touch) => this.isPulledUp(touch),
        take: (id) => this.take(page, id),
        over: (at) => this.doHoldBuildMove(at),
        drop: (at) => this.doHoldBuildTouchEnd(at),
      });
    }
    this.nodeListPageType.setCells(this.cells.type, (cell: TypeCell, type: number) => {
      cell.context.fOnClick = (chosen) => this.onClickTypeItem(chosen);
      cell.fillData(type, this._pageTypes[this._curPage] ?? 0, this._curPage);
    });
    this.tabsPage.fOnChosen = (index) => this.doSelectPage(index + 1);
    this.nodeTouch.setContentSize(4 * engine.width, 4 * engine.height);
    registerTouchHandler(this.nodeTouch, (touch) => this.onTouchBg(touch), true);
  }
  protected fillData(): void {
    this.bottomHome = this.nodeBottom.y;
    this.viewDetail = this.nodeDetailParent.addChild(game.mgrDirector.createView(this.cells.detail)) as unknown as DetailPanel;
    this.setDetailActive(false);
    this.setPreview(false);
    this.doSelectPage(PAGE.build);
    this.gameController.registerCallback(() => this.refreshLabels(), 0.3);
    this.refreshLabels();
    this.comeNearer();
  }
  private get pageLists(): readonly (readonly [page: number, list: ReuseList])[] {
    return [
      [PAGE.build, this.nodeListPageBuild],
      [PAGE.decorate, this.nodeListPageDecorate],
    ];
  }

  override update(dt: number): void {
    const step = Math.min(dt, LONGEST_FRAME);
    game.mgrGameTimer.addServerTime(step);
    if (!this.gameController) return;
    this.gameController.tryUpdate(step);
    const thing = this._curHoldBuild;
    if (!thing) return;
    thing.sway(step);
    this.glide(step);
    this._timeRefreshLink += step;
    if (this._timeRefreshLink < LOOK_AGAIN) return;
    this._timeRefreshLink = 0;
    this.tryRefreshLink();
  }
  protected onEventBeforeDraw(): void {
    const scale = clamp(1 / this.camera.zoomRatio, 1, LARGEST_PANEL);
    for (const thing of this.everything) thing.fitPanels(scale);
  }
  private get everything(): Placeable[] {
    return [...this.grounds.flatMap(({ all }) => all), ...this._allPutBuilds, ...(this._curHoldBuild ? [this._curHoldBuild] : [])];
  }

  // ——— the drawer

  doSelectPage(page: number): void {
    if (this._curPage === page) return;
    this._curPage = page;
    this.tabsPage.choose(page - 1, true);
    for (const [kind, list] of this.pageLists) list.active = kind === page;
    this.fillPage(true);
  }
  /** `reset`: the strip gets other kinds as well. A ground with a page of its own also shows and fills it here. */
  protected fillPage(reset: boolean): void {
    const list = this.pageLists.find(([page]) => page === this._curPage)?.[1];
    list?.setDatas(this.getPageIds(this._curPage, this._pageTypes[this._curPage] ?? 0));
    if (reset) {
      list?.jumpToHead();
      this.nodeListPageType.setDatas([0, ...this.getTypeIds(this._curPage)]);
    } else this.nodeListPageType.refreshActiveCells();
  }
  onClickTypeItem(type: number): void {
    this._pageTypes[this._curPage] = type;
    this.fillPage(false);
  }
  /** What is in the bag, or new, has changed. */
  protected refreshCells(): void {
    for (const [, list] of this.pageLists) list.refreshActiveCells();
  }
  /** Along the drawer a finger scrolls. Once it is out of it, it carries something, however far to the side it goes. */
  private isPulledUp(touch: Touch): boolean {
    const [start, at] = [touch.getStartLocation(), touch.getLocation()];
    const way = { x: at.x - start.x, y: at.y - start.y };
    const bOut = !this.nodeBottom.hitTest(at);
    return Math.hypot(way.x, way.y) >= PULLED && Math.abs(vectorToDegress(way) - 90) <= (bOut ? SLANTING : STEEP);
  }
  private onTouchPageItem(page: number, touch: Touch, cell: PageCell): void {
    if (!touch.isClick() || this.isResting) return;
    this.setDetailActive(true);
    this.viewDetail.fillData(page, cell.itemId);
  }
  /** How many of them the player has out of the bag, without having built them. */
  getAllPutBuildUsedDecorateItem(id: number): number {
    return [...this._allPutBuilds, this._curHoldBuild].filter((thing) => thing?.buildId === id && !thing.uid).length;
  }
  private take(page: number, id: number): Node | null {
    this.approach?.stop();
    if (this._curHoldBuild || this.isResting) return null;
    const thing = this.create(page, id);
    if (!thing) return null;
    thing.setUiOpacity(PENDING_OPACITY);
    thing.begin().active = true;
    this.hold(thing, page === PAGE.build ? 'buildItem' : 'decorateItem', { x: 0, y: 0 });
    this.refreshCells();
    // The thing itself follows on the map.
    return new Node('hand');
  }

  // ——— fingers on the map

  getAreaByPos(point: Point): BuildGround | null {
    return this.grounds.find((ground) => ground.getGridXYByPos(point)) ?? null;
  }
  /** The foremost under the finger that is built: its picture counts, not only its cells. */
  protected getThingByPos(point: Point): Placeable | null {
    const there = this.grounds
      .flatMap(({ all }) => all)
      .filter(({ x, y, width, height }) => {
        return point.x >= x && point.x < x + width && point.y >= y && point.y < y + height;
      });
    return there.sort((a, b) => a.y - b.y)[0] ?? null;
  }

  onTouchBg(touch: Touch): void {
    const at = touch.getLocation();
    this.approach?.stop();
    if (touch.bBegin) {
      if (!this.putFinger(touch)) return;
      const point = this.changeTouchWpToLPos(at);
      const thing = this._curHoldBuild || this.isResting ? null : this.getThingByPos(point);
      if (thing?.isOperateShowIng()) this.pickUp(thing, 'bg', touch);
      return;
    }
    if (!this.isDown(touch)) return;
    const bHolds = this._curTouchHoldId === 'bg' && this.finger === touch.getID();
    if (touch.bMove) {
      // The map keeps still under what another finger carries.
      this.moveFinger(touch, this._curTouchHoldId !== 'bg');
      if (bHolds) this.doHoldBuildMove(at);
      return;
    }
    this.liftFinger(touch);
    if (bHolds) this.doHoldBuildTouchEnd(at);
    if (touch.isClick() && !this.isResting) this.toggleOperate(this.getThingByPos(this.changeTouchWpToLPos(at)));
  }
  /** One thing at a time is asked what to do with it. */
  private toggleOperate(thing: Placeable | null): void {
    const bOpen = thing?.isOperateShowIng() ?? true;
    for (const ground of this.grounds) ground.hideAllOperate();
    if (!bOpen) thing!.showOperate();
    this.setDetailActive(false);
  }
  /** What one carries to the edge of the screen goes on. */
  private glide(dt: number): void {
    const { x, y } = this.fingerAt;
    const push = (at: number, size: number) => (at < EDGE ? at / EDGE - 1 : at > size - EDGE ? 1 - (size - at) / EDGE : 0);
    const [dx, dy] = [push(x, engine.width), push(y, engine.height)];
    // Out of the drawer one starts at the lower edge.
    if ((dx === 0 && dy === 0) || (dy < 0 && this._curTouchHoldId !== 'bg' && this._curTouchHoldId !== 'mapItem')) return;
    const { node, zoomRatio } = this.camera;
    const step = (GLIDE * dt) / zoomRatio;
    this.moveTo(node.x + dx * step, node.y + dy * step);
    this.doHoldBuildMove(this.fingerAt);
  }

  /** Something that waits for its word can be taken up again at once. */
  onTouchBuild(touch: Touch, thing: Placeable): void {
    if (touch.bBegin && !this._curHoldBuild && !this.isResting && this._allPutBuilds.includes(thing)) {
      this._allPutBuilds = this._allPutBuilds.filter((other) => other !== thing);
      this.pickUp(thing, 'mapItem', touch);
    }
    if (this._curHoldBuild !== thing || this._curTouchHoldId !== 'mapItem' || this.finger !== touch.getID()) return;
    if (touch.bMove) this.doHoldBuildMove(touch.getLocation());
    else if (touch.bEnded || touch.bCancled) this.doHoldBuildTouchEnd(touch.getLocation());
  }
  protected onLoadOverInstall(thing: Placeable): void {
    if (!thing.uid) registerTouchHandler(thing.getRenderNode(), (touch) => this.onTouchBuild(touch, thing));
  }
  protected onLoadOverUninstall(thing: Placeable): void {
    const node = thing.getRenderNode();
    if (node) unregisterTouchHandler(node);
  }

  // ——— carrying

  private pickUp(thing: Placeable, source: HoldSource, touch: Touch): void {
    this.finger = touch.getID();
    const { x, y } = this.changeTouchWpToLPos(touch.getLocation());
    // A hair inside its cell, or it would jump to the one below.
    this.hold(thing, source, { x: thing.x + 1 - x, y: thing.y + 1 - y });
    this.doPickupBuild(touch.getLocation());
  }
  private hold(thing: Placeable, source: HoldSource, offset: Point): void {
    this._curHoldBuild = thing;
    this._curTouchHoldId = source;
    this._holdOffsetPos = offset;
    this._timeRefreshLink = 0;
    thing.bHeld = true;
    thing.tryUpdateZIndex();
    thing.hideOperate();
    this.setBottomShow(false);
    this.setDetailActive(false);
    this.tryCreateGrid();
    game.mgrSound.play(SOUND.houseLift);
    this.comment('lifted', thing);
  }
  doPickupBuild(touch: Point): void {
    this.doHoldBuildMove(touch);
    this.tryRefreshLink();
  }
  doHoldBuildMove(touch: Point): void {
    const thing = this._curHoldBuild;
    if (!thing) return;
    this.fingerAt = touch;
    const at = this.decidingPoint(touch);
    thing.x = at.x;
    thing.y = at.y;
    this._lastHoldPos = at;
    this.refreshGrid(at);
  }
  private decidingPoint(touch: Point): Point {
    const { x, y } = this.changeTouchWpToLPos(touch);
    return { x: x + this._holdOffsetPos.x, y: y + this._holdOffsetPos.y };
  }
  doHoldBuildTouchEnd(touch: Point): void {
    const thing = this._curHoldBuild;
    if (!thing) return;
    const at = this.decidingPoint(touch);
    const ground = this.getAreaByPos(at);
    const cell = ground?.getGridXYByPos(at);
    const bFits = ground !== null && cell !== null && cell !== undefined && this.checkCanPutByColRowIdx(ground, ...cell);
    thing.bHeld = false;
    this._lastHoldPos = at;
    if (bFits) {
      this.tryRefreshLink();
      this.putDown(thing, ground, ...cell);
    } else {
      this.forgetLinks();
      this.refuse(thing);
    }
    this._curHoldBuild = null;
    this._curTouchHoldId = 'none';
    this.finger = null;
    if (thing.isVailed()) thing.land(bFits);
    this.refreshCells();
    this.cleanGrids();
    this.setBottomShow(true);
  }
  private putDown(thing: Placeable, ground: BuildGround, col: number, row: number): void {
    thing.area = ground;
    thing.setAreaColRowIdx(col, row);
    const { x, y } = ground.getGridMapPos(col, row);
    if (thing.uid) thing.setPosition(x, y);
    else {
      thing.x = x;
      thing.y = y;
      thing.tryUpdateZIndex();
    }
    thing.showOperate();
    if (thing.uid) this.saveMove(thing);
    else this._allPutBuilds.push(thing);
    game.mgrSound.play(SOUND.houseDown);
    this.comment('placed', thing);
  }
  /** What had a place goes back to it; what is new is gone. */
  private refuse(thing: Placeable): void {
    game.mgrSound.play(SOUND.furnitureNo);
    if (!thing.bHasCell || !thing.area) {
      this.comment('gone', thing);
      thing.destory();
      return;
    }
    const { area, areaColIdx, areaRowIdx } = thing;
    if (this.checkCanPutByColRowIdx(area, areaColIdx, areaRowIdx)) this.putDown(thing, area, areaColIdx, areaRowIdx);
    else {
      console.error("doHoldBuildTouchEnd err,can't return:", thing.name);
      if (!thing.uid) this._allPutBuilds.push(thing);
    }
    this.comment('refused', thing);
  }

  // ——— does it fit

  checkCanPut(ground: BuildGround, point: Point): boolean {
    const cell = ground.getGridXYByPos(point);
    return cell !== null && this.checkCanPutByColRowIdx(ground, ...cell);
  }
  checkCanPutByColRowIdx(ground: BuildGround, col: number, row: number): boolean {
    const thing = this._curHoldBuild;
    return (
      thing !== null &&
      ground.checkCanPutByColRowIdx(thing, col, row) &&
      !this._allPutBuilds.some((other) => other !== thing && other.area === ground && other.isIntersect(thing, col, row))
    );
  }

  getViewByPool(template: 'green' | 'red'): Node {
    return (this._pool[template] ??= []).pop() ?? picture(`game/building/${template}`, { width: this.side, height: this.side });
  }
  tryCreateGrid(): void {
    const thing = this._curHoldBuild;
    if (!thing || this.nodeGridGreenParent.children.length > 0) return;
    for (let col = 0; col < thing.colLen; col++)
      for (let row = 0; row < thing.rowLen; row++)
        for (const [template, parent] of [
          ['green', this.nodeGridGreenParent],
          ['red', this.nodeGridRedParent],
        ] as const)
          parent.addChild(this.getViewByPool(template)).setPosition((col + 0.5) * this.side, (row + 0.5) * this.side);
  }
  refreshGrid(point: Point): void {
    const ground = this.getAreaByPos(point);
    const cell = ground?.getGridXYByPos(point);
    const { x, y } = ground && cell ? ground.getGridMapPos(...cell) : point;
    const bFits = ground !== null && this.checkCanPut(ground, point);
    if (cell && (x !== this.nodeGrid.x || y !== this.nodeGrid.y)) game.mgrSound.play(SOUND.furnitureStep);
    this.nodeGrid.setPosition(x, y);
    this.setGridToGreen(bFits);
    this._curHoldBuild?.showFit(bFits);
  }
  setGridToGreen(bGreen: boolean): void {
    this.nodeGridGreenParent.active = bGreen;
    this.nodeGridRedParent.active = !bGreen;
  }
  cleanGrids(): void {
    for (const [template, parent] of [
      ['green', this.nodeGridGreenParent],
      ['red', this.nodeGridRedParent],
    ] as const)
      for (const cell of parent.children) {
        cell.removeFromParent();
        (this._pool[template] ??= []).push(cell);
      }
  }

  // ——— what became of it

  onBuildCancel(thing: Placeable): void {
    this.forget(thing);
  }
  /** The ground has made its own of it. */
  onBuildCreateSuc(thing: Placeable): void {
    this.forget(thing);
  }
  private forget(thing: Placeable): void {
    this._allPutBuilds = this._allPutBuilds.filter((other) => other !== thing);
    thing.destory();
    this.forgetLinks();
    this.refreshCells();
  }

  // ——— panels

  setDetailActive(bShown: boolean): void {
    this.viewDetail.active = bShown;
  }
  /** The drawer sinks away while something is in the hand. */
  setBottomShow(bShown: boolean): void {
    stopTweens(this.nodeBottom);
    const y = bShown ? this.bottomHome : this.bottomHome - this.nodeBottom.height - 90;
    tween(this.nodeBottom)
      .to(bShown ? 0.24 : 0.16, { y }, bShown ? ease.backOut : ease.quadIn)
      .start();
  }
  /** Everything but the town goes away, for a proud look. */
  setPreview(bOn: boolean): void {
    this.nodePreview.active = !bOn;
    this.buttonPreviewOver.node.active = bOn;
    if (bOn) for (const ground of this.grounds) ground.hideAllOperate();
    for (const thing of this._allPutBuilds) {
      if (bOn) thing.hideOperate();
      else thing.showOperate();
    }
  }
  onTouchButtonPreview(): void {
    this.setPreview(true);
  }
  onTouchButtonPreviewOver(): void {
    this.setPreview(false);
  }
  onTouchButtonProsperity(): void {
    this.nodeProsperityDesc.active = !this.nodeProsperityDesc.active;
  }
  onTouchButtonExit(): void {
    if (this._allPutBuilds.length === 0) this.leave();
    else game.mgrTip.alertLoss('提示', '当前还有未处理的建设，是否确定退出?', '取消', '确定', () => this.leave());
  }
  private leave(): void {
    setRolePos(MapData.getPathPointData(this.wayBack)!);
    enterGameScene();
  }

  protected override onDestroy(): void {
    MsgHandler.removeListeners(this);
    for (const thing of [...this._allPutBuilds, this._curHoldBuild]) thing?.destory();
    for (const nodes of Object.values(this._pool)) for (const node of nodes) node.destroy();
    super.onDestroy();
  }
}
