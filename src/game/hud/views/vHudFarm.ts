import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import type { Touch } from '@/engine/touch';
import { stopTweens, tween } from '@/engine/tween';
import type { FarmOperation } from '@/game/farm/rows';
import { show } from '@/kit/build';
import { Condition } from '@/world/condition/Condition';
import { GameController } from '@/world/control/GameController';
import { hudPart } from '@/world/HudPart';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { farmOperations } from '../farmOperations';
import type prefab from './vHudFarm.prefab';
import type { vHudFarmItem } from './vHudFarmItem';

const [TOOL, SEED, GENE] = [0, 1, 2] as const;
/** How far the bar slides down; its tabs stay. */
const FOLDED = -84;
/** For the farm a seed or a gene in the hand is no tool. */
const marks = { [SEED]: -1, [GENE]: -2 } as const;

/** The farm bar: the player chooses what he holds, and uses it on the land where he stands. */
export class vHudFarm extends hudPart<typeof prefab>() {
  private selectedId = 0;
  private operateType: FarmOperation | null = null;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.nodeArrowUp.angle = 180;
    this.nodeList.setCells<number, vHudFarmItem>('vHudFarmItem', (cell, itemId) => cell.fillData(itemId, this.selectedId, this.choose));
    this.tabsMenu.fOnChosen = () => this.openMenu();
    this.tabsSeason.fOnChosen = () => this.refreshFarmList();
    MsgHandler.registerListeners(this, {
      MSG_REFRESH_FARM_LIST: this.refreshFarmList,
      MSG_REFRESH_FARM_LIST_ACTIVE_CELL: () => this.nodeList.refreshActiveCells(),
      MSG_ITEM_AMOUNT_CHANGED: this.refreshFarmList,
    });
    this.openMenu();
  }

  // ——— the bar

  private openMenu(): void {
    this.refreshFarmList();
    this.nodeList.jumpToHead();
    this.fold(false);
  }
  private refreshFarmList(): void {
    const lists = {
      [TOOL]: () => game.mgrFarm.getTools(),
      [SEED]: () => game.mgrFarm.getSeedIdsBySeason(this.tabsSeason.chosen, true),
      [GENE]: () => Object.values(cfg.get_farm_gene_db_map()).flatMap(({ id }) => (game.mgrBag.getItemAmount(id) > 0 ? id : [])),
    };
    const held = lists[this.tabsMenu.chosen as keyof typeof lists]();
    this.nodeList.setDatas(held);
    this.labelEmpty.string = held.length > 0 ? '' : '手里空空的,去助农中心看看!';
  }
  private fold(down: boolean): void {
    this.tabsSeason.node.active = !down && this.tabsMenu.chosen === SEED;
    this.nodeLooks.active = !down;
    this.buttonDown.node.active = !down;
    this.buttonUp.node.active = down;
    stopTweens(this.nodeFarm);
    tween(this.nodeFarm)
      .to(0.3, { y: down ? FOLDED : 0 }, ease.backIn)
      .start();
  }
  onTouchButtonDown(touch: Touch): void {
    if (touch.isClick()) this.fold(true);
  }
  onTouchButtonUp(touch: Touch): void {
    if (touch.isClick()) this.fold(false);
  }

  // ——— what grows here, other soil, and how well one knows the land

  onTouchButtonCrop(touch: Touch): void {
    if (!touch.isClick()) return;
    const grid = game.mgrFarm.getCurStayGridInfo();
    if (grid?.seedId) game.mgrDirector.openDialog('vFarmCropInfoDialog', { gridIdx: grid.id });
    else game.mgrTip.showMsgTip('先走到一棵菜旁边!');
  }
  onTouchButtonTransform(touch: Touch): void {
    if (!touch.isClick()) return;
    const grid = game.mgrFarm.getCurStayGridInfo();
    if (!grid) game.mgrTip.showMsgTip('走到可操作的土地格子上吧!');
    else if (grid.seedId) game.mgrTip.showMsgTip('改造前先确保土地里没有作物哦!');
    else game.mgrDirector.openDialog('vFarmSoilDialog', { gridIdx: grid.id });
  }
  onTouchButtonFarmLevelInfo(touch: Touch): void {
    if (touch.isClick()) game.mgrDirector.openDialog('vFarmLevelInfoDialog');
  }

  // ——— what is in the hand

  private readonly choose = (itemId: number): void => {
    const { mgrFarm } = game;
    if (mgrFarm.bInOperate) return;
    const menu = this.tabsMenu.chosen as 0 | 1 | 2;
    this.selectedId = itemId;
    mgrFarm.useToolId = menu === TOOL ? itemId : marks[menu];
    this.operateType = menu === TOOL ? (cfg.get_farm_tool_db(itemId)?.operateType ?? null) : menu === SEED ? 'seeding' : 'hybridization';
    this.nodeList.refreshActiveCells();
    this.refresh();
  };
  protected override leave(): void {
    this.selectedId = 0;
    this.operateType = null;
    game.mgrFarm.useToolId = 0;
    this.nodeList.refreshActiveCells();
  }

  /** Whatever is in the hand: what is ripe comes first. */
  protected override refresh(): void {
    const { operateType, selectedId } = this;
    this.tabsMenu.tab(GENE).active = Condition.holds(game.mgrFarm.baseConfig.showGeneCondition, 'the gene menu of the farm');
    this.labelFarmLevel.string = `${game.mgrFarm.getLevelInfo().level}级`;
    const bHarvest = game.mgrFarm.isCanShowBtnHarvest();
    this.buttonOperate.node.active = bHarvest || operateType !== null;
    if (!this.buttonOperate.node.active) return;
    this.labelOperate.string = bHarvest ? '收获' : farmOperations[operateType!].says;
    // Seeds and genes are told apart by what will stand there.
    const named = cfg.get_farm_seed_db(selectedId) ?? cfg.get_farm_gene_db(selectedId);
    show(this.spriteOperate, bHarvest ? 'icon/basket' : (named?.nameIcon ?? cfg.get_item_template_db(selectedId)!.icon));
  }

  onTouchButtonOperate(touch: Touch): void {
    if (!touch.isClick()) return;
    const { mgrFarm } = game;
    const grid = mgrFarm.getCurStayGridInfo();
    if (mgrFarm.isCanShowBtnHarvest()) {
      mgrFarm.pullOut(grid);
      return;
    }
    const { operateType, selectedId } = this;
    if (!operateType) return;
    const operation = farmOperations[operateType];
    operation.check(selectedId, grid, () => {
      // A question may have stood open while he left the field.
      if (mgrFarm.useToolId === 0) return;
      GameController.ins?.role?.playFarmAnim(() => {
        if (!operation.run(selectedId, grid)) return;
        game.mgrSound.play(operation.sound);
        this.refreshUsed();
      });
    });
  }
  /** The last of a kind is put out of the hand. */
  private refreshUsed(): void {
    if (game.mgrBag.getItemAmount(this.selectedId) > 0) this.nodeList.refreshActiveCells();
    else this.leave();
  }
}
