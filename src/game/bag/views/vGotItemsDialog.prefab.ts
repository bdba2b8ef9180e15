/*
 * Lays out the window of vGotItemsDialog: a one-row list, 560 wide for five cells, above the
 * button that closes it.
 */
import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { mainButton } from '@/kit/words';

export default windowDialog({ title: '获得物品', width: 612, closable: false, gap: 14, padding: { left: 24, right: 24, top: 46, bottom: 28 } }, [
  list('nodeList', { width: 560, height: 134, cell: [104, 128], rows: 1, middle: true, gap: 8 }),
  mainButton('buttonSure', '收下', { width: 180 }),
]);
