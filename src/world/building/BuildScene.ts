import { ASSET } from '@/engine/assets';
import { Camera } from '@/engine/camera';
import { engine, FRAME } from '@/engine/engine';
import type { Point, Rect } from '@/engine/geometry';
import { MAX_Z, Node } from '@/engine/node';
import { MOUSE, type Touch } from '@/engine/touch';
import { enterGameScene } from '@/world/control/enterGameScene';
import { GAME_MODE, GameController } from '@/world/control/GameController';
import { MapData } from '@/world/MapData';
import { setRolePos } from '@/world/whereabouts';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { Preload } from '@/zvframework/mgrDirector';
import { clamp } from '@/zvframework/tools/data';
import { registerTouchHandler, unregisterTouchHandler } from '@/zvframework/touchHandler';
import { BuildDrawer, PAGE } from './BuildDrawer';
import type { BuildGround } from './BuildGround';
import { FitGrid } from './FitGrid';
import { GroundCamera } from './GroundCamera';
import { PENDING_OPACITY, type Placeable } from './Placeable';

/** Where the thing in the hand comes from: it stood there, it was pulled out of the drawer, or it still waits for its word. */
export type HoldSource = 'none' | 'bg' | 'buildItem' | 'decorateItem' | 'mapItem';

const LONGEST_FRAME = 0.1;
/** Seconds between two looks at what neighbours make of the thing in the hand. */
const LOOK_AGAIN = 0.1;
/** Panels over things grow against the height from which one looks, up to this. */
const LARGEST_PANEL = 2;
const SOUND = { step: 713_007_001, no: 713_007_003, lift: 715_001_001, down: 715_001_002 } as const;

/**
 * One looks down on a building ground, carries things out of the drawer over its cells, puts them down, moves them, and says yes. What stands
 * there is the ground's; what still waits for its word is the scene's, and goes with it. Nothing here knows what is built: a scene of its own
 * says for each ground what lies in the drawer.
 */
export abstract class BuildScene extends BuildDrawer {
  gameController!: GameController;
  camera!: Camera;
  groundCamera!: GroundCamera;

  _curHoldBuild: Placeable | null = null;
  _curTouchHoldId: HoldSource = 'none';
  /** From the finger to the point that decides on which cell the thing is. */
  _holdOffsetPos: Point = { x: 0, y: 0 };
  _lastHoldPos: Point = { x: 0, y: 0 };
  _allPutBuilds: Placeable[] = [];
  _timeRefreshLink = 0;

  private finger: number | null = null;
  private fingerAt: Point = { x: 0, y: 0 };
  private fitGrid!: FitGrid;

  // ——— what differs from ground to ground

  /** What stands there besides the things of the ground: names on the map. */
  protected abstract readonly scenery: readonly string[];
  /** From where to where one sees trees, lamps and benches. */
  protected abstract get sight(): Rect;
  /** One goes back there. */
  protected abstract readonly wayBack: string;
  /** The camera's middle stays over it. */
  protected abstract get limits(): Rect;
  protected abstract get grounds(): readonly BuildGround[];
  /** Side of a cell. */
  protected abstract readonly side: number;
  /** The buttons over things. */
  protected abstract readonly operateView: string;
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
  /** A moment later: how near, and what stays where it is then, as a part of the height of the screen. There lies what the drawer leaves free. */
  protected readonly approachTo: { zoom: number; at: number } = { zoom: 0.7, at: 0.64 };
  /** Somebody says something about it. */
  protected comment(_about: 'lifted' | 'placed' | 'refused' | 'gone', _thing: Placeable): void {}

  /** Its buttons are there with the first thing that is put down. */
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
    this.camera = this.nodeCammera.addComponent(Camera);
    this.camera.content = this.nodeRoot;
    this.groundCamera = new GroundCamera(this.camera, () => this.limits);
    this.gameController = this.nodeRoot.addComponent(GameController);
    this.gameController.camera = this.camera;
    this.gameController.buildSight = this.sight;
    for (const name of this.scenery) this.gameController.buildNames[name] = true;
    this.gameController.tryStart(GAME_MODE.build);
    this.fitGrid = new FitGrid(this.side);
    this.nodeRoot.addChild(this.fitGrid.node, MAX_Z - 1);
    this.buildUi();
    this.fillData();
    engine.on(FRAME.beforeDraw, () => this.onEventBeforeDraw(), this);
    engine.on(FRAME.hide, () => game.mgrRecord.forceRecord(), this);
    engine.on(MOUSE.wheel, (at: Point, down: number) => this.onMouseWheel(at, down), this);
  }
  protected override buildUi(): void {
    super.buildUi();
    this.nodeTouch.setContentSize(4 * engine.width, 4 * engine.height);
    registerTouchHandler(this.nodeTouch, (touch) => this.onTouchBg(touch), true);
  }
  protected override fillData(): void {
    super.fillData();
    this.setPreview(false);
    this.doSelectPage(PAGE.build);
    this.gameController.registerCallback(() => this.refreshLabels(), 0.3);
    this.refreshLabels();
    this.groundCamera.comeNearer(this.approachTo.zoom, this.approachTo.at);
  }
  override update(dt: number): void {
    const step = Math.min(dt, LONGEST_FRAME);
    game.mgrGameTimer.addServerTime(step);
    if (!this.gameController) return;
    this.gameController.tryUpdate(step);
    const thing = this._curHoldBuild;
    if (!thing) return;
    thing.sway(step);
    const bOutOfDrawer = this._curTouchHoldId !== 'bg' && this._curTouchHoldId !== 'mapItem';
    if (this.groundCamera.glide(step, this.fingerAt, bOutOfDrawer)) this.doHoldBuildMove(this.fingerAt);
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

  // ——— out of the drawer

  /** How many of them the player has out of the bag, without having built them. */
  override getAllPutBuildUsedDecorateItem(id: number): number {
    return [...this._allPutBuilds, this._curHoldBuild].filter((thing) => thing?.buildId === id && !thing.uid).length;
  }
  protected override take(page: number, id: number): Node | null {
    this.groundCamera.stay();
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

  changeTouchWpToLPos(touch: Point): Point {
    return this.camera.toContent(touch);
  }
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
    const id = touch.getID();
    const at = touch.getLocation();
    const { fingers } = this.groundCamera;
    this.groundCamera.stay();
    if (touch.bBegin) {
      if (fingers.has(id)) return;
      fingers.set(id, at);
      const thing = this._curHoldBuild || this.isResting ? null : this.getThingByPos(this.changeTouchWpToLPos(at));
      if (thing?.isOperateShowIng()) this.pickUp(thing, 'bg', touch);
      return;
    }
    if (!fingers.has(id)) return;
    const bHolds = this._curTouchHoldId === 'bg' && this.finger === id;
    if (touch.bMove) {
      fingers.set(id, at);
      if (bHolds) this.doHoldBuildMove(at);
      // The map keeps still under what another finger carries.
      else if (this._curTouchHoldId !== 'bg') this.groundCamera.follow(touch);
      return;
    }
    this.groundCamera.lift(id);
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
  onMouseWheel(at: Point, down: number): void {
    // Over the drawer the wheel turns its list.
    if (engine.touches.reaches(this.nodeTouch, at) || engine.touches.reaches(this.nodeRoot, at)) this.groundCamera.turnWheel(at, down);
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
    this.fitGrid.show(thing);
    game.mgrSound.play(SOUND.lift);
    this.comment('lifted', thing);
  }
  doPickupBuild(touch: Point): void {
    this.doHoldBuildMove(touch);
    this.tryRefreshLink();
  }
  override doHoldBuildMove(touch: Point): void {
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
  override doHoldBuildTouchEnd(touch: Point): void {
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
    this.fitGrid.clear();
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
    game.mgrSound.play(SOUND.down);
    this.comment('placed', thing);
  }
  /** What had a place goes back to it; what is new is gone. */
  private refuse(thing: Placeable): void {
    game.mgrSound.play(SOUND.no);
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

  private refreshGrid(point: Point): void {
    const ground = this.getAreaByPos(point);
    const cell = ground?.getGridXYByPos(point);
    const bFits = ground !== null && this.checkCanPut(ground, point);
    const bMoved = this.fitGrid.moveTo(ground && cell ? ground.getGridMapPos(...cell) : point, bFits);
    if (cell && bMoved) game.mgrSound.play(SOUND.step);
    this._curHoldBuild?.showFit(bFits);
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

  // ——— before one leaves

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
  onTouchButtonPreview(touch: Touch): void {
    if (touch.isClick()) this.setPreview(true);
  }
  onTouchButtonPreviewOver(touch: Touch): void {
    if (touch.isClick()) this.setPreview(false);
  }
  onTouchButtonProsperity(touch: Touch): void {
    if (touch.isClick()) this.nodeProsperityDesc.active = !this.nodeProsperityDesc.active;
  }
  onTouchButtonExit(touch: Touch): void {
    if (!touch.isClick()) return;
    if (this._allPutBuilds.length === 0) this.leave();
    else game.mgrTip.alertLoss('提示', '当前还有未处理的建设，是否确定退出?', '取消', '确定', () => this.leave());
  }
  private leave(): void {
    setRolePos(MapData.getPathPointData(this.wayBack)!);
    enterGameScene();
  }

  protected override onDestroy(): void {
    this.groundCamera?.stay();
    engine.offTarget(this);
    MsgHandler.removeListeners(this);
    for (const thing of [...this._allPutBuilds, this._curHoldBuild]) thing?.destory();
    this.fitGrid?.destroy();
    super.onDestroy();
  }
}
