import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import { stopTweens, tween } from '@/engine/tween';
import type { operate_type } from '@/game/farm/codes';
import { show } from '@/kit/build';
import { Condition } from '@/world/condition/Condition';
import { GameController } from '@/world/control/GameController';
import { hudPart } from '@/world/HudPart';
import { game } from '@/zvframework/game';
import type { ReuseList } from '@/zvframework/list/ReuseList';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { farmOperations } from '../farmOperations';
import type { vFarmGeneItem } from './vFarmGeneItem';
import type { vFarmSeedItem } from './vFarmSeedItem';
import type { vFarmToolItem } from './vFarmToolItem';
import type prefab from './vHudFarm.prefab';

/** Distance by which the bar slides down; its tabs stay visible. */
const FOLDED = -84;
/** Values of `useToolId` for a seed or a gene in hand. */
const [A_SEED, A_GENE] = [-1, -2];

/** The farm bar: the player chooses a tool, seed or gene, and uses it on the bed where they stand. */
export class vHudFarm extends hudPart<typeof prefab>() {
  /** Item id of the chosen tool, seed or gene. At most one of the three isn't 0. */
  selectFarmToolId = 0;
  selectFarmSeedId = 0;
  selectFarmGeneId = 0;
  operateType: keyof typeof operate_type = 'none';

  get curActionMenu(): number {
    return this.tabsMenu.chosen;
  }
  /** `season_type` */
  get selectSeedSeason(): number {
    return this.tabsSeason.chosen;
  }

  override onResourceLoaded(): void {
    this.nodeArrowUp.angle = 180;
    this.nodeToolList.setCells('vFarmToolItem', (cell: vFarmToolItem, itemId: number) => {
      cell.context.fOnClick = this.onClickTool;
      cell.fillData(itemId, this.selectFarmToolId);
    });
    this.nodeSeedList.setCells('vFarmSeedItem', (cell: vFarmSeedItem, itemId: number) => {
      cell.context.fOnClick = this.onClickSeed;
      cell.fillData(itemId, this.selectFarmSeedId);
    });
    this.nodeGeneList.setCells('vFarmGeneItem', (cell: vFarmGeneItem, itemId: number) => {
      cell.context.fOnClick = this.onClickGene;
      cell.fillData(itemId, this.selectFarmGeneId);
    });
    this.tabsMenu.fOnChosen = () => this.refreshFarmMenuBtn();
    this.tabsSeason.fOnChosen = () => this.refreshFarmList();
    for (const { button } of Object.values(farmOperations)) this[button].registerOnTouchCallback(() => this.operate());
    MsgHandler.registerListeners(this, {
      MSG_FARM_BED_REACHED: this.workHere,
      MSG_REFRESH_FARM_LIST: this.refreshFarmList,
      MSG_REFRESH_FARM_LIST_ACTIVE_CELL: this.refreshFarmListActiveCell,
      MSG_ITEM_AMOUNT_CHANGED: ({ itemId }) => {
        if (cfg.get_farm_tool_db(itemId) || cfg.get_farm_seed_db(itemId) || cfg.get_farm_gene_db(itemId)) this.refreshFarmList();
      },
    });
    this.refreshFarmMenuBtn();
  }

  // ——— the bar

  /** The lists, in the order of the tabs. */
  private get lists(): ReuseList[] {
    return [this.nodeToolList, this.nodeSeedList, this.nodeGeneList];
  }
  private refreshFarmMenuBtn(): void {
    for (const [menu, list] of this.lists.entries()) list.active = menu === this.curActionMenu;
    this.refreshFarmList();
    this.lists[this.curActionMenu]!.jumpToHead();
    this.upOperateMenu();
  }
  private refreshFarmList(): void {
    this.refreshToolList();
    this.refreshSeedList();
    this.refreshGeneList();
    this.labelEmpty.string = this.lists[this.curActionMenu]!.getDatas().length > 0 ? '' : '手里空空的，去助农中心看看!';
  }
  refreshToolList(): void {
    this.nodeToolList.setDatas(game.mgrFarm.getTools());
  }
  refreshSeedList(): void {
    this.nodeSeedList.setDatas(game.mgrFarm.getSeedIdsBySeason(this.selectSeedSeason, true));
  }
  refreshGeneList(): void {
    this.nodeGeneList.setDatas(Object.values(cfg.get_farm_gene_db_map()).flatMap(({ id }) => (game.mgrBag.getItemAmount(id) > 0 ? id : [])));
  }
  private refreshFarmListActiveCell(): void {
    for (const list of this.lists) list.refreshActiveCells();
  }
  upOperateMenu(): void {
    this.fold(false);
  }
  private fold(down: boolean): void {
    this.tabsSeason.node.active = !down && this.curActionMenu === game.mgrFarm.operate_menu.seed;
    this.nodeLooks.active = !down;
    this.buttonDown.node.active = !down;
    this.buttonUp.node.active = down;
    stopTweens(this.nodeFarm);
    tween(this.nodeFarm)
      .to(0.3, { y: down ? FOLDED : 0 }, ease.backIn)
      .start();
  }
  onTouchButtonDown(): void {
    this.fold(true);
  }
  onTouchButtonUp(): void {
    this.upOperateMenu();
  }

  // ——— the crop, the soil, and the farm's level

  onTouchButtonCrop(): void {
    const grid = game.mgrFarm.getCurStayGridInfo();
    if (grid?.seedId) game.mgrDirector.openDialog('vFarmCropInfoDialog', { gridIdx: grid.id });
    else game.mgrTip.showMsgTip('先走到一棵菜旁边!');
  }
  onTouchButtonTransform(): void {
    const grid = game.mgrFarm.getCurStayGridInfo();
    if (!grid) game.mgrTip.showMsgTip('走到可操作的土地格子上吧!');
    else if (grid.seedId) game.mgrTip.showMsgTip('改造前先确保土地里没有作物哦!');
    else game.mgrDirector.openDialog('vFarmSoilDialog', { gridIdx: grid.id });
  }
  onTouchButtonFarmLevelInfo(): void {
    game.mgrDirector.openDialog('vFarmLevelInfoDialog');
  }

  // ——— the chosen tool or seed

  private readonly onClickTool = (itemId: number): void => {
    this.take({ selectFarmToolId: itemId }, cfg.get_farm_tool_db(itemId)?.operateType ?? 'none', itemId);
  };
  private readonly onClickSeed = (itemId: number): void => {
    this.take({ selectFarmSeedId: itemId }, 'seeding', A_SEED);
  };
  private readonly onClickGene = (itemId: number): void => {
    this.take({ selectFarmGeneId: itemId }, 'hybridization', A_GENE);
  };
  /** Takes a tool, seed or gene in hand, but not during work on a bed. */
  private take(
    selected: Partial<Pick<vHudFarm, 'selectFarmToolId' | 'selectFarmSeedId' | 'selectFarmGeneId'>>,
    operateType: vHudFarm['operateType'],
    useToolId: number,
  ): void {
    if (game.mgrFarm.bInOperate) return;
    Object.assign(this, { selectFarmToolId: 0, selectFarmSeedId: 0, selectFarmGeneId: 0, operateType }, selected);
    game.mgrFarm.useToolId = useToolId;
    // The buttons show pictures of the chosen seed and gene.
    const [seed, gene] = [cfg.get_farm_seed_db(this.selectFarmSeedId), cfg.get_farm_gene_db(this.selectFarmGeneId)];
    if (seed) show(this.spriteSeedNameIcon, seed.nameIcon);
    if (gene) show(this.spriteGeneNameIcon, gene.nameIcon);
    this.refreshFarmListActiveCell();
    this.refreshFarmOperateBtns();
  }
  protected override leave(): void {
    this.leaveFarmResetData();
  }
  /** Puts the chosen tool, seed or gene away. */
  leaveFarmResetData(): void {
    Object.assign(this, { selectFarmToolId: 0, selectFarmSeedId: 0, selectFarmGeneId: 0, operateType: 'none' });
    game.mgrFarm.useToolId = 0;
    this.refreshFarmListActiveCell();
  }

  protected override refresh(): void {
    const { mgrFarm } = game;
    this.tabsMenu.tab(mgrFarm.operate_menu.gene).active = Condition.holds(mgrFarm.baseConfig.showGeneCondition, 'the gene menu of the farm');
    this.labelFarmLevel.string = `${mgrFarm.getLevelInfo().level}级`;
    this.refreshFarmOperateBtns();
  }
  /** Shows the button for what is in hand. A ripe plant comes first. */
  private refreshFarmOperateBtns(): void {
    const bHarvest = game.mgrFarm.isCanShowBtnHarvest();
    this.buttonHarvest.node.active = bHarvest;
    if (bHarvest) show(this.spriteHarvest, game.mgrFarm.ripeOn(game.mgrFarm.getCurStayGridInfo()!)?.icon ?? 'icon/basket');
    for (const [type, { button }] of Object.entries(farmOperations)) this[button].node.active = !bHarvest && type === this.operateType;
  }

  onTouchButtonHarvest(): void {
    game.mgrFarm.pullOut(game.mgrFarm.getCurStayGridInfo());
  }
  /** Called when a tap has led the player to a bed. Harvests, or uses what is in hand if that is of use. */
  private workHere(): void {
    const { mgrFarm } = game;
    if (mgrFarm.bInOperate) return;
    if (mgrFarm.isCanShowBtnHarvest()) this.onTouchButtonHarvest();
    else if (this.operateType !== 'none' && mgrFarm.isWanted(this.operateType)) this.operate();
  }
  private operate(): void {
    const { mgrFarm } = game;
    const { operateType } = this;
    if (operateType === 'none') return;
    const itemId = this.selectFarmToolId || this.selectFarmSeedId || this.selectFarmGeneId;
    const grid = mgrFarm.getCurStayGridInfo();
    const operation = farmOperations[operateType];
    operation.check(itemId, grid, () => {
      // The player may have left the field while a question was open.
      if (mgrFarm.useToolId === 0) return;
      GameController.ins?.role?.parts.field.playFarmAnim(() => {
        if (!operation.run(itemId, grid)) return;
        game.mgrSound.play(operation.sound);
        this.useOverFarmItemRefresh(itemId);
      });
    });
  }
  /** Puts the item away when none is left. */
  private useOverFarmItemRefresh(itemId: number): void {
    if (game.mgrBag.getItemAmount(itemId) > 0) this.refreshFarmListActiveCell();
    else this.leaveFarmResetData();
  }
}
