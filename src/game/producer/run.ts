import { cfg } from '@/cfg';
import { inShape, isPlain, listOf } from '@/zvframework/tools/shape';
import { ProducerGameFlow } from './flow';

export interface ProducerPerson {
  id: number;
  uid: number;
  score1: number;
  score2: number;
  score3: number;
}
/** An event, and the player's answer to it. */
export type ProducerHappening = [eventId: number, choice?: number];

/** A project, from its first choice to its last evening. */
export interface ProducerInfo {
  flow: number;
  personUid: number;
  /** Quality, efficiency and the hidden score of the present stage. */
  score1: number;
  score2: number;
  score3: number;
  budget: number;
  input: number;
  profit: number;
  persons: ProducerPerson[];
  typeId: number;
  themeId: number;
  talents: number[];
  hirePersons: ProducerPerson[];
  hireEvents: ProducerHappening[];
  devEvents: ProducerHappening[];
  testEvents: ProducerHappening[];
  onlineEvents: ProducerHappening[];
  /** Scores of hiring, development and test; 100 is ordinary. */
  totalScore1: number;
  totalScore2: number;
  totalScore3: number;
  devPutId: number;
  devTimeId: number;
  testPlanIds: number[];
  onlinePlanIds: number[];
  onlineProfitChanges: number[];
  /** Percent that are added to the online income. */
  onlineProfitOffest: number;
  /** Online sales: seconds so far, their income in 元, the part of it that the graph doesn't show yet, and the second of its last point. */
  onlineSeconds: number;
  onlineIncome: number;
  onlineUnshown: number;
  onlineShownAt: number;
  /** Whether the last evening is over and the player still has to be paid. */
  bOver: boolean;
}

export const newRun = (budget: number): ProducerInfo => {
  const person: ProducerPerson = { id: 0, uid: 0, score1: 0, score2: 0, score3: 0 };
  const happening: ProducerHappening = [0];
  return {
    flow: ProducerGameFlow.type,
    personUid: 0,
    score1: 0,
    score2: 0,
    score3: 0,
    budget,
    input: 0,
    profit: 0,
    persons: listOf(person),
    typeId: 0,
    themeId: 0,
    talents: listOf(0),
    hirePersons: listOf(person),
    hireEvents: listOf(happening),
    devEvents: listOf(happening),
    testEvents: listOf(happening),
    onlineEvents: listOf(happening),
    totalScore1: 0,
    totalScore2: 0,
    totalScore3: 0,
    devPutId: 0,
    devTimeId: 0,
    testPlanIds: listOf(0),
    onlinePlanIds: listOf(0),
    onlineProfitChanges: listOf(0),
    onlineProfitOffest: 0,
    onlineSeconds: 0,
    onlineIncome: 0,
    onlineUnshown: 0,
    onlineShownAt: 0,
    bOver: false,
  };
};

/** Returns a saved project, or null if it can't be continued. */
export function readRun(saved: unknown): ProducerInfo | null {
  if (!isPlain(saved)) return null;
  const info = inShape(saved, newRun(0)) as ProducerInfo;
  const themed = info.flow <= ProducerGameFlow.theme || cfg.get_producer_game_theme_db(info.themeId);
  const typed = info.flow <= ProducerGameFlow.type || cfg.get_producer_game_type_db(info.typeId);
  if (!(info.flow in ProducerGameFlow) || !typed || !themed) return null;
  const known = ({ id }: ProducerPerson) => cfg.get_producer_person_db(id) !== undefined;
  info.persons = info.persons.filter(known);
  info.hirePersons = info.hirePersons.filter(known);
  for (const events of ['hireEvents', 'devEvents', 'testEvents', 'onlineEvents'] as const)
    info[events] = info[events].filter(([id]) => cfg.get_producer_event_db(id) !== undefined);
  return info;
}
