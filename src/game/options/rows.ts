import type { GuideId, ItemReason } from '@/cfgIds';
import type { E_TASK_MESSEGE } from '@/game/tasks/E_TASK_MESSEGE';
import type { E_GAME_FAILD_REASION } from '@/world/clock/mgrGameTimer';
import type { Toll } from '@/world/work/toll';
import type { JobId } from '@/zvframework/Const';
import type { Message, Messages } from '@/zvframework/MsgHandler';
import type { ViewName } from '@/zvframework/view/view';

/**
 * Verbs of the features, for use in rows. A manager declares them here with their arguments, and implements them in its static `verbs`: `declare
 * module '@/game/options/rows' { interface Verbs { 'hotel.book': { grade: number } } }`
 */
export interface Verbs {
  /** Lets the time pass until the evening. */
  'day.end': { reason?: string };
}
export type Act = { [V in keyof Verbs]: { verb: V } & Verbs[V] }[keyof Verbs];

/** An effect of an option. Effects run in the order of the list; `time` always comes last. */
export type Effect =
  | { do: 'open'; view: ViewName; context?: object; check?: Act }
  /** `turns`: more stories, told in turn with this one: each is told once before any is repeated. `fits`: conditions of single stories. */
  | { do: 'story'; id: number; turns?: readonly number[]; fits?: Readonly<Record<number, string>>; after?: Effect[] }
  | { do: 'chat'; id: number; after?: Effect[] }
  /** `shows`: picture of what the speaker holds out. `bSits`: the player sits meanwhile. */
  | { do: 'say'; who: 'role' | 'npc'; texts: string[]; style?: string; shows?: string; bSits?: true }
  | { do: 'ask'; title: string; text: string; yes: Effect[]; no?: Effect[] }
  /** Asks the player for a number, which the verb gets as `amount`. */
  | { do: 'amount'; max: 'gold' | 'balance' | number | { item: number }; decimal?: boolean; then: Act }
  /** The whole option is refused when an item is missing. */
  | { do: 'items'; list: [itemId: number, amount: number][]; reason?: ItemReason; silent?: boolean }
  | { do: 'drop'; dropId: number | string }
  | { do: 'state'; feel?: number; full?: number; health?: number }
  | { do: 'time'; minutes: number; quiet?: boolean }
  | { do: 'buff'; id: number; off?: boolean }
  | { do: 'relation'; npc: number; favour?: number; rely?: number; trust?: number }
  | { do: 'contact'; npc: number }
  | { do: 'wear'; cloth?: number; headwear?: number; vehicle?: number; emote?: number; skin?: string }
  /** `next`: the task comes to the top of the task card, even before its story was heard. */
  | { do: 'task'; id: number; to: 'start' | 'finish' | 'reward' | 'reset' | 'next' }
  | { do: 'event'; name: E_TASK_MESSEGE; value: number; param?: string }
  | { do: 'job'; id: JobId; to: 'test' | 'unlock' | 'accept' | 'finish' }
  /** Row of `main_function_unloack_db`. */
  | { do: 'button'; id: number }
  | { do: 'guide'; id: GuideId; step?: number }
  | { do: 'walk' | 'warp'; to: string | [x: number, y: number]; loadingId?: number }
  /** A ride on the underground. */
  | { do: 'ride'; to: string }
  | { do: 'scene'; name: string }
  | { do: 'perform'; script: number; then?: Effect[] }
  | { [Name in Message]: { do: 'send'; message: Name; payload?: Messages[Name] } }[Message]
  | { do: 'gameOver'; reason: keyof typeof E_GAME_FAILD_REASION }
  | ({ do: 'act' } & Act);

/** An option to choose: in a talk, as an answer in a story or a chat, or behind a video. */
export interface OptionRow {
  /** 5 SS r bb nnn: see docs/economy.md */
  id: number;
  /** At most eight characters; answers behind a story may be longer. */
  name: string;
  /** Condition under which the option is shown. */
  Condition?: string;
  /** 9: free with the bicycle VIP; 10: not shown with it; 24, 28, 49, 52: formal tests of the driving school, which may still be days away. */
  type?: number;
  /** A sentence with hours and pay of work that begins at once, shown before the player agrees. */
  deal?: string;
  /** Effect of the work on the body, shown in the same question as `deal`. */
  toll?: Toll;
  /** Price in 元. */
  needCoin?: number;
  /** Reason of the expense in the statistics. */
  itemStatisId?: ItemReason;
  /** Video that pays for the option. */
  adEventId?: string;
  /** Story told when the video is offered, in place of the usual one. */
  adStoryId?: number;
  /** Changes of the player's state; they are shown before the choice. */
  feelNum?: number;
  fullNum?: number;
  healthNum?: number;
  needMins?: number;
  /** For a wait: the hour at which it ends, even if `needMins` is longer. */
  waitsFor?: number;
  /** Things that the player has to bring or buy first, told below the name: "自带食材". A player who needs money soon isn't led to such work. */
  takes?: string;
  once?: 'day' | 'save';
  /** A game that can be tried again after a loss: only winning it uses it up. */
  bUntilWon?: true;
  /** The mood from it halves with each use on one day. This text is the refusal once nothing is left of it. */
  fades?: string;
  /** Hours at which the option is offered; the map shows them. */
  hours?: { from: number; to: number };
  /**
   * An exam or a first step, after which the talk goes on with the options that it has opened.
   * @piece stories
   */
  bLeadsOn?: true;
  /**
   * Paid work. Steps for any kind of work lead to the best-paid one that can begin, and a beginner to a job that is new to them.
   * `from`, `to`: hours between which it may begin. `until`: hour at which it ends, if not with the day.
   * `hour`: usual 元 an hour; 0 if the player has to bring goods, money or a tool. `clumsy`: 元 an hour without skill; the button then names both.
   * `method`: work for the town, whose levels raise the pay. `less`: text about what has already been taken off the pay.
   * `called`: a name that is clear away from its door. `bSeated`: work at a wheel, for which the player needn't be fit.
   */
  work?: {
    from: number;
    to: number;
    until?: number;
    hour: number;
    clumsy?: number;
    method?: number;
    jobId?: JobId;
    called?: string;
    less?: string;
    bSeated?: true;
  };
  /**
   * Deeds to which this option leads, each with a condition if it does so only sometimes. The option is marked for a player whose step waits for one
   * of these deeds, even if the step doesn't name the option.
   */
  does?: readonly (E_TASK_MESSEGE | readonly [deed: E_TASK_MESSEGE, when: string])[];
  effects: Effect[];
}

/** The story and the options of a person under a condition. */
export interface OptionConditionRow {
  id: number;
  /** Row of `fix_NPC_feedback_db`. */
  npcId: number;
  Condition: string;
  /** Whether the row holds when no other does. */
  bMinimumGuarantee?: boolean;
  /** Whether this is the first talk, in which the person introduces himself. */
  bFirst?: boolean;
  /** Whether this row comes before all others while its condition holds. */
  bNow?: boolean;
  storyId: number;
  /** Rows of `fix_NPC_option_db`. */
  option: number[];
}

declare module '@/cfg' {
  interface Tables {
    fix_NPC_option_db: OptionRow;
    fix_NPC_option_condition_db: OptionConditionRow;
  }
}
