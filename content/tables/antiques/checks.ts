/*
 * Checks that the antiques tables refer to existing rows, that spoken lines fit into a bubble, and
 * that the price ranges join without a gap.
 */
import { checks } from '#content/checks';

/** Characters that fit into two lines of a speech bubble. */
const BUBBLE = 26;
/** Marks on both sides of a thing together. */
const MARKS = 8;

export default checks({
  treasure_identification_item_level_db: {},
  antique_item_db: {
    id: 'treasure_identification_item_db',
    level: 'antique_item_level_db',
    // The tests run in order and the first that fails gives the message. Eight good marks and 26
    // characters still pass.
    rule: ({ poses, bossSay, goodNum }) =>
      (poses.length < MARKS && 'has too few places for its eight marks') ||
      (goodNum[1] > MARKS && 'has more good marks than marks') ||
      (bossSay.length > BUBBLE && 'is introduced with more than a bubble holds'),
  },
  antique_flaw_db: {
    rule: ({ askSay, bossSay, bossSay2, roleSay }) =>
      [...askSay, ...bossSay, ...bossSay2, ...roleSay].some((line) => line.length > BUBBLE) && 'is spoken of in more than a bubble holds',
  },
  antique_seal_db: {
    rule: ({ id, range }, { row }) => {
      // The first row has no predecessor and passes. The comparison is exact, so both rows must
      // write the same number, such as -0.33.
      const last = row('antique_seal_db', id - 1);
      return last && last.range[1] !== range[0] && 'does not begin where the last one ends';
    },
  },
  treasure_identification_item_db: { gives: ['itemId'], wants: ['itemId'] },
});
