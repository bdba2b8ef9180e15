import type { DriveTestState, DriveTestTestState } from './licence';
import type { CarAddPropType, CarPartType } from './parts/fitted';

/** A part that can be built into a car. */
export interface CarPartRow {
  /** Id of the part, and of its item in the bag. */
  id: number;
  partId: number;
  name: string;
  icon: string;
  /** The effect, in words for the player. */
  desc: string;
  /** A short description for the bag. */
  bagDesc: string;
  level: 1 | 2 | 3;
  partType: CarPartType;
  /** Of two parts with the same number, such as two lights, only the first has an effect. */
  effType?: number;
  /** Models on which the part has an effect. */
  canUseCars: number[];
  addPropType?: CarAddPropType;
  /** Share that the part adds to the top speed or to the acceleration. */
  addPropValue?: number;
  /** Buffs: the player gets one of them when the car is called. */
  propBuffIds?: number[];
  /** Parts that can come out when this part is melted down with another, and their weights in the draw. */
  connectPart: [partId: number, weight: number][];
}

/** One of 严教练's greetings, with the options that he offers then. One of the rows that fit the player is drawn. */
export interface DrivingCoachDialogueRow {
  id: number;
  state: DriveTestState;
  testState: DriveTestTestState;
  /** How often the player has failed the current subject: exactly this number, or at least; with `LESS` at most `testFailedCountExt`. */
  testFailedCount: number;
  symbol: 'EQUAL' | 'GREATOREQUAL';
  symbolExt?: 'LESS';
  testFailedCountExt?: number;
  /** `otherFailedCount` replaces `testFailedCount` for players who come straight from an advertisement. */
  bCopUseOther?: boolean;
  otherFailedCount?: number;
  storyId: number;
  /** Rows of `fix_NPC_option_db`. */
  optionIds: number[];
}
/** Chats that 严教练 begins when a booked test can be taken. */
export interface DrivingTestConfigRow {
  id: number;
  test1TipChatId: number;
  test2TipChatId: number;
  test3TipChatId: number;
  test4TipChatId: number;
}

interface QuestionRow {
  id: number;
  content: string;
  /** A picture, if the question is about something to be seen. */
  picture?: string;
  /** The coach's words after a wrong answer. */
  why: string;
}
export interface JudgementRow extends QuestionRow {
  bRight: boolean;
}
export interface SelectRow extends QuestionRow {
  select1: string;
  select2: string;
  select3: string;
  select4: string;
  /** Letters of the right answers. */
  answer: string;
}
export interface Select4Row extends SelectRow {
  /** 1: one right answer; 2: several right answers. */
  type: 1 | 2;
}

declare module '@/cfg' {
  interface Tables {
    car_part_db: CarPartRow;
    driving_coach_dialogue_db: DrivingCoachDialogueRow;
    driving_test_config_db: DrivingTestConfigRow;
    driving_test_test1_judgement_db: JudgementRow;
    driving_test_test1_select_db: SelectRow;
    driving_test_test4_judgement_db: JudgementRow;
    driving_test_test4_select_db: Select4Row;
  }
}
