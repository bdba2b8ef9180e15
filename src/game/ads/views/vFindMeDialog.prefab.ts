/*
 * Lays out a pin beside `labelWhere`, which starts without words because the advice depends on the
 * channel.
 */
import { windowDialog } from '@/kit/screens';
import { icon, row, say, text } from '@/kit/words';

export default windowDialog({ title: '怎么找到我', keeper: { who: 'role', says: '我哪儿也不去。', face: 'happy' }, width: 480, gap: 16 }, [
  row([icon('round-pushpin', 64), text('labelWhere', 'body', { width: 352 })], { gap: 16 }),
  say('小镇一直在，灯也给你留着。', 'note'),
]);
