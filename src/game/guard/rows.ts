/** A guard's job. */
export interface SecurityGuardJobRow {
  id: number;
  /** First and last hour in which a shift can begin. The last one counts in full. */
  receiveHours: [first: number, last: number];
  /** Game hours. */
  duration: number;
}

/** The pay of a patrol, and the names of its tasks on the screen over the town. */
export interface SgPatrolConfigRow {
  id: number;
  /** 元 for a whole patrol without cases. */
  baseTaskReward: number;
  /** 元 for each warning and ticket. */
  normalTaskReward: number;
  normalTaskDescShort: string;
  /** Most warnings and tickets that are paid. */
  normalTaskMost: number;
  /** 元 for a caught thief. */
  stealTaskReward: number;
  stealTaskDescShort: string;
  /** 元 that a driver offers, and the fine if 邢队 sees it. On average a bribe is worth less than a ticket. */
  bribe: number;
  bribeFine: number;
}

/** A driver who parks wherever there is room. */
export interface DrivenCarNpcRow {
  id: number;
  name: string;
  spineId: string;
  carPrefab: string;
  /** The driver's stops, in order. */
  pathPoints: [pathPoint: string][];
}

// ——— theft

export interface ThiefTriggerRow {
  id: number;
  pathPoint: string;
  /** 0: an ordinary disguise; otherwise a perfect one. */
  type: number;
  pretendId: number;
}
interface PretendRow {
  id: number;
  /** Figure and story of each bystander. */
  otherPeople: [spineId: string, storyId: number][];
  /** Figure of the thief. */
  spineId: string;
}
export interface ThiefNormalPretendRow extends PretendRow {
  storyId: number;
}
export interface ThiefPerfectPretendRow extends PretendRow {
  /** The thief's stories after all bystanders have been heard, and before. */
  finishStoryId: number;
  notFinishStoryId: number;
}

// ——— two drivers after a collision

export interface SecurityFightPreDialogueRow {
  id: number;
  templateId: number;
  /** Whether this is the first line of its template. */
  bFirst?: boolean;
  /** Seconds before the line. */
  delay: number;
  /** Which of the two drivers speaks. */
  playerPos: number;
  dialogue: string;
  nextId?: number;
}
interface DriverLineRow {
  id: number;
  /** The speaker's figure. */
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
  /** The score's range, both ends included. */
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
