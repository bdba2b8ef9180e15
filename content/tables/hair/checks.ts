/*
 * Declares what the hair tables must agree on: which ids are given and wanted, which columns point
 * to other tables, and two rules for single rows. A rule returns false for a good row and a
 * message for a bad one.
 */
import { playerDyes, playerStyles } from '#art/people/hairdresser';
import { checks } from '#content/checks';
import { ItemConst as Item } from '@/zvframework/ItemConst';

/**
 * Each style combined with each dye, spelt `style-dye`. This must be the same spelling as attName
 * in hair_slot_db, because the slot rule compares the two as strings.
 */
const pieces = new Set(playerStyles.flatMap((style) => Object.keys(playerDyes).map((dye) => `${style}-${dye}`)));

/**
 * Recipes are sorted before they are compared, so order doesn't count: [3, 1] and [1, 3] both
 * become "1,3". Repeats do count, so [1, 1, 2] differs from [1, 2]. The sort works on a copy and
 * leaves the table's own recipe in order. An empty recipe is compared too, so just one dye can go
 * without ingredients.
 */
export default checks({
  inCode: {
    gives: [9014, 9015, 9016, 9017, Item.ITEM_ID_HAIR_MAP, Item.ITEM_ID_HAIR_DYE_FRAGMENT],
    wants: [9006, 9007, 9008, Item.ITEM_ID_HAIR_DYE_FRAGMENT],
  },
  hair_dye_db: {
    gives: ['id'],
    wants: ['id', 'recipe[]'],
    // The mixer finds a dye by its ingredients, so no two dyes may have the same ones.
    rule: (row, content) =>
      content.rows('hair_dye_db').some(({ id, recipe }) => id !== row.id && String([...recipe].sort()) === String([...row.recipe].sort())) &&
      'is mixed like another dye',
  },
  hair_dye_material_db: { wants: ['id'] },
  hair_slot_db: {
    hairId: 'hair_style_db',
    hairDyeId: 'hair_dye_db',
    // A new style or dye in the goods list adds slots at once, and each of them fails here until
    // the art has the matching piece.
    rule: ({ attName }) => !pieces.has(attName) && `wants the hair ${attName}: draw it in art/people/hairdresser.ts`,
  },
});
