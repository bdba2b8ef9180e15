/*
 * Builds the node tree of the sorting screen: the hall, the marshal with speech bubble and crate,
 * the belts, and the readings along the top. The names given here are the ones by which
 * SortingBelt and vDiversionDialog reach the nodes, in places through a number put into the name,
 * so a renamed node has to change there too. Lanes and doors take their places from the belt
 * geometry, which keeps touch areas and pictures in step with the path of the parcels. A door's
 * position and size also serve as its hit area in initExitRect.
 */
import { area, bubble, closeButton, column, group, icon, image, picture, pill, say, spot, text } from '@/kit/words';
import { endBanner } from '@/world/stage/endBanner';
import { DOOR, doorAt, laneOf, laneY } from '../belt/belt';

/** The area in which a touch belongs to a lane: as high as the space between two lanes allows. */
const lane = <const N extends 1 | 2 | 3>(n: N) => spot(`nodeTrack${n}`, { x: 0, y: laneY(n), width: 2 * DOOR, height: 108 });

/** A door with its person, the number above it, and the light that announces parcels. */
const exit = <const N extends 1 | 2 | 3 | 4 | 5 | 6>(n: N) =>
  group(
    `nodeExit${n}`,
    area({ width: 104, height: 100 }, [
      image(`spriteExit${n}`, { width: 104, height: 100 }, { path: `game/sorting/door${n}Smile`, x: 0, y: 0 }),
      group(`nodeLightExit${n}`, picture('game/sorting/signal'), { x: 0, y: 51, hidden: true }),
      say(String(laneOf(n)), 'number', { x: 0, y: 51, size: 20, color: 0xffffff }),
    ]),
    { x: doorAt(n).x, y: doorAt(n).y + 2 },
  );

/**
 * Lanes, doors, guide spots and snail share nodeGoodsRoot because strokes are converted to its
 * coordinates and the guide positions go straight into teachTrack. The guide spots start out set
 * for the first lesson, whose parcels leave door 1 to the right: from x 74 on lane 1 to x 226 on
 * lane 3. For the second lesson the dialog moves them to -226 and -74, and the track runs left
 * from lane 3 to lane 1.
 */
export default area({ width: 1024, height: 576 }, [
  picture('game/sorting/hall'),

  // The player waves, and announces the parcels
  group(
    'nodeMarshal',
    area({ width: 180, height: 226 }, [
      image('spriteRole', { width: 180, height: 226 }, { path: 'game/sorting/marshal', x: 0, y: 0 }),
      group('nodePaddle1', picture('game/sorting/paddle'), { x: -61, y: 32 }),
      group('nodePaddle2', picture('game/sorting/paddle'), { x: 67, y: 38 }),
    ]),
    { x: 0, y: -270, anchor: 'LB' },
  ),
  group('nodeSays', bubble('speech', [text('labelSays', 'title')], { speaker: 'left', padding: { left: 18, right: 18, top: 10, bottom: 14 } }), {
    x: 190,
    y: -232,
    anchor: 'LB',
    hidden: true,
  }),
  group('nodeBroken', area({ width: 180, height: 44 }, [spot('nodeBrokenGoods', { x: 0, y: 16 }), picture('game/sorting/crate', { x: 0, y: 0 })]), {
    x: -382,
    y: -258,
    anchor: 'LB',
  }),

  group(
    'nodeGoodsRoot',
    area({ width: 1024, height: 576 }, [
      lane(1),
      lane(2),
      lane(3),
      exit(1),
      exit(2),
      exit(3),
      exit(4),
      exit(5),
      exit(6),
      // As wide as the track is drawn, with its bends.
      spot('nodeGuideTrack1', { x: 74, y: laneY(1), width: 280, height: 104 }),
      spot('nodeGuideTrack3', { x: 226, y: laneY(3), width: 280, height: 104 }),
      spot('nodeBelts', { x: 0, y: laneY(2), width: 1020, height: 370 }),
      group('nodeSnail', icon('snail', 40), { x: 0, y: 0, hidden: true }),
    ]),
    { x: 0, y: 0 },
  ),

  group('nodeTitle', bubble('plate', [say('物流分拣', 'heading', { size: 24 })], { padding: { left: 30, right: 30, top: 7, bottom: 11 } }), {
    x: -420,
    y: 254,
    anchor: 'LLT',
  }),
  group('nodeLeft', pill('labelLeftGoodsAmount', 'package', { width: 156 }), { x: -248, y: 256, anchor: 'LLT' }),
  group(
    'nodeMoney',
    column([group('nodeMoneyIcon', pill('labelRewardMoney', 'coin', { width: 136 })), text('labelRewardMoneyTip', 'note')], { gap: 3 }),
    {
      x: 366,
      y: 245,
      anchor: 'LRT',
    },
  ),
  closeButton('buttonClose', { x: 478, y: 254, anchor: 'LRT' }),
  endBanner({ y: 4 }),
]);
