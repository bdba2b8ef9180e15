import type { SpecialEventRow } from '@/game/surprises/rows';
import { SHOW, TRIGGER } from '@/game/surprises/rows';
import type { BaseTaskRow, ForceTaskRow } from '@/game/tasks/rows';
import { chat, type Message } from '../chat';
import type { AskedSum } from './debts';

/**
 * Something that the family owes beside its story: whoever wants it says so three days ahead, and calls on the evening. It can be put off like a
 * debt. Numbers never change: saves remember them.
 * @piece stories
 */
export interface Bill extends Omit<AskedSum, 'follows'> {
  /** On the card, before the sum: at most five signs. */
  title: string;
  /** To whom it goes, and what for: he may have been away for weeks. */
  why: string;
  /** What must hold for it to be owed. */
  when: string;
  /** 元 that have to be there on that evening, also if he works half as much as in the last days. */
  least: number;
  /** The player saves for a house: what is in his purse already does not count. */
  bSaving?: boolean;
  /** From its day on it is wanted again and again, in turn with others: its words hold each time. */
  bAgain?: boolean;
  /** The word ahead. */
  tells: readonly Message[];
  /** Of its word ahead. */
  tellsId: number;
  trip?: Trip & { nights: number };
  eventId: number;
}
/** 小满 goes somewhere with it, two mornings later. */
interface Trip {
  /** As many as are paid for, if it does not say. */
  nights?: number;
  /** What his sister finds on the first morning. */
  leaves: string;
  /** What she is told when he is back. */
  back: readonly Message[];
}
type Words = Pick<Bill, 'who' | 'title' | 'why' | 'bSaving' | 'bAgain' | 'tells' | 'says' | 'paid' | 'waits' | 'hears' | 'atHome'> & { trip?: Trip };
/** Something of which one can have more: `each` costs so many hundreds, and its words say how many with `%n`, and "两千七" with `%s`. */
type Counted = Words & { each: number };

/** How many may be asked for. Those that came later stand last: their places are part of all numbers. */
const [COUNTS, MORE] = [
  [2, 3, 4, 5, 7],
  [6, 8, 9],
] as const;
/** From the numbers of the first ones to those of the others. */
const FARTHER = 2500;
/** From the numbers of the word ahead to those of the word after a trip. */
const [BACK, BACK_EVENT] = [6, 5000] as const;
/** For whoever can't do it by then. */
const LATER = '凑不齐就说一声。能晚七天，头一回多一成。';
const digits = '一二三四五六七八九';
const inSpeech = (count: number): string => (count === 2 ? '两' : digits[count - 1]!);
const units = ['', '十', '百', '千', '万'] as const;
/** As one says a sum without zeros in its middle: "六百二十五", "两千二百四", "两万四". */
export function sumInSpeech(amount: number): string {
  const all = [...String(amount)].map(Number);
  const said = all.flatMap((digit, i) => (digit ? [{ digit, unit: all.length - 1 - i }] : []));
  const isCut = (i: number) => i > 0 && i === said.length - 1;
  return said.map(({ digit, unit }, i) => `${i === 0 && unit > 1 ? inSpeech(digit) : digits[digit - 1]}${isCut(i) ? '' : units[unit]}`).join('');
}
const fill = (words: Words, count: number, amount: number): Words =>
  JSON.parse(JSON.stringify(words).replaceAll('%n', inSpeech(count)).replaceAll('%s', sumInSpeech(amount)));

/**
 * `block`: K SS r bb of its rows without the kind, such as 6121. As many of a thing are asked for as he will be able to pay on that evening: each
 * count is a bill of its own, and only one of them comes. `sure`: the part of the sum that has to be there if he works half as much. Where that is less
 * than all of it, the last two days decide.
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
        // Two of it are asked of everybody.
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
/** Steps of no line. */
const beside = { taskLine: 0, taskProgress: 0, type: EVENING, chatType: CHAT } as const;
/** The state of the step that begins when somebody asks for time. */
const graceFor = (baseTaskId: number): string => `BASETASK(${baseTaskId + 5})`;
/** The call of its evening, and the dearer one of whoever has asked for time. */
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
/** Paid like a debt. */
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
    // Whoever has asked for time knows of it, and of its new price.
    news(eventId, tellsId, `BILLDAYS(${baseTaskId})==3&&${graceFor(baseTaskId)}<3&&HOUR>=7`),
    ...(trip ? [news(eventId + BACK_EVENT, tellsId + BACK, `TRIPBACK(${baseTaskId})==1&&HOUR>=16`)] : []),
  ]);
