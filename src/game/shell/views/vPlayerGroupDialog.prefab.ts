/*
 * Lays out a window with a keeper and fixed words; the dialog fills in only `labelContact` when it
 * loads.
 */
import { windowDialog } from '@/kit/screens';
import { icon, say, text } from '@/kit/words';

export default windowDialog({ title: '玩家群', width: 420, keeper: { who: 'NPCBaozi', says: '人多，蒸笼都热得快。' } }, [
  icon('speech-balloon', 64),
  say('群里有人教省钱，有人晒晚饭，有人只是来说晚安。', 'body', { width: 350, textAlign: 'center' }),
  text('labelContact', 'title', { width: 350, textAlign: 'center' }),
]);
