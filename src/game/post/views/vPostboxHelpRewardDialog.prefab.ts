/*
 * Lays out the thank-you window after a help: a basket beside a single row of rewards. It cannot
 * be closed from its frame, so the button is the way out.
 */
import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { area, mainButton, picture, row, say } from '@/kit/words';

/**
 * The cat stands between the back and the front of the basket, and this order makes it look as if
 * it sits inside.
 */
const basket = area({ width: 136, height: 118 }, [
  picture('game/helpGroup/basketBack', { x: 0, y: 0 }),
  picture('game/helpGroup/cat', { x: 0, y: 8 }),
  picture('game/helpGroup/basketFront', { x: 0, y: -28 }),
]);

export default windowDialog({ title: '篮子又放下来了', width: 500, gap: 12, closable: false }, [
  say('他说不用谢，又放下来一点东西：', 'body'),
  row([basket, list('nodeList', { width: 332, height: 136, cell: [104, 128], rows: 1, middle: true, gap: 6 })], { gap: 10 }),
  mainButton('buttonSure', '收下', { width: 180, height: 56 }),
]);
