/*
 * Lays out the keeper's notebook: two tabs, good marks first and bad ones second, above a list of
 * three columns. The view script relies on that tab order.
 */
import { tabs } from '@/kit/controls';
import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { row, say } from '@/kit/words';

export default windowDialog({ title: '相物小本', keeper: { who: 'NPCantiquerian', says: '多半，是多半。别全信我。' }, width: 640, gap: 12 }, [
  row([tabs('tabs', { tabs: [{ says: '多半是好' }, { says: '多半是坏' }], tabWidth: 130 }), say('本子说的是多半，不是一定。', 'note')], { gap: 20 }),
  list('nodeList', { width: 588, height: 270, cell: [186, 78], columns: 3, gap: 10 }),
]);
