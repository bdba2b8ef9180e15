import { farmhands, tagOfHand } from '#content/goods/farmhands';
import { person } from '#content/tables/town/fix_NPC_feedback_db';
import { rows } from '@/cfg';

/** One can talk to them on the fields. */
export default rows(
  'fix_NPC_feedback_db',
  'common',
  farmhands.map(({ id, name }) => person(id, tagOfHand(id), name)),
);
