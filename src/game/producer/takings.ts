import { cfg } from '@/cfg';
import { PERSON_TYPE, ProducerGameFlow } from './flow';
import type { ProducerInfo } from './run';

/** Profit of an ordinary game, as a share of the money in it. */
const MARGIN = 0.0187;
/** Change of this share for each point above or below the expected score. */
const BY_POINT = 0.0011;
/** Points that are expected on top when a game costs twice as much. */
const EXPECTED = 16.5;
const MILLION = 1_000_000;
/** Share of the money beyond the budget that comes back. */
const BEYOND_BUDGET = 0.96;
/** Factor of the team's points: eight ordinary people with fitting skills make 100. */
const TEAM = 3.5;
/** Factor of the team's points after the hiring, because then half of the points come from the plan. */
const TEAM_LATER = 0.5;

/** Points of an ordinary stage, with those of its events. */
const ORDINARY = 120;
const SCORE_EXPONENT = 0.6;

interface Scores {
  score1: number;
  score2: number;
  score3: number;
}

/** Returns the sum of quality, efficiency and the hidden score, weighted by the taste of the game's players. */
function tasted({ typeId }: ProducerInfo, { score1, score2, score3 }: Scores): number {
  const [quality, efficiency, hidden] = cfg.get_producer_game_type_db(typeId)?.taste ?? [1, 1, 1];
  return score1 * quality + score2 * efficiency + score3 * hidden;
}

/** Returns the points of the team. Each craft counts by its square root, so a second painter helps less than the first programmer. */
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

/** Returns the score of the present stage; 100 is ordinary. The higher it is, the slower it grows. */
export function totalScoreOf(info: ProducerInfo): number {
  const sum = tasted(info, info) + teamScore(info) * (info.flow > ProducerGameFlow.hireEvent ? TEAM_LATER : 1);
  return 100 * (Math.max(0, sum) / ORDINARY) ** SCORE_EXPONENT;
}

/** Returns the money that went into the game itself. The costs of events aren't part of it. */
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

/** Returns the sum that the game will have brought by its last evening, if its score stays as it is. */
export function expectedTakings(info: ProducerInfo): number {
  const money = moneyInGame(info);
  const within = Math.min(money, info.budget);
  if (within <= 0) return 0;
  const expected = 100 + EXPECTED * Math.log2(within / MILLION);
  const share = 1 + MARGIN + BY_POINT * (totalScoreOf(info) - expected);
  return (within * share + (money - within) * BEYOND_BUDGET) * (1 + info.onlineProfitOffest / 100);
}
