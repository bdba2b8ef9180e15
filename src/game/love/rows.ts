import type { LOVE_DIALOGUE_EFFECT, LOVE_EVENT_CATEGORY, LOVE_EVENT_TYPE, LOVE_MEET_EVENT_TYPE, LOVE_NPC_MOOD, LOVE_TAGS } from './states';

/** How often somebody is in which mood. */
export interface Moods {
  angryWeight: number;
  happyWeight: number;
  normalWeight: number;
  sadWeight: number;
}
/** Those whom one can come close to, by their numbers among the people of the stories. */
export interface LoveNpcNatureRow extends Moods {
  id: number;
}
/** What shows on her page how she feels today. One of those that fit is taken each day. */
export interface LoveMoodDescRow {
  id: number;
  npcId: number;
  mood: keyof typeof LOVE_NPC_MOOD;
  content: string;
}

/** One step of somebody's line. Stages and steps count from 1 without gaps. */
export interface LoveProgressRow {
  id: number;
  npcId: number;
  stageId: number;
  progress: number;
  /** What can happen while she stands on this step. */
  eventPool: number;
  /** After so many of these units something new may happen. */
  refreshType: 'DAY' | 'HOUR' | 'MIN';
  refreshParam: number;
  /** Goes on with time or with money, as the step before did. */
  bInherit?: boolean;
  /** Past this step they belong together, and nobody else gets past hers. */
  bUnique?: boolean;
  /** Rows of `love_meet_event_db`. */
  meetEventIds: number[];
  /** What she says when she is spoken to without a reason. */
  baseStoryId: number;
  tag?: keyof typeof LOVE_TAGS;
  /** Must hold for the step to begin. */
  condition?: string;
}
/** Something that can happen, and in which mood of hers. */
export interface LoveEventPoolRow extends Moods {
  id: number;
  poolId: number;
  eventId: number;
  weight: number;
  /** 1 until they belong together, 2 from then on. */
  loveEventPlotType: number;
}
export interface LoveEventRow {
  id: number;
  /** Time together, or money. */
  type: Exclude<keyof typeof LOVE_EVENT_TYPE, 'NONE'>;
  /** First step of a series in `plot_main_task_db`. */
  plotTaskId: number;
  /** What she shows to her friends afterwards; 0: nothing. */
  afterFriendCycleShow: number;
  category?: keyof typeof LOVE_EVENT_CATEGORY;
  /** A chapter of her line: lived once, and before what happens on any day. */
  bOnce?: true;
}
/** Somebody comes up to the player by herself. */
export interface LoveMeetEventRow {
  id: number;
  type: keyof typeof LOVE_MEET_EVENT_TYPE;
  /** What she calls from afar, and what is said when she is there. */
  calls: string;
  storyId: number;
}

/** What she thinks of a thing in each mood. Nothing listed: she keeps her hands in her pockets. */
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
/** Where she may like to eat in a mood. */
export interface LoveTreatFavorityRow {
  id: number;
  npcId: number;
  stage: number;
  mood: keyof typeof LOVE_NPC_MOOD;
  /** The place, by its name on the map. */
  favority: string;
  /** 元 that one needs there. */
  price: number;
  /** How likely she says yes when asked about it. */
  ratio: number;
  /** Rows of `love_treat_dialogue_db`. */
  enquireLikeDialogueId: number;
  enquireUnlikeDialogueId: number;
  /** Told at its door. */
  storyId: number;
}
/** What she thinks of a dish; 0 and less: nothing good. */
export interface LoveMenuFavorityRow {
  id: number;
  npcId: number;
  /** A row of `love_restaurant_menu_db`. */
  menuId: number;
  score: number;
  goodDialogue: string;
  errorDialouge: string;
}
/** One line between people who are out together. `effect` and `effectParam` belong together, one by one. */
export interface TableLine {
  id: number;
  /** The topic, where the player chooses one. */
  title?: string;
  condition?: string;
  /** The speaker. */
  player: number;
  dialogue: string;
  effect?: (keyof typeof LOVE_DIALOGUE_EFFECT)[];
  effectParam?: string[][];
  /** Seconds until the next line; 0: the usual time. */
  nextDelay?: number;
  nextIds?: number[];
}
/** `player` 0: the player, else she. */
export interface LoveTreatDialogueRow extends TableLine {
  addFavority?: number;
  addRely?: number;
  addTrust?: number;
}
/** A table for two: how a talk can begin, what can be talked about, and what there is to eat, in the order of the card. */
export interface RestaurantRow {
  id: number;
  /** Lines of `love_treat_dialogue_db`, each of which leads to the card. */
  startDialogueIds: number[];
  normalChatDialogues: number[];
  menus: number[];
}
export interface LoveRestaurantMenuRow {
  id: number;
  name: string;
  /** 元 for one portion. */
  price: number;
  /** On the card, and on the table. */
  icon: string;
  icon_small: string;
}
/** A table for four: the player, whoever belongs to him, and his parents. What there is to eat stands in `restaurant_db`. */
export interface LoveRestaurantWithParentRow {
  id: number;
  /** More dishes nobody can eat. */
  maxAmount: number;
  /** Lines of `love_eat_with_parent_dialogue_db`. */
  startDialogueIds: number[];
  normalChatDialogues: number[];
}
/** `player` 1: the player, 2: whoever belongs to him, 3: his mother, 4: his father. */
export type LoveEatWithParentDialogueRow = TableLine;
/** Something that stands between two who belong together. */
export interface LoveQuarrelRow {
  id: number;
  /** The angry one, and how she and her name stand on her panel. */
  npcId: number;
  headIcon: string;
  nameIcon: string;
  /** One for each round, in this order. */
  questionIds: number[];
}
export interface LoveQuarrelBaseConfigRow {
  id: number;
  /** Seconds for the whole of it. */
  countDownDuration: number;
}
/** What she holds against him, and what he can say to it. */
export interface LoveQuarrelQuestionRow {
  id: number;
  questionDesc: string;
  optionIds: number[];
}
export interface LoveQuarrelOptionRow {
  id: number;
  /** On the button, in his mouth, and what she says to it. */
  optionTitle: string;
  optionSay: string;
  optionGirlSay: string;
  /** 1: he has understood, 2: he makes excuses, 3: it changes nothing. */
  type: 1 | 2 | 3;
}
/** What whoever is loved says while she helps at a house move. */
export interface LoveHouseMovingNpcDialogueRow {
  id: number;
  group: number;
  dialogue: string;
}

/** Somebody on the cards of 择恋; row 0 is the player. */
export interface ChooseLoveAppNpcRow {
  id: number;
  name: string;
  cardIcon: string;
  headIcon: string;
  tagIcon: string;
  tag: string;
  /** What she says of herself. */
  introduce: string;
  /** What is promised for a whole life. */
  loveDeclaration: string;
}
/** What has to be there before a wedding. */
export interface LoveMarryListRow {
  id: number;
  npcId: number;
  desc: string;
  /** Ticked off while it holds. */
  condition: string;
}
/** A thought in white on black. */
export interface LoveOptionEffectRow {
  id: number;
  optionTitle: string;
}
/** Two pages of somebody's diary. */
export interface DiaryRow {
  id: number;
  leftDay: string;
  leftContent: string;
  rightDay: string;
  rightContent: string;
}

/** What somebody shows to his friends. */
export interface LoveFriendCycleShowRow {
  id: number;
  content: string;
  picture: string;
  /** So many like it. */
  likeAmountRange: [least: number, most: number];
  /** What the player may write under it, and what is answered. */
  comment: [says: string, reply: string][];
}
/** A post as it stands in the record. Times in seconds of the game's clock. */
export interface CycleInfo {
  cycleId: number;
  time: number;
  bNew: boolean;
  likeAmount: number;
  bLiked: boolean;
  /** −1: nothing was written. */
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
