import type { PersonType, ProducerEventType, STAGE } from './flow';

type Three = readonly [quality: number, efficiency: number, hidden: number];
type Range = readonly [least: number, most: number];

/**
 * What something changes: 1, 2, 3 add to quality, efficiency and the hidden score; 4 to what was put in and 5 to what came in, by
 * percent (1) or by an amount (2); 6 brings or takes people of one row, 7 of one craft; 8 changes the online income, in percent.
 */
export type ProducerEffect = readonly [code: 1 | 2 | 3 | 8, amount: number] | readonly [code: 4 | 5 | 6 | 7, which: number, amount: number];

export interface ProducerBaseConfigRow {
  id: number;
  /** Hour of the day after which nobody is examined. */
  openEndTime: number;
  testNeedSkill: number;
  /** The budget grows by the profit of earlier projects, divided by this. */
  profitToBudget: number;
  /** Percent of what hiring, development and test weigh in the launch. */
  pointScoreWeights: Three;
  /** Projects with a loss that cost the job. */
  fireFailCount: number;
  /** The producer's share of what a project earns. */
  personalIncomeRatio: number;
  /** Seconds between two events. */
  eventTrigTime: Range;
  /** Seconds of an event stage, and by which share each point of efficiency shortens it. */
  speedEffect: readonly [seconds: number, share: number];
  recruitMaxNum: number;
  /** What 江总 says when nobody has asked. */
  visions: readonly string[];
}
export interface ProducerLvRow {
  id: number;
  title: string;
  /** Money for a project, and what one may lose. */
  baseFunds: number;
  /** Skill points without which nobody gets so far. */
  needSkill: number;
}
export interface ProducerPersonRow {
  id: number;
  name: string;
  type: PersonType;
  price: number;
  /** Percent. */
  typeWeight: number;
  scoreRange1: Range;
  scoreRange2: Range;
  scoreRange3: Range;
  /** One line about him on his application. */
  desc: string;
  /** What he says while he works. */
  words: readonly string[];
  /** Has his bed where others have their feet. */
  bBelowDesk?: boolean;
  /** Figures: two people of one kind look different. */
  looks: readonly string[];
}
type Numbered<Field extends string, T> = { [K in `${Field}${1 | 2 | 3 | 4}`]?: T };
export interface ProducerEventRow
  extends Numbered<'selectName', string>,
    Numbered<'selectParam', readonly ProducerEffect[]>,
    Numbered<'selectDesc', string> {
  id: number;
  type: ProducerEventType;
  desc: string;
  /** One of a group shuts out all others of it; 0 for none. */
  group: number;
  /** 0 for any. */
  gameType: number;
  gameTheme: number;
  talentId: number;
  /** Comes only after this answer to that event. */
  requireEvent: readonly [eventId: number, choice: number] | readonly [];
  /** 0 for any stage. */
  stateId: 0 | STAGE;
  limits: string;
  weight: number;
  bSureHappen: boolean;
  param: readonly ProducerEffect[];
  /** The speaker: one of a craft, 0 the boss. */
  speaker?: 0 | PersonType;
  says?: string;
  /** Flames come out of the servers. */
  bBurns?: boolean;
}
interface PlanRow {
  id: number;
  desc: string;
  /** 元 */
  put: number;
  param: readonly ProducerEffect[];
  /** Percent. */
  weight: number;
}
export type ProducerDevPutRow = PlanRow;
export type ProducerDevTimeRow = PlanRow;
export interface ProducerGameTestRow extends PlanRow {
  /** 1 music, 2 gameplay, 3 function, 4 art. */
  type: 1 | 2 | 3 | 4;
  typeName: string;
}
export interface ProducerMarketRow extends PlanRow {
  /** 1 activity, 2 advertising, 3 operations company. */
  type: 1 | 2 | 3;
  typeName: string;
}
export interface ProducerGameTypeRow {
  id: number;
  name: string;
  icon: string;
  bClose: boolean;
  /** What its players look for, said by one of them. */
  desc: string;
  /** How much quality, efficiency and the hidden score count with them. */
  taste: Three;
}
export interface ProducerGameThemeRow {
  id: number;
  name: string;
  icon: string;
  /** The type of game it belongs to. */
  type: number;
  /** The figure that runs through the game. */
  hero: string;
  desc: string;
}
export interface ProducerTalentRow {
  id: number;
  name: string;
  desc: string;
}
export interface ProducerSummaryRow {
  id: number;
  spr: string;
  content: string;
  /** Net result from which on it fits, in percent of what was put in; the last row that does counts. */
  from: number;
}
export interface ProducerQuestionRow {
  id: number;
  content: string;
  optionsInfo: readonly { select: string }[];
  /** From 1 on. */
  right: number;
}

declare module '@/cfg' {
  interface Tables {
    producer_base_config_db: ProducerBaseConfigRow;
    producer_lv_db: ProducerLvRow;
    producer_person_db: ProducerPersonRow;
    producer_event_db: ProducerEventRow;
    producer_dev_put_db: ProducerDevPutRow;
    producer_dev_time_db: ProducerDevTimeRow;
    producer_game_test_db: ProducerGameTestRow;
    producer_market_db: ProducerMarketRow;
    producer_game_type_db: ProducerGameTypeRow;
    producer_game_theme_db: ProducerGameThemeRow;
    producer_talent_db: ProducerTalentRow;
    producer_summary_db: ProducerSummaryRow;
    producer_question_db: ProducerQuestionRow;
  }
}
