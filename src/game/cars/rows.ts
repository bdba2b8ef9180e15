import type { DriveTestState, DriveTestTestState } from './licence';
import type { CarAddPropType, CarPartType } from './parts/fitted';

/** What can be built into a car. */
export interface CarPartRow {
  /** The item. */
  id: number;
  partId: number;
  name: string;
  icon: string;
  /** What it does. */
  desc: string;
  /** What it is in a few words, for the bag. */
  bagDesc: string;
  level: 1 | 2 | 3;
  partType: CarPartType;
  /** Of two lights or two noises only the first is switched on. */
  effType?: number;
  /** Models on which it does something. */
  canUseCars: number[];
  addPropType?: CarAddPropType;
  /** Share of the speed or the pull that it adds. */
  addPropValue?: number;
  /** One of these comes along with a call. */
  propBuffIds?: number[];
  /** What can become of it when it is melted down with another: part and weight. */
  connectPart: [partId: number, weight: number][];
}

/** One of 严教练's greetings for a pupil, with what he offers then. One of those that fit is drawn. */
export interface DrivingCoachDialogueRow {
  id: number;
  state: DriveTestState;
  testState: DriveTestTestState;
  /** How often the pupil has failed in the present subject: exactly so often, or at least; with `LESS` at most `testFailedCountExt` times. */
  testFailedCount: number;
  symbol: 'EQUAL' | 'GREATOREQUAL';
  symbolExt?: 'LESS';
  testFailedCountExt?: number;
  /** Channels that send their players straight here count from `otherFailedCount`. */
  bCopUseOther?: boolean;
  otherFailedCount?: number;
  storyId: number;
  /** Rows of `fix_NPC_option_db`. */
  optionIds: number[];
}
/** Messages of 严教练 when a booked test may be taken. */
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
  /** What it is about, where one has to see it. */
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
  /** Letters of the right ones. */
  answer: string;
}
export interface Select4Row extends SelectRow {
  /** 1: one answer; 2: several. */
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
