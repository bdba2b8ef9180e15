import { fullScreenDialog } from '@/kit/screens';
import { area, bubble, group, leftButton, picture, rightButton, say, spot } from '@/kit/words';
import { noticeCard } from '../board/noticeCard';

export default fullScreenDialog({ title: '苗姐的招工栏' }, [
  area({ width: 984, height: 492 }, [
    group(
      'nodeMiao',
      area({ width: 460, height: 420 }, [
        picture('portrait/TalentMarket/smile', { x: 90, y: -70, width: 300, height: 345 }),
        bubble('speech', [say('会什么？……会饿。行，\n这是最管用的手艺。', 'title')], {
          speaker: 'below',
          aside: 70,
          x: -60,
          y: 150,
          padding: { left: 20, right: 20, top: 12, bottom: 16 },
        }),
      ]),
      { x: 240, y: -20 },
    ),
    noticeCard('nodeJob1', 0),
    noticeCard('nodeJob2', 1),
    noticeCard('nodeJob3', 2),
    noticeCard('nodeJob4', 3),
    spot('nodePagePointsBg', { x: 0, y: -214 }),
    spot('nodePagePoints', { x: 0, y: -214 }),
    leftButton('buttonLeft', { width: 44, height: 44, x: -90, y: -214 }),
    rightButton('buttonRight', { width: 44, height: 44, x: 90, y: -214 }),
  ]),
]);
