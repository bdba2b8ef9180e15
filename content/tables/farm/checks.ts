/*
 * Declares what the farm tables must satisfy: which items they give out or need, which column
 * points to another table, and how long texts may be. A rule yields a message for a bad row and
 * false for a good one.
 */
import { checks } from '#content/checks';
import { ItemConst as Item } from '@/zvframework/ItemConst';

/** Length of a line with a long name in place of `%n`. */
const spoken = (line: string): number => line.replaceAll('%n', '四个字的').length;

/**
 * `%n` counts as four signs, so a saying of 24 signs with one `%n` comes to 26 and just fits.
 */
export default checks({
  inCode: { wants: [Item.ITEM_ID_DISCOUNT_COUPON] },
  farm_saying_db: { rule: ({ says }) => spoken(says) > 26 && `does not fit over the counter: ${says}` },
  farm_npc_db: {
    // The first broken rule hides the second, so a customer with too few reasons isn't told about
    // long lines yet.
    rule: ({ reasons, thanks, name }) =>
      (reasons.length < 5 && `${name} repeats himself`) ||
      ([...reasons, thanks].some((line) => spoken(line) > 34) && `${name} says more than fits on a note`),
  },
  farm_news_db: {
    // Comparing titles keeps a row from clashing with itself when the usual story of its season is
    // looked up.
    rule: ({ title, seasonId, bDefault }, content) =>
      (title.length > 20 && `a headline has two lines of ten signs: ${title}`) ||
      (bDefault &&
        content.rows('farm_news_db').some((row) => row.bDefault && row.seasonId === seasonId && row.title !== title) &&
        'a season has one usual story'),
  },
  farm_news_comment_db: {
    newsId: 'farm_news_db',
    // Exactly 40 signs still pass.
    rule: ({ comment }) => comment.length > 40 && `a comment is longer than 40 signs: ${comment}`,
  },
  farm_base_config_db: { wants: ['extractGeneItemId'] },
  farm_gene_db: { gives: ['id'], wants: ['seedItemId'] },
  farm_hybridization_db: { gives: ['ItemId'], wants: ['addItemA', 'addItemB'] },
  farm_level_db: { gives: ['rewards[].0'] },
  farm_order_db: { wants: ['orderItemIds[]'] },
  farm_ripe_item_db: { wants: ['id'] },
  farm_seed_db: { gives: ['id', 'ripeItemId', 'specialItemWeight[].0'], wants: ['id'] },
  seed_synthesis_db: { wants: ['combination[].0'] },
});
