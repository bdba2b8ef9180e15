import type { PortraitFace } from '#art/people/portraits';
import type { Outdoors } from '#art/scenes/outdoors';
import type { Indoors } from '#art/scenes/rooms';
import type { Thanks } from '@/zvframework/mgrTip';
import type { SoundId } from '@/zvframework/sounds';

/** Where a story may take the player: a place of `scene/`, the room that he rents, 暖叔's fire, the long table round the big pot, or close to what happens in a shop. */
export type ToldPlace =
  Outdoors | Indoors | 'game/clothes/onKnees' | 'game/clothes/firstSteps' | 'ownRoom' | 'ownFloor' | 'fireside' | 'longTable' | 'openDoors';

/** What is said to an answer, and by whom; without a name it is told. */
export interface StoryReply {
  talker?: string;
  iconHead?: string;
  bCalls?: true;
  words: string;
}
/** One turn of a story: a line, what one may answer, and where it leads. The option lists run in parallel. */
export interface StoryRow {
  id: number;
  /** Name on the plate. Nobody: a narration. */
  talker?: string;
  /** A portrait: `portrait/<who>/<face>`. */
  iconHead?: string;
  /** He is far away, and on the phone. */
  bCalls?: true;
  /** Through whose eyes it is told, by portrait, where it is not the player. */
  self?: string;
  /** The listener's face. By default it follows the speaker's. */
  hears?: PortraitFace;
  conversation?: string;
  narrator?: string;
  /** Stands below the words before it, which are read with it. */
  bBelow?: true;
  /** Where it happens from here on, if it is not where the player stands; `''` leads back there, and hangs up. */
  place?: ToldPlace | '';
  /** What the player says, and the words on the button. */
  textOptions?: string[];
  textOptionTitles?: string[];
  /** Rows of `fix_NPC_option_db`; 0: nothing. An answer whose row may not be used now is left out. */
  optionEffects?: number[];
  /** The next turn; 0: as if nothing had been asked. */
  optionJumpId?: number[];
  optionSoundIds?: SoundId[];
  /** What is said to each answer. */
  optionReplies?: (StoryReply | null)[];
  continueJumpId?: number;
  /** Said after any answer. */
  extraWord?: string;
  /** The person whose feelings change as the turn is shown. */
  npcId?: number;
  addFavority?: number;
  addRely?: number;
  addTrust?: number;
  soundId?: SoundId;
  /** Seconds that the last turn stays. */
  overDelay?: number;
}

/** What an answer in a chat starts, with its argument: `['delayRepayment', 'lacking']` is said by nobody who could pay. */
export type ChatEvent = readonly ['repayment' | 'noMoney' | 'delayRepayment', string];

/** One message of a chat, and up to three answers. */
export interface ChatRow {
  id: number;
  /** Whose chat it is. */
  talkName: string;
  /** In a call: where he rings from. */
  from?: string;
  conversation?: string;
  /** With which face the player hears it, if not with a smile. */
  hears?: PortraitFace;
  /** It begins below what the two have written last. */
  bBelow?: true;
  picture?: string;
  leftHeadIcon: string;
  rightHeadIcon?: string;
  soundId?: SoundId;
  /** Also keeps a line of the messenger, for reading later. */
  weChatNpcId?: number;
  weChatChatId?: number;
  /** A whole talk of the messenger, which keeps what has just been written, as read. */
  keeps?: readonly [npcId: number, chatId: number];
  bOver?: boolean;
  overDelay?: number;
  /** The story that is told when it is over. */
  follows?: number;
  textOptions?: string[];
  /** Without answers the first entry is where the chat goes on by itself. */
  optionJumpIds?: number[];
  optionEffects?: number[];
  optionEvents?: (ChatEvent | null)[];
  optionSoundIds?: SoundId[];
  /** An ad event that has to be watched first. */
  optionAdvId?: string[];
  optionConditions?: string[];
  optionLockTip?: string[];
  /** 元 that the repayment is about, and the option row that follows it. */
  repaymentNum?: number;
  repaymentEffectId?: number;
  /** Seconds until the next message. */
  inputDelay?: number;
}

export interface BlackScreenRow {
  id: number;
  content: string;
  /** Goes by itself, a second after its last sign. */
  bAutoClose: boolean;
}

/** What is said to a player who comes back. Of all rows whose condition holds, the last one with such a line says it. */
export interface SoFarRow {
  id: number;
  /** In whose life: 1 his, 2 hers. */
  life: 1 | 2;
  condition: string;
  /** Who he is in this town. */
  who?: string;
  /** What has happened, and what for he does all this. */
  last?: string;
  /** Why he sleeps where he does, for whoever has a house, or a family elsewhere. */
  home?: string;
}

/** A condition, the words for a player who comes before it holds, and the hour of the day from which on it does, if that brings it. */
export type Wait = readonly [until: string, says: string, at?: number];
/** One step of a story that is played in the town. Steps are linked by `nextId`; the first one gives its number to the whole series. */
export interface PlotMainTaskRow {
  id: number;
  nextId?: number;
  /** First steps of other series that begin when this one's reward is taken, each under its condition. */
  brachStartIds?: number[];
  brachCondition?: string[];
  /** What counts its progress. */
  baseTaskId?: number;
  /** Must hold for the step to begin. */
  condition?: string;
  /**
   * The parts of it that come and go, such as the evening: a step that has begun waits for the next one. Without a condition the step comes all the same,
   * and waits, or, where somebody takes it, its handing in does: what was bought at noon is shown at night.
   */
  waits?: readonly Wait[];
  /** Once this holds the series goes on without the step, in silence: nothing is paid for what nobody has done. */
  over?: string;
  /** A `TASK_TYPE`; without one it belongs to the main line. */
  taskType?: number;
  /** The flood ends what it speaks of: the series is over where it stands then, and none begins with it afterwards. */
  bDry?: boolean;
  /** Without one it is not listed, and its reward comes by itself. */
  title: string;
  preTitle?: string;
  /** May hold "%c" for what has been done and "%m" for what is wanted. */
  shortDesc?: string;
  desc?: string;
  /** What a sum that is saved up leads to, for the evening and in place of a reward, and a picture of it. */
  brings?: string;
  pictured?: Outdoors;
  tip?: string;
  /** What is heard in the street when the first of several is done, the second, and so on; of a sum, when it was saved long ago. */
  onTheWay?: readonly string[];
  rewardItems?: [itemId: number, amount: number][];
  /** What the evening tells of it. */
  event?: string;
  /** Told as soon as its reward is taken, of what took many days. */
  tells?: number;
  /** Taking its reward is counted as 61000 and this. */
  statisId?: number;

  /** The words with which the series is offered. */
  firstReceiveTitle?: string;
  firstReceiveStoryId?: number;
  /** Where the player has to be for it to begin: a path point, and how far from it in map units. */
  firstReceivePathPoint?: string;
  firstReceieRange?: number;
  /** Rich text that leads to the story while it can begin. */
  firstTaskReceiveTip?: string;

  /** The person with whom the task is carried out in a talk. With an end, only a story that ends there counts. */
  executeTaskNpcTag?: string;
  /** Told at home: once the family has moved from the rented flat into a house of its own, there. */
  bAtHome?: true;
  executeTitle?: string;
  executeTaskStoryId?: number;
  executeTaskStoryEndId?: number;
  /**
   * There for some hours only, and the player has said that he will come: it stands on the card until it is done or over, and what it brings is handed
   * to him on the spot.
   */
  bBrief?: true;
  /** 元 and minutes that the talk takes: it says so, and waits until there is enough of both. */
  price?: number;
  minutes?: number;
  /** 饱腹 from what is eaten in the talk. */
  fills?: number;
  /**
   * 小满 is looked for. `there`: after school he waits where it is carried out. `late`: on school days he doesn't come home until the evening, and
   * nobody sees him. `lost`: he is where it is carried out, but nobody knows it, and he doesn't come home at night either. `away`: on school days he is
   * out with his class until it is done, and until school is over. `along`: he takes part, so that it waits, and doesn't
   * count, while he is in class or gone.
   */
  seeksBrother?: 'there' | 'lost' | 'late' | 'away' | 'along';
  /** `fix_NPC_option_db`: what the talk was about begins at once, if it is offered at this hour. */
  executeOptionId?: number;
  /** Codes about that person; "1": he is visibly in trouble until the task is done. */
  param?: string[][];
  /** The person who gives the reward; without one the player takes it himself. */
  finisTaskNpcTag?: string;
  finishTitle?: string;
  finisTaskStoryId?: number;
  finishTaskStoryEndId?: number;

  /** As long as one of these things is missing, the way leads to `source`, where it can be got: a path point. */
  needs?: [itemId: number, amount: number][];
  source?: string;
  /** The things are handed over in the talk. */
  bGives?: true;
  /** Something to see on the way to a large sum: as long as the option is offered there, the step says so and leads to it. */
  sight?: readonly [at: string, optionId: number];
  /** Where it is carried out, and where it is handed in: path points. */
  receiveTaskPathPointId?: string;
  finishTaskPathPoint?: string;
  /** How near the player has to be in map units: to the first to hand it in, to the second to carry it out. */
  receiveTaskRange?: number;
  fishTaskRange?: number;
}
/** How a story begins: somebody offers it, the player is asked, or he comes near. */
export const TRIGGER = { talk: 1, question: 2, near: 3 } as const;
/** Stories in which the sister is asked what she shares with him, in the street and on the way to bed, and in which they eat there. */
export const SHARES = { street: 306_001_500, stairs: 306_001_510, eaten: 306_001_520 } as const;
/** What the younger brother says to half of something to eat; small ids are said to whatever has no line of its own. */
export interface BrotherFoodRow {
  /** The food. */
  id: number;
  says: string;
}
/** Thanks after the last step of a story, together with its reward. */
export interface PlotThanksRow extends Thanks {
  /** The step. */
  id: number;
}
/** What begins a story. */
export interface TaskTriggerConditionRow {
  /** The story's first task. */
  id: number;
  /** One of `TRIGGER`. */
  type: number;
  /** The person or place it is about, by its name on the map. */
  param1?: string;
  /** How near, in map units. */
  param2?: string;
  Condition?: string;
  /** Comes before all others while it can: next year is far. */
  bFestival?: boolean;
}
/** Steps that stand further up in the lists. */
export interface PlotTaskSortRow {
  id: number;
  sort: number;
}
/** Somebody whose feelings the player can win. */
export interface PlotNpcRow {
  id: number;
  npcTag: string;
  name: string;
  /** His face: `portrait/<who>/face`. */
  icon: string;
  /** What she calls herself on the phone. */
  nickName?: string;
  /** His whole figure: an id of `spine_db`. */
  spineId?: string;
}

/** One message of a talk on the phone that goes on for days. The first one decides whether the talk may begin. */
export interface PlotChatRow {
  id: number;
  npcId: number;
  bFirst?: boolean;
  /** The two hear from each other for the first time: it comes before all other talks. */
  bMeeting?: boolean;
  /** The player says it. */
  bPlayer?: boolean;
  /** What may follow: the player chooses among his own messages, of others one is drawn. None: the talk ends. */
  nextIds?: number[];
  /** Seconds that somebody types before it comes. */
  inputDelay?: number;
  addFavorability?: number;
  addRely?: number;
  addTrust?: number;
  /** Its condition must hold for the talk to begin; its effects come with the message. */
  effectOptionId?: number;
  /** One talk of a group is had. */
  mutexGroup?: number;
  /** What the other has to think of the player for the talk to begin; 0 is open. */
  favorabilityRange?: [least: number, most: number];
  /** A step of a story that has to be the present one, for so many game hours. */
  preTaskId?: number;
  intervalAfterTask?: number;
  /** A step of a story that has to be done before the message comes; until then the player reads `tip`. */
  needTaskId?: number;
  tip?: string;
  content?: string;
  picture?: string;
  pictureSize?: [width: number, height: number];
  /** On the player's button. */
  title?: string;
}

/** A step by itself that comes while the main line has nothing for the player, the lowest id whose time it is. */
export interface SmallWishRow {
  /** Its plot task. */
  id: number;
  when: string;
  /** What the evening tells of it. */
  event?: string;
  /** When the wish goes away undone. */
  over?: string;
  /** The hour at which it is over, also for whoever is on his way there: nobody is sent who would come too late. */
  until?: number;
  /** What he hears then: when to come again. */
  ends?: string;
  /** Comes again whenever its time does; others come once. */
  bAgain?: boolean;
  /** 元 to save for it. Stands there whatever else there is to do, two at a time and the cheapest first, on days without a debt. */
  price?: number;
  /** An hour's pay, also wanted while a home is saved for: one such thing at a time, and one a day. */
  bSmall?: boolean;
  /** What is better from then on. */
  brings?: string;
  /** Comes before all else that one saves for, and again when it has to. */
  bFirst?: boolean;
  /** Of the player's own story: one a day while the main line only counts, waits or is over. */
  bPage?: boolean;
  /** Goes on with the page before it on the next day, before all others whose time has come. */
  bSoon?: boolean;
  /** Goes on with it on the same day. */
  bSameDay?: boolean;
  /** Whoever of the family takes part in it has taken the day off. */
  bDayOff?: boolean;
  /** A meeting for the evening: one of them is shown each evening, beside all else. */
  bEvening?: boolean;
  /** The hour itself wants it, whatever else has come today, while the main line has nothing for the player. */
  bHour?: boolean;
  /** Done by falling asleep: what it brings lies in his bag in the morning, and nobody speaks of it any more. */
  bOfNight?: boolean;
  /** After so many it is over for good. */
  days?: number;
}

declare module '@/cfg' {
  interface Tables {
    small_wish_db: SmallWishRow;
    brother_food_db: BrotherFoodRow;
    story_db: StoryRow;
    chat_db: ChatRow;
    black_screen_content_db: BlackScreenRow;
    so_far_db: SoFarRow;
    plot_main_task_db: PlotMainTaskRow;
    task_trigger_condition_db: TaskTriggerConditionRow;
    plot_task_sort_db: PlotTaskSortRow;
    plot_thanks_db: PlotThanksRow;
    plot_npc_db: PlotNpcRow;
    plot_chat_db: PlotChatRow;
  }
}
