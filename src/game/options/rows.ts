import type { GuideId, ItemReason } from '@/cfgIds';
import type { E_TASK_MESSEGE } from '@/game/tasks/E_TASK_MESSEGE';
import type { E_GAME_FAILD_REASION } from '@/world/clock/mgrGameTimer';
import type { Toll } from '@/world/work/Wage';
import type { JobId } from '@/zvframework/Const';
import type { Message, Messages } from '@/zvframework/MsgHandler';

/**
 * Rules that belong to a feature and can be named in rows. A manager declares them here with their arguments, and brings what they do as its
 * static `verbs`:
 * `declare module '@/game/options/rows' { interface Verbs { 'hotel.book': { grade: number } } }`
 */
export interface Verbs {
  /** Lets the evening come. */
  'day.end': { reason?: string };
}
export type Act = { [V in keyof Verbs]: { verb: V } & Verbs[V] }[keyof Verbs];

/** What an option does, in the order of its list; `time` always comes last. */
export type Effect =
  | { do: 'open'; view: string; context?: object; check?: Act }
  /** `turns`: stories that are told in its place, each once before one of them comes again; `fits`: the condition of each that isn't always told. */
  | { do: 'story'; id: number; turns?: readonly number[]; fits?: Readonly<Record<number, string>>; after?: Effect[] }
  | { do: 'chat'; id: number; after?: Effect[] }
  | { do: 'say'; who: 'role' | 'npc'; texts: string[]; style?: string }
  | { do: 'ask'; title: string; text: string; yes: Effect[]; no?: Effect[] }
  /** The player names a number; the verb gets it as `amount`. */
  | { do: 'amount'; max: 'gold' | 'balance' | number | { item: number }; decimal?: boolean; then: Act }
  /** Refused as a whole when something is missing. */
  | { do: 'items'; list: [itemId: number, amount: number][]; reason?: ItemReason; silent?: boolean }
  | { do: 'drop'; dropId: number | string }
  | { do: 'state'; feel?: number; full?: number; health?: number }
  | { do: 'time'; minutes: number; quiet?: boolean }
  | { do: 'buff'; id: number; off?: boolean }
  | { do: 'relation'; npc: number; favour?: number; rely?: number; trust?: number }
  | { do: 'contact'; npc: number }
  | { do: 'wear'; cloth?: number; headwear?: number; vehicle?: number; emote?: number; skin?: string }
  /** `next`: the player finds it on top of his card, whatever he has heard of its story. */
  | { do: 'task'; id: number; to: 'start' | 'finish' | 'reward' | 'reset' | 'next' }
  | { do: 'event'; name: E_TASK_MESSEGE; value: number; param?: string }
  | { do: 'job'; id: JobId; to: 'test' | 'unlock' | 'accept' | 'finish' }
  /** Of `main_function_unloack_db`. */
  | { do: 'button'; id: number }
  | { do: 'guide'; id: GuideId; step?: number }
  | { do: 'walk' | 'warp'; to: string | [x: number, y: number]; loadingId?: number }
  /** Under the town. */
  | { do: 'ride'; to: string }
  | { do: 'scene'; name: string }
  | { do: 'perform'; script: number; then?: Effect[] }
  | { [Name in Message]: { do: 'send'; message: Name; payload?: Messages[Name] } }[Message]
  | { do: 'gameOver'; reason: keyof typeof E_GAME_FAILD_REASION }
  | ({ do: 'act' } & Act);

/** Something one can choose: in a talk, as an answer in a story or a chat, or behind a video. */
export interface OptionRow {
  /** 5 SS r bb nnn: see docs/economy.md */
  id: number;
  /** At most eight signs; answers behind a story need none. */
  name: string;
  /** Shown while it holds. */
  Condition?: string;
  /** 9: free with the bicycle VIP; 10: not shown with it; 24, 28, 49, 52: formal tests of the driving school, which may still be days away. */
  type?: number;
  /** Hours and pay of what begins at once, in a sentence: the player hears it first, and may still say no. */
  deal?: string;
  /** What that does to the body, told with it. */
  toll?: Toll;
  /** 元 */
  needCoin?: number;
  /** Why the money went, for the books. */
  itemStatisId?: ItemReason;
  /** Paid with a video. */
  adEventId?: string;
  /** What is told where the video is on offer, in place of the usual words. */
  adStoryId?: number;
  /** Shown before one chooses, and given when one has chosen. */
  feelNum?: number;
  fullNum?: number;
  healthNum?: number;
  needMins?: number;
  once?: 'day' | 'save';
  /** The mood from it halves with each time on one day; once nothing is left, the player is told this, and pays nothing. */
  fades?: string;
  /** Nobody offers it earlier or later, and the map says so. */
  hours?: { from: number; to: number };
  /**
   * An exam, or a first step: the talk goes on by itself, with what it has opened.
   * @piece stories
   */
  bLeadsOn?: true;
  /** Work for pay, and the hours between which it may begin: tasks that want any work done lead to the nearest that is open. */
  work?: { from: number; to: number };
  effects: Effect[];
}

/** What somebody says when spoken to, and what he offers. */
export interface OptionConditionRow {
  id: number;
  /** A row of `fix_NPC_feedback_db`. */
  npcId: number;
  Condition: string;
  /** Holds when no other row does. */
  bMinimumGuarantee?: boolean;
  /** With this he makes himself known, as long as it holds. */
  bFirst?: boolean;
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
