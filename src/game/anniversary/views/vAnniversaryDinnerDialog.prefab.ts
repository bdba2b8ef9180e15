import { here } from '@/kit/here';
import { hex } from '@/kit/style';
import { area, bubble, color, column, flat, group, icon, image, picture, plainButton, row, say, spot, text, touchable } from '@/kit/words';

const reply = <const N extends 1 | 2 | 3>(n: N) => plainButton(`button${n}`, '　　　　　', { width: 190, height: 54, label: `label${n}` });

export default area({ width: 1024, height: 576 }, [
  picture('scene/parkNight', { width: 1440, height: 576, ...here }),
  spot('nodeNpcs2', { x: 0, y: -98 }),
  picture('game/anniversary/feast', { x: 0, y: -66 }),
  group('nodeGoldEgg', image('spriteEgg', { width: 116, height: 139 }, { x: 0, y: 0, path: 'game/anniversary/egg' }), { x: -90, y: -116 }),
  group('nodeRole', spot('root', here), { x: 180, y: -214 }),
  spot('nodeNpcs', { x: 0, y: -120 }),
  spot('nodeBubbles', here),
  group('nodeClick', touchable('buttonEgg', area({ width: 170, height: 190 }, [])), { x: -90, y: -110, hidden: true }),
  group(
    'nodeTipClick',
    bubble('toast', [say('点击砸开金蛋', 'title', { color: color.white })], { height: 44, padding: { left: 18, right: 18, top: 4, bottom: 8 } }),
    {
      x: -90,
      y: 4,
      hidden: true,
    },
  ),
  group(
    'nodeSelect',
    bubble(
      'panel',
      [
        text('labelSelect', 'story', { width: 640, textAlign: 'center' }),
        area({ width: 640, height: 58 }, [group('nodeBtns', row([reply(1), reply(2), reply(3)], { gap: 14 }), here)]),
      ],
      { width: 700, gap: 14, padding: { left: 24, right: 24, top: 22, bottom: 26 } },
    ),
    { x: 0, y: 184, hidden: true },
  ),
  group('nodePicFrame', picture('2d/ui/mapBuildHub/rect', { width: 560, height: 330 }), { x: 0, y: 40, hidden: true }),
  group(
    'nodePicture',
    area({ width: 560, height: 330 }, [
      flat(color.white, { ...here, width: 560, height: 330 }),
      picture('scene/parkNight', { width: 525, height: 210, x: 0, y: 34 }),
      picture('game/anniversary/feast', { width: 520, height: 72, x: 0, y: -42 }),
      say('永兴节 · 一个没少', 'name', { x: 0, y: -128, color: hex('#b53321') }),
    ]),
    { ...here, hidden: true },
  ),
  group('nodeBlinkLight', flat(color.white, { ...here, width: 2600, height: 1200 }), { ...here, hidden: true }),
  group('nodeBag', icon('backpack', 76), { x: 420, y: -220, hidden: true }),
  column([plainButton('buttonClose', '关闭', { width: 100 })], { x: 440, y: 250, hidden: true }),
]);
