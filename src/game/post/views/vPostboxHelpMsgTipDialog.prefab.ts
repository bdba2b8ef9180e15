/*
 * Lays out the window of people asking to join the group. The list and the picture for an empty
 * doorstep share the same centre, so the dialog class has to show just one of them at a time.
 */
import { here } from '@/kit/here';
import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { area, bubble, group, picture, say } from '@/kit/words';

export default windowDialog({ title: '谁在敲门', width: 680, gap: 12, keeper: { who: 'role', says: '来了来了！鞋放门口就行。' } }, [
  area({ width: 636, height: 320 }, [
    list('nodeList', { width: 636, height: 320, cell: [620, 74], gap: 6, ...here }),
    group(
      'nodeEmpty',
      area({ width: 10, height: 10 }, [
        picture('game/post/peek', { width: 168, height: 274, x: 150, y: 0 }),
        bubble('speech', [say('门口只有一双拖鞋，是你的。', 'title'), say('明天再看看，每天都有人找房子。', 'title')], {
          speaker: 'right',
          x: -104,
          y: 70,
          gap: 2,
          padding: { left: 16, right: 16, top: 9, bottom: 12 },
        }),
      ]),
      here,
    ),
  ]),
]);
