/** A course: lessons one after the other, a test, and a reward. */
export interface LearnRow {
  id: number;
  name: string;
  icon: string;
  /** Pictures on the plate and on the board of the classroom. */
  titleSp: string;
  pptSp: string;
  /** A row of `spine_db`. */
  teacherSpine: string;
  /** The course is listed while this condition holds. */
  condition: string;
  /** Weekdays from Monday 1 to Sunday 7; none: every day. */
  openDays: readonly number[];
  /** In game hours. */
  lessonUseTime: number;
  testUseTime: number;
  /** In 元. */
  testCost: number;
  testQuestionNum: number;
  /** `testConditionType` 1: the player needs `testConditionParam` skill points for the course; 0: nothing. */
  testConditionType: 0 | 1;
  testConditionParam: number;
  /** Skill points of the reward. */
  skill: number;
  /** Item of the reward; 0 for none. */
  rewardId: number;
  rewardCount: number;
}
/** A lesson. Those of a course follow one another by their ids. */
export interface LearnLessonRow {
  id: number;
  /** The lesson's course. */
  lessonId: number;
  name: string;
  /** Text that stays on the board at the end. */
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
  /** The right answer, 1 to 4. */
  answerId: 1 | 2 | 3 | 4;
}
export interface LearnQuestionRow extends Selects {
  /** The question's lesson. */
  classId: number;
  explain: string;
  /** The classmate who gives the hint when the player asks the class. */
  hintName: string;
  hint: string;
}
export interface LearnTestQuestionRow extends Selects {
  /** The question's course. */
  lessonId: number;
}
export interface LearnConfigRow {
  id: number;
  /** Hour from which on no lesson or test begins. */
  openEndTime: number;
  /** Percent of saved time that count as low, middle and high learning speed, both ends included. */
  speedLowRange: readonly [number, number];
  speedMiddleRange: readonly [number, number];
  speedHighRange: readonly [number, number];
}
/** A line that classmates write during a lesson. */
export interface LearnBulletChatRow {
  id: number;
  name: string;
  msg: string;
}
/** A comment that the player can write on a question. */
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
  /** The question with which the line comes; 0 for lines that fit any. */
  questionId: number;
  msg: string;
}
/** A classmate who sits beside the player. When they fall asleep, their head hits the bell, and the question is theirs. */
export interface LearnDummyRow {
  id: number;
  name: string;
  /** Figure of this person in the town. */
  figure: string;
  /** Seconds until their head hits the bell, from and to. */
  least: number;
  most: number;
  /** Percent of the questions that they answer right, although they have fallen asleep. */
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
