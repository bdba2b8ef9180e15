import { saying } from '@/kit/saying';
import { changingSign, skipButton } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, bubble, flat, group, icon, image, picture, spot, text } from '@/kit/words';
import { nightSky } from '@/world/stage/StageWeather';

const ground = { width: 1440, height: 576 } as const;

/** The way to the door, the room, and the morning. */
export default area({ width: 1024, height: 576 }, [
  group(
    'nodeCutSceneAnimation1',
    area(ground, [
      image('spriteWay', ground, { x: 0, y: 0 }),
      group('nodeSky', nightSky, { x: 0, y: 0, hidden: true }),
      spot('nodeDoor', { x: 150, y: -186 }),
      group('nodeRole', area({ width: 10, height: 10 }, [saying('nodePaopao', 'labelPaoao', 236)]), { x: -470, y: -186 }),
    ]),
  ),
  group(
    'nodeRoom',
    area(ground, [
      image('spriteRoom', ground, { x: 0, y: 0 }),
      spot('nodeBed', { x: -190, y: -92 }),
      spot('nodeOthers', { x: 0, y: 0 }),
      // The darkness of the room.
      flat(0x1d1650, { ...ground, opacity: 84, x: 0, y: 0 }),
      spot('nodeSnore', { x: 0, y: 0 }),
      saying('nodePaopaoRoom', 'labelPaoaoRoom', 60),
      group(
        'lose',
        area({ width: 240, height: 200 }, [
          group('p1', picture('2d/ui/kit/round48-plain', { width: 18, height: 18 }), { x: -78, y: -72 }),
          group('p2', picture('2d/ui/kit/round48-plain', { width: 28, height: 28 }), { x: -46, y: -40 }),
          group('p3', bubble('speech', [icon('ewe', 64), text('labelSheep', 'title')], { row: true, padding: 12 }), { x: 40, y: 24 }),
        ]),
        { x: -60, y: 84, hidden: true },
      ),
    ]),
    { hidden: true },
  ),
  changingSign('', { width: 200, x: -392, y: 240 }),
  group(
    'nodeSplash',
    area({ width: 10, height: 10 }, [
      flat(0x1d1633, { width: 3200, height: 1200, x: 0, y: 0 }),
      text('labelSplashTip', 'story', { x: 0, y: 0, width: 620, textAlign: 'center', color: color.paper }),
    ]),
    { x: 0, y: 0, hidden: true },
  ),
  skipButton,
]);
