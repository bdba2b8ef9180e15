import { cfg } from '@/cfg';
import { tween } from '@/engine/tween';
import { show } from '@/kit/build';
import type { Figure } from '@/kit/figure';
import { ownLook } from '@/kit/look';
import type { Wage } from '@/world/work/Wage';
import { game } from '@/zvframework/game';
import { Once } from '@/zvframework/Once';
import { Timer } from '@/zvframework/Timer';
import { convertHour2String } from '@/zvframework/tools/texts';
import type { DialogContext } from '@/zvframework/view/DialogBase';
import { dialog } from '@/zvframework/view/view';
import { countOut, GUESTS, type OddHour, oddJobWage, takePay } from '../oddJobPay';
import type { OddJobRow } from '../rows';
import type prefab from './vOddJobDialog.prefab';

/** Real seconds between two guests, and the steps of the clock in between. */
const QUIET = 1;
const TICKS = 10;
/** Places of a guest: before the player, and out of sight. */
const [BEFORE_HIM, GONE] = [92, 820];

/** An hour of simple work: three guests with a wish each, and two answers to choose from. */
export class vOddJobDialog extends dialog<typeof prefab, { jobId: number }>() {
  override bFullScreen = true;
  private readonly row: OddJobRow = cfg.get_odd_job_db(this.context.jobId)!;
  private readonly guests = game.mgrJob.drawGuests(this.row, GUESTS);
  private readonly begun = game.mgrGameTimer.getHour();
  private tips = 0;
  private readonly end = new Once();

  constructor(context: { jobId: number } & DialogContext) {
    super({ ...context, bImmediately: true });
  }

  override onResourceLoaded(): void {
    show(this.spritePlace, `scene/${this.row.scene}`);
    this.nodeMud.active = game.mgrCataclysm2.isMuddy(this.row.house ?? '');
    this.figureRole.showPlayer(ownLook());
    for (const place of this.guests.keys()) {
      const { who, figure } = this.guest(place);
      figure.show(who);
    }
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

  /** A waiting guest: his name by the story's portrait, and his figure. */
  private guest(place: number): { who: string; figure: Figure } {
    const who = cfg.get_story_db(this.guests[place]?.storyId ?? 0)?.iconHead?.split('/')[1] ?? '';
    return { who, figure: [this.figureGuest1, this.figureGuest2, this.figureGuest3][place] ?? this.figureGuest3 };
  }
  private stepUp(place: number): void {
    const { who, figure } = this.guest(place);
    figure.show(who, 'walk');
    tween(figure.node)
      .to(QUIET, { x: BEFORE_HIM })
      .call(() => figure.show(who))
      .start();
  }
  private goHome(place: number): void {
    const { who, figure } = this.guest(place);
    figure.show(who, 'walk');
    figure.node.scaleX *= -1;
    tween(figure.node).to(2, { x: GONE }).start();
  }
  /** Lets the clock run on, then the next guest speaks. */
  private receive(served: number): void {
    let ticks = 0;
    if (served < this.guests.length) this.stepUp(served);
    const timer = Timer.callLoop(
      QUIET / TICKS,
      () => {
        this.showTime((served + ++ticks / TICKS) / (GUESTS + 1));
        if (ticks < TICKS) return;
        timer.stop();
        const guest = this.guests[served];
        if (!guest) {
          this.settle();
          return;
        }
        this.showSmall(false);
        game.mgrStory.playStory(guest.storyId, null, null, (answer) => this.serve(served, answer === guest.help));
      },
      this,
    );
  }
  /** Hides the small figures while the large portraits of a talk are shown. */
  private showSmall(bShown: boolean): void {
    for (const { node } of [this.figureRole, this.figureGuest1, this.figureGuest2, this.figureGuest3]) node.active = bShown;
  }
  private serve(served: number, helped: boolean): void {
    this.showSmall(true);
    if (helped) {
      this.tips += this.row.tip;
      this.showTips();
      game.mgrShift.keep('mgrJob', this.hour);
      game.mgrTip.playNodeGhost(this.labelTips.node);
    }
    this.goHome(served);
    this.receive(served + 1);
  }

  /** The hour so far. */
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
  /** An hour that is cut off is paid, too. */
  override onForcedClose(): void {
    this.pay(oddJobWage(this.hour));
  }
}
