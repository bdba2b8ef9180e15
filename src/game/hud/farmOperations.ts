import type { FarmOperation } from '@/game/farm/rows';
import { type Game, game } from '@/zvframework/game';
import { SOUND, type SoundId } from '@/zvframework/sounds';

type Grid = ReturnType<Game['mgrFarm']['getCurStayGridInfo']>;

/** Work on the bed under the player, with the farm button and the chosen tool or item. */
interface Operation {
  button: `button${string}`;
  sound: SoundId;
  /** Calls `onOk` when the operation is possible. */
  check(itemId: number, grid: Grid, onOk: () => void): void;
  /** Returns whether the item was used. */
  run(itemId: number, grid: Grid): boolean;
}

const hasGene = (grid: Grid): boolean => (grid?.hybridizationItemId ?? 0) > 0;

export const farmOperations = {
  plow: {
    button: 'buttonPlow',
    sound: SOUND.earth,
    check: (id, _, onOk) => game.mgrFarm.preCheckPlayerCanPlow(id, onOk),
    run: (id, grid) => game.mgrFarm.plow(id, grid),
  },
  seeding: {
    button: 'buttonSeeding',
    sound: SOUND.seeds,
    check: (id, _, onOk) => game.mgrFarm.preCheckPlayerCanSeeding(id, onOk),
    run: (id, grid) => game.mgrFarm.seeding(id, grid),
  },
  feeding: {
    button: 'buttonFeeding',
    sound: SOUND.seeds,
    check: (id, _, onOk) => game.mgrFarm.preCheckPlayerCanFeeding(id, onOk),
    run: (id, grid) => game.mgrFarm.feeding(id, grid),
  },
  water: {
    button: 'buttonWater',
    sound: SOUND.pour,
    check: (id, _, onOk) => game.mgrFarm.preCheckPlayerCanWatering(id, onOk),
    run: (id, grid) => game.mgrFarm.watering(id, grid),
  },
  disinsection: {
    button: 'buttonDisinsection',
    sound: SOUND.pour,
    check: (id, _, onOk) => game.mgrFarm.preCheckPlayerCanDisinsection(id, onOk),
    run: (id, grid) => game.mgrFarm.disinsection(id, grid),
  },
  // A hybrid plant first loses the gene that it was given.
  extract: {
    button: 'buttonExtract',
    sound: SOUND.right,
    check: (id, grid, onOk) =>
      hasGene(grid) ? game.mgrFarm.preCheckPlayerCanRelieveHybridization(id, grid, onOk) : game.mgrFarm.preCheckPlayerCanExtractGene(id, grid, onOk),
    run: (_, grid) => (hasGene(grid) ? game.mgrFarm.relieveHybridization(grid) : game.mgrFarm.extractFarmItemGene(grid)),
  },
  hybridization: {
    button: 'buttonHybridization',
    sound: SOUND.right,
    check: (id, grid, onOk) => game.mgrFarm.preCheckPlayerCanHybridization(id, grid, onOk),
    run: (id, grid) => game.mgrFarm.hybridization(id, grid),
  },
} as const satisfies Record<FarmOperation, Operation>;
