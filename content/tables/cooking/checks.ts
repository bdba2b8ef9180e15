import { checks } from '#content/checks';

/** The cooking board has so many places. */
const PLACES = 4;

export default checks({
  i_cook_cookbook_db: {
    id: 'item_template_db',
    'materials[].0': 'item_template_db',
    rule: ({ materials }) => {
      if (materials.length === 0 || materials.length > PLACES) return `needs one to ${PLACES} materials`;
      return new Set(materials.map(([itemId]) => itemId)).size < materials.length && 'names a material twice: give it once, with a larger amount';
    },
  },
  food_change: { id: 'item_template_db', changeItemId: 'item_template_db' },
});
