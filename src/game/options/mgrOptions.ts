import type { Point } from '@/engine/geometry';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { nearest, wanderers } from '@/zvframework/leadTo';
import { slot } from '@/zvframework/slot';
import { randomOne } from '@/zvframework/tools/random';
import { listOf, mapOf } from '@/zvframework/tools/shape';
import { hoursText } from '@/zvframework/tools/texts';
import { onOptionPaid } from './GameProxy';
import type { OptionRow } from './rows';
import { type Timed, timedByPlace, type Work, workByPlace } from './workByPlace';

/** Which of the options that exist once a day, or once in a life, have been used. */
export class mgrOptions extends GameManager {
  static override readonly RECORD_KEY = 'mgrOptions';
  /** Option id → the day on which it was used last. */
  private static used: Record<number, number> = {};
  /** Option id → how often on that day, for those whose joy fades. */
  private static times: Record<number, number> = {};
  /** By somebody's name on the map, or what is told in turns: what the player has heard there, the newest last. */
  private static heard: Record<string, number[]> = {};

  static override onLoad(): void {
    const gone = '今天的活都干完了。街心公园的长椅，坐到天黑也不收钱';
    wanderers.work = { bDoor: true, where: () => mgrOptions.nearestWork(), gone };
    // The board of the agency begins with what brings most.
    wanderers.wellPaidWork = { bDoor: true, where: () => mgrOptions.nearestWork() && game.mgrGame.getWayTo('BuildingTalentMarket'), gone };
    slot.on(mgrOptions, { MSG_AD_EVENT_SUCCESSD: onOptionPaid });
    const { used, times, heard } = mgrOptions.read<{
      used: Record<number, number>;
      times: Record<number, number>;
      heard: Record<string, number[]>;
    }>({ used: mapOf(0), times: mapOf(0), heard: mapOf(listOf(0)) });
    Object.assign(mgrOptions, { used, times, heard });
  }
  static isUsed({ id, once }: Pick<OptionRow, 'id' | 'once'>): boolean {
    const day = mgrOptions.used[id];
    return once === 'day' ? day === game.mgrGameTimer.getCurDayIndex() : once === 'save' && day !== undefined;
  }
  static use({ id, once, fades }: Pick<OptionRow, 'id' | 'once' | 'fades'>): void {
    if (!once && !fades) return;
    const { used, times, heard } = mgrOptions;
    if (fades) times[id] = mgrOptions.timesToday(id) + 1;
    used[id] = game.mgrGameTimer.getCurDayIndex();
    mgrOptions.save({ used, times, heard });
  }
  static heardFrom(npcTag: string): readonly number[] {
    return mgrOptions.heard[npcTag] ?? [];
  }
  /**
   * What somebody tells next: of these rows one that has not been heard from him yet, `rather` such a one; then what was heard longest ago. `hear`
   * remembers it in the save. An offer whose story has `turns` tells another one each time; `rounds` of `content/goods/rounds` makes such stories
   * out of bare lines.
   * @piece stories
   */
  static turnOf<T extends { id: number }>(npcTag: string, rows: readonly T[], rather: (row: T) => boolean = () => true): T | undefined {
    const heard = mgrOptions.heardFrom(npcTag);
    const fresh = rows.filter(({ id }) => !heard.includes(id));
    const oldest = heard.find((old) => rows.some(({ id }) => id === old));
    return randomOne(fresh.filter(rather)) ?? randomOne(fresh) ?? rows.find(({ id }) => id === oldest);
  }
  static hear(npcTag: string, greeting: number): void {
    const { used, times, heard } = mgrOptions;
    heard[npcTag] = [...mgrOptions.heardFrom(npcTag).filter((id) => id !== greeting), greeting];
    mgrOptions.save({ used, times, heard });
  }
  private static timesToday(id: number): number {
    return mgrOptions.used[id] === game.mgrGameTimer.getCurDayIndex() ? (mgrOptions.times[id] ?? 0) : 0;
  }
  /** What it does for the mood this time. */
  static joyOf({ id, feelNum = 0, fades }: Pick<OptionRow, 'id' | 'feelNum' | 'fades'>): number {
    return fades ? Math.floor(feelNum / 2 ** mgrOptions.timesToday(id)) : feelNum;
  }

  // ——— work for pay

  /** What is done only at some hours at a place, also what has been done for today. */
  static timedOf(npcTag: string): readonly Timed[] {
    return timedByPlace().get(npcTag) ?? [];
  }
  /** It would be given to the player now. */
  static isOpenNow(row: Work): boolean {
    const hour = game.mgrGameTimer.getHour();
    return game.GameProxy.isOffered(row) && hour >= row.work.from && hour <= row.work.to;
  }
  /** When to come again for work that a place gives, but not at this hour. */
  static hoursOfWork(npcTag: string): string | undefined {
    const work = (workByPlace().get(npcTag) ?? []).filter(game.GameProxy.isOffered);
    if (work.length === 0 || work.some(mgrOptions.isOpenNow)) return undefined;
    const [from, to] = [Math.min(...work.map((row) => row.work.from)), Math.max(...work.map((row) => row.work.to))];
    return `${game.mgrGame.getNpcFeedbackConfig(npcTag)?.npcName}: 每天 ${hoursText(from, to)}开工`;
  }
  /** The door of the nearest work that is open, first of such as there is once a day: bricks wait. Nothing when all is done for today. */
  static nearestWork(): Point | undefined {
    const find = (isMeant: (row: Work) => boolean) =>
      nearest(
        [...workByPlace()]
          .filter(([, work]) => work.some((row) => isMeant(row) && mgrOptions.isOpenNow(row)))
          .flatMap(([tag]) => game.mgrGame.getPathPointData(tag) ?? []),
      );
    return find(({ once }) => once === 'day') ?? find(() => true);
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrOptions: typeof mgrOptions;
  }
}
