import { game } from '@/zvframework/game';
import { DragonLight } from '../dragonlight/DragonLight';
import type { BlessInfo } from '../newYearRecord';

/** Until lanterns are set on the water: no wish can be made. */
export class Blessing extends DragonLight {
  static isInBlessing(): boolean {
    return game.mgrNewYear2024.record.blessInfo !== null;
  }
  static getBlessInfo(): BlessInfo | null {
    return game.mgrNewYear2024.record.blessInfo;
  }
  /** Seconds; −1 when nobody knows. */
  static getBlessRestTime(): number {
    return -1;
  }
  static isPoolCanBless(_poolId: number): boolean {
    return false;
  }
  static getBlessingPoolSuccessRatio(_poolId: number): number {
    return 0;
  }
  static isInAdBlessing(): boolean {
    return game.mgrNewYear2024.record.bInAdBlessing;
  }
  static setAdBlessing(_bOn: boolean): void {}
  static isCanBless(_poolId: number): boolean {
    return false;
  }
  static startBless(_poolId: number): void {}
  static adFinishBlessing(): void {}
  static openBlessingResult(): boolean {
    return false;
  }
  static receiveBlessReward(): boolean {
    return false;
  }
  static openBlessingFail(done: () => void): void {
    done();
  }
  static addBlessingExtraSuccessRatio(_poolId: number, _share: number): void {}
}
