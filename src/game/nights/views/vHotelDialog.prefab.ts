import { windowDialog } from '@/kit/screens';
import { say, spot } from '@/kit/words';

export default windowDialog({ title: '好再来宾馆', money: true, width: 820, gap: 12 }, [
  say('住不住？不住也坐。今晚的房，睡到明早七点。', 'body'),
  spot('nodeRooms', { width: 780, height: 330 }),
]);
