import { cfg, madeOf } from '@/cfg';
import { game } from '@/zvframework/game';
import { random, randomFloat, randomGotArrayDatas, randomOne } from '@/zvframework/tools/random';
import { ProducerEventType, STAGE, stages } from './flow';
import type { Choice, HirePlan } from './mgrProducer';
import type { ProducerEffect } from './rows';
import type { ProducerInfo } from './run';

/** A simulated producer, whose projects show whether the numbers are balanced. */
export interface Producer {
  hire(): HirePlan;
  /** Chooses one of these rows. `share`: the part of the budget that it may cost. */
  plan<Row extends { put: number }>(rows: readonly Row[], share: number): Row;
  choose(eventId: number, choices: readonly Choice[]): Choice;
}

const taste = () => cfg.get_producer_game_type_db(game.mgrProducer.getInfo()!.typeId)!.taste;
/** Returns the value of an answer: points for the game, less its cost in percent of the budget. */
function worth(effects: readonly ProducerEffect[] = []): number {
  const info = game.mgrProducer.getInfo()!;
  const likes = taste();
  return effects.reduce((sum, [code, a, b = 0]) => {
    if (code <= 3) return sum + a * likes[code - 1]! * 0.11;
    if (code === 4) return sum - (a === 1 ? (b * info.input) / info.budget : (100 * b) / info.budget);
    if (code === 5) return sum + (a === 1 ? b : (100 * b) / info.budget);
    return sum + (code === 8 ? a : b * 0.3);
  }, 0);
}
/** Answers that lead to the end of the project, each with the id of its event. A thoughtful producer avoids them. */
const endings = madeOf(
  'producer_event_db',
  (rows) => new Set(rows.filter(({ type }) => type === ProducerEventType.abort).map(({ requireEvent: [before, answer] }) => `${before} ${answer}`)),
);
const isMad = (eventId: number, choice: Choice): boolean => endings().has(`${eventId} ${choice}`);
const dearest = <Row extends { put: number }>(rows: readonly Row[], money: number): Row =>
  rows.reduce((best, row) => (row.put <= money && row.put > best.put ? row : best), rows[0]!);

/** Chance that a thoughtful producer finds the best answer. */
const BEST_ANSWER_CHANCE = 0.7;
const thoughtful: Producer = {
  hire() {
    const { budget } = game.mgrProducer.getInfo()!;
    const people = Object.values(cfg.get_producer_person_db_map());
    const each = (budget * 0.3) / 8;
    // Most people from the craft that this kind of game needs most, but some of each.
    const likes = taste();
    const crafts = [2, 1, 3].map((type, i) => ({ type, like: likes[i]! })).sort((a, b) => b.like - a.like);
    return crafts.map(({ type }, i) => [
      dearest(
        people.filter((person) => person.type === type).map((person) => ({ ...person, put: person.price })),
        each,
      ).id,
      [3, 3, 2][i]!,
    ]);
  },
  plan: (rows, share) => dearest(rows, share * game.mgrProducer.getInfo()!.budget),
  choose(eventId, offered) {
    const row = cfg.get_producer_event_db(eventId)!;
    const sane = offered.filter((choice) => !isMad(eventId, choice));
    const best = [...sane].sort((a, b) => worth(row[`selectParam${b}`]) - worth(row[`selectParam${a}`]))[0]!;
    return random() < BEST_ANSWER_CHANCE ? best : randomOne(sane)!;
  },
};
const careless: Producer = {
  hire: () => {
    const people = Object.values(cfg.get_producer_person_db_map());
    return Array.from({ length: random(3, 8) }, () => [randomOne(people)!.id, 1]);
  },
  // Stays within the budget, because a real player sees the number turn red.
  plan: (rows) => {
    const { budget, input } = game.mgrProducer.getInfo()!;
    return randomOne(rows.filter(({ put }) => put <= (budget - input) / 2)) ?? rows[0]!;
  },
  choose: (_, offered) => randomOne(offered)!,
};
/** Always takes the first of everything, or the last. */
const stubborn = (last: boolean): Producer => ({
  hire: () => [[last ? 3 : 1, 8]],
  plan: (rows) => rows.at(last ? -1 : 0)!,
  choose: (_, offered) => offered.at(last ? -1 : 0)!,
});
export const producers = { thoughtful, careless, miser: stubborn(false), spender: stubborn(true) };

export interface PlayedRun {
  info: ProducerInfo;
  seconds: number;
  /** Id of the event that ended the project early, or 0. */
  abortedBy: number;
  /** Score of the game at its end; 100 is ordinary. */
  score: number;
}
/** Plays a whole project, from the first choice to the last evening. */
export function playRun(producer: Producer, typeId?: number): PlayedRun {
  const { mgrProducer } = game;
  mgrProducer.doBeginWork();
  const info = mgrProducer.getInfo()!;
  const open = Object.values(cfg.get_producer_game_type_db_map()).filter(({ bClose }) => !bClose);
  mgrProducer.doChooseType(typeId ?? randomOne(open)!.id);
  mgrProducer.doChooseTheme(randomOne(Object.values(cfg.get_producer_game_theme_db_map()).filter(({ type }) => type === info.typeId))!.id);
  mgrProducer.doChooseTalents(
    randomGotArrayDatas(
      Object.values(cfg.get_producer_talent_db_map()).map(({ id }) => id),
      3,
    ),
  );
  const kinds = <Row extends { type: number; put: number; id: number }>(map: Record<string, Row>, share: number): number[] => {
    const rows = Object.values(map);
    return [...new Set(rows.map(({ type }) => type))].map((type) => {
      const ofType = rows.filter((row) => row.type === type);
      return producer.plan(ofType, share).id;
    });
  };
  let seconds = 0;
  for (const stage of [STAGE.hire, STAGE.dev, STAGE.test, STAGE.online] as const) {
    if (stage === STAGE.hire) mgrProducer.doHireInitial(producer.hire());
    if (stage === STAGE.dev)
      mgrProducer.doDevPlan(
        producer.plan(Object.values(cfg.get_producer_dev_put_db_map()), 0.3).id,
        producer.plan(Object.values(cfg.get_producer_dev_time_db_map()), 0.12).id,
      );
    if (stage === STAGE.test) mgrProducer.doTestPlan(kinds(cfg.get_producer_game_test_db_map(), 0.03));
    if (stage === STAGE.online) mgrProducer.doOnlinePlan(kinds(cfg.get_producer_market_db_map(), 0.06));
    const abortedBy = passStage(producer, stage, (dt) => {
      seconds += dt;
    });
    if (abortedBy) return { info, seconds, abortedBy, score: mgrProducer.getCurTotalScore() };
    mgrProducer.doStageEnd(stage);
  }
  return { info, seconds, abortedBy: 0, score: mgrProducer.getCurTotalScore() };
}

function passStage(producer: Producer, stage: STAGE, passed: (seconds: number) => void): number {
  const { mgrProducer } = game;
  const { name } = stages[stage];
  let next = 1;
  for (let second = 1; second <= mgrProducer.getStageSeconds(); second++) {
    passed(1);
    if (stage === STAGE.online) mgrProducer.doOnlineProfitPerSecond();
    if (second < next) continue;
    const eventId = mgrProducer.getRandomEvent();
    if (!eventId) continue;
    next = second + randomFloat(...mgrProducer.config.eventTrigTime);
    mgrProducer[`do${name}EventHappen`](eventId);
    const { type } = cfg.get_producer_event_db(eventId)!;
    if (type === ProducerEventType.abort) return eventId;
    if (type === ProducerEventType.select)
      mgrProducer[`do${name}EventChoose`](mgrProducer.getEvents(stage).length - 1, producer.choose(eventId, mgrProducer.getEventSelects(eventId)));
  }
  return 0;
}
