import type { FarmOperation } from '@/game/farm/rows';
import { type Game, game } from '@/zvframework/game';

type Grid = ReturnType<Game['mgrFarm']['getCurStayGridInfo']>;

const [EARTH, SEEDS, WATER, GENE] = [711_005_003, 711_005_004, 711_005_005, 212] as const;

/** What the button by the thumb does with the chosen thing, on the land under the player's feet. */
interface Operation {
  button: `button${string}`;
  /** In `sound_db`. */
  sound: number;
  /** Calls back when nothing is in the way. */
  check(itemId: number, grid: Grid, onOk: () => void): void;
  /** Answers whether the thing was used. */
  run(itemId: number, grid: Grid): boolean;
}

const hasGene = (grid: Grid): boolean => (grid?.hybridizationItemId ?? 0) > 0;

export const farmOperations = {
  plow: {
    button: 'buttonPlow',
    sound: EARTH,
    check: (id, _, onOk) => game.mgrFarm.preCheckPlayerCanPlow(id, onOk),
    run: (id, grid) => game.mgrFarm.plow(id, grid),
  },
  seeding: {
    button: 'buttonSeeding',
    sound: SEEDS,
    check: (id, _, onOk) => game.mgrFarm.preCheckPlayerCanSeeding(id, onOk),
    run: (id, grid) => game.mgrFarm.seeding(id, grid),
  },
  feeding: {
    button: 'buttonFeeding',
    sound: SEEDS,
    check: (id, _, onOk) => game.mgrFarm.preCheckPlayerCanFeeding(id, onOk),
    run: (id, grid) => game.mgrFarm.feeding(id, grid),
  },
  water: {
    button: 'buttonWater',
    sound: WATER,
    check: (id, _, onOk) => game.mgrFarm.preCheckPlayerCanWatering(id, onOk),
    run: (id, grid) => game.mgrFarm.watering(id, grid),
  },
  disinsection: {
    button: 'buttonDisinsection',
    sound: WATER,
    check: (id, _, onOk) => game.mgrFarm.preCheckPlayerCanDisinsection(id, onOk),
    run: (id, grid) => game.mgrFarm.disinsection(id, grid),
  },
  // What carries a foreign gene is freed of it first.
  extract: {
    button: 'buttonExtract',
    sound: GENE,
    check: (id, grid, onOk) =>
      hasGene(grid) ? game.mgrFarm.preCheckPlayerCanRelieveHybridization(id, grid, onOk) : game.mgrFarm.preCheckPlayerCanExtractGene(id, grid, onOk),
    run: (_, grid) => (hasGene(grid) ? game.mgrFarm.relieveHybridization(grid) : game.mgrFarm.extractFarmItemGene(grid)),
  },
  hybridization: {
    button: 'buttonHybridization',
    sound: GENE,
    check: (id, grid, onOk) => game.mgrFarm.preCheckPlayerCanHybridization(id, grid, onOk),
    run: (id, grid) => game.mgrFarm.hybridization(id, grid),
  },
} as const satisfies Record<FarmOperation, Operation>;
