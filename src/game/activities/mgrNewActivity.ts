import { cfg } from '@/cfg';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { mapOf } from '@/zvframework/tools/shape';
import { entries } from './entries';

const GAME_ACTIVITY_NAME = { SIGIN: 'SIGIN', GAME_VIP: 'GAMEVIP', WAR_ORDER: 'WARORDER', FORECAST: 'FORECAST' } as const;

/** What is going on in the town beside the day's work, and what the player has not seen of it yet. */
export class mgrNewActivity extends GameManager {
  static override readonly RECORD_KEY = 'mgrNewActivity';
  /** Button → newest news that the player has looked at, and the newest there is. */
  private static needTip: Record<string, number> = {};
  private static activityName2Max = new Map<string, number>();
  /** The row of events lies open over the street. */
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
  /** Today the player has seen what is on: the button that unfolds it calls again tomorrow. */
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
  /** What lies ready behind the buttons that are there. */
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
