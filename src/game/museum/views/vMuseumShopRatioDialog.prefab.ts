/*
 * Lays out the window of the blind box's contents, a list in four columns above a note about the
 * starred thing.
 */
import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { say } from '@/kit/words';

export default windowDialog({ title: '盒里有什么', keeper: { who: 'NPCMuseum', says: '我没偷看，盒子自己说的。' }, width: 420, gap: 12 }, [
  list('nodeRewardList', { width: 348, height: 190, cell: [80, 80], columns: 4, gap: 5, padding: 5 }),
  say('带星的那个，拆到第十盒还没见着，就白送。', 'note', { width: 340, textAlign: 'center' }),
]);
