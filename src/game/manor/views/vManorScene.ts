/*
 * Runs the screen where the player arranges the land, on top of the flow that BuildScene shares.
 * It adds drawer pages filled from the config tables and the bag, a cottage whose look changes on
 * a touch, and a mode for clearing the wood. The land itself holds that mode and isResting reads
 * it, so the scene keeps no flag of its own. Messages about buildings and decorations lead to the
 * same handlers. shownIds remembers the ids last put in the drawer, and refreshCells compares
 * against it to choose between redrawing and refilling.
 */
import { cfg } from '@/cfg';
import type { Rect } from '@/engine/geometry';
import type { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import type { Sprite } from '@/engine/sprite';
import type { Touch } from '@/engine/touch';
import { show } from '@/kit/build';
import { purseText } from '@/kit/purse';
import { BuildScene, PAGE } from '@/world/building/BuildScene';
import type { Placeable } from '@/world/building/Placeable';
import type { ScleableButton } from '@/zvframework/component/ScleableButton';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import type { ReuseList } from '@/zvframework/list/ReuseList';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { MANOR_BUILD_TYPE, MANOR_GRID_W } from '../rows';
import type { ManorAreas } from '../world/ManorAreas';
import { ManorBuilding } from '../world/ManorBuilding';
import { ManorDecorate } from '../world/ManorDecorate';
import type { ManorThing } from '../world/ManorThing';
import type { vManorBuildPageHouseItem } from './vManorBuildPageHouseItem';

const FULL = '放置数量已达上限！';
const { house: HOUSE } = MANOR_BUILD_TYPE;

/** The land in the country from above: the player places things from the drawer, and clears the wood. */
export class vManorScene extends BuildScene {
  /**
   * These are declared and not emitted as fields: a real field here could be reset to undefined
   * after the base constructor and wipe out what was stored there under its name.
   */
  declare readonly nodeListPageHouse: ReuseList;
  declare readonly buttonChange: ScleableButton;
  declare readonly buttonExitChange: ScleableButton;
  declare readonly nodeFoundationType: Node;
  declare readonly labelShovel: Label;
  declare readonly labelNextBlock: Label;
  declare readonly labelNextMoney: Label;
  declare readonly labelNextShovel: Label;
  declare readonly spriteSister: Sprite;
  protected override readonly scenery = ['ManorAreas'];
  protected override readonly wayBack = 'manorBack';
  protected override readonly side = MANOR_GRID_W;
  protected override readonly cells = {
    build: 'vManorBuildPageItem',
    decorate: 'vManorBuildPageItem',
    type: 'vManorBuildPageTypeItem',
    detail: 'vManorBuildDetail',
  };
  protected override readonly operateView = 'vManorOperate';
  /** Shows the whole clearing, with the roof of the cottage. */
  protected override readonly approachTo = { zoom: 0.64, at: 1.2 };
  private shownIds: readonly number[] = [];

  private get land(): ManorAreas {
    return this.gameController.manorAreas as ManorAreas;
  }
  protected override get grounds(): readonly ManorAreas[] {
    return [this.land];
  }
  protected override get sight(): Rect {
    const { xMin: x, yMin: y, width, height } = game.mgrGame.buildingDatas[game.mgrGame.mapId]!.ManorAreas![0]!;
    return { x, y, width, height };
  }
  protected override get limits(): Rect {
    return this.land.rect;
  }

  protected override buildUi(): void {
    super.buildUi();
    this.nodeListPageHouse.setCells('vManorBuildPageHouseItem', (cell: vManorBuildPageHouseItem, houseId: number) => {
      cell.context.fOnClickHouse = (id) => this.fOnClickHouse(id);
      cell.fillData(houseId);
    });
    show(this.spriteSister, 'portrait/NPCSister/face');
  }
  protected override fillData(): void {
    super.fillData();
    const { x, y, height } = this.land;
    // Starts half the land's height below its y: with y 0 and height 1200, at -600.
    this.moveTo(x, y - height / 2);
    this.gameController.registerCallback(() => game.mgrHouseManor.tryUpdate(), 1);
    MsgHandler.registerListeners(this, {
      // Cancel, create and load messages come in pairs, one for buildings and one for decorations;
      // after a removal just the cards have to change.
      MSG_MAP_MANOR_BUILD_CANCEL: (thing) => this.onBuildCancel(thing),
      MSG_MAP_MANOR_DECORATE_CANCEL: (thing) => this.onBuildCancel(thing),
      MSG_MAP_MANOR_BUILD_CREATE_SUC: (thing) => this.onBuildCreateSuc(thing),
      MSG_MAP_MANOR_DECORATE_CREATE_SUC: (thing) => this.onBuildCreateSuc(thing),
      MSG_MAP_MANOR_BUILD_LOAD_OVER_INSTALL: (thing) => this.onLoadOverInstall(thing),
      MSG_MAP_MANOR_DECORATE_LOAD_OVER_INSTALL: (thing) => this.onLoadOverInstall(thing),
      MSG_MAP_MANOR_BUILD_LOAD_OVER_UNINSTALL: (thing) => this.onLoadOverUninstall(thing),
      MSG_MAP_MANOR_DECORATE_LOAD_OVER_UNINSTALL: (thing) => this.onLoadOverUninstall(thing),
      MSG_MAP_MANOR_BUILD_REMOVE: () => this.refreshCells(),
      MSG_MAP_MANOR_DECORATE_REMOVE: () => this.refreshCells(),
    });
    // Leaving the mode puts the buttons, the bar and the drawer in their normal state, so it also
    // serves as the start.
    this.outChangeFoundationMode();
  }
  protected override refreshLabels(): void {
    const { mgrBag, mgrHouseManor } = game;
    this.labelGold.string = purseText();
    this.labelShovel.string = String(mgrBag.getItemAmount(ItemConst.ITEM_ID_MANOR_SHOVEL));
    this.labelProsperity.string = `舒适度 ${mgrHouseManor.getProsperity()}`;
    // The price table is keyed by the number of the block to come: after 4 cleared blocks, row 5
    // is read. Without such a row the wood counts as finished, and both prices fall back to 0.
    const next = mgrHouseManor.getChangedFoundationNum() + 1;
    const price = cfg.get_manor_foundation_price_db(next);
    this.labelNextBlock.string = price ? `第${next}块：` : '全都开好了';
    this.labelNextMoney.string = formatNumToStr(price?.moneyCost ?? 0);
    this.labelNextShovel.string = `×${price?.shovelCost ?? 0}`;
  }

  // ——— the drawer

  override doSelectPage(page: number): void {
    this.nodeListPageHouse.active = page === HOUSE;
    super.doSelectPage(page);
  }
  /** The player's things of a type. One that is being placed stays in the list until it is confirmed. */
  protected override getPageIds(page: number, type: number): number[] {
    // Brings the three tables to one shape; for buildings the kind is the theme, for the others
    // the type.
    const kinds: { id: number; kind: number }[] =
      page === HOUSE
        ? Object.values(cfg.get_manor_house_db_map()).map((row) => ({ id: row.id, kind: row.type }))
        : page === PAGE.decorate
          ? Object.values(cfg.get_manor_decorate_db_map()).map((row) => ({ id: row.id, kind: row.type }))
          : Object.values(cfg.get_manor_building_db_map()).map((row) => ({ id: row.id, kind: row.theme }));
    // Type 0 lets all kinds through. At type 2, id 5 of kind 2 and id 7 of kind 1 give just 5, and
    // only when the bag holds at least one; an empty array drops the id.
    return kinds.flatMap(({ id, kind }) => ((type === 0 || kind === type) && game.mgrBag.getItemAmount(id) >= 1 ? id : []));
  }
  protected override getTypeIds(page: number): number[] {
    const names =
      page === HOUSE
        ? cfg.get_manor_house_type_db_map()
        : page === PAGE.decorate
          ? cfg.get_manor_decorate_type_db_map()
          : cfg.get_manor_building_type_db_map();
    return Object.values(names).map(({ id }) => id);
  }
  private get idsNow(): number[] {
    // A page without a chosen type falls back to 0, which stands for all types.
    return this.getPageIds(this._curPage, this._pageTypes[this._curPage] ?? 0);
  }
  protected override fillPage(reset: boolean): void {
    super.fillPage(reset);
    // Stored on each filling, so that refreshCells compares with what the drawer was last given.
    this.shownIds = this.idsNow;
    if (this._curPage === HOUSE) this.nodeListPageHouse.setDatas(this.shownIds);
    this.nodeNoneTip.active = this.shownIds.length === 0;
  }
  /** Removes the card when the last piece of a kind is used. */
  protected override refreshCells(): void {
    // Compares contents and order, as the arrays are new each time: [3, 5] becomes "3,5" on both
    // sides. While the ids agree, redrawing the cells is enough; otherwise the page is filled
    // again without a reset.
    if (String(this.idsNow) === String(this.shownIds)) super.refreshCells();
    else this.fillPage(false);
  }
  /** Changes the look of the cottage at once. */
  fOnClickHouse(houseId: number): void {
    // The order matters: setManorHouseId changes the house, so it is called last, when the mode
    // and the current house allow it. Its refusal ends the method without a word.
    if (this.isResting || game.mgrHouseManor.getManorHouseId() === houseId || !game.mgrHouseManor.setManorHouseId(houseId)) return;
    this.nodeListPageHouse.refreshActiveCells();
    this.keeper.say('住得惯。换十回，锅还在老地方。', 'smile');
  }
  protected override create(page: number, id: number): Placeable | null {
    const { mgrHouseManor, mgrTip, mgrBag } = game;
    const bDecorate = page === PAGE.decorate;
    const used = this.getAllPutBuildUsedDecorateItem(id);
    // The limit for placing comes first, then the bag. With 2 in the bag and 2 already used the
    // next one is refused; with 1 used it is made. Both refusals show a tip and return null.
    if (bDecorate ? mgrHouseManor.isDecoratePutFull(id) : mgrHouseManor.isBuildingPutFull(id)) mgrTip.showMsgTip(FULL);
    else if (used >= mgrBag.getItemAmount(id)) mgrTip.showMsgTip('需要的物品不足');
    else {
      if (bDecorate) return new ManorDecorate(id, this.nodeRoot);
      mgrHouseManor.tryCleanBuildTipTag(id);
      return new ManorBuilding(id, this.nodeRoot);
    }
    return null;
  }
  protected override saveMove(thing: Placeable): void {
    game.mgrHouseManor.changeBuildOrDecorateColRow(thing as ManorThing);
  }
  protected override comment(about: 'lifted' | 'placed' | 'refused' | 'gone', thing: Placeable): void {
    // A thing that already has a uid gets no words when placed, and lifting has none at all.
    if (about === 'refused') this.keeper.say('那儿有人了。……有树也算。', 'shy');
    else if (about === 'gone') this.keeper.say('放空了，又回包里去了。', 'wow');
    else if (about === 'placed' && !thing.uid) this.keeper.say('就这儿！打个勾，它就住下了。', 'happy');
  }

  // ——— clearing the wood

  protected override get isResting(): boolean {
    return this.land.isInChangeFoundationMode();
  }
  override onTouchBg(touch: Touch): void {
    super.onTouchBg(touch);
    if (this.isResting && touch.isClick())
      this.land.askWood(this.changeTouchWpToLPos(touch.getLocation()), () => {
        // The answer may come after the scene is gone, so the labels are touched only while it is
        // valid.
        if (this.isValid) this.refreshLabels();
      });
  }
  private setChangeMode(bChange: boolean): void {
    // The land changes first, since isResting takes its answer from there.
    this.land.changeMode(bChange);
    // While the player clears the wood, unconfirmed things hide their buttons.
    for (const thing of this._allPutBuilds) {
      if (bChange) thing.hideOperate();
      else thing.showOperate();
    }
    for (const node of [this.buttonExit.node, this.buttonPreview.node, this.buttonChange.node]) node.active = !bChange;
    for (const node of [this.buttonExitChange.node, this.nodeFoundationType]) node.active = bChange;
    this.setDetailActive(false);
    this.setBottomShow(!bChange);
    this.refreshCells();
  }
  outChangeFoundationMode(): void {
    this.setChangeMode(false);
  }
  onTouchButtonChange(): void {
    // A thing in the hand blocks the mode, so clearing does not begin while something is still
    // held.
    if (!this._curHoldBuild) this.setChangeMode(true);
  }
  onTouchButtonExitChange(): void {
    this.outChangeFoundationMode();
  }
}
