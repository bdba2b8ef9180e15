/*
 * Gives each chapter of a fighter's life its own row, with an id that the fighter table computes
 * again.
 */
import { fighters } from '#content/goods/sandtable/fighters';
import { rows } from '@/cfg';

/**
 * The second fighter's chapters get 20, 21 and so on; with more than ten chapters, ids would run
 * into the next fighter's.
 */
export default rows(
  'sand_table_emotion_fighter_biography_db',
  'screens',
  fighters.flatMap(({ life }, i) =>
    life.map(([unlockLevel, title, content], chapter) => ({ id: 10 * (i + 1) + chapter, title, content, unlockLevel })),
  ),
);
