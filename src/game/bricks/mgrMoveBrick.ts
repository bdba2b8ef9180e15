import { cfg } from '@/cfg';
import { mayWork } from '@/world/work/mayWork';
import { explainOnce, stageAt, titleAt } from '@/world/work/titles';
import { E_JOB_ID } from '@/zvframework/Const';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { randomOne } from '@/zvframework/tools/random';
import { listOf, mapOf } from '@/zvframework/tools/shape';
import { hourWithTea, isHurried } from './brickWage';
import type { Remark } from './rows';

interface MoveBrickRecord {
  curExp: number;
  /** Game time of the last shift; 0 before the first. */
  lastMoveBrickTime: number;
  playedStoryIds: Record<number, true>;
}

/** Game seconds after a shift in which the player may still be asked for a drink. */
const THIRST_SECONDS = 7200;
/** Returns type and bricks of a basket as one text, to compare baskets. */
const lookOf = (basketId: number): string => {
  const { type, demand } = cfg.get_move_brick_basket_db(basketId)!;
  return [type, ...demand.map(([brickId]) => brickId)].join();
};

/** The trade of carrying bricks: experience, titles, and how shifts begin and are paid. */
export class mgrMoveBrick extends GameManager {
  static override readonly RECORD_KEY = 'mgrMoveBrick';
  private static record: MoveBrickRecord;
  /** Ids of the foreman's remarks that were shown, also in earlier shifts. */
  private static heard = new Set<number>();
  /** Baskets with which earlier shifts began, as `lookOf` describes them, the newest last. */
  private static begun: string[] = [];

  static override onLoad(): void {
    mgrMoveBrick.record = mgrMoveBrick.read<MoveBrickRecord>({ curExp: 0, lastMoveBrickTime: 0, playedStoryIds: mapOf(true as const) });
    mgrMoveBrick.heard = new Set();
    mgrMoveBrick.begun = [];
  }

  static getCurExp(): number {
    return mgrMoveBrick.record.curExp;
  }
  /** Also stores the present game time as that of the last shift. */
  static setCurExp(exp: number): void {
    mgrMoveBrick.record.curExp = exp;
    mgrMoveBrick.record.lastMoveBrickTime = game.mgrGameTimer.getCurTime();
    mgrMoveBrick.save(mgrMoveBrick.record);
  }

  static calcLevelAndExp(exp: number): [level: number, rest: number] {
    return titleAt(exp, cfg.get_move_brick_titlte_db);
  }
  static get level(): number {
    return mgrMoveBrick.calcLevelAndExp(mgrMoveBrick.record.curExp)[0];
  }
  static get stageId(): number {
    return stageAt(mgrMoveBrick.record.curExp, cfg.get_move_brick_stage_db);
  }

  static playStageGuideStory(stageId: number, callback: () => void): void {
    const storyId = cfg.get_move_brick_stage_db(stageId)?.guideStoryId;
    explainOnce(storyId, mgrMoveBrick.record.playedStoryIds, () => mgrMoveBrick.save(mgrMoveBrick.record), callback);
  }

  /** Returns a random remark of the foreman. None is repeated before all of its type were shown. */
  static takeRemark(type: Remark): string {
    const all = Object.values(cfg.get_move_brick_overseer_dialogue_db_map()).filter((row) => row.type === type);
    if (all.every(({ id }) => mgrMoveBrick.heard.has(id))) for (const { id } of all) mgrMoveBrick.heard.delete(id);
    const remark = randomOne(all.filter(({ id }) => !mgrMoveBrick.heard.has(id)));
    if (remark) mgrMoveBrick.heard.add(remark.id);
    return remark?.dialogue ?? '';
  }

  /**
   * Returns the baskets with which the next shift can begin: those that haven't begun a shift for the longest time, and of these only the hurried
   * ones, if there are any.
   */
  static openingsOf<T extends { baseketId: number }>(kinds: readonly T[]): T[] {
    const last = ({ baseketId }: T) => mgrMoveBrick.begun.indexOf(lookOf(baseketId));
    const oldest = Math.min(...kinds.map(last));
    const fresh = kinds.filter((kind) => last(kind) === oldest);
    const hurried = fresh.filter(({ baseketId }) => isHurried(baseketId));
    return hurried.length > 0 ? hurried : fresh;
  }
  static beginWith(basketId: number): void {
    const look = lookOf(basketId);
    mgrMoveBrick.begun = [...mgrMoveBrick.begun.filter((one) => one !== look), look];
  }

  static readonly hourWithTea = hourWithTea;

  static checkCanMoveBrick(): boolean {
    const { openStartTime, openEndTime } = cfg.get_move_brick_titlte_db(mgrMoveBrick.level)!;
    return mayWork({ from: openStartTime, to: openEndTime });
  }

  static readonly freshShift = {
    ...{ finishOrders: listOf({ basketId: 0, reward: 0, exp: 0 }), bUsedDajixueBuff: false, worked: 1, agency: 0 },
    bDoubled: false,
  };
  static settleShift({ agency, ...shift }: typeof mgrMoveBrick.freshShift, fOnDialogClose?: () => void): void {
    game.mgrJob.acceptJob(E_JOB_ID.moveBrick, agency);
    game.mgrDirector.openDialog('vMoveBrickOverDialog', { ...shift, fOnDialogClose });
  }

  static canBrickDrink(): boolean {
    const { lastMoveBrickTime } = mgrMoveBrick.record;
    return lastMoveBrickTime > 0 && game.mgrGameTimer.elapsed(lastMoveBrickTime) < THIRST_SECONDS;
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrMoveBrick: typeof mgrMoveBrick;
  }
}
