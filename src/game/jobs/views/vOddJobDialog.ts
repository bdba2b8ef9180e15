import { cfg } from '@/cfg';
import { show } from '@/kit/build';
import { ownLook } from '@/kit/look';
import type { Wage } from '@/world/work/Wage';
import { game } from '@/zvframework/game';
import { Once } from '@/zvframework/Once';
import { Timer } from '@/zvframework/Timer';
import { convertHour2String } from '@/zvframework/tools/texts';
import type { DialogContext } from '@/zvframework/view/DialogBase';
import { dialog } from '@/zvframework/view/view';
import { countOut, GUESTS, type OddHour, oddJobWage, TIP, takePay } from '../oddJobPay';
import type { OddJobRow } from '../rows';
import type prefab from './vOddJobDialog.prefab';

/** Real seconds between two guests, and in how many steps the clock goes on meanwhile. */
const QUIET = 1;
const TICKS = 10;

/** An hour behind a counter or on the pavement: three people want something, and each has two answers coming. */
export class vOddJobDialog extends dialog<typeof prefab, { jobId: number }>() {
  private readonly row: OddJobRow = cfg.get_odd_job_db(this.context.jobId)!;
  private readonly guests = game.mgrJob.drawGuests(this.row, GUESTS);
  private readonly begun = game.mgrGameTimer.getHour();
  private tips = 0;
  private readonly end = new Once();

  constructor(context: { jobId: number } & DialogContext) {
    super({ ...context, bImmediately: true });
  }
  override isShadowEnabled(): boolean {
    return false;
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.bFullScreen = true;
    show(this.spritePlace, `scene/${this.row.scene}`);
    this.figureRole.showPlayer(ownLook());
    this.showTips();
    this.showTime(0);
    game.mgrShift.keep('mgrJob', this.hour);
    this.receive(0);
  }
  private showTime(part: number): void {
    this.labelTime.string = convertHour2String(this.begun + part);
  }
  private showTips(): void {
    this.labelTips.string = `+${this.tips}`;
  }

  /** Some minutes later the next one stands there. */
  private receive(served: number): void {
    let ticks = 0;
    const timer = Timer.callLoop(
      QUIET / TICKS,
      () => {
        this.showTime((served + ++ticks / TICKS) / (GUESTS + 1));
        if (ticks < TICKS) return;
        timer.stop();
        const guest = this.guests[served];
        if (guest) game.mgrStory.playStory(guest.storyId, null, null, (answer) => this.serve(served, answer === guest.help));
        else this.settle();
      },
      this,
    );
  }
  private serve(served: number, helped: boolean): void {
    if (helped) {
      this.tips += TIP;
      this.showTips();
      game.mgrShift.keep('mgrJob', this.hour);
      game.mgrTip.playNodeGhost(this.labelTips.node);
    }
    this.receive(served + 1);
  }

  /** What the hour has come to so far. */
  private get hour(): OddHour {
    return { jobId: this.row.id, tips: this.tips };
  }
  private settle(): void {
    countOut(this.hour, (wage) => this.pay(wage));
  }
  private pay(wage: Wage): void {
    this.end.run(() => {
      takePay(wage);
      this.closeDialog(true);
      wage.passHours();
    });
  }
  /** Whoever is called away has been there all the same. */
  override onForcedClose(): void {
    this.pay(oddJobWage(this.hour));
  }
}
