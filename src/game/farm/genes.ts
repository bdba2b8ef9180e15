import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { random, randomOne } from '@/zvframework/tools/random';
import { seed_stage } from './codes';
import { subDurability } from './operations';
import { type FarmGrid, farm } from './record';
import type { FarmHybridizationRow, FarmRipeItemRow } from './rows';

type Grid = FarmGrid | undefined;
/** Percent that a video adds to the chance of a hybrid. */
const PERCENT_PER_VIDEO = 20;
const extractor = (): number => cfg.get_farm_base_config_db(1)?.extractGeneItemId ?? 0;
const isYoung = ({ seedStage }: FarmGrid): boolean => seedStage === seed_stage.bud || seedStage === seed_stage.grow;
export const recipeOf = (ripeItemId: number, geneId: number): FarmHybridizationRow | undefined => farm.hybridizationItem[ripeItemId]?.[geneId];
const recipeOn = ({ seedId }: FarmGrid, geneId: number) => recipeOf(cfg.get_farm_seed_db(seedId)?.ripeItemId ?? 0, geneId);

/** Shows the first complaint. Returns true if there is none. */
function passes(...complaints: (string | false | undefined)[]): boolean {
  const first = complaints.find(Boolean);
  if (first) game.mgrTip.showMsgTip(first);
  return !first;
}
const noPlant = (grid: Grid): string | undefined => (!grid ? '走到土地格子上操作吧!' : grid.seedId ? undefined : '需要先种上作物!');

// ——— a strange gene for a plant

export function preCheckPlayerCanHybridization(geneItemId: number, grid: Grid, onOk: () => void): false | undefined {
  const bOk = passes(
    !cfg.get_farm_gene_db(geneItemId) && '当前物品不可用于杂交',
    game.mgrBag.getItemAmount(geneItemId) <= 0 && '缺少当前基因',
    noPlant(grid),
    grid && grid.hybridizationItemId > 0 && '该物品已经进行了杂交',
    grid && !isYoung(grid) && '位于幼苗期或者生长期的植物才能进行哦',
    grid && !recipeOn(grid, geneItemId) && '这两种作物不能杂交哦',
  );
  if (!bOk) return false;
  onOk();
  return undefined;
}
export function hybridization(geneItemId: number, grid: Grid): boolean {
  // The player may have sold the gene on the way to the plant.
  if (!grid || game.mgrBag.getItemAmount(geneItemId) <= 0) return false;
  grid.hybridizationItemId = geneItemId;
  grid.hybridizationSuccess = random(...(recipeOn(grid, geneItemId)?.successRatio ?? [0, 0]));
  game.mgrBag.addItemAmount(geneItemId, -1, '');
  game.mgrTask.commitData('MSG_FARM_HYBRIDIZATION_ITEM', 1);
  game.mgrTip.showMsgTip('杂交成功');
  game.mgrFarm.saveRecord();
  return true;
}
export const isCanAddHybridizationSuccess = (grid: Grid): boolean =>
  passes(noPlant(grid), !grid?.hybridizationItemId && '需要先进行杂交', (grid?.hybridizationSuccess ?? 0) >= 100 && '改作物以增加了成功率');
export function addHybridizationSuccess(grid: Grid): void {
  if (!grid?.hybridizationItemId) return;
  grid.hybridizationSuccess = Math.min(100, grid.hybridizationSuccess + PERCENT_PER_VIDEO);
  game.mgrFarm.saveRecord();
}

// ——— extracting and removing genes

export function preCheckPlayerCanExtractGene(toolId: number, grid: Grid, onOk: () => void): false | undefined {
  const bOk = passes(
    toolId !== extractor() && '当前物品不能用来提取基因哦',
    game.mgrBag.getItemAmount(toolId) <= 0 && '缺少提取的道具',
    noPlant(grid),
    grid && !isYoung(grid) && '位于幼苗期或者生长期的植物才能提取基因哦',
    grid && !farm.seed2Gene[grid.seedId] && '当前作物不可提取基因哦,换一个试试吧',
    grid && grid.hybridizationItemId > 0 && '当前作物已经被杂交了，先解除杂交吧',
    grid?.bExtractGene && '当前作物已经被提取了！',
  );
  if (!bOk) return false;
  onOk();
  return undefined;
}
export function extractFarmItemGene(grid: Grid): boolean {
  const gene = farm.seed2Gene[grid?.seedId ?? 0];
  if (!grid || !gene || grid.bExtractGene) return false;
  subDurability(extractor(), false);
  grid.bExtractGene = true;
  game.mgrBag.giveAndShow([[gene, 1]]);
  game.mgrFarm.saveRecord();
  return true;
}
export function preCheckPlayerCanRelieveHybridization(toolId: number, grid: Grid, onOk: () => void): false | undefined {
  const bOk = passes(
    toolId !== extractor() && '当前物品不能用来去除基因哦！',
    game.mgrBag.getItemAmount(toolId) <= 0 && '缺少提取的道具',
    noPlant(grid),
    grid && !isYoung(grid) && '位于幼苗期或者生长期的植物才能取消杂交哦',
    !grid?.hybridizationItemId && '当前作物没有杂交基因',
  );
  if (!bOk) return false;
  game.mgrTip.alertLoss('提示', '当前作物已经进行了杂交操作，是否去除基因?', '取消', '确定', onOk);
  return undefined;
}
export function relieveHybridization(grid: Grid): boolean {
  if (!grid?.hybridizationItemId) return false;
  subDurability(extractor(), false);
  forgetGene(grid);
  return true;
}
function forgetGene(grid: FarmGrid): void {
  grid.hybridizationItemId = 0;
  grid.hybridizationSuccess = 0;
  game.mgrFarm.saveRecord();
}

// ——— harvest of hybrid crops

/** Called after each harvest. Returns the hybrid crop that grew besides `ripeItemId`; amount 0 for none. */
export function harvestHybridizationItem(grid: Grid, ripeItemId: number, bAddToBag = true): { itemId: number; amount: number } {
  const none = { itemId: 0, amount: 0 };
  if (!grid) return none;
  const recipe = recipeOf(ripeItemId, grid.hybridizationItemId);
  const bSucceeds = random(0, 100) <= grid.hybridizationSuccess;
  forgetGene(grid);
  if (!recipe || !bSucceeds) return none;
  const product = { itemId: recipe.ItemId, amount: randomOne(recipe.ripeNumRange) ?? 1 };
  if (bAddToBag) game.mgrBag.giveAndShow([[product.itemId, product.amount]]);
  game.mgrTask.commitData('MSG_FARM_FINISHING_HYBRIDIZATION', 1);
  game.mgrTask.commitData('MSG_FARM_FINISHING_HYBRIDIZATION_ITME', 1, String(product.itemId));
  return product;
}
export const getHybridizationItemData = (itemId: number): FarmRipeItemRow | undefined => farm.hybridizationItemData[itemId];
