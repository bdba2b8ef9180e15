/*
 * Builds the game type window: a single-row list of narrow cells with a description line below.
 */
import { list } from '@/kit/list';
import { text } from '@/kit/words';
import { planWindow } from '../planWindow';

export default planWindow({ title: '做什么游戏？', says: '我都想做！', height: 334 }, [
  list('nodeList', { width: 708, height: 182, cell: [110, 176], rows: 1, gap: 8 }),
  text('labelDesc', 'title'),
]);
