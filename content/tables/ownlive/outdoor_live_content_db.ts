/*
 * Numbers the topics from 1 in list order and replaces each `state` with the `playState` from
 * `stateOf`.
 */
import { topics } from '#content/goods/ownlive/channel';
import { stateOf } from '#content/goods/ownlive/rows';
import { rows } from '@/cfg';

export default rows(
  'outdoor_live_content_db',
  'screens',
  topics.map(({ state, ...topic }, i) => ({ id: i + 1, ...topic, playState: stateOf(state) })),
);
