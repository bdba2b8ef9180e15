import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { plainButton } from '@/kit/words';

/** Posters that hang alone, a little torn. */
export default windowDialog({ title: '往期结果', width: 620, closable: false }, [
  list('scrollViewResultShow', { width: 576, height: 320, cell: [568, 92], columns: 1, gap: 6, padding: 3 }),
  plainButton('buttonCloseRankResult', '知道了', { width: 140 }),
]);
