import { scene } from '@/world/scene';
import { GameManager } from '@/zvframework/GameManager';
import { type Game, game } from '@/zvframework/game';
import { slot } from '@/zvframework/slot';
import { inShape, mapOf } from '@/zvframework/tools/shape';
import { DialogBase } from '@/zvframework/view/DialogBase';

/** A manager whose shifts are kept. */
interface Keeper {
  /** Of a shift in which nothing has happened yet: what is read from a save gets this shape. */
  readonly freshShift: object;
  /** Settles a shift over which the game was closed, as it would have been at its end. */
  settleShift(totals: never): void;
}
export type ShiftJob = { [K in keyof Game]: Game[K] extends Keeper ? K : never }[keyof Game];
type Totals<J extends ShiftJob> = Game[J] extends { freshShift: infer T } ? T : never;

interface ShiftRecord {
  /** By the manager that settles it: what the shift would come to if it ended now. */
  open: Record<string, object>;
  /** Game seconds of shifts that were paid, which have yet to pass. */
  owed: number;
}

/**
 * Keeps a shift until it is settled: `keep` after whatever counts, and `close` in the same breath as the pay. If the game is closed in between,
 * the next start settles it, once. The same goes for the hours of a shift: `owe` them with the pay, and let them pass when the bill is put away.
 * @piece work
 */
export class mgrShift extends GameManager {
  static override readonly RECORD_KEY = 'mgrShift';
  private static record: ShiftRecord;
  /** Nobody works on them any more: those of the last time, and what was broken off. */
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
  /** What was kept last; nothing when no such shift is open. */
  static kept<J extends ShiftJob>(job: J): Totals<J> | undefined {
    return mgrShift.record.open[job] as Totals<J> | undefined;
  }
  static close(job: ShiftJob): void {
    if (!(job in mgrShift.record.open)) return;
    delete mgrShift.record.open[job];
    mgrShift.save(mgrShift.record);
  }

  /** A shift whose screen is closed before its end is settled as soon as the town is quiet. */
  private static onDialogClose({ dialog: { keptBy } }: { dialog: DialogBase }): void {
    if (keptBy && keptBy in mgrShift.record.open && !mgrShift.left.includes(keptBy)) mgrShift.left.push(keptBy);
  }

  static owe(gameSeconds: number): void {
    mgrShift.record.owed += Math.max(0, gameSeconds);
    mgrShift.save(mgrShift.record);
  }
  /** Last of all, for it may end the day, and with it every open view. */
  static passHours(hourTips = true): void {
    const { owed } = mgrShift.record;
    if (owed <= 0) return;
    mgrShift.record.owed = 0;
    mgrShift.save(mgrShift.record);
    game.mgrGameTimer.trySkipTime(owed, hourTips);
  }
  /** No shift reaches into the next day. */
  static enterNextDay(): void {
    mgrShift.record.owed = 0;
    mgrShift.save(mgrShift.record);
  }

  /** Every now and then, as soon as the town is there and nobody is talking. */
  static trySettle(): void {
    if (DialogBase.hasDialogExists() || scene.cast !== null || game.mgrGameTimer.isDayOver()) return;
    mgrShift.passHours();
    mgrShift.settleNext();
  }
  /** One of those that nobody works on any more. The evening asks for them before it counts the purse. */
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
