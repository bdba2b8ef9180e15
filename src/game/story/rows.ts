import type { PortraitFace } from '#art/people/portraits';
import type { Outdoors } from '#art/scenes/outdoors';
import type { Indoors } from '#art/scenes/rooms';
import type { Thanks } from '@/zvframework/mgrTip';
import type { SoundId } from '@/zvframework/sounds';

/** A place that a story can show: a place of `scene/`, the rented room, 暖叔's fire, the long table round the big pot, or a close view in a shop. */
export type ToldPlace =
  Outdoors | Indoors | 'game/clothes/onKnees' | 'game/clothes/firstSteps' | 'ownRoom' | 'ownFloor' | 'fireside' | 'longTable' | 'openDoors';

/** The reply to an answer. Without `talker` it is narrated. */
export interface StoryReply {
  talker?: string;
  iconHead?: string;
  bCalls?: true;
  words: string;
}
/** One turn of a story: a line, the possible answers, and where they lead. The option lists run in parallel. */
export interface StoryRow {
  id: number;
  /** Name on the plate; none for a narration. */
  talker?: string;
  /** A portrait: `portrait/<who>/<face>`. */
  iconHead?: string;
  /** Whether the speaker is far away, on the phone. */
  bCalls?: true;
  /** Portrait of the person through whose eyes the story is told, if it isn't the player. */
  self?: string;
  /** The listener's face. By default it follows the speaker's. */
  hears?: PortraitFace;
  conversation?: string;
  narrator?: string;
  /** Whether the line stands below the words before it, which are read with it. */
  bBelow?: true;
  /** The place from this turn on, if it isn't where the player stands. `''` leads back there and ends a call. */
  place?: ToldPlace | '';
  /** `textOptions`: what the player says. `textOptionTitles`: the words on the buttons. */
  textOptions?: string[];
  textOptionTitles?: string[];
  /** Rows of `fix_NPC_option_db`; 0 for none. An answer whose row can't be used now is left out. */
  optionEffects?: number[];
  /** The next turn after each answer; 0 goes on as if nothing had been asked. */
  optionJumpId?: number[];
  optionSoundIds?: SoundId[];
  /** The reply to each answer. */
  optionReplies?: (StoryReply | null)[];
  continueJumpId?: number;
  /** Words said after any answer. */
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

/** The event that an answer in a chat starts, with its argument: `['delayRepayment', 'lacking']` is offered only to a player who can't pay. */
export type ChatEvent = readonly ['repayment' | 'noMoney' | 'delayRepayment', string];

/** One message of a chat, and up to three answers. */
export interface ChatRow {
  id: number;
  /** Name of the person to whom the player writes or speaks. */
  talkName: string;
  /** Place from which a caller rings. */
  from?: string;
  conversation?: string;
  /** The player's face while hearing it, if it isn't a smile. */
  hears?: PortraitFace;
  /** Whether the chat begins below the last messages with this person. */
  bBelow?: true;
  picture?: string;
  leftHeadIcon: string;
  rightHeadIcon?: string;
  soundId?: SoundId;
  /** Line of the messenger that is kept as well, for reading later. */
  weChatNpcId?: number;
  weChatChatId?: number;
  /** Talk of the messenger that keeps this chat, as already read. */
  keeps?: readonly [npcId: number, chatId: number];
  bOver?: boolean;
  overDelay?: number;
  /** Story that is told when the chat is over. */
  follows?: number;
  textOptions?: string[];
  /** Without answers the first entry is where the chat goes on by itself. */
  optionJumpIds?: number[];
  optionEffects?: number[];
  optionEvents?: (ChatEvent | null)[];
  optionSoundIds?: SoundId[];
  /** Video that has to be watched first. */
  optionAdvId?: string[];
  optionConditions?: string[];
  optionLockTip?: string[];
  /** `repaymentNum`: 元 to be repaid. `repaymentEffectId`: option that follows the payment. */
  repaymentNum?: number;
  repaymentEffectId?: number;
  /** Seconds until the next message. */
  inputDelay?: number;
}

export interface BlackScreenRow {
  id: number;
  content: string;
  /** Whether the screen closes by itself, a second after its last character. */
  bAutoClose: boolean;
}

/** Words for a player who comes back. Each field is taken from the last row that has it and whose condition holds. */
export interface SoFarRow {
  id: number;
  /** 1: the son's life. 2: the sister's. */
  life: 1 | 2;
  condition: string;
  /** The player's role in this town. */
  who?: string;
  /** The last events, and the reason why the player does all this. */
  last?: string;
  /** Why the player sleeps where they do, if they have a house or a family elsewhere. */
  home?: string;
}

/** A condition, the words for a player who comes before it holds, and the hour of the day from which it holds, if there is one. */
export type Wait = readonly [until: string, says: string, at?: number];
/** One step of a story that is played in the town. Steps are linked by `nextId`; the first one gives its number to the whole series. */
export interface PlotMainTaskRow {
  id: number;
  nextId?: number;
  /** First steps of other series that begin when this one's reward is taken, each under its condition. */
  brachStartIds?: number[];
  brachCondition?: string[];
  /** Row of `base_task_db` that counts the progress of the step. */
  baseTaskId?: number;
  /** Must hold for the step to begin. */
  condition?: string;
  /**
   * Conditions that come and go, such as the evening, each with words for the player. Without `condition`, a step that has begun waits until they
   * hold; if its result is shown to somebody, only the showing waits, so that a thing bought at noon is shown at night. With `condition`, they only
   * tell why the step has to wait.
   */
  waits?: readonly Wait[];
  /** Once this holds, the series goes on without the step: without a word, and without its reward. */
  over?: string;
  /** A `TASK_TYPE`; without one it belongs to the main line. */
  taskType?: number;
  /** Whether the subject of this step ends with the flood. The series is then over where it stands, and can't begin afterwards. */
  bDry?: boolean;
  /** A step with an empty title isn't listed, and its reward comes by itself. */
  title: string;
  preTitle?: string;
  /** May hold "%c" for what has been done and "%m" for what is wanted. */
  shortDesc?: string;
  desc?: string;
  /** `brings`: what a saved sum leads to, told in the evening and in place of a reward. `pictured`: a picture of it. */
  brings?: string;
  pictured?: Outdoors;
  tip?: string;
  /** Messages in the street when the first of several things is done, the second, and so on. For a sum: when it was already saved. */
  onTheWay?: readonly string[];
  rewardItems?: [itemId: number, amount: number][];
  /** Words about the finished step in the evening account. */
  event?: string;
  /** Story that is told when the reward is claimed, after something that took many days. */
  tells?: number;
  /** Event of the statistics when the reward is claimed: 61000 plus this number. */
  statisId?: number;

  /** The words with which the series is offered. */
  firstReceiveTitle?: string;
  firstReceiveStoryId?: number;
  /** Path point where the player has to be for the series to begin, and how near in map units. */
  firstReceivePathPoint?: string;
  firstReceieRange?: number;
  /** Rich text that leads to the story while it can begin. */
  firstTaskReceiveTip?: string;

  /** The person with whom the step is done in a talk. With `executeTaskStoryEndId`, only a story that ends there counts. */
  executeTaskNpcTag?: string;
  /** Whether the step is told at home. When the family has moved from the rented flat into a house of its own, that is there. */
  bAtHome?: true;
  executeTitle?: string;
  executeTaskStoryId?: number;
  executeTaskStoryEndId?: number;
  /**
   * Whether the step exists for some hours only, and the player has promised to come. It stays on the card until it is done or over, and its reward
   * is given on the spot.
   */
  bBrief?: true;
  /** 元 and minutes that the talk takes. The step says so, and waits until the player has enough of both. */
  price?: number;
  minutes?: number;
  /** Fullness from what the player eats in the talk. */
  fills?: number;
  /**
   * For steps that look for the brother, 小满, or need him.
   * `there`: after school he waits where the step is done.
   * `late`: on school days he is away until the evening, and nobody sees him.
   * `lost`: he is where the step is done, but nobody knows it, and he doesn't come home at night either.
   * `away`: on school days he is out with his class, until the step is done and school is over.
   * `along`: he takes part, so the step waits and doesn't count while he is in class or gone.
   */
  seeksBrother?: 'there' | 'lost' | 'late' | 'away' | 'along';
  /** Row of `fix_NPC_option_db` that begins right after the talk, if it is offered at this hour. */
  executeOptionId?: number;
  /** Codes about the person of the step. "1": they are visibly in trouble until the step is done. */
  param?: string[][];
  /** The person who gives the reward. Without one, the player claims it from the card. */
  finisTaskNpcTag?: string;
  finishTitle?: string;
  finisTaskStoryId?: number;
  finishTaskStoryEndId?: number;

  /** Things that the player has to bring. While one is missing, the way leads to `source`, a path point where it can be got. */
  needs?: [itemId: number, amount: number][];
  source?: string;
  /** Whether the things are handed over in the talk. */
  bGives?: true;
  /** Something to look at on the way to a large sum. While the option is offered there, the step says so and leads to it. */
  sight?: readonly [at: string, optionId: number];
  /** Path points where the step is carried out, and where it is handed in. */
  receiveTaskPathPointId?: string;
  finishTaskPathPoint?: string;
  /**
   * Map units. `receiveTaskRange`: how near to the first path point the step can be handed in. `fishTaskRange`: how near to the second one it can be
   * carried out.
   */
  receiveTaskRange?: number;
  fishTaskRange?: number;
}
/** The beginning of a story: somebody offers it in a talk, somebody comes and asks, or the player comes near. */
export const TRIGGER = { talk: 1, question: 2, near: 3 } as const;
/** Stories in which the sister chooses what to share with her brother, in the street and on the way to bed, and the one in which they eat. */
export const SHARES = { street: 306_001_500, stairs: 306_001_510, eaten: 306_001_520 } as const;
/** The brother's lines about shared food. Rows with small ids fit any food without a line of its own. */
export interface BrotherFoodRow {
  /** Id of the food. */
  id: number;
  says: string;
}
/** Thanks after the last step of a story, together with its reward. */
export interface PlotThanksRow extends Thanks {
  /** Id of the step. */
  id: number;
}
/** The beginning of a story. */
export interface TaskTriggerConditionRow {
  /** The first step of the story. */
  id: number;
  /** One of `TRIGGER`. */
  type: number;
  /** The person or place that begins the story, by its name on the map. */
  param1?: string;
  /** Map units within which the player has to come, as text. */
  param2?: string;
  Condition?: string;
  /** Whether the story comes before all others while it can, because the next festival is a year away. */
  bFestival?: boolean;
}
/** Steps that stand higher in the lists. */
export interface PlotTaskSortRow {
  id: number;
  sort: number;
}
/** A person whose feelings the player can win. */
export interface PlotNpcRow {
  id: number;
  npcTag: string;
  name: string;
  /** Picture of the face: `portrait/<who>/face`. */
  icon: string;
  /** Name that the person has chosen for the phone. */
  nickName?: string;
  /** The whole figure: an id of `spine_db`. */
  spineId?: string;
}

/** One message of a talk on the phone that goes on for days. The first one decides whether the talk may begin. */
export interface PlotChatRow {
  id: number;
  npcId: number;
  bFirst?: boolean;
  /** Whether the two people write to each other for the first time. This talk comes before all others. */
  bMeeting?: boolean;
  /** Whether the message is from the player. */
  bPlayer?: boolean;
  /** Messages that may follow. The player chooses among their own, and of others one is drawn. None: the talk ends. */
  nextIds?: number[];
  /** Seconds that the person types before the message comes. */
  inputDelay?: number;
  addFavorability?: number;
  addRely?: number;
  addTrust?: number;
  /** Option whose condition must hold for the talk to begin, and whose effects come with the message. */
  effectOptionId?: number;
  /** Of all talks with the same number, the player has only one. */
  mutexGroup?: number;
  /** Favour that the person must feel for the talk to begin; 0 is open. */
  favorabilityRange?: [least: number, most: number];
  /** Step that has to be the current one of its series, and for how many game hours. */
  preTaskId?: number;
  intervalAfterTask?: number;
  /** Step that has to be finished before the message comes. Until then the player reads `tip`. */
  needTaskId?: number;
  tip?: string;
  content?: string;
  picture?: string;
  pictureSize?: [width: number, height: number];
  /** Words on the player's button. */
  title?: string;
}

/**
 * A wish: a single step that comes while the main story has nothing for the player. Of all wishes whose time has come, the one with the lowest id is
 * first.
 */
export interface SmallWishRow {
  /** Id of the step. */
  id: number;
  when: string;
  /** Words about the fulfilled wish in the evening account. */
  event?: string;
  /** Condition under which the wish is removed, even if it isn't done. */
  over?: string;
  /** Hour at which the wish is over, also for a player on the way there. A player who would come too late isn't led there. */
  until?: number;
  /** Message for the player at that hour: when to come again. */
  ends?: string;
  /** Whether the wish comes again each time that its condition holds. Others come once. */
  bAgain?: boolean;
  /** 元 to save for the wish. Such wishes are listed whatever else there is to do, two at a time and the cheapest first, on days without a debt. */
  price?: number;
  /** Whether the wish is a treat for an hour's pay. Such wishes are also offered while the player saves for a home: one at a time, and one a day. */
  bSmall?: boolean;
  /** Advantage for the player from then on, as text. */
  brings?: string;
  /** Whether the wish comes before all others, and again each time that it is needed. */
  bFirst?: boolean;
  /** Whether the wish is a daily story: an episode of the player's own story, one a day, while the main story only counts, waits or is over. */
  bPage?: boolean;
  /** Whether the wish continues yesterday's daily story. It then comes before all other daily stories. */
  bSoon?: boolean;
  /** Whether the wish continues the daily story of the same day. */
  bSameDay?: boolean;
  /** Whether family members who take part in it have taken the day off. */
  bDayOff?: boolean;
  /** Whether the wish is a meeting for the evening. One meeting is shown each evening, whatever else is on the card. */
  bEvening?: boolean;
  /** Whether the wish comes at its hour, even if others have come today, while the main story has nothing for the player. */
  bHour?: boolean;
  /** Whether the wish is done by falling asleep. Its reward lies in the bag in the morning, without a message. */
  bOfNight?: boolean;
  /** Days after which the wish is over for good. */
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
