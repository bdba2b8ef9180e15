/*
 * Checks the number of materials in a recipe, and declares which item ids recipes and exchanges
 * provide and which they use.
 */
import { checks } from '#content/checks';

/** Most ingredients that the cooking game can show. */
const PLACES = 4;

export default checks({
  i_cook_cookbook_db: {
    gives: ['id'],
    wants: ['materials[].0'],
    // Two entries for the same item leave one id in the set, and 1 < 2 reports the repetition. An
    // empty list is caught earlier.
    rule: ({ materials }) => {
      if (materials.length === 0 || materials.length > PLACES) return `needs one to ${PLACES} materials`;
      return new Set(materials.map(([itemId]) => itemId)).size < materials.length && 'names a material twice: give it once, with a larger amount';
    },
  },
  food_change: { gives: ['changeItemId'], wants: ['id'] },
});
