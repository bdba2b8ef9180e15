import type { LOVE_DIALOGUE_EFFECT, LOVE_EVENT_CATEGORY, LOVE_EVENT_TYPE, LOVE_MEET_EVENT_TYPE, LOVE_NPC_MOOD, LOVE_TAGS } from './states';

/** Weights of the four moods. */
export interface Moods {
  angryWeight: number;
  happyWeight: number;
  normalWeight: number;
  sadWeight: number;
}
/** A heroine, by her id in `plot_npc_db`. */
export interface LoveNpcNatureRow extends Moods {
  id: number;
}
/** Words for a heroine's mood on her phone page. One of those that fit is shown each day. */
export interface LoveMoodDescRow {
  id: number;
  npcId: number;
  mood: keyof typeof LOVE_NPC_MOOD;
  content: string;
}

/** A step of a heroine's story. Stages and steps count from 1 without gaps. */
export interface LoveProgressRow {
  id: number;
  npcId: number;
  stageId: number;
  progress: number;
  /** The events possible at this step. */
  eventPool: number;
  /** Time until a new event may be drawn. */
  refreshType: 'DAY' | 'HOUR' | 'MIN';
  refreshParam: number;
  /** Whether the next event has the type of the last one. */
  bInherit?: boolean;
  /** The exclusive step: after it the player and the heroine are a couple, and no other heroine's story gets past her own exclusive step. */
  bUnique?: boolean;
  /** Chance meetings: rows of `love_meet_event_db`. */
  meetEventIds: number[];
  /** Story that the heroine tells when there is nothing else. */
  baseStoryId: number;
  /** Condition for `baseStoryId`. If it doesn't hold, the heroine says something else. */
  baseCondition?: string;
  tag?: keyof typeof LOVE_TAGS;
  /** The condition for reaching the step. */
  condition?: string;
}
/** An event in a pool, with weights by the heroine's mood. */
export interface LoveEventPoolRow extends Moods {
  id: number;
  poolId: number;
  eventId: number;
  weight: number;
  /** 1: before the two are a couple; 2: afterwards. */
  loveEventPlotType: number;
}
export interface LoveEventRow {
  id: number;
  /** `ACCOMPANY` takes time with the heroine, `CONSUME` money. */
  type: Exclude<keyof typeof LOVE_EVENT_TYPE, 'NONE'>;
  /** The event's first task in `plot_main_task_db`. */
  plotTaskId: number;
  /** The heroine's post afterwards; 0 for none. */
  afterFriendCycleShow: number;
  category?: keyof typeof LOVE_EVENT_CATEGORY;
  /** A chapter of the heroine's story: played once, and before everyday events. */
  bOnce?: true;
  /** An everyday event in which something happens for the first time, so that it isn't repeated. */
  bNews?: true;
  /** The heroine asks the player to the registry office. If the two have been there already, only her words afterwards are played. */
  bRegistry?: true;
}
/** A chance meeting: a heroine runs up to the player. */
export interface LoveMeetEventRow {
  id: number;
  type: keyof typeof LOVE_MEET_EVENT_TYPE;
  /** `calls`: her words from afar. `storyId`: the story when she has arrived. */
  calls: string;
  storyId: number;
}

/** How much a heroine likes a present, by mood. She doesn't take items without a row. */
export interface LoveGiftRow {
  id: number;
  npcId: number;
  stage: number;
  itemId: number;
  angryScore: number;
  sadScore: number;
  happyScore: number;
  normalScore: number;
  nextStoryId: number;
}
/** A restaurant that a heroine may like in a mood. */
export interface LoveTreatFavorityRow {
  id: number;
  npcId: number;
  stage: number;
  mood: keyof typeof LOVE_NPC_MOOD;
  /** The place, by its name on the map. */
  favority: string;
  /** 元 for a meal there. */
  price: number;
  /** Chance that she agrees. */
  ratio: number;
  /** Her answers for yes and no: rows of `love_treat_dialogue_db`. */
  enquireLikeDialogueId: number;
  enquireUnlikeDialogueId: number;
  /** Story at the door of the restaurant, when the player and the heroine arrive. */
  storyId: number;
}
/** How much a heroine likes a dish; 0 or less: she dislikes it. */
export interface LoveMenuFavorityRow {
  id: number;
  npcId: number;
  /** A row of `love_restaurant_menu_db`. */
  menuId: number;
  score: number;
  goodDialogue: string;
  errorDialouge: string;
}
/** A line of a talk during an outing. Each `effect` has its entry in `effectParam`. */
export interface TableLine {
  id: number;
  /** The topic on the button, when the player can choose it. */
  title?: string;
  condition?: string;
  /** Number of the speaker. */
  player: number;
  dialogue: string;
  effect?: (keyof typeof LOVE_DIALOGUE_EFFECT)[];
  effectParam?: string[][];
  /** Seconds until the next line; 0: the default. */
  nextDelay?: number;
  nextIds?: number[];
}
/** `player` 0: the player, 1: the heroine. */
export interface LoveTreatDialogueRow extends TableLine {
  addFavority?: number;
  addRely?: number;
  addTrust?: number;
}
/** A restaurant for two, with its talks and dishes. */
export interface RestaurantRow {
  id: number;
  /** First lines of talks that lead to the menu: rows of `love_treat_dialogue_db`. */
  startDialogueIds: number[];
  normalChatDialogues: number[];
  menus: number[];
  /** Stories in which a heroine thanks for the meal, by her id. */
  thanks: Record<number, number>;
}
export interface LoveRestaurantMenuRow {
  id: number;
  name: string;
  /** 元 for one portion. */
  price: number;
  /** `icon`: in the menu. `icon_small`: on the table. */
  icon: string;
  icon_small: string;
}
/** The meal with the player's parents. The dishes are in `restaurant_db`. */
export interface LoveRestaurantWithParentRow {
  id: number;
  /** Highest number of dishes that can be ordered. */
  maxAmount: number;
  /** Rows of `love_eat_with_parent_dialogue_db`. */
  startDialogueIds: number[];
  normalChatDialogues: number[];
}
/** `player` 1: the player, 2: the girlfriend, 3: the mother, 4: the father. */
export type LoveEatWithParentDialogueRow = TableLine;
/** A quarrel with the girlfriend. */
export interface LoveQuarrelRow {
  id: number;
  /** The heroine, her portrait, and the picture of her name. */
  npcId: number;
  headIcon: string;
  nameIcon: string;
  /** A question for each round, in this order. */
  questionIds: number[];
}
export interface LoveQuarrelBaseConfigRow {
  id: number;
  /** Seconds for the whole quarrel. */
  countDownDuration: number;
  /** How much each catch from the river raises the chance to get the girlfriend's ring back. */
  loveSalvageAddRatio: number;
}
/** A reproach of the girlfriend, with the player's possible answers. */
export interface LoveQuarrelQuestionRow {
  id: number;
  questionDesc: string;
  optionIds: number[];
  /** The question is left out while this condition doesn't hold. */
  condition?: string;
}
export interface LoveQuarrelOptionRow {
  id: number;
  /** `optionTitle`: text on the button. `optionSay`: the player's words. `optionGirlSay`: the girlfriend's answer. */
  optionTitle: string;
  optionSay: string;
  optionGirlSay: string;
  /** 1: good, 2: bad, 3: no effect. */
  type: 1 | 2 | 3;
}
/** A line of the girlfriend while she helps with a move. */
export interface LoveHouseMovingNpcDialogueRow {
  id: number;
  group: number;
  dialogue: string;
}

/** A person in the app 择恋; row 0 is the player. */
export interface ChooseLoveAppNpcRow {
  id: number;
  name: string;
  cardIcon: string;
  headIcon: string;
  tagIcon: string;
  tag: string;
  /** How the person introduces herself. */
  introduce: string;
  /** The words of the engagement. */
  loveDeclaration: string;
}
/** An entry on the list for a wedding. */
export interface LoveMarryListRow {
  id: number;
  npcId: number;
  desc: string;
  /** Ticked while this condition holds. */
  condition: string;
}
/** A thought, shown in white on black. */
export interface LoveOptionEffectRow {
  id: number;
  optionTitle: string;
}
/** Two pages of a heroine's diary. */
export interface DiaryRow {
  id: number;
  leftDay: string;
  leftContent: string;
  rightDay: string;
  rightContent: string;
}

/** A heroine's post on the phone. */
export interface LoveFriendCycleShowRow {
  id: number;
  content: string;
  picture: string;
  /** Lowest and highest number of likes. */
  likeAmountRange: [least: number, most: number];
  /** The player's possible comments, with the answers. */
  comment: [says: string, reply: string][];
}
/** A saved post. Times in seconds of the game clock. */
export interface CycleInfo {
  cycleId: number;
  time: number;
  bNew: boolean;
  likeAmount: number;
  bLiked: boolean;
  /** Index of the player's comment; −1 for none. */
  commentIndex: number;
  answerCommentTime: number;
}
declare module '@/cfg' {
  interface Tables {
    love_npc_nature_db: LoveNpcNatureRow;
    love_mood_desc_db: LoveMoodDescRow;
    love_progress_db: LoveProgressRow;
    love_event_pool_db: LoveEventPoolRow;
    love_event_db: LoveEventRow;
    love_meet_event_db: LoveMeetEventRow;
    love_gift_db: LoveGiftRow;
    love_treat_favority_db: LoveTreatFavorityRow;
    love_menu_favority_db: LoveMenuFavorityRow;
    love_treat_dialogue_db: LoveTreatDialogueRow;
    restaurant_db: RestaurantRow;
    love_restaurant_menu_db: LoveRestaurantMenuRow;
    love_restaurant_with_parent_db: LoveRestaurantWithParentRow;
    love_eat_with_parent_dialogue_db: LoveEatWithParentDialogueRow;
    love_quarrel_db: LoveQuarrelRow;
    love_quarrel_base_config_db: LoveQuarrelBaseConfigRow;
    love_quarrel_question_db: LoveQuarrelQuestionRow;
    love_quarrel_option_db: LoveQuarrelOptionRow;
    love_house_moving_npc_dialogue_db: LoveHouseMovingNpcDialogueRow;
    love_friend_cycle_show_db: LoveFriendCycleShowRow;
    choose_love_app_npc_db: ChooseLoveAppNpcRow;
    love_marry_list_db: LoveMarryListRow;
    love_option_effect_db: LoveOptionEffectRow;
    guyuyan_diary_db: DiaryRow;
    qiyue_diary_db: DiaryRow;
  }
}
