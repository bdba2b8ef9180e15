import { figure } from '@/kit/figure';
import { fullScreenDialog } from '@/kit/screens';
import { area, bubble, group, picture, say, spot, text } from '@/kit/words';

const covered = (x: number) => [
  picture('game/garage/stage', { width: 300, height: 69, x, y: -128 }),
  picture('game/garage/cloth', { width: 270, height: 158, x, y: -56 }),
];

export default fullScreenDialog({ title: '星火汽车', money: true, ground: 'game/garage/showroom' }, [
  area({ width: 984, height: 492 }, [
    spot('nodeBullets', { width: 984, height: 90, x: 0, y: 54 }),
    spot('nodeStage', { x: 0, y: 0 }),
    group(
      'nodeCovered',
      area({ width: 984, height: 492 }, [
        area({ width: 0, height: 0, x: 0, y: 0 }, [-320, -30, 260].flatMap(covered)),
        figure('figureSeller', 0.82, { x: 424, y: -226 }),
        bubble('speech', [text('labelSeller', 'title')], {
          speaker: 'below',
          aside: 60,
          padding: { left: 18, right: 18, top: 9, bottom: 12 },
          x: 330,
          y: 92,
        }),
        bubble(
          'plate',
          [say('新车发布会', 'heading'), text('labelRest', 'title', { color: 0xffe9a8 }), say('关了游戏，它也在走', 'note', { color: 0xffffff })],
          {
            width: 320,
            height: 106,
            padding: 8,
            gap: 0,
            x: -30,
            y: 130,
          },
        ),
      ]),
      { x: 0, y: 0 },
    ),
  ]),
]);
