/*
 * Lets the player place shops and ornaments on the grounds by filling in the hooks of BuildScene.
 * Ids go from the config tables through getPageIds into the drawer, create turns a chosen id into
 * a piece, and saveMove hands a moved piece to game.mgrMapBuild. While a piece is held,
 * tryRefreshLink works out its links with the others on the same ground and shows them in listTip
 * and through neighbours; forgetLinks empties both. News about pieces comes back as messages,
 * whose listeners are registered in fillData.
 */
import { cfg } from '@/cfg';
import { ASSET } from '@/engine/assets';
import type { Rect } from '@/engine/geometry';
import { MAX_Z } from '@/engine/node';
import { purseText } from '@/kit/purse';
import { BuildScene, PAGE } from '@/world/building/BuildScene';
import type { Placeable } from '@/world/building/Placeable';
import { MapData } from '@/world/MapData';
import { game } from '@/zvframework/game';
import type { ReuseList } from '@/zvframework/list/ReuseList';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { Preload } from '@/zvframework/mgrDirector';
import { clamp } from '@/zvframework/tools/data';
import { Neighbours } from '../build/Neighbours';
import { effectsOf, linksAmong, type Spot, spotOf, worthOfAll } from '../build/neighbourhood';
import { MAP_BUILD_GRID_W } from '../rows';
import type { MapBuildArea } from '../world/MapBuildArea';
import { MapBuildBuild } from '../world/MapBuildBuild';
import { MapBuildDecorate } from '../world/MapBuildDecorate';

/** The building screen: the new district from above, where the player drags shops and ornaments from a drawer onto the grounds. */
export class vMapBuildScene extends BuildScene {
  declare readonly listTip: ReuseList;
  protected override readonly scenery = [
    'NewDistrictFence',
    'NewBanner01',
    'NewBanner02',
    'NewBanner03',
    'NewBanner04',
    'NewBanner05',
    'SampleRooom',
    'BuildingSubway',
  ];
  protected override readonly wayBack = 'newDistrictBack';
  protected override readonly side = MAP_BUILD_GRID_W;
  protected override readonly cells = {
    build: 'vMapBuildPageBuildItem',
    decorate: 'vMapBuildPageDecorateItem',
    type: 'vMapBuildPageTypeItem',
    detail: 'vMapBuildBuildDetail',
  };
  protected override readonly operateView = 'vMapBuildOperate';
  private readonly neighbours = new Neighbours('neighbours');

  /** Loads the picture of a dragged shop in advance, so that it shows at once. */
  override _getPreloadRess(): Preload[] {
    return [...super._getPreloadRess(), { path: 'game/district/wontonShell', assetType: ASSET.spriteFrame }];
  }

  protected override get grounds(): readonly MapBuildArea[] {
    return this.gameController.allMapBuildAreas as MapBuildArea[];
  }
  protected override get sight(): Rect {
    const { xMin, yMin, width, height } = MapData.buildingDatas[MapData.mapId]!.MapBuildAllArea![0]!;
    return { x: xMin, y: yMin, width, height };
  }
  /**
   * The smallest rectangle around all grounds. Two grounds with x from 0 to 100 and from 150 to
   * 250 give x 0 and width 250, gap included. It needs at least one ground, because Math.min of
   * nothing is Infinity.
   */
  protected override get limits(): Rect {
    const rects = this.grounds.map(({ rect }) => rect);
    const [x, y] = [Math.min(...rects.map((rect) => rect.x)), Math.min(...rects.map((rect) => rect.y))];
    return {
      x,
      y,
      width: Math.max(...rects.map((rect) => rect.x + rect.width)) - x,
      height: Math.max(...rects.map((rect) => rect.y + rect.height)) - y,
    };
  }

  protected override buildUi(): void {
    super.buildUi();
    this.listTip.setCells('vMapBuildLinkTipItem', (cell, linkId: number) => (cell as unknown as { fillData(id: number): void }).fillData(linkId));
  }
  protected override fillData(): void {
    super.fillData();
    // The node goes under nodeRoot, like the pieces, and MAX_Z keeps it in front of them.
    this.nodeRoot.addChild(this.neighbours, MAX_Z);
    const first = this.grounds.find(({ areaId }) => areaId === 1)!;
    // The view is centred a little below the middle of the ground, because the drawer covers a quarter of the screen.
    this.moveTo(first.x + first.width / 2, first.y + first.height / 2 - 115);
    this.gameController.registerCallback((elapsed) => game.mgrMapBuild.tryUpdate(elapsed));
    this.pointOutPresent();
    MsgHandler.registerListeners(this, {
      MSG_MAP_BUILD_BUILD_CANCEL: (thing) => this.cancelled(thing),
      MSG_MAP_BUILD_DECORATE_CANCEL: (thing) => this.cancelled(thing),
      MSG_MAP_BUILD_BUILD_CREATE_SUC: (thing) => this.created(thing, '开工！锤子比我还急。'),
      MSG_MAP_BUILD_DECORATE_CREATE_SUC: (thing) => this.created(thing, '摆上了！这条街有东西看了。'),
      MSG_MAP_BUILD_BUILD_LOAD_OVER_INSTALL: (thing) => this.onLoadOverInstall(thing),
      MSG_MAP_BUILD_DECORATE_LOAD_OVER_INSTALL: (thing) => this.onLoadOverInstall(thing),
      MSG_MAP_BUILD_BUILD_LOAD_OVER_UNINSTALL: (thing) => this.onLoadOverUninstall(thing),
      MSG_MAP_BUILD_DECORATE_LOAD_OVER_UNINSTALL: (thing) => this.onLoadOverUninstall(thing),
      MSG_MAP_BUILD_TIP_REFRESH: () => this.refreshCells(),
      MSG_MAP_BUILD_DECORATE_REMOVE: () => this.refreshCells(),
    });
  }
  private cancelled(thing: Placeable): void {
    this.onBuildCancel(thing);
    this.keeper.say('那就再挑挑，地又不会跑。', 'smile');
  }
  private created(thing: Placeable, says: string): void {
    this.onBuildCreateSuc(thing);
    this.keeper.say(says, 'happy');
  }
  /** Tells a player without any shop about the ornament in their bag, which they got as a present. */
  private pointOutPresent(): void {
    // The hint is for a player who has not built yet; with one shop it is skipped. The page is
    // asked with type 0, so ornaments of every type are searched.
    if (game.mgrMapBuild.isHaveOneBuild()) return;
    const present = this.getPageIds(PAGE.decorate, 0).find((id) => game.mgrBag.getItemAmount(id) > 0);
    if (present) this.keeper.say(`${game.mgrMapBuild.getDecorateDbData(present)!.name}在“装饰”里，往上一拽就摆上了！`, 'happy');
  }
  protected override refreshLabels(): void {
    this.labelGold.string = purseText();
    this.labelProsperity.string = `繁荣度 ${game.mgrMapBuild.getProsperity()}`;
  }

  // ——— the drawer

  protected override getPageIds(page: number, type: number): number[] {
    const { mgrMapBuild } = game;
    // Type 0 means no filter. The sort compares just "has some" with "has none", so ornaments in
    // the bag come first and, as sorting is stable, each half keeps its earlier order.
    if (page === PAGE.decorate)
      return Object.values(cfg.get_build_map_decorate_db_map())
        .filter((row) => type === 0 || row.type === type)
        .map(({ id }) => id)
        .sort((a, b) => Number(game.mgrBag.getItemAmount(b) > 0) - Number(game.mgrBag.getItemAmount(a) > 0));
    // A shop can have several rows with the same buildId, so the Set keeps each id once in the
    // drawer.
    const ids = new Set(Object.values(cfg.get_build_map_build_db_map()).flatMap((row) => (type === 0 || row.theme === type ? row.buildId : [])));
    // Shops that need the least prosperity come first.
    return [...ids].sort((a, b) => mgrMapBuild.getBuildDbData(a)!.unlockProsperous - mgrMapBuild.getBuildDbData(b)!.unlockProsperous);
  }
  protected override getTypeIds(page: number): number[] {
    const names = page === PAGE.build ? cfg.get_build_map_build_type_name_db_map() : cfg.get_build_map_decorate_type_name_db_map();
    return Object.values(names).map(({ id }) => id);
  }
  protected override create(page: number, id: number): Placeable | null {
    if (page === PAGE.decorate) {
      // The used count must still be below the number in the bag: with 3 in the bag, a count of 2
      // allows one more and a count of 3 is refused.
      if (this.getAllPutBuildUsedDecorateItem(id) < game.mgrBag.getItemAmount(id)) return new MapBuildDecorate(id, this.nodeRoot);
      game.mgrTip.showMsgTip('需要的物品不足');
      this.keeper.say('小兰那儿有卖。我介绍的，不打折。', 'smile');
      return null;
    }
    // Null tells the caller that no piece was made; the player has been told the reason by then.
    if (!game.mgrMapBuild.isUnlockBuild(id)) {
      game.mgrTip.showMsgTip('繁荣度不足');
      this.keeper.say('街上再热闹一点，它自己会来敲门。', 'talk');
      return null;
    }
    game.mgrMapBuild.tryCleanBuildTipTag(id);
    return new MapBuildBuild(id, this.nodeRoot);
  }
  protected override saveMove(thing: Placeable): void {
    game.mgrMapBuild.changeBuildOrDecorateColRow(thing as MapBuildBuild | MapBuildDecorate);
  }

  // ——— neighbours

  override update(dt: number): void {
    super.update(dt);
    this.neighbours.follow();
  }
  protected override onEventBeforeDraw(): void {
    super.onEventBeforeDraw();
    // The size makes up for a distant camera within limits: zoom 0.8 gives 1.25, zoom 0.4 would
    // give 2.5 but stops at 2, and a zoom above 1 stays at 1.
    this.neighbours.fit(clamp(1 / this.camera.zoomRatio, 1, 2));
  }
  /** Returns everything on this ground, finished or not, except the piece being dragged. */
  private others(area: MapBuildArea, held: Placeable): Spot[] {
    const waiting = this._allPutBuilds.filter((thing) => thing.area === area);
    // A piece lifted from this ground may still be in these lists. Without the filter it would
    // count as its own neighbour.
    return [...area.all, ...waiting].filter((thing) => thing !== held).map(spotOf);
  }
  protected override tryRefreshLink(): void {
    const held = this._curHoldBuild;
    const area = held && (this.getAreaByPos(this._lastHoldPos) as MapBuildArea | null);
    const cell = area?.getGridXYByPos(this._lastHoldPos);
    // Links are shown just for a cell where the piece could be put down. Outside a ground, or over
    // a taken cell, the old links have to go, or they would describe a place the piece has left.
    if (!held || !area || !cell || !this.checkCanPutByColRowIdx(area, ...cell)) {
      this.forgetLinks();
      return;
    }
    this.refreshLinks(this.clacCurLinks(held, area, ...cell));
    // Both displays use the same cell and the same neighbours, so the list and the marks on the
    // ground agree.
    this.neighbours.show(held, effectsOf({ thing: held, col: cell[0], row: cell[1] }, this.others(area, held)));
  }
  protected override forgetLinks(): void {
    this.neighbours.clear();
    this.refreshLinks([]);
  }
  /**
   * Returns the ids of the links that the piece would have at this cell; nothing is moved or
   * saved.
   */
  clacCurLinks(thing: Placeable, area: MapBuildArea, col: number, row: number): number[] {
    return linksAmong({ thing, col, row }, this.others(area, thing));
  }
  refreshLinks(links: readonly number[]): void {
    this.listTip.setDatas(links);
  }
  protected override comment(about: 'lifted' | 'placed' | 'refused' | 'gone', thing: Placeable): void {
    // Being lifted gets no line, and neither does putting down a piece that has a uid, since the
    // remark is about a new piece waiting for confirmation.
    if (about === 'refused') this.keeper.say('那儿坐不下，又自己走回来了。', 'shy');
    else if (about === 'gone') this.keeper.say('放空了……人没事，鸭子吓了一跳。', 'wow');
    else if (about === 'placed' && !thing.uid) {
      // The worth is summed from the links now in listTip, so they must not be cleared before this
      // runs. A sum of 16 is praised, 0 to 15 gets the plain invitation to confirm, and below 0
      // the keeper is sad.
      const worth = worthOfAll(this.listTip.getDatas() as number[]);
      this.keeper.say(
        worth > 15 ? '好位置！隔壁都探出头来了！' : worth < 0 ? '这儿……邻居脸都绿了。' : '打个勾，我就喊人来盖！',
        worth < 0 ? 'sad' : 'happy',
      );
    }
  }
}
