/** A course: lessons one after the other, a test, and what one takes home. */
export interface LearnRow {
  id: number;
  name: string;
  icon: string;
  /** Pictures on the plate and on the board of the classroom. */
  titleSp: string;
  pptSp: string;
  /** A row of `spine_db`. */
  teacherSpine: string;
  /** The course is listed as long as this holds. */
  condition: string;
  /** Monday 1 … Sunday 7; none: every day. */
  openDays: readonly number[];
  /** In hours. */
  lessonUseTime: number;
  testUseTime: number;
  /** In 元. */
  testCost: number;
  testQuestionNum: number;
  /** What is asked for before one may enrol: 0 nothing, 1 so many skill points. */
  testConditionType: 0 | 1;
  testConditionParam: number;
  /** Skill points that it brings. */
  skill: number;
  /** The keepsake; 0: none. */
  rewardId: number;
  rewardCount: number;
}
/** A lesson. Those of a course follow one another by their ids. */
export interface LearnLessonRow {
  id: number;
  /** Its course. */
  lessonId: number;
  name: string;
  /** What is left on the board in the end. */
  keeps: string;
  /** In 元. */
  costCount: number;
}
interface Selects {
  id: number;
  content: string;
  select1: string;
  select2: string;
  select3: string;
  select4: string;
  /** 1–4. */
  answerId: 1 | 2 | 3 | 4;
}
export interface LearnQuestionRow extends Selects {
  /** Its lesson. */
  classId: number;
  explain: string;
  /** The classmate who helps when the player asks the class. */
  hintName: string;
  hint: string;
}
export interface LearnTestQuestionRow extends Selects {
  /** Its course. */
  lessonId: number;
}
export interface LearnConfigRow {
  id: number;
  /** From this hour on nothing begins any more. */
  openEndTime: number;
  /** Bounds of the study effect, both included. */
  speedLowRange: readonly [number, number];
  speedMiddleRange: readonly [number, number];
  speedHighRange: readonly [number, number];
}
/** What the class writes all the time. */
export interface LearnBulletChatRow {
  id: number;
  name: string;
  msg: string;
}
/** What the player can write about a question. */
export interface LearnPlayerBulletChatRow {
  id: number;
  questionId: number;
  label: string;
  msg: string;
}
export const TEACHER = { idle: 1, right: 2, wrong: 3, question: 4, asleep: 5 } as const;
export interface LearnTeacherChatRow {
  id: number;
  type: (typeof TEACHER)[keyof typeof TEACHER];
  /** Of what she says to one question only. */
  questionId: number;
  msg: string;
}
/** The player's neighbour in class. */
export interface LearnDummyRow {
  id: number;
  name: string;
  /** As the town knows him. */
  figure: string;
  /** Seconds until his head meets the bell. */
  least: number;
  most: number;
  /** How often he is right all the same, in percent. */
  knows: number;
}

declare module '@/cfg' {
  interface Tables {
    learn_db: LearnRow;
    learn_lesson_db: LearnLessonRow;
    learn_question_db: LearnQuestionRow;
    learn_test_question_db: LearnTestQuestionRow;
    learn_config_db: LearnConfigRow;
    learn_bullet_chat_db: LearnBulletChatRow;
    learn_player_bullet_chat_db: LearnPlayerBulletChatRow;
    learn_teacher_chat_db: LearnTeacherChatRow;
    learn_dummy_db: LearnDummyRow;
  }
}
