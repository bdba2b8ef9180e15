import type { Point } from '@/engine/geometry';
import { listOf, mapOf } from '@/zvframework/tools/shape';
import { grid_state, order_state, seed_stage } from './codes';
import type { FarmHybridizationRow, FarmRipeItemRow } from './rows';
import type { TimePoint } from './time';

export interface FarmGrid {
  id: number;
  /** Its soil now. */
  type: number;
  bUnlock: boolean;
  /** `grid_state`, and when it was last looked at or changed. */
  state: number;
  stateStartTime: TimePoint;
  /** 0 none. */
  seedId: number;
  /** `seed_stage` */
  seedStage: number;
  stageStartTime: TimePoint;
  wateringEffEndTime: TimePoint;
  disinsectionEffEndTime: TimePoint;
  /** In this stage. */
  bFed: boolean;
  /** How often somebody has watered and sprayed here. */
  manageCount: number;
  /** Chance that something special ripens, and what it is; 0 nothing. */
  specialRatio: number;
  specialItemId: number;
  /** The gene that was given to what grows here; 0 none. */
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
  /** Field → number in the field → bed. */
  farmGridInfo: Record<number, Record<number, FarmGrid>>;
  orderInfo: Record<number, FarmOrder>;
  newsInfo: { showedSeasonNewsIds: number[]; curNewsInfo: FarmNewsInfo | null };
  /** Orders that can still be exchanged today; nothing in a life that has no farm yet. */
  orderRefrshCount?: number;
  exciteEndTime: number;
}

/** Nothing grows on it, and nobody looks after it. */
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

/** What the farm knows while a life is played. `mgrFarm` sets it afresh at each start; only `record` is kept. */
export const farm = {
  record: freshRecord(),
  /** Every bed of every field, in the order of the rows. */
  grids: [] as { fieldId: number; gridId: number; grid: FarmGrid }[],
  unlockGridAmount: 0,
  /** The last look at the fields found them resting. */
  bRested: false,
  /** Counts what has been done on the fields: what shows them need not look in vain. */
  changes: 0,
  /** Crop → gene → recipe. */
  hybridizationItem: {} as Record<number, Record<number, FarmHybridizationRow>>,
  /** What comes of a recipe → its row. */
  hybridizationItemData: {} as Record<number, FarmRipeItemRow>,
  /** Seed → its gene. */
  seed2Gene: {} as Record<number, number>,
  /** News → what people write about it. */
  newsCommentConfig: {} as Record<number, number[]>,
  /** On the map, by the bed's row. */
  gridPositions: new Map<number, Point>(),
  /** The bed on which the player stands, with the middle of it; the farm in which he is. */
  stay: null as { grid: FarmGrid; point: Point } | null,
  stayFarmId: null as number | null,
};
