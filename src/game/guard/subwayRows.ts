/** Settings of a shift in the underground. With the number of finished shifts the hall gets fuller. */
export interface SubwayCheckBaseConfigRow {
  /** From 1 without gaps. */
  id: number;
  /** Number of finished shifts from which this row holds. */
  fromShift: number;
  /** 安站长's words at the start. */
  says: string;
  /** 元 */
  deposit: number;
  /** Days between the medical examination and the health book. */
  waitDay: number;
  /** Game hours. */
  duration: number;
  /** Seconds between two ordinary passengers, and between two special ones. */
  generateNpcInterval: number;
  generateSpecialNpcInterval: number;
  /** Most things that are dropped in a shift. */
  throwCount: number;
  /** 元 */
  fine: number;
  reward: number;
  /** 元 for each passenger who was dealt with. */
  dealtReward: number;
}
/** A passenger of the underground. Chances are 0 to 1. */
export interface SubwayCheckNpcRow {
  /** The person, and the id of their figure. */
  id: string;
  name: string;
  /** Chance to set off the metal detector, and then the chance to be a thief. */
  warningRatio: number;
  badGuyRatio: number;
  withBagRatio: number;
  /** Picture of the bag's content, and whether it is forbidden. */
  bag: string;
  bBanned: boolean;
  normalWardRatio: number;
  normalWards: string[];
  throwRatio: number;
  moveAnim: string;
  idleAnim: string;
  storyId: number;
  /** Answers to a search: without a bag, with one, and to a second search. */
  normalStoryId: number;
  bagStoryId: number;
  impatientStoryId: number;
  /** Answers after an alarm: those of an innocent passenger, and of a thief. */
  warnNormalStoryId: number;
  warnAbnormalStoryId: number;
  badGuyWord: string;
  checkOverWords: string[];
  fineDesc: string;
  ignoreStoryId1: number;
  ignoreStoryId2: number;
  petManStoryId1: number;
  petManStoryId2: number;
  skaterStoryId1: number;
  skaterStoryId2: number;
}
/** A passenger with special behaviour. */
export interface SubwayCheckNpcSpecialTypeRow {
  /** A value of `SUBWAY_SPECIAL_NPC_TYPE`. */
  id: number;
  /** Own figure. Without one, those of an ordinary passenger are used. */
  spineId?: string;
  tipDesc: string;
  storyId?: number;
  storyId1?: number;
  storyId2?: number;
}
/** A thing dropped in the hall. */
export interface SubwayCheckPropRow {
  id: number;
  weight: number;
  icon: string;
  /** Seconds until it brings a complaint. */
  duration: number;
  title: string;
  /** 1: rubbish; 2: has to be scanned first. */
  type: 1 | 2;
  /** 元 */
  money: number;
  desc: string;
}

declare module '@/cfg' {
  interface Tables {
    subway_check_base_config_db: SubwayCheckBaseConfigRow;
    subway_check_npc_db: SubwayCheckNpcRow;
    subway_check_npc_special_type_db: SubwayCheckNpcSpecialTypeRow;
    subway_check_prop_db: SubwayCheckPropRow;
  }
}
