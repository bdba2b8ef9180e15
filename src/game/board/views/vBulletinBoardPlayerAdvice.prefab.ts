/*
 * Lays out the sheet of residents' comments, with a scroll area whose cells have the item prefab's
 * size, 430 by 48.
 */
import { list } from '@/kit/list';
import { color } from '@/kit/style';
import { area, closeButton, picture, say } from '@/kit/words';

export default area({ width: 500, height: 420 }, [
  picture('game/board/advice', { x: 0, y: 0 }),
  say('街坊怎么说', 'heading', { color: color.ink, x: 0, y: 150 }),
  list('nodeAdviceList', { x: -4, y: -30, width: 440, height: 300, cell: [430, 48], gap: 4 }),
  closeButton('buttonClose', { x: 232, y: 190 }),
]);
