/*
 * Checks the park tables for rows that would not work in play: decorations without a picture on
 * the map, remarks over 16 characters, and a money tree with no words or with numbers below 1.
 */
import { checks } from '#content/checks';

export default checks({
  park_decoration_item_db: {
    wants: ['id'],
    // `?.` lets a decoration without any item row fail with the same message as one without
    // `mapIcon`.
    rule: ({ id, says }, content) =>
      (!content.row('item_template_db', id)?.mapIcon && 'has no mapIcon: nobody would see it in the park') ||
      (says.length > 16 && `a bubble has room for 16 signs: ${says}`),
  },
  park_garbage_db: { rule: ({ says }) => says.length > 16 && `a bubble has room for 16 signs: ${says}` },
  money_tree_base_config_db: {
    rule: ({ words, shakeDropCd, shakeCount }) =>
      (words.some((word) => word.length > 16) && 'a bubble has room for 16 signs') ||
      (words.length === 0 && 'the player has nothing to say') ||
      ((shakeDropCd < 1 || shakeCount < 1) && 'nobody could ever shake it, or always'),
  },
});
