/*
 * Plays a talk line by line through a talker. Given conversation ids, it runs through that list;
 * without them it starts at an event and picks the following events by their conditions. Within a
 * conversation, answers and nextId lead from line to line, and select takes over when a line has
 * no successor. tryUpdate has to be called regularly, as it drives both the selection and the idle
 * limit.
 */
import { cfg } from '@/cfg';
import type { Node } from '@/engine/node';
import { Condition } from '@/world/condition/Condition';
import { game } from '@/zvframework/game';
import { SFSM } from '@/zvframework/SFSM';
import { Timer } from '@/zvframework/Timer';
import type { MassageEffect } from './rows';

export const [ST_INIT, ST_SELECT_EVENT, ST_PLAY_CONVERSATION, ST_END] = [1, 2, 3, 4] as const;
/** Seconds without an answer until the talk ends. */
const MAX_IDLE_SECONDS = 40;

/**
 * The answer given to done is an index into optionTexts, and the same index picks the next line
 * and the delay from the row.
 */
export interface Line {
  text: string;
  optionTexts: readonly string[];
  optionEffects: readonly (MassageEffect | null)[];
  optionEffects2: readonly (MassageEffect | null)[];
}
export interface MassageTalker {
  /** Shows a line, then calls `done` with the answer's index; −1 for a line without answers. */
  fPlayText(line: Line, done: (answer: number) => void): void;
  getAttriValue(name: string): number | undefined;
  finishCallback(): void;
  caller: Node;
}

/**
 * An id found in both tables is taken from massage_event_db.
 */
const eventOf = (id: number) => cfg.get_massage_event_db(id) ?? cfg.get_massage_end_event_db(id);

/** The talk during a treatment. The next line depends on the answers and on the state of the back. */
export class MassageEventPlayer {
  /** Ends the talk after the current line. */
  bForceEnd = false;
  private readonly FSM = new SFSM();
  private conversationIdsIndex = 0;
  private curEventId: number;
  private curConversationId = 0;
  private idleTime = 0;

  constructor(
    readonly startEventId: number,
    private readonly talker: MassageTalker,
    private readonly conversationIds: readonly number[] = [],
  ) {
    this.curEventId = startEventId;
    this.FSM.rgState(ST_INIT, this.init, null, null, this);
    this.FSM.rgState(ST_SELECT_EVENT, null, this.select, null, this);
    this.FSM.rgState(ST_PLAY_CONVERSATION, this.play, null, null, this);
    this.FSM.rgState(ST_END, () => talker.finishCallback(), null, null, this);
    this.FSM.setNextState(ST_INIT);
    this.FSM.update(0);
  }
  get bEnded(): boolean {
    return this.FSM.curState === ST_END;
  }

  private init(): void {
    if (this.conversationIds.length > 0) {
      this.curConversationId = this.conversationIds[0]!;
    } else {
      // Only a talk that starts from an event reports the event's id to the tasks; a list of
      // conversations skips this.
      game.mgrTask.commitData('MSG_TRIGGER_MASSAGE_EVENT_ID', this.curEventId);
      this.curConversationId = eventOf(this.curEventId)?.conversationId ?? 0;
    }
    this.FSM.setNextState(this.curConversationId ? ST_PLAY_CONVERSATION : ST_END);
  }
  private play(): void {
    const row = cfg.get_massage_event_conversation_db(this.curConversationId);
    if (!row) {
      this.FSM.setNextState(ST_END);
      return;
    }
    game.mgrTask.commitData('MSG_FINISH_EXECUTE_CONVERSATION', 1, String(row.id));
    this.idleTime = 0;
    const line = {
      text: row.conversation,
      optionTexts: row.optionTexts ?? [],
      optionEffects: row.optionEffect ?? [],
      optionEffects2: row.optionEffect2 ?? [],
    };
    this.talker.fPlayText(line, (answer) => {
      const bAnswered = answer >= 0;
      const next = bAnswered ? row.optionNextId?.[answer] : row.nextId;
      // A missing delay, or one of 0, counts as 1 second.
      const delay = (bAnswered ? row.optionDelay?.[answer] : row.nextDelay) || 1;
      const goOn = () => {
        // The idle limit may have ended the talk while the delay was running.
        if (this.bEnded) return;
        if (!next) this.FSM.setNextState(ST_SELECT_EVENT);
        else {
          this.curConversationId = next;
          // Called directly, because the machine is already in ST_PLAY_CONVERSATION.
          this.play();
        }
      };
      // A line with neither answer nor successor goes on to the selection without a delay.
      if (bAnswered || next) Timer.callLater(delay, goOn, this.talker.caller);
      else goOn();
    });
  }
  private select(): void {
    // bForceEnd is looked at only here, so lines linked to each other still play out first.
    if (this.bForceEnd) {
      this.FSM.setNextState(ST_END);
      return;
    }
    if (this.conversationIds.length > 0) {
      // init has used index 0, so the index goes up before reading: for [11, 12] this finds 12,
      // then nothing, and the talk ends.
      const next = this.conversationIds[++this.conversationIdsIndex];
      if (next) this.curConversationId = next;
      this.FSM.setNextState(next ? ST_PLAY_CONVERSATION : ST_END);
      return;
    }
    const following = eventOf(this.curEventId)?.nextEventIds ?? [];
    if (following.length === 0) {
      this.FSM.setNextState(ST_END);
      return;
    }
    // The first event in list order whose condition holds is taken; ids without a row are passed
    // over.
    const next = following
      .map((id) => cfg.get_massage_event_db(id))
      .find((row) => row && Condition.holds(row.Condition, `massage_event_db ${row.id}`, (name) => this.talker.getAttriValue(name)));
    // With no fitting event the state stays as it is, and the conditions are tried again at the
    // next update, until one holds, bForceEnd is set or the idle limit passes.
    if (!next) return;
    this.curEventId = next.id;
    this.curConversationId = next.conversationId;
    this.FSM.setNextState(ST_PLAY_CONVERSATION);
  }

  tryUpdate(dt: number): void {
    if (this.bEnded) return;
    this.FSM.update(dt);
    this.idleTime += dt;
    // play sets the time back to 0, so the limit counts from the start of the latest line.
    if (this.idleTime > MAX_IDLE_SECONDS) this.FSM.setNextState(ST_END);
  }
}
