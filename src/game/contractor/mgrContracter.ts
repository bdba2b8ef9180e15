import type { VerbsOf } from '@/game/options/verbs';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';

interface ContractorRecord {
  /** Exams that were passed on the way to the contractor's trade. */
  finishedTestIds: number[];
}
/** The faults on a building site. */
export const SITE_EXAM = 1;
/** Who leads others has carried bricks himself: title of the trade. */
const TITLE = 3;

/** The player as one who leads others. Until there are crews to lead, nobody asks for a contractor. */
export class mgrContracter extends GameManager {
  static override readonly RECORD_KEY = 'mgrContractor';
  private static record: ContractorRecord;

  static readonly verbs: VerbsOf<'contractor.exam'> = {
    'contractor.exam': {
      test: () => {
        if (mgrContracter.isTestFinished(SITE_EXAM)) return '证已经在你兜里了, 等大工程吧';
        return game.mgrMoveBrick.level < TITLE ? '先搬成熟手, 再来考别人的安全' : null;
      },
      run: () => {},
    },
  };

  static override onLoad(): void {
    mgrContracter.record = mgrContracter.read<ContractorRecord>({ finishedTestIds: [] });
  }

  static isTestFinished(id: number): boolean {
    return mgrContracter.record.finishedTestIds.includes(id);
  }
  static finishTest(id: number): void {
    if (mgrContracter.isTestFinished(id)) return;
    mgrContracter.record.finishedTestIds.push(id);
    mgrContracter.save(mgrContracter.record);
  }

  static tryUpdate(): void {}
  static isShowJob(): boolean {
    return false;
  }
  static isShowLongTermJob(): boolean {
    return false;
  }
  static checkCanContracterNoCd(): boolean {
    return false;
  }
  static checkCanContracterLongTerm(): boolean {
    return false;
  }
}

declare module '@/game/options/rows' {
  interface Verbs {
    'contractor.exam': object;
  }
}
declare module '@/zvframework/game' {
  interface Game {
    mgrContracter: typeof mgrContracter;
  }
}
