/*
 * Lays out a window with the list of sentences, the full text of the selected one and a button to
 * confirm.
 */
import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { mainButton, text } from '@/kit/words';

export default windowDialog({ title: '写点什么', width: 560, gap: 12 }, [
  list('nodeList', { width: 512, height: 246, cell: [504, 44], gap: 4 }),
  text('labelWhole', 'body', { width: 500, height: 56, textAlign: 'center' }),
  mainButton('buttonSure', '就这句', { width: 190, height: 54 }),
]);
