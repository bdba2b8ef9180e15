import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { slot } from '@/zvframework/slot';
import { onOptionPaid } from './GameProxy';
import type { OptionRow } from './rows';
import { isOpenNow, nearestWork, workOf } from './workPlaces';

/** Which of the options that exist once a day, or once in a life, have been used. */
export class mgrOptions extends GameManager {
  static override readonly RECORD_KEY = 'mgrOptions';
  /** Option id → the day on which it was used last. */
  private static used: Record<number, number> = {};

  static override onLoad(): void {
    slot.on(mgrOptions, { MSG_AD_EVENT_SUCCESSD: onOptionPaid });
    mgrOptions.used = mgrOptions.read<{ used: Record<number, number> }>({ used: {} }).used;
  }
  static readonly nearestWork = nearestWork;
  static readonly workOf = workOf;
  static readonly isOpenNow = isOpenNow;

  static isUsed({ id, once }: OptionRow): boolean {
    const day = mgrOptions.used[id];
    return once === 'day' ? day === game.mgrGameTimer.getCurDayIndex() : once === 'save' && day !== undefined;
  }
  static use({ id, once }: OptionRow): void {
    if (!once) return;
    mgrOptions.used[id] = game.mgrGameTimer.getCurDayIndex();
    mgrOptions.save({ used: mgrOptions.used });
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrOptions: typeof mgrOptions;
  }
}
