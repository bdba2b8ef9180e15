import { MIN_Z } from '@/engine/node';
import { BuildingBase } from '@/world/actors/BuildingBase';
import { BIG_WAVE, SMALL_WAVE, WaveLayer } from './WaveLayer';

/** Seconds in which the wet sand appears, and dries. */
const QUICK = 0.3;

/** Wet sand below the waves and all people: it is there before the foam, and dries when the foam has gone. */
export class GoSeaLangBottom extends WaveLayer {
  override tryUpdateZIndex(): void {
    this.zIndex = MIN_Z + 2;
  }
  playBoLang1({ targetHeight }: { targetHeight: number }): void {
    if (!this.bInLang2) this.run('wet', targetHeight, SMALL_WAVE + QUICK);
  }
  /** A big wave hides the sand. */
  playBoLang2(): void {
    this.run(null, this.defaultLangHeight, BIG_WAVE);
    this.bInLang2 = true;
  }
  protected reach(spent: number): number {
    return Math.min(1, spent / QUICK, Math.max(0, (SMALL_WAVE + QUICK - spent) / QUICK));
  }
}

BuildingBase.registerNpcLogicEntity('GoSeaLangBottom', GoSeaLangBottom);
