import { here } from '@/kit/here';
import { list } from '@/kit/list';
import { standing } from '@/kit/people';
import { piece } from '@/kit/piece';
import { fullScreenDialog } from '@/kit/screens';
import { speech } from '@/kit/speech';
import { area, blueButton, group, image, mainButton, panel, picture, row, say, text } from '@/kit/words';
import { KEEPER } from '../desk';

/** The desk for identifying relics. */
export default fullScreenDialog({ title: '鉴定', ground: 'scene/museum' }, [
  panel([say('泥块', 'title'), list('nodeList', { width: 156, height: 400, cell: [150, 98], gap: 0, padding: 4 })], {
    width: 184,
    height: 476,
    gap: 6,
  }),
  area({ width: 620, height: 488 }, [
    standing('keeper', { who: KEEPER, says: '', face: 'smile' }, { width: 250, x: -180, y: -40 }),
    group(
      'nodeBubble',
      piece(() => speech(text('labelBubble', 'title'))),
      { x: -130, y: 104 },
    ),
    picture('game/museum/desk', { x: 0, y: -176 }),
    group('nodeItem', area({ width: 260, height: 260 }, [image('nodeSpineLight', 260, here), image('spriteIcon', 132, here)]), {
      x: 110,
      y: 10,
      hidden: true,
    }),
    group('nodeSpineGlass', picture('game/museum/glass'), { x: 110, y: 10, hidden: true }),
    row([blueButton('buttonOne', '鉴定一个', { width: 190, height: 58 }), mainButton('buttonAll', '鉴定十个', { width: 190, height: 58 })], {
      gap: 20,
      x: 0,
      y: -212,
    }),
  ]),
  panel([say('出来了', 'title'), list('nodeListOut', { width: 92, height: 400, cell: [84, 84], gap: 5, padding: 4 })], {
    width: 116,
    height: 476,
    gap: 6,
  }),
]);
