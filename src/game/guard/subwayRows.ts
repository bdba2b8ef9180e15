/** How busy the hall is, from the shift on that is named: the more one has seen, the fuller it gets. */
export interface SubwayCheckBaseConfigRow {
  /** From 1 without gaps. */
  id: number;
  /** So many shifts the guard has behind him. */
  fromShift: number;
  /** What 安站长 calls after him. */
  says: string;
  /** 元 */
  deposit: number;
  /** Days between the doctor and the book. */
  waitDay: number;
  /** Game hours. */
  duration: number;
  /** Seconds between two passengers, and between two whom one notices. */
  generateNpcInterval: number;
  generateSpecialNpcInterval: number;
  /** So many things are dropped in a shift. */
  throwCount: number;
  /** 元 */
  fine: number;
  reward: number;
  /** For each passenger who was dealt with. */
  dealtReward: number;
}
/** Somebody who takes the underground. Chances are 0 to 1. */
export interface SubwayCheckNpcRow {
  /** Also the figure. */
  id: string;
  name: string;
  /** Sets off the door; and is a thief if he does. */
  warningRatio: number;
  badGuyRatio: number;
  withBagRatio: number;
  /** What the screen over the belt shows of his bag, and whether it must stay here. */
  bag: string;
  bBanned: boolean;
  normalWardRatio: number;
  normalWards: string[];
  throwRatio: number;
  moveAnim: string;
  idleAnim: string;
  storyId: number;
  /** Searched for the first time: his pockets, or his bag if he has one; and again. */
  normalStoryId: number;
  bagStoryId: number;
  impatientStoryId: number;
  /** The door has rung: for nothing, and for a reason. */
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
/** A passenger whom one notices. */
export interface SubwayCheckNpcSpecialTypeRow {
  /** A `SUBWAY_SPECIAL_NPC_TYPE`. */
  id: number;
  /** Without one he borrows the figure and the words of a passenger. */
  spineId?: string;
  tipDesc: string;
  storyId?: number;
  storyId1?: number;
  storyId2?: number;
}
/** What lies on the floor of the hall. */
export interface SubwayCheckPropRow {
  id: number;
  weight: number;
  icon: string;
  /** Seconds until somebody complains. */
  duration: number;
  title: string;
  /** 1: rubbish; 2: goes under the rays first. */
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
