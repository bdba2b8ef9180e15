import type { PortraitFace } from '#art/people/portraits';
import type { OptionRow } from '@/game/options/rows';
import type { ChatEvent, ChatRow, StoryRow } from '@/game/story/rows';
import type { BaseTaskRow, ForceTaskRow } from '@/game/tasks/rows';
import { type Caller, caller } from '../chat';
import { inPerson } from '../inPerson';
import { lacking } from './lacking';
import { join, onLine, type Told } from './series';

/** A sum that somebody asks for on the phone, one evening. */
export interface AskedSum {
  /** First of the ids of its chats, options and rows; ten of each are its own. */
  chatId: number;
  optionId: number;
  rowId: number;
  /** What counts the step that waits for the money. */
  baseTaskId: number;
  who: Caller;
  /** 元 */
  amount: number;
  /** First day on which it is asked for. */
  day: number;
  says: string;
  /** How he asks for a sum that has grown since the first time: by then another week has gone by. */
  again?: string;
  /** With which face the player hears it: nobody smiles when he is asked for so much. */
  hears?: PortraitFace;
  /** Said when it was paid, and when it has to wait. */
  paid: string;
  waits: string;
  /** The words of a creditor who lives in the player's home. */
  atHome?: Partial<Pick<AskedSum, 'says' | 'paid' | 'waits'>>;
  /** The story that is told when it was paid, and when it has to wait for the first time. */
  follows?: number;
  consoles?: number;
}
/** One that a step of the main line waits for. */
export interface Debt extends AskedSum {
  /** Nobody owes it before its step begins: it is no part of the old debts. */
  bNew?: boolean;
  /** What the card calls it: "还婶婶", "老屋". */
  called: string;
  /** The card speaks of it from the first day on, until the sum is together. */
  bFirst?: true;
}

const WAIT = 'video_delay_repayment';
const CHAT = 1;
const NIGHT = 2;
const NIGHT_DELAY = 3;

/** Asking for time raises the debt by a tenth, where no film pays for it. */
export const dearer = (amount: number): number => Math.round(amount * 1.1);
/** Finished as soon as somebody has asked for time. */
const graceId = ({ baseTaskId }: AskedSum): number => baseTaskId + 5;

/** An answer and what follows it: the next message, the row that makes the debt grow, and a video in its place. */
type Answer = readonly [says: string, event: ChatEvent, jump: number, grows?: number, video?: string];
const PAYS = ['repayment', ''] as const;
const WAITS = ['delayRepayment', ''] as const;
const LACKS = ['delayRepayment', 'lacking'] as const;
/** Only whoever has asked for time once already may want his day back. */
const GIVES_UP = ['noMoney', ''] as const;

/** Once it has grown it grows no more: a video would save nothing. */
function call(debt: AskedSum, id: number, amount: number): ChatRow[] {
  const bGrown = amount > debt.amount;
  const { talkName, leftHeadIcon } = caller(debt.who);
  const line = { talkName, leftHeadIcon, inputDelay: 1 };
  const sad: Pick<ChatRow, 'hears'> = { hears: 'sad' };
  const last = { ...line, bOver: true, overDelay: 3 };
  const [ask, paid, waits, agrees, grows] = [id, id + 1, id + 2, id + 3, id + 4];
  const lacks = lacking[debt.who] ?? [];
  // The dearer call has no need of its last numbers.
  const backs = lacks.map(([, back], i) => ({ ...line, ...sad, id: id + 8 + i, conversation: back, optionJumpIds: [grows] }));
  const answers: Answer[] = bGrown
    ? [
        ['这就给', PAYS, paid],
        ['再宽限七天', WAITS, waits],
        ['撑不住了，重过今天', GIVES_UP, 0],
        ...lacks.slice(0, 1).map(([says]): Answer => [says, LACKS, waits]),
      ]
    : [
        ['这就给', PAYS, paid],
        ['等七天，一分不加', WAITS, waits, 0, WAIT],
        ['等七天，多还一成', WAITS, agrees, debt.optionId],
        ...lacks.map(([says], i): Answer => [says, LACKS, backs[i]!.id, debt.optionId]),
      ];
  const put = { ...last, ...sad, ...(debt.consoles && !bGrown && { follows: debt.consoles }) };
  return [
    {
      ...line,
      id: ask,
      hears: debt.hears ?? 'sad',
      conversation: ((bGrown && debt.again) || debt.says).replace('%m', String(amount)),
      repaymentNum: amount,
      textOptions: answers.map(([says]) => says),
      optionEvents: answers.map(([, event]) => event),
      optionJumpIds: answers.map(([, , jump]) => jump),
      optionEffects: answers.map(([, , , effect = 0]) => effect),
      optionAdvId: answers.map(([, , , , video = '']) => video),
    },
    { ...last, id: paid, conversation: debt.paid, ...(debt.follows && { follows: debt.follows }) },
    { ...put, id: waits, conversation: debt.waits },
    ...(bGrown
      ? []
      : [
          { ...line, ...sad, id: agrees, conversation: debt.waits, optionJumpIds: [grows] },
          { ...put, id: grows, conversation: `七天后再说，那时候是${dearer(debt.amount)}块。` },
          ...backs,
        ]),
  ];
}

export const debtChats = (debts: readonly AskedSum[]): ChatRow[] =>
  debts.flatMap((debt) => [...call(debt, debt.chatId, debt.amount), ...call(debt, debt.chatId + 5, dearer(debt.amount))]);

/** The same talks at home. */
export const debtTalks = (debts: readonly AskedSum[]): StoryRow[] =>
  inPerson(debtChats(debts.flatMap((debt) => (debt.atHome ? { ...debt, ...debt.atHome } : []))));

export const debtOptions = (debts: readonly AskedSum[]): OptionRow[] =>
  debts.map((debt) => ({ id: debt.optionId, name: '', effects: [{ do: 'task', id: graceId(debt), to: 'finish' }] }));

/** Nobody reports it: the answer itself finishes it. */
export const debtBases = (debts: readonly AskedSum[]): BaseTaskRow[] =>
  debts.map((debt) => ({ id: graceId(debt), exeMsg: 'MSG_PAY_LOAN', param: '', symbol: 'NONE', exeValue: 1 }));

/** Each is asked for while its step of the main line is the present one. */
export const debtForce = (debts: readonly Debt[], lines: readonly Told[]): ForceTaskRow[] =>
  debts.flatMap((debt) => {
    const { baseTaskId, day, chatId, rowId, bNew, called, bFirst } = debt;
    const step = join(...lines).plot.find((one) => one.baseTaskId === baseTaskId)!;
    const { taskLine, taskProgress } = onLine(lines).find(({ id }) => id === step.id)!;
    const asked = `BASETASK(${graceId(debt)})`;
    const row = { taskLine, taskProgress, baseTaskId, chatType: CHAT, called, ...(bNew && { bNew }), ...(bFirst && { bFirst }) };
    return [NIGHT, NIGHT_DELAY].flatMap((type, i) => [
      { ...row, id: rowId + 2 * i, type, condition: `DAY>=${day}&&${asked}<3`, storyId: chatId },
      { ...row, id: rowId + 2 * i + 1, type, condition: `DAY>=${day}&&${asked}>2`, storyId: chatId + 5 },
    ]);
  });
