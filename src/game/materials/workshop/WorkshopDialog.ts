import { game } from '@/zvframework/game';
import { lend } from '@/zvframework/lend';
import { Timer } from '@/zvframework/Timer';
import type { ViewName } from '@/zvframework/view/view';
import { dialog, dialogOn } from '@/zvframework/view/view';
import { type HallShift, noWork } from './endShift';
import type { hallBar } from './hallBar';
import { clockText, Shift, type ShiftLook } from './Shift';

/** A workshop: its shift, its bar, and the three ways to end it. */
abstract class WorkshopDialog extends dialog<ReturnType<typeof hallBar>>() {
  shift!: Shift;
  /** The dialog with the instructions. */
  protected abstract readonly explanation: ViewName;

  /** The work of this shift so far. */
  protected worked(): HallShift {
    return noWork;
  }
  protected keepShift(): void {
    if (this.shift.bSettled) return;
    const worked = this.worked();
    if (worked.hours > 0) game.mgrShift.keep('mgrMaterialsFactory', worked);
  }

  protected beginShift(look: ShiftLook): void {
    this.shift = new Shift(this, look);
    lend(this, () => this.shift);
    this.refresh();
    Timer.callLoop(0.1, () => this.refresh(), this);
  }
  /** Shows the instructions on the first visit. */
  protected explainFirst(bSeen: boolean, seen: () => void): void {
    if (bSeen) return;
    seen();
    this.onTouchButtonExplain();
  }
  /** Updates the readings, ten times a second. */
  protected refresh(): void {
    this.labelDate.string = clockText();
  }
  override update(dt: number): void {
    if (!this.isResourceLoaded()) return;
    this.shift.update(dt);
    this.keepShift();
  }

  onTouchButtonExplain(): void {
    game.mgrDirector.openDialog(this.explanation, { bForTown: this.worked().bForTown });
  }
  override onTouchButtonClose(): void {
    this.shift.askToLeave();
  }
  /** The end of the day ends the shift, too. */
  override onForcedClose(): void {
    this.shift?.settlement();
  }
}

/** The base of a workshop's view, whose prefab has a `hallBar`. */
export const workshop = <P, C extends object = object>() => dialogOn<WorkshopDialog, P, C>(WorkshopDialog);
