import { playerDyes, playerStyles } from '#art/people/hairdresser';
import { checks } from '#content/checks';

const pieces = new Set(playerStyles.flatMap((style) => Object.keys(playerDyes).map((dye) => `${style}-${dye}`)));

export default checks({
  hair_dye_db: {
    id: 'item_template_db',
    'recipe[]': 'item_template_db',
    // The mixer finds a dye by its things: two alike could not be told apart.
    rule: (row, content) =>
      content.rows('hair_dye_db').some(({ id, recipe }) => id !== row.id && String([...recipe].sort()) === String([...row.recipe].sort())) &&
      'is mixed like another dye',
  },
  hair_dye_material_db: { id: 'item_template_db' },
  hair_slot_db: {
    hairId: 'hair_style_db',
    hairDyeId: 'hair_dye_db',
    rule: ({ attName }) => !pieces.has(attName) && `wants the hair ${attName}: draw it in art/people/hairdresser.ts`,
  },
});
