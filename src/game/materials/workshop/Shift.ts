import { cfg } from '@/cfg';
import { askToLeave } from '@/world/work/leaving';
import { effortOf } from '@/world/work/toll';
import { game } from '@/zvframework/game';
import { convertHour2String } from '@/zvframework/tools/texts';
import { LONGEST_FRAME } from '@/zvframework/tools/time';
import { DialogBase } from '@/zvframework/view/DialogBase';

interface Hall {
  bTimeLapse: boolean;
}
export interface ShiftLook {
  /** The hour at which the hall closes. */
  endHour: number;
  kind: 'light' | 'heavy';
  /** Dialogs that stop the work and the clock. */
  pausedBy: readonly string[];
  /** The question before leaving early. */
  leaves(): string;
  run(dt: number): void;
  /** Counts and pays the work after these game hours. Called once. */
  settle(hours: number): void;
}

/** A shift in one of the three workshops. It begins with the first frame, and ends once. */
export class Shift {
  /** Game time; 0 after the settlement. */
  startTime = game.mgrGameTimer.getCurTime();
  /** Whether the player has been told that it is late. */
  bOver = false;
  bSettled = false;

  constructor(
    private readonly hall: Hall,
    private readonly look: ShiftLook,
  ) {}

  /** Game hours so far. */
  get hours(): number {
    return (game.mgrGameTimer.getCurTime() - this.startTime) / 3600;
  }

  update(dt: number): void {
    const { endHour, pausedBy, run } = this.look;
    const bStands = this.bSettled || game.mgrAd.bInVideo || pausedBy.some((view) => DialogBase.CUR_VIEWS[view]);
    this.hall.bTimeLapse = !bStands;
    if (bStands) return;
    if (game.mgrGameTimer.getHour() >= endHour && !this.bOver) {
      this.bOver = true;
      game.mgrTip.alertPrompt('提示', '已经很晚了,只能明天再来了!', '确定', () => this.settlement());
      return;
    }
    run(Math.max(0, Math.min(dt, LONGEST_FRAME)));
  }

  askToLeave(): void {
    if (this.bSettled) return;
    askToLeave({ says: this.look.leaves(), took: effortOf(this.hours, this.look.kind), onLeave: () => this.settlement() });
  }
  settlement(): void {
    if (this.bSettled) return;
    this.bSettled = true;
    this.look.settle(this.hours);
    this.startTime = 0;
  }
}

/** The time in hours and minutes. */
export const clockText = (): string => convertHour2String(game.mgrGameTimer.getHour() % 24);

export const nameOfWorkshop = (id: number): string => cfg.get_workshop_open_db(id)?.name ?? '';
