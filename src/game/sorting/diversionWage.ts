import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { WORK } from '@/world/work/kinds';
import { partOf } from '@/world/work/toll';
import { Wage } from '@/world/work/Wage';
import { E_JOB_ID } from '@/zvframework/Const';
import { E_BUFF_TYPE } from '@/zvframework/E_BUFF_TYPE';
import { game } from '@/zvframework/game';

/** The result of a shift at the belts, in groups of parcels and in 元. */
export interface Sorted {
  rightCount: number;
  errorCount: number;
  damageCount: number;
  /** 元 that are left after all fines. */
  totalReward: number;
  errorReward: number;
  damageReward: number;
  /** The agency's part of the pay, 0 to 1. */
  agency: number;
  /** The part of the shift that was worked, 0 to 1: only this part costs hours and strength. */
  worked: number;
}

/** Returns the player's experience after the shift. Mistakes cost experience. */
export function expAfter({ rightCount, errorCount, damageCount }: Sorted, before = game.mgrDiversion.getCurExp()): number {
  const { unitRightExp, unitErrorExp, unitDamageExp } = cfg.get_diversion_title_db(game.mgrDiversion.level)!;
  return Math.max(0, before + rightCount * unitRightExp - errorCount * unitErrorExp - damageCount * unitDamageExp);
}

/** Returns the pay of a shift. It takes the hours of the title that the player has after it. */
export function diversionWage(sorted: Sorted): Wage {
  const exp = expAfter(sorted);
  const { workUseTime: hours, full, health, feel } = cfg.get_diversion_title_db(game.mgrDiversion.calcLevelAndExp(exp)[0])!;
  const wage: Wage = new Wage({
    jobId: E_JOB_ID.diversion,
    keptBy: 'mgrDiversion',
    workId: WORK.sorting,
    earned: sorted.totalReward,
    incomeBuff: E_BUFF_TYPE.INCOME_DIVERSION,
    bNoVip: true,
    reason: ITEM_REASON_DB_ID.sorting,
    ...partOf({ hours, full, health, feel }, sorted.worked),
    learn: () => {
      game.mgrDiversion.setCurExp(exp);
      game.mgrTask.commitData('MSG_DIVERSION_ACCUMULATED_INCOME', wage.amount);
    },
  });
  return wage;
}
