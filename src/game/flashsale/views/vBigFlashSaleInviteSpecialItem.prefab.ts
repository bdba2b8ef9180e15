/*
 * Lays out one row: the code at the left, and at the right a button and a mark sharing the same
 * place.
 */
import { color } from '@/kit/style';
import { area, group, okButton, row, say, text } from '@/kit/words';

export default area({ width: 404, height: 48 }, [
  row([say('编码：', 'label'), text('labelAccount', 'title')], { gap: 2, x: -90, y: 0 }),
  okButton('buttonInvite', '叫上', { width: 96, height: 44, x: 146, y: 0 }),
  group('nodeInvited', say('已叫上', 'title', { color: color.leafDark }), { x: 146, y: 0 }),
]);
