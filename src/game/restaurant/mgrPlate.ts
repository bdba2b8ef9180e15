import { cfg } from '@/cfg';
import { mayWork } from '@/world/work/mayWork';
import { titleAt } from '@/world/work/titles';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { mapOf } from '@/zvframework/tools/shape';
import type { Served } from './endShift';
import type { PlateOccasionRow } from './rows';

/** The player's experience as a waiter, with its titles. */
export class mgrPlate extends GameManager {
  static override readonly RECORD_KEY = 'mgrPlate';
  private static curExp = 0;
  /** Shifts in which a guest has paid. `mostTables`: most tables served in one of them. */
  private static shifts = 0;
  private static mostTables = 0;

  static override onLoad(): void {
    super.onLoad();
    mgrPlate.loadRecord();
  }
  static loadRecord(): void {
    const { curExp, shifts, mostTables } = mgrPlate.read({ curExp: 0, shifts: 0, mostTables: 0 });
    mgrPlate.curExp = Math.max(0, curExp);
    mgrPlate.shifts = Math.max(0, shifts);
    mgrPlate.mostTables = Math.max(0, mostTables);
  }
  static saveRecord(): void {
    const { curExp, shifts, mostTables } = mgrPlate;
    mgrPlate.save({ curExp, shifts, mostTables });
  }

  static getCurExp(): number {
    return mgrPlate.curExp;
  }
  static setCurExp(exp: number): void {
    mgrPlate.curExp = exp;
    mgrPlate.saveRecord();
  }
  static calcLevelAndExp(exp: number): [level: number, rest: number] {
    return titleAt(exp, cfg.get_plate_titlte_db);
  }
  static get level(): number {
    return mgrPlate.calcLevelAndExp(mgrPlate.curExp)[0];
  }

  /** The occasion of the next shift, or of the one under way. The first shift has none, because there is enough to learn. */
  static get occasion(): PlateOccasionRow | undefined {
    const rows = Object.values(cfg.get_plate_occasion_db_map());
    return mgrPlate.shifts > 0 ? rows[(mgrPlate.shifts - 1) % rows.length] : undefined;
  }
  static get shiftsDone(): number {
    return mgrPlate.shifts;
  }
  static get most(): number {
    return mgrPlate.mostTables;
  }
  static countShift(tables: number): void {
    mgrPlate.shifts++;
    mgrPlate.mostTables = Math.max(mgrPlate.mostTables, tables);
    mgrPlate.saveRecord();
  }

  static readonly freshShift: Served = { allSeviceOver: 0, allReward: 0, allExp: 0, tips: mapOf(0), part: 1 };
  /** Shows the result of a shift. The guests have already paid. When the player closes the result, the hours pass and the experience is added. */
  static settleShift(served: Served): void {
    game.mgrDirector.openDialog('vPlateOverDialog', served);
  }

  /** Whether a shift can begin now. At the last hour itself it still can. */
  static checkCanPlate(): boolean {
    const { openStartTime, openEndTime } = cfg.get_plate_titlte_db(mgrPlate.level)!;
    return mayWork({ from: openStartTime, to: openEndTime });
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrPlate: typeof mgrPlate;
  }
}
