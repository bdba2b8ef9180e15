import { bar } from '@/kit/controls';
import { sign } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, bubble, dangerButton, group, icon, image, pill, plainButton, roundButton, say, text, touchable } from '@/kit/words';
import { joystick } from '@/world/stage/joystick';

const grid = <const N extends number>(n: N) =>
  touchable(
    `buttonProp${n}`,
    area({ width: 66, height: 66 }, [
      bubble('slot', [], { width: 62, height: 62, x: 0, y: 0 }),
      image(`spriteProp${n}`, 40, { x: 0, y: 6 }),
      text(`labelProp${n}`, 'note', { size: 13, width: 60, textAlign: 'center', x: 0, y: -21 }),
      group(
        `nodeLock${n}`,
        area({}, [
          bubble('cardOff', [], { width: 62, height: 62, x: 0, y: 0 }),
          icon('locked', 24, { x: 0, y: 8 }),
          text(`labelLock${n}`, 'note', { size: 13, width: 60, textAlign: 'center', x: 0, y: -18 }),
        ]),
        {
          x: 0,
          y: 0,
        },
      ),
    ]),
    { x: (n - 3) * 70, y: -246 },
  );

export default area({ width: 1024, height: 576 }, [
  joystick('nodeAim', 'MSG_CHANGE_WATER_DIR', 'MSG_CHANGE_WATER_DIR_END', { right: true }),
  sign('清洁街道', { width: 170, x: -416, y: 164, anchor: 'LT' }),
  area({ x: -92, y: 172 }, [
    pill('labelLevel', 'glowing-star', { width: 104, x: -40, y: 0 }),
    pill('labelCleanValue', 'coin', { width: 176, x: 116, y: 0 }),
    pill('labelRestTime', 'stopwatch', { width: 104, x: 270, y: 0 }),
  ]),
  area({ x: 0, y: -200 }, [icon('droplet', 24, { x: -106, y: 0 }), bar('progressBarWater', { width: 180, height: 14, fill: color.gem, x: 0, y: 0 })]),
  area({}, [grid(1), grid(2), grid(3), grid(4), grid(5)]),
  dangerButton('buttonOver', '结束', { width: 92, height: 46, size: 18, x: 452, y: 196, anchor: 'LRT' }),
  plainButton('buttonTip', '?', { width: 46, height: 46, size: 20, x: 376, y: 196, anchor: 'LRT' }),
  roundButton('buttonAd', 'clapper-board', '强力水枪', { size: 76, x: 458, y: 116, anchor: 'LRT', hidden: true }),
  group(
    'nodeCountdown',
    bubble('panelSmall', [text('labelStrong', 'note', { first: '强力' }), text('labelCountdown', 'number')], {
      row: true,
      gap: 6,
      width: 104,
      height: 44,
      padding: { left: 12, right: 12 },
    }),
    {
      x: 448,
      y: 116,
      anchor: 'LRT',
      hidden: true,
    },
  ),
  group(
    'nodeTip',
    bubble(
      'panelSmall',
      [
        say('左手开车，右手瞄准。瞪眼的泥，冲得着。\n松开手，水就省下来。桶里还多时补水最划算。\n小太阳只在冲水时走，路上不亏。', 'label', {
          width: 380,
        }),
      ],
      { width: 420, height: 104 },
    ),
    {
      x: 0,
      y: 90,
      hidden: true,
    },
  ),
]);
