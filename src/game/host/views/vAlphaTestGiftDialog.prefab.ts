/*
 * Lays out the testers' gift, with the multiplier above one centred row of items. Two cells of 104
 * take 208 of the list's 222.
 */
import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { mainButton, row, say, text } from '@/kit/words';

export default windowDialog({ title: '内测礼包', width: 460, closable: false, gap: 14 }, [
  say('谢谢你先来试试。内测期间，有些收获会翻倍：', 'body'),
  row([say('×', 'title'), text('labelScale', 'bigNumber')], { gap: 4 }),
  list('nodeList', { width: 222, height: 136, cell: [104, 128], rows: 1, middle: true }),
  mainButton('buttonOk', '收下', { width: 180 }),
]);
