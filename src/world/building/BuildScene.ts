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

/** Where the held thing comes from: it was built (`bg`), pulled out of the drawer (`buildItem`, `decorateItem`), or not confirmed yet (`mapItem`). */
export type HoldSource = 'none' | 'bg' | 'buildItem' | 'decorateItem' | 'mapItem';
/** Pages of the drawer that all grounds have. */
export const PAGE = { build: 1, decorate: 2 } as const;

/** A cell of the drawer. It passes on every phase of a touch. */
export interface PageCell extends ViewBase<{ fOnTouch?(touch: Touch, cell: PageCell): void }> {
  itemId: number;
  fillData(id: number, used: number): void;
}
/** A cell of the strip in which the player chooses the type that the drawer shows. */
interface TypeCell extends ViewBase<{ fOnClick?(type: number): void }> {
  fillData(type: number, chosen: number, page: number): void;
}
/** The panel that describes a thing of the drawer. */
export interface DetailPanel extends ViewBase {
  fillData(page: number, id: number): void;
}

/** Degrees from straight up within which a finger pulls a thing out of the drawer. */
const PULL_DEGREES = 60;
/** Degrees from straight up for a finger that has already left the drawer: it may go farther to the side. */
const OUTSIDE_DEGREES = 78;
const PULLED = 5;
/**
 * `EDGE`: design units from the edge of the screen within which a held thing moves the map. `GLIDE`: speed of the map then, in design units a second.
 */
const EDGE = 70;
const GLIDE = 620;
/** Seconds between two updates of how the held thing and its neighbours affect each other. */
const UPDATE_SECONDS = 0.1;
/** The largest scale of the buttons over things. They grow when the player looks from higher up. */
const MAX_PANEL_SCALE = 2;

/**
 * A building ground seen from above, with a drawer of things to put down, move and confirm. What is built belongs to the ground (`BuildGround`); what
 * isn't confirmed yet belongs to the scene, and goes with it. Each thing is a `Placeable`. A view extends this class and says what lies in the
 * drawer; `buildStage` is its prefab, `pageCells` are the cards, and `walls` leads people round what stands there. Examples: `vMapBuildScene` and
 * `vManorScene`.
 * @piece home
 */
export abstract class BuildScene extends BuildView {
  gameController!: GameController;
  viewDetail!: DetailPanel;

  _curPage = 0;
  /** The type that each page shows; 0 for all. */
  _pageTypes: Record<number, number> = {};
  _curHoldBuild: Placeable | null = null;
  _curTouchHoldId: HoldSource = 'none';
  /** Vector from the finger to the point that decides on which cell the thing is. */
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

  // ——— for subclasses

  /** Names of the map elements that are shown besides the things on the ground. */
  protected abstract readonly scenery: readonly string[];
  /** Area in which trees, lamps and benches are shown. */
  protected abstract get sight(): Rect;
  /** Path point at which the player stands after leaving the scene. */
  protected abstract readonly wayBack: string;
  protected abstract get grounds(): readonly BuildGround[];
  /** Side of a cell in map units. */
  protected abstract readonly side: number;
  /** Views of the cells on both pages and in the strip, and of the panel that describes a thing. */
  protected abstract readonly cells: { build: string; decorate: string; type: string; detail: string };
  /** View of the buttons over a thing. */
  protected abstract readonly operateView: string;
  /** Returns the ids on a page. `type`: 0 for all. */
  protected abstract getPageIds(page: number, type: number): number[];
  protected abstract getTypeIds(page: number): number[];
  /** Creates a thing that is pulled out of the drawer. Returns null after telling the player why that isn't possible. */
  protected abstract create(page: number, id: number): Placeable | null;
  /** Called when a built thing was moved, so that the record gets its new place. */
  protected abstract saveMove(thing: Placeable): void;
  /** Shows the money, and the value that counts on this ground. */
  protected abstract refreshLabels(): void;
  /** Updates the effects between the held thing and its neighbours at its present place. */
  protected tryRefreshLink(): void {}
  /** Drops the effects between the held thing and its neighbours, because the thing is gone or back in its place. */
  protected forgetLinks(): void {}
  /** Whether the player can't take anything now. */
  protected get isResting(): boolean {
    return false;
  }
  /** Lets the person behind the drawer say something about the thing. */
  protected comment(_about: 'lifted' | 'placed' | 'refused' | 'gone', _thing: Placeable): void {}

  /** Also loads the buttons over things, because the first thing that is put down needs them. */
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
    if (this._timeRefreshLink < UPDATE_SECONDS) return;
    this._timeRefreshLink = 0;
    this.tryRefreshLink();
  }
  protected onEventBeforeDraw(): void {
    const scale = clamp(1 / this.camera.zoomRatio, 1, MAX_PANEL_SCALE);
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
  /** `reset`: also fills the strip with the types of the page. Subclasses with a further page show and fill it here. */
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
  /** Called when amounts in the bag, or marks for new things, have changed. */
  protected refreshCells(): void {
    for (const [, list] of this.pageLists) list.refreshActiveCells();
  }
  /** Whether the finger pulls a thing out of the drawer, and doesn't scroll. Once outside, it may go farther to the side. */
  private isPulledUp(touch: Touch): boolean {
    const [start, at] = [touch.getStartLocation(), touch.getLocation()];
    const way = { x: at.x - start.x, y: at.y - start.y };
    const bOut = !this.nodeBottom.hitTest(at);
    return Math.hypot(way.x, way.y) >= PULLED && Math.abs(vectorToDegress(way) - 90) <= (bOut ? OUTSIDE_DEGREES : PULL_DEGREES);
  }
  private onTouchPageItem(page: number, touch: Touch, cell: PageCell): void {
    if (!touch.isClick() || this.isResting) return;
    this.setDetailActive(true);
    this.viewDetail.fillData(page, cell.itemId);
  }
  /** Returns how many of these things the player has taken out of the bag without having built them. */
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
    // An empty node, because the thing itself follows the finger on the map.
    return new Node('hand');
  }

  // ——— fingers on the map

  getAreaByPos(point: Point): BuildGround | null {
    return this.grounds.find((ground) => ground.getGridXYByPos(point)) ?? null;
  }
  /** Returns the foremost built thing under the finger, by its picture and not only by its cells. */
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
      // The map keeps still while another finger holds a thing.
      this.moveFinger(touch, this._curTouchHoldId !== 'bg');
      if (bHolds) this.doHoldBuildMove(at);
      return;
    }
    this.liftFinger(touch);
    if (bHolds) this.doHoldBuildTouchEnd(at);
    if (touch.isClick() && !this.isResting) this.toggleOperate(this.getThingByPos(this.changeTouchWpToLPos(at)));
  }
  /** Shows or hides the buttons of a thing. Only one thing at a time has them. */
  private toggleOperate(thing: Placeable | null): void {
    const bOpen = thing?.isOperateShowIng() ?? true;
    for (const ground of this.grounds) ground.hideAllOperate();
    if (!bOpen) thing!.showOperate();
    this.setDetailActive(false);
  }
  /** Moves the map while a thing is held at the edge of the screen. */
  private glide(dt: number): void {
    const { x, y } = this.fingerAt;
    const push = (at: number, size: number) => (at < EDGE ? at / EDGE - 1 : at > size - EDGE ? 1 - (size - at) / EDGE : 0);
    const [dx, dy] = [push(x, engine.width), push(y, engine.height)];
    // A thing from the drawer begins at the lower edge, so there it doesn't move the map.
    if ((dx === 0 && dy === 0) || (dy < 0 && this._curTouchHoldId !== 'bg' && this._curTouchHoldId !== 'mapItem')) return;
    const { node, zoomRatio } = this.camera;
    const step = (GLIDE * dt) / zoomRatio;
    this.moveTo(node.x + dx * step, node.y + dy * step);
    this.doHoldBuildMove(this.fingerAt);
  }

  /** Drags a thing that isn't confirmed yet. It can be picked up again at once. */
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
    // The point lies slightly inside of the thing's cell, or the thing would jump to the cell below.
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
  /** Puts a thing back in its old place. A new thing has no old place, and disappears. */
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

  // ——— free cells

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

  // ——— end of placing

  onBuildCancel(thing: Placeable): void {
    this.forget(thing);
  }
  /** Called when the ground has built the confirmed thing in this place. The one that was only planned disappears. */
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
  /** Shows the drawer, or lowers it while a thing is held. */
  setBottomShow(bShown: boolean): void {
    stopTweens(this.nodeBottom);
    const y = bShown ? this.bottomHome : this.bottomHome - this.nodeBottom.height - 90;
    tween(this.nodeBottom)
      .to(bShown ? 0.24 : 0.16, { y }, bShown ? ease.backOut : ease.quadIn)
      .start();
  }
  /** Hides everything but the ground, so that the player can look at the result. */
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
