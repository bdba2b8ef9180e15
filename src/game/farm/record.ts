import type { Point } from '@/engine/geometry';
import { listOf, mapOf } from '@/zvframework/tools/shape';
import { grid_state, order_state, seed_stage } from './codes';
import type { FarmHybridizationRow, FarmRipeItemRow } from './rows';
import type { TimePoint } from './time';

export interface FarmGrid {
  id: number;
  /** Its soil now, an id of `farm_grid_type_db`. */
  type: number;
  bUnlock: boolean;
  /** A `grid_state`, and the time at which it was last checked or changed. */
  state: number;
  stateStartTime: TimePoint;
  /** 0 for none. */
  seedId: number;
  /** `seed_stage` */
  seedStage: number;
  stageStartTime: TimePoint;
  wateringEffEndTime: TimePoint;
  disinsectionEffEndTime: TimePoint;
  /** Whether it was fertilized in this stage. */
  bFed: boolean;
  /** How often the bed was watered or sprayed, up to a maximum. */
  manageCount: number;
  /** `specialRatio`: chance, 0 to 1, that a rare crop ripens. `specialItemId`: that crop; 0 for none. */
  specialRatio: number;
  specialItemId: number;
  /** The gene that the plant got from the player; 0 for none. */
  hybridizationItemId: number;
  /** Percent. */
  hybridizationSuccess: number;
  bExtractGene: boolean;
}
export interface FarmOrder {
  needItems: { itemId: number; amount: number }[];
  addExp: number;
  stateStartDay: number;
  /** `order_state` */
  orderState: number;
  normalPrice: number;
  npcId: number;
}
export interface FarmNewsInfo {
  newsId: number;
  startDay: number;
  duration: number;
  priceRatio: number;
  /** In the order in which they are shown. */
  commentIds: number[];
}
export interface FarmRecord {
  levelInfo: { level: number; exp: number };
  farmFieldInfo: Record<number, { bHaveGreenhouse: boolean; bOpenGreenhouse: boolean }>;
  /** By field id, and by the number of the bed in that field. */
  farmGridInfo: Record<number, Record<number, FarmGrid>>;
  orderInfo: Record<number, FarmOrder>;
  newsInfo: { showedSeasonNewsIds: number[]; curNewsInfo: FarmNewsInfo | null };
  /** How many orders the player can still exchange today. Undefined in a new life. */
  orderRefrshCount?: number;
  exciteEndTime: number;
}

/** The fields of a bed without a plant. */
export const bare = (): Pick<
  FarmGrid,
  'seedId' | 'seedStage' | 'stageStartTime' | 'stateStartTime' | 'bFed' | 'wateringEffEndTime' | 'disinsectionEffEndTime' | 'bExtractGene'
> => ({
  seedId: 0,
  seedStage: seed_stage.none,
  stageStartTime: [0, 0],
  stateStartTime: [0, 0],
  bFed: false,
  wateringEffEndTime: [0, 0],
  disinsectionEffEndTime: [0, 0],
  bExtractGene: false,
});
export const freshGrid = (id = 0, type = 0): FarmGrid => ({
  ...bare(),
  id,
  type,
  bUnlock: false,
  state: grid_state.unturned,
  manageCount: 0,
  specialRatio: 0,
  specialItemId: 0,
  hybridizationItemId: 0,
  hybridizationSuccess: 0,
});
export const freshRecord = (): FarmRecord => ({
  levelInfo: { level: 1, exp: 0 },
  farmFieldInfo: mapOf({ bHaveGreenhouse: false, bOpenGreenhouse: false }),
  farmGridInfo: mapOf(mapOf(freshGrid())),
  orderInfo: mapOf<FarmOrder>({
    needItems: listOf({ itemId: 0, amount: 0 }),
    addExp: 0,
    stateStartDay: 0,
    orderState: order_state.noOrder,
    normalPrice: 0,
    npcId: 0,
  }),
  newsInfo: { showedSeasonNewsIds: listOf(0), curNewsInfo: null },
  orderRefrshCount: undefined,
  exciteEndTime: 0,
});

/** The state of the farm while the game runs. Only `record` is saved; `mgrFarm` sets the rest at each start. */
export const farm = {
  record: freshRecord(),
  /** All beds of all fields, in the order of `farm_grid_db`. */
  grids: [] as { fieldId: number; gridId: number; grid: FarmGrid }[],
  unlockGridAmount: 0,
  /** Whether nothing grew at the last check, because the fields rest after the flood. */
  bRested: false,
  /** Goes up with each change of the record, so that views redraw the fields only then. */
  changes: 0,
  /** Recipes by the id of the crop, and that of the gene. */
  hybridizationItem: {} as Record<number, Record<number, FarmHybridizationRow>>,
  /** Rows of the hybrid crops, by their item. */
  hybridizationItemData: {} as Record<number, FarmRipeItemRow>,
  /** Genes by the seed they come from. */
  seed2Gene: {} as Record<number, number>,
  /** Ids of people's comments, by the news they belong to. */
  newsCommentConfig: {} as Record<number, number[]>,
  /** Position on the map by the id of the bed. */
  gridPositions: new Map<number, Point>(),
  /** `stay`: the bed on which the player stands, and its middle. `stayFarmId`: the farm they are in. */
  stay: null as { grid: FarmGrid; point: Point } | null,
  stayFarmId: null as number | null,
};
