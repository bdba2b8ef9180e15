import type { SpecialEventRow } from '@/game/surprises/rows';
import { SHOW, TRIGGER } from '@/game/surprises/rows';
import type { BaseTaskRow, ForceTaskRow } from '@/game/tasks/rows';
import { chat, type Message } from '../chat';
import type { Debt } from './debts';

/**
 * Something that the family owes beside its story: whoever wants it says so three days ahead, and calls on the evening. It can be put off like a
 * debt. Numbers never change: saves remember them.
 * @piece stories
 */
export interface Bill extends Omit<Debt, 'bNew' | 'follows'> {
  /** On the card, before the sum: at most four signs. */
  title: string;
  /** What must hold for it to be owed. */
  when: string;
  /** The word ahead. */
  tells: readonly Message[];
  /** Of its word ahead. */
  tellsId: number;
  eventId: number;
}
type Words = Pick<Bill, 'who' | 'title' | 'amount' | 'tells' | 'says' | 'paid' | 'waits' | 'hears' | 'atHome'>;

/** `block`: K SS r bb of its rows without the kind, such as 6121. */
export const billsOf =
  (block: number, events: number, always: string) =>
  (number: number, day: number, when: string, words: Words): Bill => {
    const id = (kind: number, last: number): number => kind * 100_000_000 + block * 1000 + last;
    return {
      ...words,
      day,
      when: [always, when].filter(Boolean).join('&&'),
      chatId: id(4, 10 * number),
      optionId: id(5, 10 * number),
      baseTaskId: id(6, 10 * number),
      rowId: id(7, 10 * number),
      tellsId: id(4, 500 + 10 * number),
      eventId: events + number,
    };
  };

const [EVENING, CHAT] = [2, 1];
/** Steps of no line. */
const beside = { taskLine: 0, taskProgress: 0, type: EVENING, chatType: CHAT } as const;
/** The call of its evening, and the dearer one of whoever has asked for time. */
export const billForce = (bills: readonly Bill[]): ForceTaskRow[] =>
  bills.flatMap(({ rowId, chatId, baseTaskId, when, title, day }) => {
    const row = { ...beside, baseTaskId, bill: { title, day } };
    const grace = `BASETASK(${baseTaskId + 5})`;
    return [
      { ...row, id: rowId, condition: `${when}&&${grace}<3`, storyId: chatId },
      { ...row, id: rowId + 1, condition: `${when}&&${grace}>2`, storyId: chatId + 5 },
    ];
  });
/** Paid like a debt. */
export const billBases = (bills: readonly Bill[]): BaseTaskRow[] =>
  bills.map(({ baseTaskId }) => ({ id: baseTaskId, exeMsg: 'MSG_PAY_LOAN', param: '', symbol: 'NONE', exeValue: 1 }));

export const billWords = (bills: readonly Bill[]) => bills.flatMap(({ tellsId, who, tells }) => chat(tellsId, who, tells));
export const billNews = (bills: readonly Bill[]): SpecialEventRow[] =>
  bills.map(({ eventId, tellsId, baseTaskId }) => ({
    id: eventId,
    triggerType: TRIGGER.time,
    condition: `BILLDAYS(${baseTaskId})==3&&HOUR>=7&&HOUR<20&&FREE==1`,
    weight: 10,
    showType: SHOW.chat,
    showParam: tellsId,
  }));
