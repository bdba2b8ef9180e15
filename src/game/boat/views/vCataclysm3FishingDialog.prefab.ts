import { DESIGN } from '@/engine/engine';
import { bar } from '@/kit/controls';
import { list } from '@/kit/list';
import { sign } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, bubble, closeButton, column, group, icon, pill, roundButton, row, say, text, touchable } from '@/kit/words';
import { joystick } from '@/world/stage/joystick';
import { nightSea } from '../sea/nightSea';

const COUNT = { padding: { left: 9, right: 9, top: 2, bottom: 3 } } as const;

/** Button of a prop, with the number left, and a film icon if the player can get the prop for a video. */
const prop = <const N extends 1 | 2>(n: N, which: string, says: string) =>
  area({ width: 90, height: 92 }, [
    roundButton(`buttonSkill${n}`, which, says, { size: 76, x: 0, y: 0 }),
    bubble('badge', [text(`labelPropAmount${n}`, 'number', { color: color.white, size: 15 })], { ...COUNT, x: 30, y: 30 }),
    group(`nodeAdTag${n}`, icon('clapper-board', 28), { x: -20, y: 32, hidden: true }),
  ]);

export default area(DESIGN, [
  nightSea,
  group('nodeStick', joystick('noderockeClickRange', 'MSG_CATA_SHIP_MOVE', 'MSG_CATA_SHIP_MOVE_END', { height: 220 }), { hidden: true }),
  sign('坐船赶海', { x: -404, y: 254, anchor: 'LLT' }),
  group('nodeCountdown', pill('labelCountdown', 'stopwatch', { first: '00:00' }), { x: -424, y: 204, anchor: 'LLT' }),
  group('nodeSkill', column([prop(1, 'ice', '冰冻弹'), prop(2, 'loudspeaker', '大声波')], { gap: 0 }), {
    x: -462,
    y: 60,
    anchor: 'LLT',
    hidden: true,
  }),
  roundButton('buttonExplain', 'red-question-mark', '', { size: 48, x: 414, y: 254, anchor: 'LRT', hidden: true }),
  closeButton('buttonClose', { x: 476, y: 254, anchor: 'LRT', hidden: true }),
  roundButton('buttonAd', 'clapper-board', '鱼群', { size: 76, x: 374, y: 180, anchor: 'LRT', hidden: true }),
  group(
    'nodeFishButton',
    area({ width: 90, height: 92 }, [
      roundButton('buttonFishBox', 'fish', '鱼箱', { size: 76, x: 0, y: 0 }),
      bubble('badge', [text('labelFishAmount', 'number', { color: color.white, size: 15 })], { ...COUNT, x: 30, y: 30 }),
      group('nodeRedPoint', icon('sparkles', 26), { x: -30, y: 30, hidden: true }),
    ]),
    { x: 462, y: 180, anchor: 'LRT', hidden: true },
  ),
  roundButton('buttonBackHook', 'right-arrow-curving-up', '收线', { size: 76, x: 340, y: -226, anchor: 'LRB', hidden: true }),
  roundButton('buttonShootHook', 'fishing-pole', '下钩', { size: 104, kind: 'main', x: 442, y: -212, anchor: 'LRB', hidden: true }),
  group(
    'nodeFishBox',
    bubble(
      'panel',
      [
        row([say('鱼箱', 'title'), closeButton('buttonHideFishBox')], { width: 172, spread: true }),
        list('nodeList', { width: 176, height: 168, cell: [80, 40], columns: 2, gap: 2 }),
      ],
      { gap: 4, padding: 12 },
    ),
    { x: 396, y: 20, anchor: 'LRT', hidden: true },
  ),
  // Covers the whole screen, so that taps anywhere count while a fish fights.
  touchable('buttonQuick', area({ width: 3000, height: 1200 }, []), { x: 0, y: 0, hidden: true }),
  group(
    'nodeQuickClick',
    bubble(
      'panel',
      [say('快点！别松手！', 'name', { color: color.tomatoDark }), bar('progressBarQuick', { width: 200, height: 18, fill: color.sun })],
      {
        gap: 8,
        padding: { left: 16, right: 16, top: 10, bottom: 14 },
      },
    ),
    { x: 0, y: 0, hidden: true },
  ),
]);
