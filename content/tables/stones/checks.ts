/*
 * Checks that the tables of raw stones refer to rows that exist, and that marks, stock and spoken
 * words stay within their limits.
 */
import { checks } from '#content/checks';
import { GAMBLE_STONE_SELL_TYPE, GAMBLE_STONES_FLAW_TYPE } from '@/game/stones/rows';

/** Number of characters that fit into a bubble above a desk. */
const BUBBLE = 16;

/**
 * A string names the table in which an id must be found, and 'jadeIds[].0' means the first value
 * of each entry. A rule gives false when the row is right and otherwise the complaint.
 */
export default checks({
  gamble_raw_stone_db: {
    gives: ['itemId'],
    wants: ['itemId'],
    'defectIds[].0': 'gamble_stone_flaw_db',
    'jadeIds[].0': 'gamble_stone_flaw_db',
    'breedIds[].0': 'gamble_jade_type_db',
    'colourIds[].0': 'gamble_jade_effect_db',
    'blemishIds[].0': 'gamble_jade_effect_db',
    // Only the largest possible count matters: with counts of 1 and 4 and three places, 4 > 3
    // fails. An empty list gives -Infinity and passes this part.
    rule: ({ defectAmount, defectPoses, jadeIds }, { row }) =>
      (Math.max(...defectAmount.map(([count]) => count)) > defectPoses.length && 'can have more marks than it has places for them') ||
      (!jadeIds.some(([id]) => row('gamble_stone_flaw_db', id)?.type === GAMBLE_STONES_FLAW_TYPE.FEAK_POINT) && 'has no point for an empty stone'),
  },
  gamble_stone_config_db: {
    crackDefectId: 'gamble_stone_flaw_db',
    cottonEffectId: 'gamble_jade_effect_db',
    // With 6 stones on show, 12 kinds fail and 13 pass: without the 6 shown last, 7 remain to
    // choose from.
    rule: ({ stoneShopAmount }, { rows }) =>
      rows('gamble_raw_stone_db').filter(({ sellType }) => sellType === GAMBLE_STONE_SELL_TYPE.BOOTH).length <= 2 * stoneShopAmount &&
      'wants more stones than there are kinds: none comes twice running',
  },
  gamble_jade_picture_db: { gives: ['itemId'], wants: ['itemId'], typeId: 'gamble_jade_type_db', colourId: 'gamble_jade_effect_db' },
  gamble_stone_cut_word_db: { rule: ({ content }) => [...content].length > BUBBLE && 'says more than his bubble holds' },
});
