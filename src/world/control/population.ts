import { type Message, type Messages, MsgHandler } from '@/zvframework/MsgHandler';
import type { GameController } from './GameController';

/** `game`: the town. `build`: the map of the building screen. */
export type PopulateMode = 'game' | 'build';

const lines: { mode: PopulateMode; make(world: GameController): void }[] = [];
const spawners = new Map<string, (world: GameController, payload: unknown) => void>();

/**
 * Adds people or things of a feature when the world opens. Each feature has one such line, in a file of its `world/` folder: `populate('game',
 * (world) => getPigs().forEach((pig) => world.addActor(new PigFarmPig(…))))`. Things that stand in the map file need no line: `BuildingBase` and
 * `NPCBase` find their class by name.
 */
export function populate(mode: PopulateMode, make: (world: GameController) => void): void {
  lines.push({ mode, make });
}

/** Adds people or things to the map whenever this message comes while the world is open. */
export function spawnOn<Name extends Message>(message: Name, make: (world: GameController, payload: Messages[Name]) => void): void {
  if (spawners.has(message)) throw new Error(`${message} brings somebody already`);
  spawners.set(message, make as (world: GameController, payload: unknown) => void);
}

/** Features that are added in one step. */
const PIECE = 8;

/** Adds the people and things of all features to the map. An error in one feature doesn't stop the others. */
export function* populateWorld(world: GameController): Generator<void> {
  for (const [i, { mode, make }] of lines.entries()) {
    if (i % PIECE === 0) yield;
    if (mode !== (world.bGameMode ? 'game' : 'build')) continue;
    try {
      make(world);
    } catch (error) {
      console.error('somebody could not come into the world', error);
    }
  }
  MsgHandler.registerListeners(
    world,
    Object.fromEntries([...spawners].map(([message, make]) => [message, (payload: unknown) => make(world, payload)])),
  );
}
