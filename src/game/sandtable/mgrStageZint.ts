import { cfg } from '@/cfg';
import { platform } from '@/engine/platform/platform';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { mapOf } from '@/zvframework/tools/shape';
import type { StageRow } from './rows';

const fresh = () => ({
  /** Ids of the boards that are won, each with `true`. */
  finishedStageIds: mapOf(true),
  skillAmount: 0,
});

/** Growth of a castle in soldiers a second: by itself, and for each field that it holds. */
export interface StrongPointInfo {
  baseSpeed: number;
  addSpeed: number;
}

/** The boards of the sand table: which are won, and how fast castles grow on them. */
export class mgrStageZint extends GameManager {
  static override readonly RECORD_KEY = 'mgrStageZint';
  static stageConfigs: Record<string, StageRow> = {};
  /** Real time in seconds. */
  static gameStartTime = 0;
  private static record: ReturnType<typeof fresh>;

  static override onLoad(): void {
    mgrStageZint.gameStartTime = platform.now() / 1000;
    mgrStageZint.stageConfigs = cfg.getDb('stage_db') as Record<string, StageRow>;
    mgrStageZint.loadRecord();
  }
  static loadRecord(): void {
    mgrStageZint.record = mgrStageZint.read(fresh());
  }
  static saveRecord(): void {
    mgrStageZint.save(mgrStageZint.record);
  }

  static isStageFinished(stageId: number): boolean {
    return mgrStageZint.record.finishedStageIds[stageId] === true;
  }
  static isStageUnlocked(stageId: number): boolean {
    return stageId === 1 || mgrStageZint.isStageFinished(stageId) || mgrStageZint.isStageFinished(stageId - 1);
  }
  /** Returns the row itself and not a copy, so that changes by a boss hold for all readers. */
  static getStageData(stageId: number): StageRow | undefined {
    return mgrStageZint.stageConfigs[stageId];
  }
  /** Returns the first board that isn't won, or the last one if all are. */
  static getCurStageId(): number {
    let stageId = 1;
    while (mgrStageZint.isStageFinished(stageId) && mgrStageZint.getStageData(stageId + 1)) stageId++;
    return stageId;
  }
  static finishStage(stageId: number): void {
    mgrStageZint.record.finishedStageIds[stageId] = true;
    mgrStageZint.saveRecord();
  }
  static get skillAmount(): number {
    return mgrStageZint.record.skillAmount;
  }
  static addSkillAmount(): void {
    mgrStageZint.record.skillAmount++;
    mgrStageZint.saveRecord();
  }

  static getStrongPointInfo(stageId: number, bSelf: boolean, fighterId: number): StrongPointInfo {
    const row = mgrStageZint.getStageData(stageId);
    const speeds =
      row &&
      {
        1: [row.l1SelfAddRatio, row.l1EnemyRatio, row.l1EnemyAddRatio],
        2: [row.l2SelfAddRatio, row.l2EnemyRatio, row.l2EnemyAddRatio],
        3: [row.l3SelfAddRatio, row.l3EnemyRatio, row.l3EnemyAddRatio],
      }[row.hardLevel];
    if (!speeds) return { baseSpeed: 0, addSpeed: 0 };
    const [selfAdd, enemy, enemyAdd] = speeds as [number, number, number];
    if (!bSelf) return { baseSpeed: enemy, addSpeed: enemyAdd };
    const { mgrSandTable } = game;
    return { baseSpeed: mgrSandTable.getFighterLevelConfig(fighterId, mgrSandTable.getFighterLevel(fighterId))?.baseSpeed ?? 0, addSpeed: selfAdd };
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrStageZint: typeof mgrStageZint;
  }
}
