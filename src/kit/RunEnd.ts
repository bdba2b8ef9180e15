import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { dialog, dialogOn } from '@/zvframework/view/view';
import { bar } from './controls';
import type { MeetingLook } from './people';
import { windowDialog } from './screens';
import { color } from './style';
import { column, group, mainButton, plainButton, row, say, text } from './words';

export interface RunEndContext {
  curScore: number;
  /** Whether the player has already gone on with this run for a video, which is possible once. */
  bRevived: boolean;
  fCloseDialog(): void;
  fOnRestartGame(): void;
  fOnReviveRole(): void;
}

const reading = <const N extends string>(says: string, field: N) =>
  column([say(says, 'note'), text(field, 'bigNumber', { size: 44, lineHeight: 52 })], { gap: 2 });

/**
 * A window with the score of a run, the best score, what scores are worth, and how to go on. Its view is a `RunEnd`. `keeper`: the person who looks
 * over the window's edge.
 */
export const runEnd = (title: string, keeper: MeetingLook) =>
  windowDialog({ title, width: 560, closable: false, gap: 14, keeper }, [
    row([reading('这一局', 'labelCurScore'), reading('最好成绩', 'labelHighestScore')], { gap: 80 }),
    bar('barBest', { width: 420, height: 14, fill: color.sun }),
    text('labelNote', 'note', { width: 480, textAlign: 'center' }),
    plainButton('buttonExplain', '几分换几张', { width: 150, height: 44 }),
    group('nodeExplain', text('labelExplain', 'label', { width: 480, textAlign: 'center' }), { hidden: true }),
    row(
      [
        plainButton('buttonEnd', '不玩了', { width: 140, height: 54 }),
        plainButton('buttonRevive', '接着玩', { width: 160, height: 54, icon: 'clapper-board' }),
        mainButton('buttonRestart', '再来一局', { width: 160, height: 54 }),
      ],
      { gap: 14 },
    ),
  ]);

export abstract class RunEnd extends dialog<ReturnType<typeof runEnd>, RunEndContext>() {
  /** Ad event of the video after which the player goes on with the same run. */
  protected abstract readonly video: string;
  /** Returns the best score, including this run. */
  protected abstract getHighestScore(): number;
  /** Returns the text that says how many tickets each score brings. */
  protected abstract explain(): string;
  /** Returns a sentence about what this run has brought. */
  protected abstract note(): string;

  override onResourceLoaded(): void {
    const { curScore, bRevived } = this.context;
    const highest = this.getHighestScore();
    if (!bRevived) game.mgrTask.commitData('MSG_FINISH_FUN_ANY', 1, 'arcade');
    this.labelCurScore.string = String(curScore);
    this.labelHighestScore.string = String(highest);
    this.barBest.progress = highest > 0 ? curScore / highest : 0;
    this.labelExplain.string = this.explain();
    this.labelNote.string = this.note();
    const bOffer = !bRevived && game.mgrAd.preCheckAdNoCd(this.video);
    this.buttonRevive.node.active = bOffer;
    if (bOffer) game.mgrSdk.statisVideoPointEvent(this.video, 1);
    MsgHandler.registerListeners(this, {
      MSG_AD_EVENT_SUCCESSD: ({ adEventId }) => adEventId === this.video && bOffer && this.answer(this.context.fOnReviveRole),
    });
  }
  /** Closes the window and carries out the answer. Only the first answer counts, even if two fingers tap at once. */
  private answer(then: () => void): void {
    if (this.bClosing) return;
    this.closeDialog(true);
    then();
  }
  onTouchButtonEnd(): void {
    this.answer(this.context.fCloseDialog);
  }
  onTouchButtonRestart(): void {
    this.answer(this.context.fOnRestartGame);
  }
  onTouchButtonExplain(): void {
    this.nodeExplain.active = !this.nodeExplain.active;
  }
  onTouchButtonRevive(): void {
    if (!this.bClosing) game.mgrAd.triggerAdEvent(this.video, {}, true);
  }
}
/** The base class of a view with a `runEnd`: `class vFlyingHomeEndDialog extends runEndView<typeof prefab>() { … }`. */
export const runEndView = <P>() => dialogOn<RunEnd, P, RunEndContext>(RunEnd);
