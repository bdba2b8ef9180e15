/*
 * Lays out the ladder's full screen: title and state line on top, the grid of faces at the left,
 * the row of opponents at the right.
 */
import { list } from '@/kit/list';
import { sign } from '@/kit/screens';
import { area, at, backButton, bubble, color, picture, say, text } from '@/kit/words';

/**
 * Without padding, three 48-unit cells and two gaps of 3 take 150 of the pool's 152 units; four
 * 200-unit cells and three gaps of 4 take 812 of 816.
 */
export default area({ width: 1024, height: 576 }, [
  picture('game/chessClub/wall', { x: 0, y: 0 }),
  backButton('buttonClose', { ...at(44, 38), anchor: 'LL' }),
  sign('擂台', { ...at(168, 38), anchor: 'LL' }),
  bubble('toast', [text('labelState', 'label', { color: color.white })], { ...at(560, 38), padding: { left: 22, right: 22, top: 7, bottom: 10 } }),
  say('还没输的', 'title', { color: color.white, ...at(108, 116) }),
  list('nodePool', { width: 152, height: 314, cell: [48, 48], columns: 3, gap: 3, padding: 0, ...at(108, 296) }),
  list('nodeList', { width: 816, height: 460, cell: [200, 460], rows: 1, gap: 4, ...at(606, 330) }),
]);
