import { cfg } from '@/cfg';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { mapOf } from '@/zvframework/tools/shape';
import { entries } from './entries';

const GAME_ACTIVITY_NAME = { SIGIN: 'SIGIN', GAME_VIP: 'GAMEVIP', WAR_ORDER: 'WARORDER', FORECAST: 'FORECAST' } as const;

/** Events in the town besides the day's work, and which news of them the player has seen. */
export class mgrNewActivity extends GameManager {
  static override readonly RECORD_KEY = 'mgrNewActivity';
  /** `needTip`: id of the newest news that the player has seen, by button. `activityName2Max`: id of the newest news that there are, by button. */
  private static needTip: Record<string, number> = {};
  private static activityName2Max = new Map<string, number>();
  /** Whether the row of events is open over the street. */
  static bUnfolded = false;
  private static lookedDay = 0;

  static override onLoad(): void {
    mgrNewActivity.needTip = mgrNewActivity.read<{ needTip: Record<string, number> }>({ needTip: mapOf(0) }).needTip;
    mgrNewActivity.activityName2Max = new Map();
    mgrNewActivity.lookedDay = 0;
    cfg.forDb_new_activity_db((_id, { id, tips }) => {
      for (const name of tips) mgrNewActivity.activityName2Max.set(name, id);
    });
    for (const name of Object.values(GAME_ACTIVITY_NAME)) mgrNewActivity.needTip[name] ??= 0;
  }

  static unfold(on: boolean): void {
    mgrNewActivity.bUnfolded = on;
    if (on) mgrNewActivity.lookedDay = game.mgrGameTimer.getCurDayIndex();
  }
  /** Whether the player has opened the row of events today. If not, its button draws attention. */
  static wasLookedAt(): boolean {
    return mgrNewActivity.lookedDay === game.mgrGameTimer.getCurDayIndex();
  }
  static bNeedTipOnOneButton(name: string): boolean {
    return (mgrNewActivity.needTip[name] ?? 0) < (mgrNewActivity.activityName2Max.get(name) ?? 0);
  }
  static onTouchButton(name: string): void {
    mgrNewActivity.needTip[name] = mgrNewActivity.activityName2Max.get(name) ?? 0;
    mgrNewActivity.save({ needTip: mgrNewActivity.needTip });
  }
  static isButtonActive(name: string): boolean {
    return entries.find((entry) => entry.name === name)?.isOpen() ?? true;
  }
  static getRedPointCount(): number {
    return [...mgrNewActivity.activityName2Max.keys()].filter(
      (name) => mgrNewActivity.bNeedTipOnOneButton(name) && mgrNewActivity.isButtonActive(name),
    ).length;
  }
  /** Returns how many rewards wait behind the visible buttons. */
  static getWaitingAmount(): number {
    return entries.reduce((sum, { isOpen, count }) => sum + (isOpen() ? (count?.() ?? 0) : 0), 0);
  }
  static getActivityAmount(): number {
    return entries.filter((entry) => entry.isOpen()).length;
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrNewActivity: typeof mgrNewActivity;
  }
}
