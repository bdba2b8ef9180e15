/*
 * Builds the three pages of instructions, ending in the button '出发'. The number of pages must
 * agree with `pages` in the dialog class.
 */
import { column, picture, say } from '@/kit/words';
import { workPages } from '@/world/work/workPages';

/**
 * Puts a picture above its sentence, in the same size for each page.
 */
const page = (shown: string, says: string) =>
  column([picture(`game/fork/${shown}`, { width: 560, height: 220 }), say(says, 'title')], { gap: 14, x: 0, y: 0 });

export default workPages(
  { title: '怎么认路', width: 760 },
  { width: 580, height: 264 },
  [
    page('page1', '雨烟家门口的花：一根茎，三滴雨。'),
    page('page2', '两丛花，三条路。有雨滴的，跟它走；没有，就走没花的那条。'),
    page('page3', '小鸟认得路，可它只肯飞两趟。'),
  ],
  '出发',
);
