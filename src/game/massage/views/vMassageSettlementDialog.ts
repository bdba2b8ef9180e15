/*
 * Settles a finished visit and plays the closing talk. Loading does the accounting in one go: it
 * closes the shift's record, reports the visit to festivals and tasks, counts the use of the
 * masseur and applies mood and health through gain. The talk then runs from update, with effects
 * and condition values supplied by the parlour dialog behind it, and its end closes this one. The
 * passing of time is reported last, through savour, with the gains and usedTime.
 */
import { cfg } from '@/cfg';
import { show } from '@/kit/build';
import { WORK } from '@/world/work/kinds';
import { tellFestivals } from '@/world/work/tellFestivals';
import { E_PLAYER_STATE } from '@/zvframework/Const';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { getNumberStr } from '@/zvframework/tools/texts';
import type { DialogContext } from '@/zvframework/view/DialogBase';
import { dialog } from '@/zvframework/view/view';
import { type Line, MassageEventPlayer } from '../MassageEventPlayer';
import type { MASSAGE_SERVICE } from '../mgrMassage';
import type { MassageEndEventRow } from '../rows';
import { TalkBox } from '../talkBox';
import type { vMassageDialog } from './vMassageDialog';
import type prefab from './vMassageSettlementDialog.prefab';

interface Context {
  serviceType: MASSAGE_SERVICE;
  event: MassageEndEventRow;
  panel: vMassageDialog;
  usedTime: number;
  comfortValue?: number;
}

/** The result of a visit, with the masseur's last words. */
export class vMassageSettlementDialog extends dialog<typeof prefab, Context>() {
  private player: MassageEventPlayer | null = null;
  private box!: TalkBox;

  constructor(context: Context & DialogContext) {
    super(Object.assign(context, { bImmediately: true }));
  }
  override onResourceLoaded(): void {
    const { event, panel, comfortValue, usedTime } = this.context;
    const { mgrMassage, mgrShift, mgrTask } = game;
    mgrShift.close('mgrMassage');
    tellFestivals({ workId: WORK.massage });
    mgrTask.commitData('MSG_FINISH_FUN_ANY', 1);
    // A comfort of 0 hides the row just as a missing one does, so cupping shows none.
    this.nodeComfort.active = Boolean(comfortValue);
    this.labelComfort.string = String(comfortValue ?? 0);
    CustomTween.stamp(this[`nodeEndTag${event.endTag}`]);
    mgrMassage.addTheRapistUsedCount(event.therapistId);
    // The expression holds the word role as a placeholder; its first occurrence gives way to the
    // player's figure.
    show(this.spriteEmoji, event.expression.replace('role', game.mgrGameRole.figure));
    const gains = this.gain();

    this.box = new TalkBox(
      this,
      ([code, first, second]) => panel.useEffect(code, first, second),
      ([code, first]) => panel.getEffectConsume(code, first),
      false,
    );
    this.player = new MassageEventPlayer(event.id, {
      fPlayText: (line, done) => this.playDialog(line, done),
      getAttriValue: (name) => panel.getConditionValue(name),
      finishCallback: () => this.end(),
      caller: this,
    });
    mgrTask.commitData('MSG_JOIN_MASSAGE', 1, String(event.therapistId));
    mgrTask.commitData('MSG_JOIN_MASSAGE_ANYWAY', 1);
    // The time passes now, but the day ends only after the visit.
    game.mgrPlayerState.savour(gains, usedTime);
  }
  playDialog(line: Line, done: (answer: number) => void): void {
    this.box.say(cfg.get_massage_therapist_db(this.context.event.therapistId)!, line, done);
  }
  /** Changes the player's mood and health, and returns what they gain of mood, fullness and health. */
  private gain(): readonly number[] {
    // An event with a mood of 3 and an oil with a buff1 of 2 give 5. Without an oil row the
    // event's own values stand. The same sums go to the labels, the player's state and the caller,
    // so the three can't differ.
    const { event, panel } = this.context;
    const oil = cfg.get_massage_oil_db(panel.curSelectOilId);
    const [feel, health] = [event.fell + (oil?.buff1 ?? 0), event.health + (oil?.buff2 ?? 0)];
    this.labelFeel.string = getNumberStr(feel);
    this.labelHealth.string = getNumberStr(health);
    this.nodeExtra.active = Boolean(oil?.globalBuffId);
    if (oil?.globalBuffId) this.labelBuffDesc.string = cfg.get_buff_db(oil.globalBuffId)!.desc.replace(/<[^>]+>/g, '');
    game.mgrPlayerState.addStateByType(E_PLAYER_STATE.healthy, health);
    game.mgrPlayerState.addStateByType(E_PLAYER_STATE.feel, feel);
    return [feel, 0, health];
  }
  override update(dt: number): void {
    super.update?.(dt);
    // The last words wait while a video plays.
    if (!game.mgrAd.bInVideo) this.player?.tryUpdate(dt);
  }
  private end(): void {
    // The check keeps a second end from closing the dialog twice.
    if (!this.bClosing) this.closeDialog(true);
  }
}
