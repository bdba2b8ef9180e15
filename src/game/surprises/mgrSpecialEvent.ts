import { cfg, rowsBy } from '@/cfg';
import { COP_DB_ID } from '@/cfgIds';
import { engine } from '@/engine/engine';
import { isLeftInPeace, isReaching } from '@/world/busy';
import { Condition } from '@/world/condition/Condition';
import { GameController } from '@/world/control/GameController';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { slot } from '@/zvframework/slot';
import { RoundTableProbability } from '@/zvframework/tools/random';
import { mapOf } from '@/zvframework/tools/shape';
import { isOneDay, time } from '@/zvframework/tools/texts';
import { DialogBase } from '@/zvframework/view/DialogBase';
import { SHOW, type SpecialEventRow, TRIGGER } from './rows';
import { showPrompt } from './showPrompt';

interface SpecialEventRecord {
  /** Game time at which `todayTriggeredTimeEvent` was last emptied, once a day. */
  lastTriggerTimeEventTime: number;
  todayTriggeredTimeEvent: Record<number, true>;
  /** Day on which each event was last shown, for those that the player brings about. */
  toldOn: Record<number, number>;
}
type Candidate = Pick<SpecialEventRow, 'id' | 'weight'>;

/**
 * Weights of a box in the draw. `TOP_WEIGHT`: it comes before everything else, once it may come again. `USUAL_WEIGHT`: the host sets no pause
 * between boxes.
 */
const TOP_WEIGHT = 1_000_000;
const USUAL_WEIGHT = 5;
/** Days until the same event can come again. */
const DAYS_TO_REPEAT = 10;
/** Seconds until a box appears. No box appears if the player has earned a reward meanwhile, or has gone on to something else. */
const BOX_DELAY = 1.6;

const type2SpecialEventConfig = rowsBy('special_event_db', ({ triggerType }): number => triggerType);
/** Events that come by themselves at their hour, by the bill that they tell of; 0 for those without a bill. */
const ofTheDay = rowsBy('special_event_db', ({ triggerType, condition }) =>
  triggerType === TRIGGER.time ? Number(/^BILLDAYS\((\d+)\)/.exec(condition)?.[1] ?? 0) : undefined,
);
/**
 * Returns today's events, without those about bills that haven't been announced yet. They are sorted by id, because the draw depends on the order.
 */
const eventsOfTheDay = (): SpecialEventRow[] => [0, ...game.mgrTask.announced()].flatMap(ofTheDay).sort((a, b) => a.id - b.id);

/** Small surprises: an action of the player, or the passing of time, can bring a row of `special_event_db`. */
export class mgrSpecialEvent extends GameManager {
  static override readonly RECORD_KEY = 'mgrSpecialEvent';
  private static record: SpecialEventRecord;
  /** Game minute in which the rows were last checked. */
  private static minute = 0;
  /**
   * Id of the event whose call is ringing; 0 for none. It counts as shown only when the player answers, so it rings again if the page closes before.
   */
  private static ringing = 0;

  static override onLoad(): void {
    mgrSpecialEvent.minute = 0;
    mgrSpecialEvent.ringing = 0;
    mgrSpecialEvent.record = mgrSpecialEvent.read<SpecialEventRecord>({
      lastTriggerTimeEventTime: 0,
      todayTriggeredTimeEvent: mapOf(true as const),
      toldOn: mapOf(0),
    });
    const isInWorld = () => GameController.ins !== null;
    const isFree = () => !game.mgrGuide.isGuiding();
    const happens = mgrSpecialEvent.happens;
    slot.on(mgrSpecialEvent, {
      MSG_TAKE_GARBAGE: ({ itemId }) => happens(TRIGGER.garbage, itemId),
      MSG_SELECT_OPTION: (id) => isFree() && happens(TRIGGER.option, id),
      MSG_TIME_HEARTBEAT: () => isInWorld() && mgrSpecialEvent.onTime(),
      MSG_WORK_SETTLEMENT: (jobId) => isInWorld() && happens(TRIGGER.work, jobId),
      MSG_FINISH_STALL: () => happens(TRIGGER.stall),
      MSG_BUY_GENERAL_SHOP_ITEM: (goodId) => isFree() && happens(TRIGGER.bought, goodId),
    });
  }
  static getType2SpecialEventConfig(triggerType: number): readonly SpecialEventRow[] {
    return type2SpecialEventConfig(triggerType);
  }

  private static happens(this: void, triggerType: number, param?: number | string): void {
    const { toldOn } = mgrSpecialEvent.record;
    const today = game.mgrGameTimer.getCurDayIndex();
    const isMeant = (row: SpecialEventRow) => param === undefined || String(row.param) === String(param);
    const isNew = ({ id }: SpecialEventRow) => toldOn[id] === undefined || today - toldOn[id] >= DAYS_TO_REPEAT;
    const id = mgrSpecialEvent.draw(mgrSpecialEvent.getType2SpecialEventConfig(triggerType).filter((row) => isMeant(row) && isNew(row)));
    if (id === undefined) return;
    if (cfg.get_special_event_db(id)!.showType !== SHOW.box) {
      toldOn[id] = today;
      mgrSpecialEvent.save(mgrSpecialEvent.record);
    }
    mgrSpecialEvent.showEvent(id);
  }
  /** Draws an event that comes by itself, each at most once a day. The rows are checked once a minute, because there are a hundred of them. */
  private static onTime(): void {
    const record = mgrSpecialEvent.record;
    const { mgrGameTimer } = game;
    if (!isOneDay(record.lastTriggerTimeEventTime, mgrGameTimer.getCurTime())) {
      record.lastTriggerTimeEventTime = mgrGameTimer.getCurTime();
      record.todayTriggeredTimeEvent = {};
      mgrSpecialEvent.save(record);
    }
    const minute = Math.floor(mgrGameTimer.getCurTime() / 60);
    const rows = minute === mgrSpecialEvent.minute ? [] : eventsOfTheDay();
    mgrSpecialEvent.minute = minute;
    const mayCome = (row: SpecialEventRow) => !record.todayTriggeredTimeEvent[row.id] && row.id !== mgrSpecialEvent.ringing;
    const id = mgrSpecialEvent.draw(rows.filter(mayCome));
    if (id === undefined) return;
    mgrSpecialEvent.ringing = id;
    mgrSpecialEvent.showEvent(id, () => {
      mgrSpecialEvent.ringing = 0;
      record.todayTriggeredTimeEvent[id] = true;
      mgrSpecialEvent.save(record);
    });
  }

  /** Whether this event has reached the player today. */
  static hasCome(id: number): boolean {
    return id in mgrSpecialEvent.record.todayTriggeredTimeEvent;
  }

  private static draw(rows: readonly SpecialEventRow[]): number | undefined {
    const candidates: Candidate[] = [];
    for (const row of rows) {
      if (Condition.holds(mgrSpecialEvent.conditionOf(row), `special_event_db ${row.id}`)) mgrSpecialEvent.pushEvent2Array(candidates, row);
    }
    return RoundTableProbability(candidates, 'weight')?.id;
  }
  private static conditionOf({ showType, condition }: SpecialEventRow): string {
    const ratio = showType === SHOW.box ? game.mgrSdk.getCopNumberValueByKey(COP_DB_ID.kinerticial_click_ratio) : 0;
    return ratio > 0 ? `RANDOM(1,100)<${ratio}` : condition;
  }
  static pushEvent2Array(candidates: Candidate[], { id, showType, weight }: SpecialEventRow): void {
    if (showType !== SHOW.box) {
      candidates.push({ id, weight });
      return;
    }
    const { mgrSdk, mgrGame } = game;
    const first = mgrSdk.getCopNumberValueByKey(COP_DB_ID.kinerticial_click_first_interval);
    const cd = mgrSdk.getCopNumberValueByKey(COP_DB_ID.kinerticial_click_cd);
    const isDue = time() - mgrGame.inercialClickStartTime >= first && time() - mgrGame.lastInercialClickTime >= cd;
    if (!first || !cd) candidates.push({ id, weight: USUAL_WEIGHT });
    else if (isDue) candidates.push({ id, weight: TOP_WEIGHT });
  }

  /** Shows an event. `come`: called when it has reached the player. */
  static showEvent(id: number, come = () => {}): void {
    const row = cfg.get_special_event_db(id);
    if (!row) return;
    const { mgrAd, mgrGame, mgrDirector, mgrPhone, mgrPlot, mgrStory, mgrTip, GameProxy } = game;
    const { taps } = engine.touches;
    if (row.insertAdEventId) mgrAd.triggerAdEvent(row.insertAdEventId);
    const about = Number.parseInt(String(row.showParam ?? 0), 10);
    const ring = (talk: () => void, chatId?: number) =>
      GameProxy.openMobileDialog(() => {
        come();
        talk();
      }, chatId);
    if (row.showType !== SHOW.story && row.showType !== SHOW.chat) come();
    const shows: Record<number, () => void> = {
      [SHOW.prompt]: () => showPrompt(row),
      [SHOW.story]: () => ring(() => mgrStory.playStory(about, '', null)),
      [SHOW.chat]: () => ring(() => mgrStory.playChat(about), about),
      [SHOW.chatTip]: () => mgrPhone.addChatTip(about),
      [SHOW.box]: () =>
        slot.after(BOX_DELAY, () => {
          if (engine.touches.taps !== taps || isReaching() || isLeftInPeace() || DialogBase.hasDialogExists()) return;
          mgrGame.lastInercialClickTime = time();
          mgrDirector.openDialog('vInertialClickDialog');
        }),
      [SHOW.task]: () => mgrTip.alertPrompt('特殊事件', row.desc ?? '', '确定', () => mgrPlot.unlockNewTaskId(about)),
    };
    shows[row.showType]?.();
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrSpecialEvent: typeof mgrSpecialEvent;
  }
}
