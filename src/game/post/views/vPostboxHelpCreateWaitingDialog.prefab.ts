/*
 * Lays out the building countdown, which starts at 10 and has no button, since the dialog closes
 * itself.
 */
import { windowDialog } from '@/kit/screens';
import { picture, row, say, text } from '@/kit/words';

export default windowDialog({ title: '正在盖楼', width: 500, gap: 12, closable: false }, [
  picture('game/helpGroup/building', { width: 440, height: 236 }),
  row([say('水泥还没干，再等', 'body'), text('labelWaitTime', 'bigNumber', { first: '10' }), say('秒', 'body')], { gap: 8 }),
]);
