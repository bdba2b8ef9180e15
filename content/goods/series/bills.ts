import type { SpecialEventRow } from '@/game/surprises/rows';
import { SHOW, TRIGGER } from '@/game/surprises/rows';
import type { BaseTaskRow, ForceTaskRow } from '@/game/tasks/rows';
import { chat, type Message } from '../chat';
import type { AskedSum } from './debts';

/**
 * A sum that the family owes beside the main story. It is announced in a message, and three days later the player is called to pay. They can put it
 * off like a debt. Numbers never change, because saves remember them.
 * @piece stories
 */
export interface Bill extends Omit<AskedSum, 'follows'> {
  /** Name on the task card, before the sum: at most five characters. */
  title: string;
  /** To whom the money goes, and what for, because the player may have been away for weeks. */
  why: string;
  /** Condition under which the bill can come. */
  when: string;
  /**
   * 元 that the player must be able to have by the evening of the call, even if they earn only half as much as in the last days. Otherwise the bill
   * doesn't come.
   */
  least: number;
  /** Whether the player is saving for a house, so that money in the purse doesn't count. */
  bSaving?: boolean;
  /** Whether the bill comes again and again from its day on, in turn with others. */
  bAgain?: boolean;
  /** The announcement. */
  tells: readonly Message[];
  /** First id of the announcement. */
  tellsId: number;
  trip?: Trip & { nights: number };
  eventId: number;
}
/** A journey of 小满, the sister's little brother, for which the bill pays. It begins two mornings later. */
interface Trip {
  /** Nights of the journey. If missing, the number of pieces on the bill. */
  nights?: number;
  /** What the sister finds at home on the first morning of the journey. */
  leaves: string;
  /** Messages after his return. */
  back: readonly Message[];
}
type Words = Pick<Bill, 'who' | 'title' | 'why' | 'bSaving' | 'bAgain' | 'tells' | 'says' | 'paid' | 'waits' | 'hears' | 'atHome'> & { trip?: Trip };
/**
 * A bill for several pieces of one thing. `each`: 元 for a piece, a multiple of 100. In its texts `%n` is the number of pieces, and `%s` the sum, such
 * as "两千七".
 */
type Counted = Words & { each: number };

/** Numbers of pieces that can be asked for. `MORE` was added later and stays last, because all ids depend on the order. */
const [COUNTS, MORE] = [
  [2, 3, 4, 5, 7],
  [6, 8, 9],
] as const;
/** Distance from the ids of the bills in `COUNTS` to those in `MORE`. */
const FARTHER = 2500;
/** Distance from the ids of the announcement to those of the talk after a journey: for chats, and for events. */
const [BACK, BACK_EVENT] = [6, 5000] as const;
/** Last line of the announcement, for players who can't pay in time. */
const LATER = '凑不齐就说一声。能晚七天，头一回多一成。';
const digits = '一二三四五六七八九';
const inSpeech = (count: number): string => (count === 2 ? '两' : digits[count - 1]!);
const units = ['', '十', '百', '千', '万'] as const;
/** Returns a sum in spoken words. It has no zeros in the middle: "六百二十五", "两千二百四", "两万四". */
export function sumInSpeech(amount: number): string {
  const all = [...String(amount)].map(Number);
  const said = all.flatMap((digit, i) => (digit ? [{ digit, unit: all.length - 1 - i }] : []));
  const isCut = (i: number) => i > 0 && i === said.length - 1;
  return said.map(({ digit, unit }, i) => `${i === 0 && unit > 1 ? inSpeech(digit) : digits[digit - 1]}${isCut(i) ? '' : units[unit]}`).join('');
}
const fill = (words: Words, count: number, amount: number): Words =>
  JSON.parse(JSON.stringify(words).replaceAll('%n', inSpeech(count)).replaceAll('%s', sumInSpeech(amount)));

/**
 * Returns the bills for one thing: one bill for each number of pieces. The player gets only the most expensive one that they will be able to pay.
 * `block`: digits that all ids share, such as 6121. `sure`: part of the sum that must be there if the player earns half as much; below 1 the last two
 * days decide.
 */
export const billsOf =
  (block: number, events: number, always: string, sure = 1) =>
  (number: number, day: number, when: string, { each, ...words }: Counted): Bill[] =>
    [...COUNTS, ...(sure < 1 ? MORE : [])].map((count, size) => {
      const id = (kind: number, last: number): number => kind * 100_000_000 + block * 1000 + last + (size < COUNTS.length ? 0 : FARTHER);
      const own = 10 * number + 100 * size;
      const { trip, ...said } = fill({ ...words, tells: [...words.tells, [LATER]] }, count, count * each);
      return {
        ...said,
        ...(trip && { trip: { nights: count, ...trip } }),
        amount: count * each,
        day,
        when: [always, when].filter(Boolean).join('&&'),
        // 0 for the smallest bill, which is asked of every player
        least: size && Math.round(sure * count * each),
        chatId: id(4, own),
        optionId: id(5, own),
        baseTaskId: id(6, own),
        rowId: id(7, own),
        tellsId: id(4, 500 + own),
        eventId: events + number + 100 * size,
      };
    });

const [EVENING, CHAT] = [2, 1];
/** Columns of calls that belong to no main line. */
const beside = { taskLine: 0, taskProgress: 0, type: EVENING, chatType: CHAT } as const;
/** Returns the state of the step that begins when the player asks for time. */
const graceFor = (baseTaskId: number): string => `BASETASK(${baseTaskId + 5})`;
/** Returns the evening calls for bills: the first one, and the one with a higher sum after the player has asked for time. */
export const billForce = (bills: readonly Bill[]): ForceTaskRow[] =>
  bills.flatMap(({ rowId, chatId, baseTaskId, eventId, when, title, why, day, least, bSaving, bAgain, trip }) => {
    const away = trip && { trip: { nights: trip.nights, leaves: trip.leaves } };
    const row = {
      ...beside,
      baseTaskId,
      bill: { title, why, day, least, newsId: eventId, ...(bSaving && { bSaving }), ...(bAgain && { bAgain }), ...away },
    };
    const grace = graceFor(baseTaskId);
    return [
      { ...row, id: rowId, condition: `${when}&&${grace}<3`, storyId: chatId },
      { ...row, id: rowId + 1, condition: `${when}&&${grace}>2`, storyId: chatId + 5 },
    ];
  });
/** Returns the base tasks of the bills. Paying a bill finishes its task, as with debts. */
export const billBases = (bills: readonly Bill[]): BaseTaskRow[] =>
  bills.map(({ baseTaskId }) => ({ id: baseTaskId, exeMsg: 'MSG_PAY_LOAN', param: '', symbol: 'NONE', exeValue: 1 }));

export const billWords = (bills: readonly Bill[]) =>
  bills.flatMap(({ tellsId, who, tells, trip }) => [...chat(tellsId, who, tells), ...(trip ? chat(tellsId + BACK, who, trip.back) : [])]);
const news = (id: number, showParam: number, condition: string): SpecialEventRow => ({
  id,
  triggerType: TRIGGER.time,
  condition: `${condition}&&HOUR<20&&FREE==1`,
  weight: 10,
  showType: SHOW.chat,
  showParam,
});
export const billNews = (bills: readonly Bill[]): SpecialEventRow[] =>
  bills.flatMap(({ eventId, tellsId, baseTaskId, trip }) => [
    // Not again after the player has asked for time, because they know the bill and its new sum
    news(eventId, tellsId, `BILLDAYS(${baseTaskId})==3&&${graceFor(baseTaskId)}<3&&HOUR>=7`),
    ...(trip ? [news(eventId + BACK_EVENT, tellsId + BACK, `TRIPBACK(${baseTaskId})==1&&HOUR>=16`)] : []),
  ]);
