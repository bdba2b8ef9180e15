import { cfg } from '@/cfg';
import { E_BUFF_TYPE } from '@/zvframework/E_BUFF_TYPE';
import { game } from '@/zvframework/game';
import { RoundTableProbability, random } from '@/zvframework/tools/random';
import { HOUR } from '@/zvframework/tools/time';
import { grid_state, grid_type, seed_stage } from './codes';
import { isGreenhouseOpen } from './greenhouses';
import { getGridInfo } from './grids';
import { type FarmGrid, farm } from './record';
import { calcIntervalTime, changeDayHourTime, compareTime, LOOK, now, type TimePoint } from './time';

const { bud, grow, mature, withered } = seed_stage;
const { planted, dry, pest } = grid_state;

// ——— suitable soil and season

export const isSoilQualityOk = (seedId: number, soilType: number): boolean =>
  cfg.get_farm_seed_db(seedId)?.canPlantGridTypes.includes(soilType) ?? false;
export const isSeasonOn = (seedId: number, day: number): boolean =>
  cfg.get_farm_seed_db(seedId)?.canPlantSeasons.includes(game.mgrGameTimer.getSeason(day)) ?? false;
export const isSeasonOk = (seedId: number, _soilType?: number): boolean => isSeasonOn(seedId, game.mgrGameTimer.getCurDayIndex());
/** The next season in which this can be sown. Undefined if it can be sown now, or isn't a seed. */
export function nextSeasonOf(seedId: number): number | undefined {
  const seasons: readonly number[] = cfg.get_farm_seed_db(seedId)?.canPlantSeasons ?? [];
  const current = game.mgrGameTimer.getSeason();
  if (seasons.includes(current)) return undefined;
  return [1, 2, 3].map((later) => ((current - 1 + later) % 4) + 1).find((season) => seasons.includes(season));
}
/**
 * Returns the place where the player gets a crop: their own beds, or the seed store if they have no such seeds or plants. Undefined out of season.
 */
export function whereGrows(itemId: number): string | undefined {
  const seed = Object.values(cfg.get_farm_seed_db_map()).find(({ ripeItemId }) => ripeItemId === itemId);
  if (!seed || !isSeasonOk(seed.id)) return undefined;
  const bSown = game.mgrBag.getItemAmount(seed.id) > 0 || farm.grids.some(({ grid }) => grid.seedId === seed.id);
  return bSown ? 'ownBeds' : 'BuildingAgriculturalCenter';
}
export const isSeedCanGrow = (fieldId: number, soilType: number, seedId: number): boolean =>
  isSoilQualityOk(seedId, soilType) && (isGreenhouseOpen(fieldId) || isSeasonOk(seedId));

/** Whether a seed that is sown now ripens: it must be its season at each check of the soil until then. */
export function isSeedCanRipen(fieldId: number, soilType: number, seedId: number): boolean {
  if (!isSoilQualityOk(seedId, soilType)) return false;
  if (isGreenhouseOpen(fieldId)) return true;
  const between = cfg.get_farm_grid_type_db(soilType)!.triggerDuration;
  const ripe = [bud, grow].reduce<number>((hours, seedStage) => hours + getStageDuration({ seedId, seedStage }), 0);
  let after = 0;
  do {
    after += between;
    if (!isSeasonOn(seedId, changeDayHourTime(now(), after)[0])) return false;
  } while (after + between <= ripe);
  return true;
}

/** Whether plants grow. After the flood the fields rest until the town meeting, and all texts about the fields ask here. */
export const isGrowing = (): boolean => game.mgrCataclysm.getCataclysmStage() !== 3;
export const RESTING = '地还没醒，开完大会才长';
const SEASONS = ['春天', '夏天', '秋天', '冬天'] as const;
const comingSeason = (): string => SEASONS[game.mgrGameTimer.getSeason() % SEASONS.length]!;
/** Why this seed would die in this bed; '' if it wouldn't. */
export function whyNoCrop(seedId: number, { id, type }: Readonly<FarmGrid>): string {
  if (!isGrowing()) return '水刚走，地还没醒。等八栋房子站起来，镇上开过大会，种下的才肯长。';
  if (isSeedCanRipen(cfg.get_farm_grid_db(id)?.fieldId ?? 0, type, seedId)) return '';
  const crop = cfg.get_farm_ripe_item_db(cfg.get_farm_seed_db(seedId)?.ripeItemId ?? 0)?.name ?? '它';
  if (!isSoilQualityOk(seedId, type)) return `${crop}住不惯这种土，一夜就枯。`;
  const season = nextSeasonOf(seedId);
  return season ? `${crop}要等${SEASONS[season - 1]}。现在种下去，一夜就枯。` : `${comingSeason()}就要来了，${crop}等不到熟。`;
}

// ——— condition of the beds

export const isGridWatered = (fieldId: number, gridId: number): boolean => {
  const grid = getGridInfo(fieldId, gridId);
  return grid !== undefined && compareTime(grid.wateringEffEndTime, now()) < 0;
};
export const isGridFed = (fieldId: number, gridId: number): boolean => getGridInfo(fieldId, gridId)?.bFed ?? false;
const count = (is: (grid: FarmGrid) => boolean): number => farm.grids.filter(({ grid }) => grid.bUnlock && is(grid)).length;
/** Returns a test for plants in the state `from`, dry or with pests. Withered plants need no care. */
const suffers =
  (from: number) =>
  ({ state, seedStage }: Readonly<FarmGrid>): boolean =>
    state === from && seedStage !== withered;
export const isInNeed = (grid: Readonly<FarmGrid>): boolean => suffers(dry)(grid) || suffers(pest)(grid);
export const getDryGridNum = (): number => count(suffers(dry));
export const getPestGridNum = (): number => count(suffers(pest));
/** Plants of a field that only live because of its greenhouse. */
export const getShelteredNum = (fieldId: number): number =>
  farm.grids.filter((bed) => bed.fieldId === fieldId && bed.grid.seedId && bed.grid.seedStage !== withered && !isSeasonOk(bed.grid.seedId)).length;
/** Whether the next check changes this soil. Plants out of season wither then. */
const isDue = ({ type, stateStartTime }: Readonly<FarmGrid>): boolean =>
  calcIntervalTime(stateStartTime) >= cfg.get_farm_grid_type_db(type)!.triggerDuration;
/**
 * Plants that the change of season kills, ripe or not: from the day before it until they have withered. Fields that rested may still have some from
 * an earlier change.
 */
function leavingTomorrow(): FarmGrid[] {
  const tomorrow = game.mgrGameTimer.getCurDayIndex() + 1;
  if (!isGrowing()) return [];
  return farm.grids.flatMap(({ fieldId, grid }) => {
    const bStands = grid.seedId > 0 && grid.seedStage !== withered && (isSeasonOk(grid.seedId) || !isDue(grid));
    return bStands && !isGreenhouseOpen(fieldId) && !isSeasonOn(grid.seedId, tomorrow) ? [grid] : [];
  });
}
function whichSeason(): string {
  const { mgrGameTimer } = game;
  const season = mgrGameTimer.getSeason();
  return season === mgrGameTimer.getSeason(mgrGameTimer.getCurDayIndex() + 1) ? `已经是${SEASONS[season - 1]}` : `明天就是${comingSeason()}`;
}
/** Warns of plants that won't survive the change of season. Called in the morning, and when the fields grow again after the flood. */
export function tellLastDay(): void {
  farm.bRested = false;
  const leaving = leavingTomorrow().length;
  if (leaving > 0) game.mgrTip.showMsgTip(`${whichSeason()}，地里有${leaving}棵过不去，熟了的今天收`);
}
/** Names the ripe plants that won't survive the change of season, for the question before the night: "明天就是春天，地里熟了的2棵过不去"; '' for none. */
export function tellLastHarvest(): string {
  const ripe = leavingTomorrow().filter(({ seedStage }) => seedStage === mature).length;
  return ripe > 0 ? `${whichSeason()}，地里熟了的${ripe}棵过不去` : '';
}
export const getHarvestGridNum = (): number => count(({ seedStage }) => seedStage === mature);
export const isCanShowBtnHarvest = (): boolean => farm.stay?.grid.seedStage === mature;

/** Game hours that this stage of growth takes; 0 when the plant has stopped growing. */
export function getStageDuration({ seedId, seedStage }: Pick<FarmGrid, 'seedId' | 'seedStage'>): number {
  const row = cfg.get_farm_seed_db(seedId);
  const days = seedStage === bud ? row?.phaseDuration1 : seedStage === grow ? row?.phaseDuration2 : 0;
  const hours = game.mgrRadioStation.settlement('CROP_GROW_SPEED', 24 * (days ?? 0));
  return game.mgrCataclysm2.calcValueByMedalBuff('farm_buff3', game.mgrBuff.calcBuffValue(hours, [E_BUFF_TYPE.FARM_SPEED]));
}
/** Game hours until the next stage; 0 if it only waits for the next check of the fields. */
export const getStageLeftTime = (grid: Readonly<FarmGrid>): number => Math.max(0, getStageDuration(grid) - calcIntervalTime(grid.stageStartTime));
/** The time of the next check of the fields. At night there is none until the morning. */
function nextLook([day, hour]: TimePoint): TimePoint {
  const { dayStartTime, dayEndTime } = game.mgrGameTimer;
  const [look, morning] = [Math.ceil(hour / LOOK) * LOOK, dayStartTime / HOUR];
  return look * HOUR >= dayEndTime ? [day + 1, morning] : [day, Math.max(look, morning)];
}
/** When the plant is ripe. Each stage begins at the check that found the previous one finished. */
export function getRipeTime({ seedId, seedStage, stageStartTime }: Readonly<FarmGrid>): TimePoint {
  const stages = [bud, grow].filter((stage) => stage >= seedStage);
  return stages.reduce((since, stage) => nextLook(changeDayHourTime(since, getStageDuration({ seedId, seedStage: stage }))), stageStartTime);
}

// ——— growing and withering

/** Checks all beds: plants grow, dry out, get pests and wither. */
export function tryChangeGridState(): void {
  if (!isGrowing()) {
    // Dryness and pests stop too, so that the player doesn't find dead plants when growth begins again.
    for (const { grid } of farm.grids) grid.stateStartTime = now();
    farm.bRested = true;
    return;
  }
  if (farm.bRested) tellLastDay();
  let bChanged = false;
  for (const { fieldId, grid } of farm.grids) {
    if (!grid.bUnlock || !grid.seedId) continue;
    const bWorse = changeState(fieldId, grid);
    const bGrown = changeStage(grid);
    bChanged ||= bWorse || bGrown;
  }
  if (bChanged) game.mgrFarm.saveRecord();
}

/** Returns whether the plant got worse. Soil watered by rain doesn't count, so that it causes no save. */
function changeState(fieldId: number, grid: FarmGrid): boolean {
  const bWet = game.mgrWeather.isRain() || game.mgrWeather.isSnow();
  if (grid.state === dry && bWet) {
    grid.state = planted;
    grid.stateStartTime = now();
    return false;
  }
  if (!isDue(grid)) return false;
  if (grid.state === planted) {
    if (!isSeedCanGrow(fieldId, grid.type, grid.seedId)) return wither(grid, '可能是季节或者土质不对');
    grid.stateStartTime = now();
    const soil = cfg.get_farm_grid_type_db(grid.type)!;
    return grid.type !== grid_type.blue_soil && random() < soil.beBadRatio && spoil(grid, soil.badWeight, bWet);
  }
  if (grid.seedStage !== withered) grid.stateStartTime = now();
  return wither(grid, grid.state === dry ? '土壤长时间干涸' : '长时间被害虫侵蚀');
}
function spoil(grid: FarmGrid, [thirst, hunger]: readonly [number, number], bWet: boolean): boolean {
  const bWatered = bWet || compareTime(grid.wateringEffEndTime, now()) < 0;
  const bSprayed = compareTime(grid.disinsectionEffEndTime, now()) < 0;
  const troubles = [
    { state: dry, weight: bWatered ? 0 : thirst },
    { state: pest, weight: bSprayed ? 0 : hunger },
  ];
  grid.state = RoundTableProbability(troubles, 'weight')?.state ?? planted;
  return grid.state !== planted;
}
function wither(grid: FarmGrid, why: string): boolean {
  if (grid.seedStage === withered) return false;
  grid.seedStage = withered;
  game.mgrTip.showMsgTip(`有作物枯萎了,${why}!`);
  return true;
}

function changeStage(grid: FarmGrid): boolean {
  const { seedStage } = grid;
  if ((seedStage !== bud && seedStage !== grow) || getStageLeftTime(grid) > 0) return false;
  grid.stageStartTime = now();
  if (seedStage === bud) {
    grid.seedStage = grow;
    grid.bFed = false;
    return true;
  }
  grid.seedStage = mature;
  const special = cfg.get_farm_seed_db(grid.seedId)!.specialItemWeight.map(([itemId, weight]) => ({ itemId, weight }));
  if (random() < game.mgrCataclysm2.calcValueByMedalBuff('farm_buff1', grid.specialRatio))
    grid.specialItemId = RoundTableProbability(special, 'weight')?.itemId ?? 0;
  return true;
}
