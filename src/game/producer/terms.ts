import { cfg } from '@/cfg';
import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';

const persons = () => game.mgrProducer.getInfo()?.persons ?? [];

export const terms: Terms = {
  /** The player's level as a producer; 0 without a studio. */
  PRODUCERLV: () => game.mgrProducer.getLv(),
  /** Number of colleagues of a craft: 1 programmers, 2 painters, 3 designers. Without a number, all. */
  CREW: (type) => persons().filter(({ id }) => !type || cfg.get_producer_person_db(id)?.type === Number(type)).length,
  /** Number of colleagues of one row of `producer_person_db`. */
  COLLEAGUE: (id) => persons().filter((person) => person.id === Number(id)).length,
  /** 1 for an event that hasn't happened in the last projects. */
  NEWS: (eventId) => Number(!game.mgrProducer.isOldNews(Number(eventId))),
  /** Percent of the budget that is spent. */
  SPENT: () => {
    const info = game.mgrProducer.getInfo();
    return info && info.budget > 0 ? (100 * info.input) / info.budget : 0;
  },
  /** Score of the project at its present stage; 100 is ordinary. */
  GAMESCORE: () => (game.mgrProducer.getInfo() ? game.mgrProducer.getCurTotalScore() : 0),
};
