import { scene } from '@/world/scene';
import { GameManager } from '@/zvframework/GameManager';
import { type Game, game } from '@/zvframework/game';
import { slot } from '@/zvframework/slot';
import { inShape, mapOf } from '@/zvframework/tools/shape';
import { DialogBase } from '@/zvframework/view/DialogBase';

/** A manager whose open shifts are stored. */
interface Keeper {
  /** The totals of a shift in which nothing has happened yet. Totals that are read from a save are brought into this shape. */
  readonly freshShift: object;
  /** Settles a shift that was cut off when the game was closed, as at its normal end. */
  settleShift(totals: never): void;
}
export type ShiftJob = { [K in keyof Game]: Game[K] extends Keeper ? K : never }[keyof Game];
type Totals<J extends ShiftJob> = Game[J] extends { freshShift: infer T } ? T : never;

interface ShiftRecord {
  /** Totals of each open shift, as if it ended now. Key: the name of the manager that settles the shift. */
  open: Record<string, object>;
  /** Game seconds of paid shifts that have yet to pass. */
  owed: number;
}

/**
 * Stores open shifts, so that a player who closes the game still gets the pay. Call `keep` after everything that counts, and `close` together with
 * the pay: a shift that is cut off in between is settled at the next start, once. The same goes for the hours of a shift: `owe` them with the pay,
 * and let them pass when the bill is closed.
 * @piece work
 */
export class mgrShift extends GameManager {
  static override readonly RECORD_KEY = 'mgrShift';
  private static record: ShiftRecord;
  /** Shifts that still have to be settled: those of the last session, and those whose screen was closed too early. */
  private static left: string[] = [];

  static override onLoad(): void {
    mgrShift.record = mgrShift.read<ShiftRecord>({ open: mapOf({}), owed: 0 });
    mgrShift.left = Object.keys(mgrShift.record.open);
    slot.on(mgrShift, { MSG_DIALOG_CLOSE: mgrShift.onDialogClose });
  }

  static keep<J extends ShiftJob>(job: J, totals: Totals<J>): void {
    mgrShift.record.open[job] = { ...(totals as object) };
    mgrShift.save(mgrShift.record);
  }
  /** Returns the stored totals; undefined if no such shift is open. */
  static kept<J extends ShiftJob>(job: J): Totals<J> | undefined {
    return mgrShift.record.open[job] as Totals<J> | undefined;
  }
  static close(job: ShiftJob): void {
    if (!(job in mgrShift.record.open)) return;
    delete mgrShift.record.open[job];
    mgrShift.save(mgrShift.record);
  }

  /** Called when a dialog closes. If this cut off a shift, the shift is settled as soon as no dialog or scene is open. */
  private static onDialogClose({ dialog: { keptBy } }: { dialog: DialogBase }): void {
    if (keptBy && keptBy in mgrShift.record.open && !mgrShift.left.includes(keptBy)) mgrShift.left.push(keptBy);
  }

  static owe(gameSeconds: number): void {
    mgrShift.record.owed += Math.max(0, gameSeconds);
    mgrShift.save(mgrShift.record);
  }
  /** Lets the hours of paid shifts pass. Call it last: it may end the day, and so close every open view. */
  static passHours(hourTips = true): void {
    const { owed } = mgrShift.record;
    if (owed <= 0) return;
    mgrShift.record.owed = 0;
    mgrShift.save(mgrShift.record);
    game.mgrGameTimer.trySkipTime(owed, hourTips);
  }
  /** On a new day no hours are left to pass, because no shift reaches into it. */
  static enterNextDay(): void {
    mgrShift.record.owed = 0;
    mgrShift.save(mgrShift.record);
  }

  /**
   * Called regularly. Lets owed hours pass and settles a shift that was cut off, once no dialog is open, no scene is played and the day isn't over.
   */
  static trySettle(): void {
    if (DialogBase.hasDialogExists() || scene.cast !== null || game.mgrGameTimer.isDayOver()) return;
    mgrShift.passHours();
    mgrShift.settleNext();
  }
  /** Settles one shift that was cut off. The evening account calls this before it counts the money. */
  static settleNext(): void {
    const job = mgrShift.left.pop();
    if (!job || !(job in mgrShift.record.open)) return;
    const keeper = (game as unknown as Record<string, Partial<Keeper> | undefined>)[job];
    if (keeper?.settleShift && keeper.freshShift) keeper.settleShift(inShape(mgrShift.record.open[job], keeper.freshShift) as never);
    else mgrShift.close(job as ShiftJob);
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrShift: typeof mgrShift;
  }
}
