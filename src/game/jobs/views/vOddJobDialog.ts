import { GUESTS } from '#content/goods/oddHours';
import { cfg } from '@/cfg';
import { tween } from '@/engine/tween';
import type { Figure } from '@/kit/figure';
import { ownLook } from '@/kit/look';
import { color } from '@/kit/style';
import { scenePicture } from '@/kit/windowSky';
import { floatUp } from '@/world/stage/floatUp';
import type { Wage } from '@/world/work/Wage';
import { game } from '@/zvframework/game';
import { Once } from '@/zvframework/Once';
import { Timer } from '@/zvframework/Timer';
import { randomGotArrayDatas, randomOne } from '@/zvframework/tools/random';
import { convertHour2String } from '@/zvframework/tools/texts';
import type { DialogContext } from '@/zvframework/view/DialogBase';
import { dialog } from '@/zvframework/view/view';
import { countOut, type OddHour, oddJobWage, takePay } from '../oddJobPay';
import type { OddGuest, OddJobRow } from '../rows';
import type prefab from './vOddJobDialog.prefab';

/** Added to the advice while a guest speaks to whom the player must listen well: the last words alone lead to a wrong answer. */
const TO_LISTEN = '。这位话里有话';
const SCENE_WIDTH = 1440;
/** Real seconds between two guests. `TICKS`: steps of the clock in between. */
const QUIET = 1;
const TICKS = 10;
/** Places of a guest: before the player, and out of sight behind them, so that a guest who leaves doesn't walk through those who wait. */
const [BEFORE_HIM, GONE] = [-76, -820];
/** Order of drawing: a guest who is served passes in front of the others, and then behind the player. */
const [PASSING, PLAYER] = [1, 2];
/** Height of a guest's head above the feet. */
const HEAD = 270;

/** An hour of simple work: three guests with a wish each, and some answers to choose from. */
export class vOddJobDialog extends dialog<typeof prefab, { jobId: number }>() {
  override bFullScreen = true;
  private readonly row: OddJobRow = cfg.get_odd_job_db(this.context.jobId)!;
  private readonly guests = game.mgrJob.drawGuests(this.row, GUESTS);
  private readonly begun = game.mgrGameTimer.getHour();
  /** Indices of the guests, in the order in which they are served. */
  private turns = [...this.guests.keys()];
  /** Places of the right answers among the others, a new one for each guest. */
  private readonly places = randomGotArrayDatas([0, 1, 2, 3], GUESTS);
  private tips = 0;
  private readonly end = new Once();

  constructor(context: { jobId: number } & DialogContext) {
    super({ ...context, bImmediately: true });
  }

  override onResourceLoaded(): void {
    this.nodePlace.addChild(scenePicture(this.row.scene, SCENE_WIDTH));
    this.nodeMud.active = game.mgrCataclysm2.isMuddy(this.row.house ?? '');
    this.figureRole.showPlayer(ownLook());
    this.figureRole.node.zIndex = PLAYER;
    for (const place of this.guests.keys()) {
      const { who, figure } = this.guest(place);
      figure.show(who);
    }
    this.readsAbove = this.nodeAdvice;
    this.advise();
    this.showTips();
    this.showTime(0);
    game.mgrShift.keep('mgrJob', this.hour);
    if (this.guests[0]?.order) Timer.callLater(QUIET, () => this.takeOrders(0), this);
    else this.receive(0);
  }
  private advise(bKeen = false): void {
    this.labelAdvice.string = `${this.row.advice}${bKeen ? TO_LISTEN : ''}`;
  }
  private showTime(part: number): void {
    this.labelTime.string = convertHour2String(this.begun + part);
  }
  private showTips(): void {
    this.labelTips.string = `+${this.tips}`;
  }

  /** Returns a waiting guest: the name of their portrait in the story, and their figure. */
  private guest(place: number): { who: string; figure: Figure } {
    const who = cfg.get_story_db(this.guests[place]?.storyId ?? 0)?.iconHead?.split('/')[1] ?? '';
    return { who, figure: [this.figureGuest1, this.figureGuest2, this.figureGuest3][place] ?? this.figureGuest3 };
  }
  /** Lets all guests with an order speak first. They are then served in another order. */
  private takeOrders(heard: number): void {
    const guest = this.guests[heard];
    this.showSmall(!guest);
    this.advise(guest?.bKeen);
    if (guest) {
      game.mgrStory.playStory(guest.storyId, null, null, () => this.takeOrders(heard + 1));
      return;
    }
    this.turns = randomGotArrayDatas(this.turns, GUESTS);
    this.receive(0);
  }
  private stepUp(place: number): void {
    const { who, figure } = this.guest(place);
    figure.show(who, 'walk');
    figure.node.zIndex = PASSING;
    tween(figure.node)
      .to(QUIET, { x: BEFORE_HIM })
      .call(() => figure.show(who))
      .start();
  }
  private goHome(place: number): void {
    const { who, figure } = this.guest(place);
    figure.show(who, 'walk');
    tween(figure.node).to(2, { x: GONE }).start();
  }
  /** Lets the clock run on, then the next guest speaks. */
  private receive(served: number): void {
    let ticks = 0;
    const place = this.turns[served];
    if (place !== undefined) this.stepUp(place);
    const timer = Timer.callLoop(
      QUIET / TICKS,
      () => {
        this.showTime((served + ++ticks / TICKS) / (GUESTS + 1));
        if (ticks < TICKS) return;
        timer.stop();
        if (place === undefined) {
          this.settle();
          return;
        }
        this.showSmall(false);
        this.ask(this.guests[place]!, (helped) => this.serve(served, helped));
      },
      this,
    );
  }
  private ask(guest: OddGuest, then: (helped: boolean) => void): void {
    const { storyId, good, order, bKeen } = guest;
    const { mgrStory } = game;
    this.advise(bKeen && !order);
    if (!order) {
      mgrStory.playStory(storyId, null, null, (_answer, _dialog, last) => then(last === good));
      return;
    }
    const choices = this.mixUp(guest);
    mgrStory.playStory(
      order.comes,
      null,
      choices.map(({ content }) => ({ content })),
      (answer) => {
        const { bHis } = choices[answer - 1]!;
        mgrStory.playStory(bHis ? good : order.mixedUp, null, null, () => then(bHis));
      },
    );
  }
  /**
   * Returns four answers: the guest's order, two mixtures with another guest's order, and either the guest's first wish or the other order. No half
   * gives the right answer away, so the player has to remember it.
   */
  private mixUp(guest: OddGuest): { content: string; bHis: boolean }[] {
    const { halves, first } = guest.order!;
    const other = randomOne(this.guests.filter((one) => one !== guest))!.order!.halves;
    const wrong = [[halves[0], other[1]], [other[0], halves[1]], first ?? other] as const;
    const answers: (readonly string[])[] = randomGotArrayDatas(wrong, wrong.length);
    answers.splice(this.places.pop()!, 0, halves);
    return answers.map((answer) => ({ content: answer.join('，'), bHis: answer === halves }));
  }
  /** Hides the small figures while the large portraits of a talk are shown. */
  private showSmall(bShown: boolean): void {
    for (const { node } of [this.figureRole, this.figureGuest1, this.figureGuest2, this.figureGuest3]) node.active = bShown;
  }
  private serve(served: number, helped: boolean): void {
    this.showSmall(true);
    const { node } = this.guest(this.turns[served]!).figure;
    const above = this.toLocal(node.toWorld({ x: 0, y: HEAD }));
    if (helped) floatUp(this, above, `+${this.row.tip}`, color.sun);
    else floatUp(this, above, '没帮上', color.white, 'heading');
    if (helped) {
      this.tips += this.row.tip;
      this.showTips();
      game.mgrShift.keep('mgrJob', this.hour);
      game.mgrTip.playNodeGhost(this.labelTips.node);
    }
    this.goHome(this.turns[served]!);
    this.receive(served + 1);
  }

  /** What the player has earned in this hour so far. */
  private get hour(): OddHour {
    return { jobId: this.row.id, tips: this.tips };
  }
  private settle(): void {
    this.showSmall(false);
    countOut(this.hour, (wage) => this.pay(wage));
  }
  private pay(wage: Wage): void {
    this.end.run(() => {
      takePay(wage);
      this.closeDialog(true);
      wage.passHours();
    });
  }
  /** Pays for the hour also if it is cut off. */
  override onForcedClose(): void {
    this.pay(oddJobWage(this.hour));
  }
}
