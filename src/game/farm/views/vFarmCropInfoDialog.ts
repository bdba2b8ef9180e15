import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID, SPINE_DB_ID } from '@/cfgIds';
import { show } from '@/kit/build';
import { hex } from '@/kit/style';
import { game } from '@/zvframework/game';
import { Spine } from '@/zvframework/Spine';
import { exact } from '@/zvframework/tools/data';
import { dialog } from '@/zvframework/view/view';
import { grid_state, seed_stage } from '../codes';
import { plantLook, soilLook } from '../looks';
import type { FarmGrid } from '../record';
import { sayAbout } from '../sayings';
import { showMarks } from './marks';
import type prefab from './vFarmCropInfoDialog.prefab';
import { whenVideoSeen } from './videoSeen';

const LUCK = AD_EVENT_DB_ID.kvideo_add_farm_hybridization_success;
const SURE = hex('#244C22');
const LIKELY = hex('#020202');
const { bud, grow, mature, withered } = seed_stage;
const stages: Record<number, string> = { [bud]: '发芽期', [grow]: '生长期', [mature]: '收获期', [withered]: '已枯萎' };

interface Health {
  says: string;
  icon: string;
  /** Why the plant died of it. */
  reason?: string;
}
const healthy: Health = { says: '健康', icon: 'icon/red-heart' };
const troubles: Record<number, Health> = {
  [grid_state.dry]: { says: '干涸', icon: 'icon/droplet', reason: '长时间的干涸导致作物枯萎了' },
  [grid_state.pest]: { says: '长虫', icon: 'icon/bug', reason: '长时间被害虫侵蚀导致作物枯萎了' },
};

/** Text for whole hours, with the remaining minutes. */
function tellTimeLeft(hours: number): string {
  if (hours <= 0) return '0小时';
  const minutes = Math.ceil(exact(hours * 60));
  return `${Math.floor(minutes / 60)}小时${minutes % 60}分`;
}

/** The notebook of the fields: each plant, its state, and its possible hybrid. */
export class vFarmCropInfoDialog extends dialog<typeof prefab, { gridIdx: number }>() {
  private readonly plant = new Spine(SPINE_DB_ID.knongzuowu);

  private get gridInfo(): FarmGrid {
    const { fieldId, gridId } = cfg.get_farm_grid_db(this.context.gridIdx)!;
    return game.mgrFarm.getGridInfo(fieldId, gridId)!;
  }

  override onResourceLoaded(): void {
    this.nodeNongzuowu.addChild(this.plant);
    this.fieldMap.fOnChosen = (gridIdx) => {
      this.context.gridIdx = gridIdx;
      this.buildUi();
    };
    whenVideoSeen(this, LUCK, () => {
      game.mgrFarm.addHybridizationSuccess(this.gridInfo);
      this.buildUi();
    });
    this.buildUi();
  }

  private buildUi(): void {
    const { gridInfo: grid, context } = this;
    const seed = cfg.get_farm_seed_db(grid.seedId)!;
    const { mgrFarm } = game;
    this.fieldMap.refresh(context.gridIdx);
    this.spriteSoil.loadSpriteFrame(soilLook(grid));
    this.plant.play(plantLook(grid));
    this.labelName.string = seed.name;
    this.labelStageName.string = stages[grid.seedStage] ?? '';
    const [length, left] = [mgrFarm.getStageDuration(grid), mgrFarm.getStageLeftTime(grid)];
    this.labelNextStageDay.string = mgrFarm.isGrowing() || grid.seedStage > grow ? tellTimeLeft(left) : '等开过大会';
    this.progressBarStage.progress = length > 0 ? 1 - left / length : 1;
    this.showHealth(grid);
    showMarks(this.nodeCanPlantType, seed.canPlantGridTypes);
    this.showHybrid(grid, seed.ripeItemId);
  }

  private showHealth(grid: FarmGrid): void {
    const { says, icon } = troubles[grid.state] ?? healthy;
    const bWithered = grid.seedStage === withered;
    this.labelState.string = bWithered ? '枯萎' : says;
    show(this.spriteState, bWithered ? 'icon/wilted-flower' : icon);
    this.nodeReson.active = bWithered;
    this.labelReson.string = bWithered ? reasonOf(grid) : '';
    const saying = sayAbout(grid);
    if (saying) this.keeper.say(saying.says, saying.face);
  }

  private showHybrid({ hybridizationItemId: geneId, hybridizationSuccess: success }: FarmGrid, ripeItemId: number): void {
    const gene = cfg.get_farm_gene_db(geneId);
    const recipe = game.mgrFarm.recipeOf(ripeItemId, geneId);
    const other = cfg.get_farm_ripe_item_db(cfg.get_farm_seed_db(gene?.seedItemId ?? 0)?.ripeItemId ?? 0);
    this.labelHybridizationInfor.string = !geneId ? '无' : recipe && other ? `已与${other.name}进行杂交` : '基因不匹配';
    this.nodePair.active = recipe !== undefined;
    this.nodeHybridizationSuccess.active = recipe !== undefined;
    const bOffered = recipe !== undefined && success < 100 && game.mgrAd.preCheckAdNoCd(LUCK);
    this.buttonAddSuccess.node.active = bOffered;
    if (bOffered) game.mgrSdk.statisVideoPointEvent(LUCK, 1);
    if (!recipe) return;
    this.labelHybridizationSuccess.string = `${success}%`;
    this.labelHybridizationSuccess.node.color = success >= 100 ? SURE : LIKELY;
    show(this.spriteCrop, cfg.get_farm_ripe_item_db(ripeItemId)?.icon ?? '');
    show(this.spriteGene, gene?.icon ?? '');
    show(this.spriteHybrid, cfg.get_farm_ripe_item_db(recipe.ItemId)?.icon ?? '');
  }

  onTouchButtonAddSuccess(): void {
    game.mgrAd.triggerAdEvent(LUCK, {}, true);
  }
  onTouchButtonOk(): void {
    this.closeDialog();
  }
}

/** Why the plant withered: a trouble that the bed still has, else unsuitable soil or season. */
function reasonOf({ state, seedId, type }: FarmGrid): string {
  const { mgrFarm } = game;
  const trouble = troubles[state]?.reason;
  if (trouble) return trouble;
  if (!mgrFarm.isSoilQualityOk(seedId, type)) return '作物无法适应该土质而枯萎';
  if (!mgrFarm.isSeasonOk(seedId, type)) return '作物无法适应季节气候而枯萎';
  return troubles[grid_state.dry]!.reason!;
}
