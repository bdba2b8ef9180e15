/*
 * Makes one row for each fighter and links it to its biography chapters by the same id formula as
 * the biography table, so both formulas must change together.
 */
import { fighters } from '#content/goods/sandtable/fighters';
import { rows } from '@/cfg';

export default rows(
  'sand_table_emotion_fighter_db',
  'common',
  fighters.map(({ id, name, figure, portrait, mood, life }, i) => ({
    ...{ id, name, emotionId: mood, spine: figure },
    image: `portrait/${portrait}/happy`,
    biographyIds: life.map((_, chapter) => 10 * (i + 1) + chapter),
  })),
);
