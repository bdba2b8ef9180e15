import type { PersonType, ProducerEventType, STAGE } from './flow';

type Three = readonly [quality: number, efficiency: number, hidden: number];
type Range = readonly [least: number, most: number];

/**
 * An effect of an event or a plan. Codes 1, 2 and 3 add to quality, efficiency and the hidden score; 4 to the costs and 5 to the income, in percent
 * (1) or as an amount (2); 6 adds or removes people of one row, 7 of one craft; 8 changes the online income in percent.
 */
export type ProducerEffect = readonly [code: 1 | 2 | 3 | 8, amount: number] | readonly [code: 4 | 5 | 6 | 7, which: number, amount: number];

export interface ProducerBaseConfigRow {
  id: number;
  /** Hour of the day after which there is no exam. */
  openEndTime: number;
  testNeedSkill: number;
  /** The budget grows by the profit of earlier projects, divided by this. */
  profitToBudget: number;
  /** Weights of the scores of hiring, development and test in the launch, in percent. */
  pointScoreWeights: Three;
  /** Number of projects with a loss after which the player is fired. */
  fireFailCount: number;
  /** The producer's share of what a project earns. */
  personalIncomeRatio: number;
  /** Seconds between two events. */
  eventTrigTime: Range;
  /** Seconds of an event stage, and the part of them that each point of efficiency saves. */
  speedEffect: readonly [seconds: number, share: number];
  recruitMaxNum: number;
  /** Lines that 江总 says by himself. */
  visions: readonly string[];
}
export interface ProducerLvRow {
  id: number;
  title: string;
  /** 元 for a project. Losses beyond this sum cost the job. */
  baseFunds: number;
  /** Skill points that this level needs. */
  needSkill: number;
}
export interface ProducerPersonRow {
  id: number;
  name: string;
  type: PersonType;
  price: number;
  /** Percent of the drawn scores that count. */
  typeWeight: number;
  scoreRange1: Range;
  scoreRange2: Range;
  scoreRange3: Range;
  /** A line from their application. */
  desc: string;
  /** Lines that they say at work. */
  words: readonly string[];
  /** Whether the person sleeps below the desk. */
  bBelowDesk?: boolean;
  /** Figures, so that two people of the same row look different. */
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
  /** Only one event of a group happens in a project; 0 for no group. */
  group: number;
  /** Kind of game, theme and talent that the event needs; 0 for any. */
  gameType: number;
  gameTheme: number;
  talentId: number;
  /** The event comes only after this answer to another event; empty for none. */
  requireEvent: readonly [eventId: number, choice: number] | readonly [];
  /** The stage in which it happens; 0 for any. */
  stateId: 0 | STAGE;
  limits: string;
  weight: number;
  bSureHappen: boolean;
  param: readonly ProducerEffect[];
  /** The craft of the speaker, or 0 for the boss. */
  speaker?: 0 | PersonType;
  says?: string;
  /** Whether flames come out of the servers. */
  bBurns?: boolean;
}
interface PlanRow {
  id: number;
  desc: string;
  /** 元 */
  put: number;
  param: readonly ProducerEffect[];
  /** Percent of `param` that count. */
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
  /** A line of one of its players about what they look for. */
  desc: string;
  /** Weights of quality, efficiency and the hidden score for its players. */
  taste: Three;
}
export interface ProducerGameThemeRow {
  id: number;
  name: string;
  icon: string;
  /** The kind of game that the theme belongs to. */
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
  /** Profit, in percent of the costs, from which this summary fits. The last row that fits is shown. */
  from: number;
}
export interface ProducerQuestionRow {
  id: number;
  content: string;
  optionsInfo: readonly { select: string }[];
  /** Number of the right option, from 1. */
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
