/*
 * Lays out a scrolling two-column list of wide cards, with one button below to close the window.
 */
import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { mainButton } from '@/kit/words';

export default windowDialog({ title: '里面有啥', width: 760, closable: false, gap: 14 }, [
  list('nodeItems', { width: 706, height: 352, cell: [346, 92], columns: 2, gap: 8, padding: 2 }),
  mainButton('buttonClose', '确 定', { width: 190, height: 58 }),
]);
