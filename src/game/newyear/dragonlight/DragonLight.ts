import { game } from '@/zvframework/game';
import { Gala } from '../gala/Gala';

/** Until the dragon lantern is lit: it gathers nothing. */
export class DragonLight extends Gala {
  static tryGenerateDragonLightReward(_seconds: number): void {}
  /** Seconds that count. */
  static getDragonLightOfflinePassedTime(): number {
    return 0;
  }
  static isDragonLightOfflineTimeFull(): boolean {
    return false;
  }
  static receiveDragonLightOfflineReward(): void {}
  static openOnlineDragonLightGift(): void {}
  static isOpenedDragonLight(): boolean {
    return false;
  }
  static getDragonLightLevel(): number {
    return game.mgrNewYear2024.record.dragonLightLevel;
  }
}
