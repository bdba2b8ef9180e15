import { ProducerEventType, type STAGE } from '@/game/producer/flow';
import type { ProducerEffect, ProducerEventRow } from '@/game/producer/rows';

type Answer = readonly [button: string, says: string, ...param: ProducerEffect[]];
/** Conditions under which an event can come. `said`: the colleague who comments on it, and the words. */
type More = Partial<Pick<ProducerEventRow, 'gameType' | 'gameTheme' | 'talentId' | 'group' | 'limits' | 'weight' | 'bSureHappen' | 'bBurns'>> & {
  said?: readonly [speaker: NonNullable<ProducerEventRow['speaker']>, says: string];
  /** Comes only after this answer to an earlier event: its number in the same list, or the whole id of one in another. */
  after?: readonly [event: number, choice: number];
};

/** Returns functions that build the events of a stage. Their numbers within the block never change, because saves remember them. */
export function eventsOf(stateId: 0 | STAGE, block: number) {
  const first = 724_000_000 + 1000 * block;
  const row = (
    n: number,
    type: ProducerEventType,
    desc: string,
    param: readonly ProducerEffect[],
    { said, after, limits = '', ...more }: More,
  ): ProducerEventRow => {
    // The speaker must be in the team, and an event by chance doesn't come again in the next projects.
    const there = said?.[0] ? `CREW(${said[0]})>0` : '';
    const fresh = after || type === ProducerEventType.abort ? '' : `NEWS(${first + n})>0`;
    return {
      id: first + n,
      type,
      desc,
      group: 0,
      gameType: 0,
      gameTheme: 0,
      talentId: 0,
      requireEvent: after ? [after[0] < 1000 ? first + after[0] : after[0], after[1]] : [],
      stateId,
      limits: [limits, there, fresh].filter(Boolean).join('&&'),
      weight: 100,
      bSureHappen: false,
      param,
      ...(said && { speaker: said[0], says: said[1] }),
      ...more,
    };
  };
  return {
    happens: (n: number, desc: string, param: readonly ProducerEffect[], more: More = {}) => row(n, ProducerEventType.simple, desc, param, more),
    asks: (n: number, desc: string, answers: readonly Answer[], more: More = {}): ProducerEventRow => ({
      ...row(n, ProducerEventType.select, desc, [], more),
      ...Object.fromEntries(
        answers.flatMap(([button, says, ...param], i) => [
          [`selectName${i + 1}`, button],
          [`selectDesc${i + 1}`, says],
          [`selectParam${i + 1}`, param],
        ]),
      ),
    }),
    /** Ends the project. Used only after an answer that asked for it. */
    ends: (n: number, desc: string, more: More) => row(n, ProducerEventType.abort, desc, [], more),
  };
}
