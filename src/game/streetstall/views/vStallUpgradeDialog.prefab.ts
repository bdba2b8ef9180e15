import { windowDialog } from '@/kit/screens';
import { area, deco, group, image, mainButton, say, text } from '@/kit/words';

export default windowDialog(
  { title: '名声响了', keeper: { who: 'role', says: '听见没？叫我呢。', face: 'happy' }, width: 440, closable: false, gap: 12 },
  [
    area({ width: 200, height: 150 }, [group('nodeLight', deco('rays'), { x: 0, y: 0 }), image('spriteTitle', 104, { x: 0, y: 0 })]),
    text('labelName', 'name', { width: 360, textAlign: 'center' }),
    say('街上的人都这么叫你了，出价也更大方。', 'body'),
    mainButton('buttonOk', '接着卖', { width: 180, height: 56 }),
  ],
);
