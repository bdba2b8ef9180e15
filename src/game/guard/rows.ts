/** One of the jobs that a guard can take. */
export interface SecurityGuardJobRow {
  id: number;
  /** First and last hour in which it can be taken. */
  receiveHours: [first: number, last: number];
  /** Game hours. */
  duration: number;
}

/** What a patrol pays, and how its tasks are called on the screen over the town. */
export interface SgPatrolConfigRow {
  id: number;
  /** For coming. */
  baseTaskReward: number;
  /** For each warning, punishment and ticket. */
  normalTaskReward: number;
  normalTaskDescShort: string;
  /** So many of them are paid. */
  normalTaskMost: number;
  /** Somebody steals. */
  stealTaskReward: number;
  stealTaskDescShort: string;
  /** What a driver offers for no ticket, and what it costs when 邢队 hears of it. Together they are worth less than a ticket. */
  bribe: number;
  bribeFine: number;
}

/** Somebody with a car, who stops wherever there is room. */
export interface DrivenCarNpcRow {
  id: number;
  name: string;
  spineId: string;
  carPrefab: string;
  /** Where he stops, one after the other. */
  pathPoints: [pathPoint: string][];
}

// ——— somebody steals

export interface ThiefTriggerRow {
  id: number;
  pathPoint: string;
  /** 0: an ordinary disguise; otherwise a perfect one. */
  type: number;
  pretendId: number;
}
interface PretendRow {
  id: number;
  /** Bystanders: what they look like, and what they tell. */
  otherPeople: [spineId: string, storyId: number][];
  /** What the thief looks like among them. */
  spineId: string;
}
export interface ThiefNormalPretendRow extends PretendRow {
  storyId: number;
}
export interface ThiefPerfectPretendRow extends PretendRow {
  /** Once everybody has been heard, and before. */
  finishStoryId: number;
  notFinishStoryId: number;
}

// ——— two drivers who have touched

export interface SecurityFightPreDialogueRow {
  id: number;
  templateId: number;
  /** The chain of its template begins here. */
  bFirst?: boolean;
  /** Seconds before it is said. */
  delay: number;
  /** Which of the two says it. */
  playerPos: number;
  dialogue: string;
  nextId?: number;
}
interface DriverLineRow {
  id: number;
  /** A figure. */
  roleId: string;
  /** The moment: a member of the enumeration of its table. */
  type: number;
  dialogue: string;
}
export interface SecurityConversionRow {
  id: number;
  roleId: string;
  type: number;
  storyId: number;
}

// ——— the examination

export interface NerveTestQuestionRow {
  id: number;
  content: string;
  /** Points for yes and for no. */
  score1: number;
  score2: number;
}
export interface NerveTestScoreRow {
  id: number;
  /** Both ends belong to it. */
  minScore: number;
  maxScore: number;
  content: string;
}

declare module '@/cfg' {
  interface Tables {
    security_guard_job_db: SecurityGuardJobRow;
    SG_patrol_config: SgPatrolConfigRow;
    driven_car_npc_db: DrivenCarNpcRow;
    thief_trigger_db: ThiefTriggerRow;
    thief_normal_pretend_db: ThiefNormalPretendRow;
    thief_perfect_pretend_db: ThiefPerfectPretendRow;
    security_fight_pre_dialogue_db: SecurityFightPreDialogueRow;
    security_fighting_dialogue_db: DriverLineRow;
    security_quarrel_dialogue_db: DriverLineRow;
    security_conversion_db: SecurityConversionRow;
    nerve_test_question_db: NerveTestQuestionRow;
    nerve_test_score_db: NerveTestScoreRow;
  }
}
