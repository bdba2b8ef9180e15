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
  /** The game's time of the first event of a day. */
  lastTriggerTimeEventTime: number;
  todayTriggeredTimeEvent: Record<number, true>;
  /** By event, the day on which it was told last: of those that the player brings about. */
  toldOn: Record<number, number>;
}
type Candidate = Pick<SpecialEventRow, 'id' | 'weight'>;

/** Comes before everything else once it may come again. */
const NEARLY_ALWAYS = 1_000_000;
const NOW_AND_THEN = 5;
/** Days before somebody finds the same words again: in a glove, or under his noodles. */
const FORGOTTEN = 10;
/** Seconds until he has put away what he found: whoever has earned something with it, or is off to the next thing, finds no box as well. */
const PUTS_AWAY = 1.6;

const type2SpecialEventConfig = rowsBy('special_event_db', ({ triggerType }): number => triggerType);
/** What comes with its hour, by the step of the bill of which it tells; 0 for what tells of none. */
const ofTheDay = rowsBy('special_event_db', ({ triggerType, condition }) =>
  triggerType === TRIGGER.time ? Number(/^BILLDAYS\((\d+)\)/.exec(condition)?.[1] ?? 0) : undefined,
);
/** Most events of the day tell of a bill, and of a hundred bills one or two have been announced. Chance draws in the order of the table. */
const eventsOfTheDay = (): SpecialEventRow[] => [0, ...game.mgrTask.announced()].flatMap(ofTheDay).sort((a, b) => a.id - b.id);

/** Small surprises: something that the player does, or the passing of time, may bring one of the rows that wait for it. */
export class mgrSpecialEvent extends GameManager {
  static override readonly RECORD_KEY = 'mgrSpecialEvent';
  private static record: SpecialEventRecord;
  /** Of the game's time, in which the rows were looked at last. */
  private static minute = 0;
  /** The call that has come and waits to be taken; 0 for none. It has not come before: when the page closes over it, it rings again. */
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
    const isNew = ({ id }: SpecialEventRow) => toldOn[id] === undefined || today - toldOn[id] >= FORGOTTEN;
    const id = mgrSpecialEvent.draw(mgrSpecialEvent.getType2SpecialEventConfig(triggerType).filter((row) => isMeant(row) && isNew(row)));
    if (id === undefined) return;
    if (cfg.get_special_event_db(id)!.showType !== SHOW.box) {
      toldOn[id] = today;
      mgrSpecialEvent.save(mgrSpecialEvent.record);
    }
    mgrSpecialEvent.showEvent(id);
  }
  /** Each comes once a day at most, and begins with a minute: nobody notices more, and there are a hundred of them. */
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

  /** Whether what comes with its hour has reached the player today. */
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
    if (!first || !cd) candidates.push({ id, weight: NOW_AND_THEN });
    else if (isDue) candidates.push({ id, weight: NEARLY_ALWAYS });
  }

  /** `come`: it has reached the player. */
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
        slot.after(PUTS_AWAY, () => {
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
