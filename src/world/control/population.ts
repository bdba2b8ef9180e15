import { type Message, type Messages, MsgHandler } from '@/zvframework/MsgHandler';
import type { GameController } from './GameController';

/** `game`: the town in which one lives. `build`: the map on which one builds. */
export type PopulateMode = 'game' | 'build';

const lines: { mode: PopulateMode; make(world: GameController): void }[] = [];
const spawners = new Map<string, (world: GameController, payload: unknown) => void>();

/**
 * Puts people or things of a feature on the map when the world opens; one line a feature, in a file of its `world/` folder: `populate('game',
 * (world) => getPigs().forEach((pig) => world.addActor(new PigFarmPig(…))))`. What is there by the map file alone needs no line: `BuildingBase`
 * and `NPCBase` find its class by its name.
 */
export function populate(mode: PopulateMode, make: (world: GameController) => void): void {
  lines.push({ mode, make });
}

/** Puts somebody on the map when a message comes while the world is open. */
export function spawnOn<Name extends Message>(message: Name, make: (world: GameController, payload: Messages[Name]) => void): void {
  if (spawners.has(message)) throw new Error(`${message} brings somebody already`);
  spawners.set(message, make as (world: GameController, payload: unknown) => void);
}

/** Features that come in one piece of work. */
const PIECE = 8;

/** Puts everything on the map that features have there. One feature's trouble does not leave the town empty. */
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
