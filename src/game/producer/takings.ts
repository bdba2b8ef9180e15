import { cfg } from '@/cfg';
import { PERSON_TYPE, ProducerGameFlow } from './flow';
import type { ProducerInfo } from './run';

/** What an ordinary game brings beyond its cost, as a share of the money in it. */
const MARGIN = 0.0187;
/** What each point more or less changes of that. */
const BY_POINT = 0.0011;
/** Twice the money, so many points more are expected of a game. */
const EXPECTED = 16.5;
const MILLION = 1_000_000;
/** What comes back of money that the investors never agreed to. */
const BEYOND_BUDGET = 0.96;
/** Eight ordinary people with fitting skills make 100 points. */
const TEAM = 3.5;
/** After the hiring, a stage's points come half from its plan, half from the team. */
const TEAM_LATER = 0.5;

/** Points of an ordinary stage, with what has happened in it. */
const ORDINARY = 120;
const SLOWLY = 0.6;

interface Scores {
  score1: number;
  score2: number;
  score3: number;
}

/** What the players of this kind of game make of quality, efficiency and the hidden score. */
function tasted({ typeId }: ProducerInfo, { score1, score2, score3 }: Scores): number {
  const [quality, efficiency, hidden] = cfg.get_producer_game_type_db(typeId)?.taste ?? [1, 1, 1];
  return score1 * quality + score2 * efficiency + score3 * hidden;
}

/** Three crafts make a game: the second painter helps less than the first programmer. */
const teamScore = (info: ProducerInfo): number =>
  Object.values(PERSON_TYPE).reduce((sum, type) => {
    const craft = info.persons.filter(({ id }) => cfg.get_producer_person_db(id)?.type === type);
    return (
      sum +
      Math.sqrt(
        Math.max(
          0,
          craft.reduce((all, person) => all + tasted(info, person), 0),
        ),
      )
    );
  }, 0) * TEAM;

/** How good the present stage is; 100 is ordinary. Good things get better slowly. */
export function totalScoreOf(info: ProducerInfo): number {
  const sum = tasted(info, info) + teamScore(info) * (info.flow > ProducerGameFlow.hireEvent ? TEAM_LATER : 1);
  return 100 * (Math.max(0, sum) / ORDINARY) ** SLOWLY;
}

/** The money that went into the game itself. What accidents cost stands in no game. */
function moneyInGame(info: ProducerInfo): number {
  const rows = [
    ...info.hirePersons.map(({ id }) => cfg.get_producer_person_db(id)?.price),
    cfg.get_producer_dev_put_db(info.devPutId)?.put,
    cfg.get_producer_dev_time_db(info.devTimeId)?.put,
    ...info.testPlanIds.map((id) => cfg.get_producer_game_test_db(id)?.put),
    ...info.onlinePlanIds.map((id) => cfg.get_producer_market_db(id)?.put),
  ];
  return rows.reduce<number>((sum, money) => sum + (money ?? 0), 0);
}

/** What the game will have brought by its last evening, as good as it is now. */
export function expectedTakings(info: ProducerInfo): number {
  const money = moneyInGame(info);
  const within = Math.min(money, info.budget);
  if (within <= 0) return 0;
  const expected = 100 + EXPECTED * Math.log2(within / MILLION);
  const share = 1 + MARGIN + BY_POINT * (totalScoreOf(info) - expected);
  return (within * share + (money - within) * BEYOND_BUDGET) * (1 + info.onlineProfitOffest / 100);
}
