import { piece } from '@/kit/piece';
import { titlePlate } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, bubble, column, deco, flat, group, icon, image, picture, plainButton, spot, text } from '@/kit/words';

const ground = { width: 1440, height: 576 } as const;
const speech = <const N extends string, const L extends string>(node: N, label: L, y: number) =>
  group(
    node,
    column([bubble('speech', [text(label, 'label')], { padding: { left: 16, right: 16, top: 9, bottom: 11 } }), deco('speechTail')], { gap: -4 }),
    {
      x: 0,
      y,
      hidden: true,
    },
  );

/** First the way to the door, then the room, then the morning. */
export default area({ width: 1024, height: 576 }, [
  group(
    'nodeCutSceneAnimation1',
    area(ground, [
      picture('scene/streetNight', { x: 0, y: 0 }),
      spot('nodeDoor', { x: 130, y: -186 }),
      group('nodeRole', area({ width: 10, height: 10 }, [speech('nodePaopao', 'labelPaoao', 236)]), { x: -470, y: -186 }),
    ]),
  ),
  group(
    'nodeRoom',
    area(ground, [
      image('spriteRoom', ground, { x: 0, y: 0 }),
      spot('nodeCompany', { x: 190, y: -150 }),
      spot('nodeBed', { x: -190, y: -92 }),
      speech('nodePaopaoRoom', 'labelPaoaoRoom', 60),
      group(
        'lose',
        area({ width: 240, height: 200 }, [
          group('p1', deco('badge'), { x: -70, y: -70 }),
          group('p2', deco('badge'), { x: -40, y: -36 }),
          group('p3', bubble('speech', [icon('ewe', 64), text('labelSheep', 'title')], { row: true, padding: 12 }), { x: 40, y: 24 }),
        ]),
        { x: -60, y: 84, hidden: true },
      ),
    ]),
    { hidden: true },
  ),
  group(
    'nodeNightTitle21',
    piece(() => titlePlate('晚上九点', { width: 200 })),
    { x: 0, y: 240 },
  ),
  group(
    'nodeSplash',
    area({ width: 10, height: 10 }, [
      flat(0x1d1633, { width: 3200, height: 1200, x: 0, y: 0 }),
      text('labelSplashTip', 'story', { x: 0, y: 0, width: 620, textAlign: 'center', color: color.paper }),
    ]),
    { x: 0, y: 0, hidden: true },
  ),
  plainButton('buttonSkip', '跳过', { x: 430, y: -240, width: 110, anchor: 'LRB', hidden: true }),
]);
