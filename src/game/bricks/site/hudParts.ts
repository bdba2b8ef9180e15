import { bar } from '@/kit/controls';
import { area, bubble, card, column, deco, group, icon, image, okButton, pill, row, say, text, touchable } from '@/kit/words';
import { joystick } from '@/world/stage/joystick';
import { brickSite } from './brickSite';

const tool = <const N extends 1 | 2 | 3>(n: N) =>
  touchable(
    `buttonTool${n}`,
    card([image(`spriteTool${n}`, 44), text(`labelToolName${n}`, 'note', { width: 92, textAlign: 'center', overflow: 'shrink' })], {
      width: 104,
      height: 86,
      gap: 2,
      padding: 6,
    }),
  );

const counter = <const N extends 1 | 2 | 3>(n: N) =>
  row([image(`spriteBrickAmount${n}`, { width: 34, height: 18 }, { path: `game/bricks/brick${n}` }), text(`labelBrickAmount${n}`, 'number')], {
    gap: 4,
  });

/** The site, and over it what a carrier wants to know and to have at hand: steering at the left thumb, strength at the right one. */
export const hudParts = (scenery: string) =>
  [
    brickSite(scenery),
    joystick('nodeRockeClickRange', 'MSG_BRICK_ROLE_MOVE', 'MSG_BRICK_ROLE_MOVE_END'),

    group(
      'nodeTop',
      row([pill('labelLeftTime', 'stopwatch', { width: 112 }), group('nodeMoneyIcon', pill('labelRewardMoney', 'coin', { width: 126 }))], {
        gap: 20,
      }),
      { x: -330, y: 252, anchor: 'LLT' },
    ),
    group(
      'nodeBrickAmount',
      bubble('pill', [counter(1), counter(2), counter(3)], { row: true, gap: 12, padding: { left: 14, right: 14, top: 7, bottom: 7 } }),
      {
        x: 330,
        y: 252,
        anchor: 'LRT',
      },
    ),
    // Running tools hang here, one below the other.
    group('nodeLayoutBuffs', column([], { gap: 6, width: 120, height: 200 }), { x: -440, y: 130, anchor: 'LLT' }),

    group(
      'nodeAdBuff',
      area({ width: 92, height: 104 }, [
        touchable(
          'buttonAdBuff1',
          card([image('spriteItem1', 44), text('labelItemName1', 'note'), icon('video', 20)], { width: 92, gap: 2, padding: 6 }),
        ),
      ]),
      { x: -450, y: 14, anchor: 'LLB', hidden: true },
    ),
    group('nodeTools', row([tool(1), tool(2), tool(3), okButton('buttonAdTools', '全都要', { icon: 'video', height: 56 })], { gap: 10 }), {
      x: 40,
      y: -230,
      anchor: 'LB',
      hidden: true,
    }),

    group(
      'nodeAccelarate',
      area({ width: 104, height: 104 }, [
        deco('round104-blue'),
        icon('flexed-biceps', 50, { x: 0, y: 14 }),
        say('加把劲', 'label', { x: 0, y: -26, color: 0xffffff }),
      ]),
      { x: 428, y: -206, anchor: 'LRB' },
    ),
    bar('progressBarEnergy', { width: 118, height: 14, fill: 0xffc53a, x: 428, y: -134, anchor: 'LRB' }),

    group(
      'nodeOverseer',
      area({ width: 150, height: 172 }, [
        image('spriteOverseer', { width: 150, height: 172 }, { path: 'portrait/NPCGongtou/talk' }),
        group(
          'nodeOverseerBubble',
          bubble('speech', [text('labelOverseerBubble', 'title')], { padding: { left: 16, right: 16, top: 8, bottom: 12 } }),
          {
            x: -150,
            y: 60,
          },
        ),
      ]),
      { x: 438, y: -34, anchor: 'LRB' },
    ),
    group('nodeEnd', bubble('plate', [text('labelFinishCount', 'heading')], { padding: { left: 44, right: 44, top: 12, bottom: 16 } }), {
      x: 0,
      y: 40,
    }),
  ] as const;
