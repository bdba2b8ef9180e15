/*
 * Lays out the loading screen in layers: the yard with gate, ramp, van and people, a layer for
 * flying words, and the controls around them. The yard and the flying layer both sit at 0, 0, so a
 * position in one can be used unchanged in the other. The controls are anchored to corners and
 * stay there while the yard keeps its own coordinates. Pieces that move or switch during play are
 * named groups, which lets the view animate each without touching its neighbours.
 */
import { bar } from '@/kit/controls';
import { figure } from '@/kit/figure';
import { saying } from '@/kit/saying';
import { sign } from '@/kit/screens';
import { area, bubble, closeButton, color, column, group, icon, mainButton, picture, roundButton, row, say, spot, text } from '@/kit/words';
import { truckWith } from '../truck';

/**
 * Wraps the icon in a group named after the field, so the view can show or hide each star
 * separately to form the rating.
 */
const star = <const N extends string>(field: N) => group(field, icon('star', 18));
/**
 * The card is 214 wide with 14 of padding on both sides, which leaves 186. The two lower rows use
 * exactly that width to spread their contents to the edges, so a change of width or padding has to
 * be carried over to them.
 */
const order = bubble(
  'panel',
  [
    row(
      [
        bubble('insetLight', [area({ width: 60, height: 50 }, [figure('nodePig', 0.36, { x: 2, y: -18, right: true })])], { width: 72, height: 66 }),
        column(
          [
            text('labelName', 'title', { width: 100, overflow: 'shrink' }),
            row([star('star1'), star('star2'), star('star3'), star('star4')], { gap: 1 }),
            row([text('labelRequest', 'label'), text('labelAmount', 'number')], { gap: 8 }),
          ],
          { gap: 2, items: 'start' },
        ),
      ],
      { gap: 8 },
    ),
    row([text('labelType', 'note'), text('labelPrice', 'number', { color: color.leafDark })], { width: 186, spread: true }),
    row(
      [bar('progressLoaded', { width: 106, height: 15 }), row([text('labelCatchedNum', 'number'), text('labelNeedCatchNum', 'number')], { gap: 0 })],
      {
        width: 186,
        spread: true,
      },
    ),
  ],
  { width: 214, gap: 6, padding: { left: 14, right: 14, top: 12, bottom: 18 } },
);

/**
 * The gate button and the whistle button share the place 392, -226, so the view must show only one
 * of them at a time. The arrow stands at the same x, 76 higher, and therefore points at whichever
 * is visible.
 */
export default area({ width: 1024, height: 576 }, [
  picture('game/pigs/loading', { x: 0, y: 0 }),
  // Moving pigs, sorted by depth together with the scenery.
  group(
    'nodeOperation',
    area({ width: 10, height: 10 }, [
      group('nodeHome', picture('game/pigs/flap'), { x: 48, y: 58 }),
      group(
        'nodeDoor',
        area({ width: 60, height: 92 }, [
          picture('game/pigs/gatePost', { x: 0, y: 38 }),
          group('nodeBar', picture('game/pigs/gateBar'), { x: 0, y: 62 }),
        ]),
        {
          x: -160,
          y: -84,
        },
      ),
      group('nodeRole', area({ width: 10, height: 10 }, [group('nodeWhistle', picture('game/pigs/whistle'), { x: 34, y: 68 })]), {
        x: -262,
        y: -206,
      }),
      group('nodeRamp', picture('game/pigs/ramp'), { x: 123, y: -130 }),
      group('nodeCar', truckWith(spot('nodeCarPigStartPos', { x: -116, y: 58 })), { x: 324, y: -164 }),
      group('nodeHead', area({ width: 10, height: 10 }, [figure('figureHead', 0.36, { x: 0, y: 0 }), saying('nodeWords', 'labelWords', 118)]), {
        x: 436,
        y: -62,
      }),
    ]),
    { x: 0, y: 0 },
  ),
  spot('nodeFlying', { x: 0, y: 0 }),
  group('nodeMenu', sign('装猪上车', { x: 0, y: 0 }), { x: -398, y: 246, anchor: 'LLT' }),
  group('nodeOrder', order, { x: 352, y: 186, anchor: 'LRT' }),
  closeButton('buttonClose', { x: 482, y: 252, anchor: 'LRT' }),
  roundButton('buttonSpeed', 'fast-forward-button', '两倍', { x: -456, y: -226, anchor: 'LLB' }),
  group('nodeAd', area({ width: 90, height: 84 }, [roundButton('buttonAd', 'video', '全装好', { x: 0, y: 0 })]), { x: -366, y: -226, anchor: 'LLB' }),
  mainButton('buttonChangeDoor', '抬闸', { width: 200, height: 86, size: 30, label: 'labelDoor', x: 392, y: -226, anchor: 'LRB' }),
  mainButton('buttonWhistle', '吹哨', { width: 200, height: 86, size: 30, x: 392, y: -226, anchor: 'LRB', hidden: true }),
  group('nodeArrow', icon('backhand-index-pointing-down', 44), { x: 392, y: -150, anchor: 'LRB' }),
  group(
    'nodeTip',
    bubble(
      'panel',
      [
        row([icon('check-mark-button', 30), say('客人要的：抬闸，上车', 'title')], { gap: 10 }),
        row([icon('house', 30), say('别的猪：落闸，回家', 'title')], { gap: 10 }),
        row([icon('dashing-away', 30), say('放错会跑！点它十下抓回来', 'title')], { gap: 10 }),
      ],
      { gap: 8, items: 'start', padding: { left: 24, right: 24, top: 16, bottom: 22 } },
    ),
    { x: -330, y: 150 },
  ),
]);
