/*
 * Creates effect nodes from rows of `particle_db`: the constructor looks up the row, sets up the
 * particle system and starts loading, and `reset` prepares the same node for another run.
 */
import { cfg } from '@/cfg';
import { Node } from '@/engine/node';
import type { PositionType } from '@/engine/particleData';
import { ParticleSystem } from '@/engine/particleSystem';
import { asNew } from './asNew';
import type { ParticleRow } from './mgrDirector';

/**
 * Falls back to the folder `particle` if there is no row or no file name: an unknown id `x` gives
 * `particle/x`.
 */
export const particleFile = (id: string): string => cfg.get_particle_db(id)?.filename ?? `particle/${id}`;

/** A particle effect by its id in `particle_db`. */
export class Particle extends Node {
  readonly particleData: ParticleRow;
  readonly system: ParticleSystem = this.addComponent(ParticleSystem);

  /** `loaded` is always called, also if there is no such effect. */
  constructor(id: string, loaded?: (id: string, node: Particle) => void) {
    super(id);
    this.particleData = cfg.get_particle_db(id) ?? { id, filename: particleFile(id) };
    const { positionType, bPlayOnce, filename } = this.particleData;
    // A missing or 0 `positionType` leaves the default of the system in place.
    if (positionType) this.system.position = Number(positionType) as PositionType;
    this.system.autoRemoveOnFinish = bPlayOnce ?? false;
    this.system.load(filename, () => loaded?.(id, this));
  }

  isLoaded(): boolean {
    return this.system.data !== null;
  }
  setAutoRemoveOnFinish(on: boolean): void {
    this.system.autoRemoveOnFinish = on;
  }
  reset(): void {
    asNew(this);
    // Returns to the value of the row, since `setAutoRemoveOnFinish` may have changed it during
    // the last use.
    this.system.autoRemoveOnFinish = this.particleData.bPlayOnce ?? false;
    this.system.restart();
  }
}
