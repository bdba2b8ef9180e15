import type { PortraitFace } from '#art/people/portraits';
import type { OptionRow } from '@/game/options/rows';
import type { ChatEvent, ChatRow, StoryRow } from '@/game/story/rows';
import type { BaseTaskRow, ForceTaskRow } from '@/game/tasks/rows';
import { type Caller, caller } from '../chat';
import { inPerson } from '../inPerson';
import { lacking } from './lacking';
import { join, onLine, type Told } from './series';

/** A sum of money that the player is asked for in a call on one evening. */
export interface AskedSum {
  /** First ids of the chats, options and rows for this sum. Ten ids are reserved for each. */
  chatId: number;
  optionId: number;
  rowId: number;
  /** Base task of the step that waits for the money. */
  baseTaskId: number;
  who: Caller;
  /** 元 */
  amount: number;
  /** First game day on which the call can come. */
  day: number;
  says: string;
  /** Words for a second call, when the sum has grown and a week has gone by. */
  again?: string;
  /** The player's face while listening; sad if missing, because nobody smiles at such a sum. */
  hears?: PortraitFace;
  /** Replies if the player pays, and if they ask for time. */
  paid: string;
  waits: string;
  /** Set if the talk can also take place at home, with other words for it if needed. */
  atHome?: Partial<Pick<AskedSum, 'says' | 'paid' | 'waits'>>;
  /** Stories that follow the payment, and the first time that the player asks for time. */
  follows?: number;
  consoles?: number;
}
/** A debt for which a step of the main line waits. */
export interface Debt extends AskedSum {
  /** Whether the player learns of this debt only when the story reaches its step. The call then comes on the next day at the earliest. */
  bNew?: boolean;
  /** Name on the task card: "还婶婶", "老屋". */
  called: string;
  /** Whether the task card shows the debt from the first day on, until the player has the money. */
  bFirst?: true;
}

const WAIT = 'video_delay_repayment';
const CHAT = 1;
const NIGHT = 2;
const NIGHT_DELAY = 3;

/** Returns the sum after a delay: a tenth more, unless a video has paid for the time. */
export const dearer = (amount: number): number => Math.round(amount * 1.1);
/** Returns the base task that is finished when the player asks for time. */
const graceId = ({ baseTaskId }: AskedSum): number => baseTaskId + 5;

/** An answer and what follows: event, next message, option that raises the debt, and a video that the player can watch instead of owing more. */
type Answer = readonly [says: string, event: ChatEvent, jump: number, grows?: number, video?: string];
const PAYS = ['repayment', ''] as const;
const WAITS = ['delayRepayment', ''] as const;
const LACKS = ['delayRepayment', 'lacking'] as const;
/** Loses the day, so that the player can repeat it. Offered only after they have asked for time once. */
const GIVES_UP = ['noMoney', ''] as const;

/** Returns the call for a debt. A debt grows only once, so that later calls don't need a video. */
function call(debt: AskedSum, id: number, amount: number): ChatRow[] {
  const bGrown = amount > debt.amount;
  const { talkName, leftHeadIcon } = caller(debt.who);
  const line = { talkName, leftHeadIcon, inputDelay: 1 };
  const sad: Pick<ChatRow, 'hears'> = { hears: 'sad' };
  const last = { ...line, bOver: true, overDelay: 3 };
  const [ask, paid, waits, agrees, grows] = [id, id + 1, id + 2, id + 3, id + 4];
  const lacks = lacking[debt.who] ?? [];
  // These ids are free: the first call for a debt uses the first five of the ten ids, and the second call the next three.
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

/** Returns the calls about debts as talks in a room, for a player who is at home. */
export const debtTalks = (debts: readonly AskedSum[]): StoryRow[] =>
  inPerson(debtChats(debts.flatMap((debt) => (debt.atHome ? { ...debt, ...debt.atHome } : []))));

export const debtOptions = (debts: readonly AskedSum[]): OptionRow[] =>
  debts.map((debt) => ({ id: debt.optionId, name: '', effects: [{ do: 'task', id: graceId(debt), to: 'finish' }] }));

/** Returns the base tasks for asking for time. No event finishes them: the answer itself does. */
export const debtBases = (debts: readonly AskedSum[]): BaseTaskRow[] =>
  debts.map((debt) => ({ id: graceId(debt), exeMsg: 'MSG_PAY_LOAN', param: '', symbol: 'NONE', exeValue: 1 }));

/** Returns the rows that begin the calls, each while its step of the main line is the current one. */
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
