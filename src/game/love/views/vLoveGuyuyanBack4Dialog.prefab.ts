/*
 * Builds the fork that the dialog redraws in each round. Roads, flower places and signs come from
 * one table, so they move together. The flowers, hearts, knots and the empty `nodeFind` are only
 * prepared here; the dialog decides which are shown and what lies in `nodeFind`.
 */
import { bar } from '@/kit/controls';
import { type Piece, piece } from '@/kit/piece';
import { sign as plate } from '@/kit/screens';
import { area, bubble, group, icon, picture, spot } from '@/kit/words';
import { person, sign, stage, thing } from '@/world/playlet/playletStage';
import { hints } from '../scenes/hints';

/** For each road: the place from which the player takes it, and the place of a flower beside it. */
const roads = [
  { x: 0, y: 135, grows: { x: 146, y: 104 } },
  { x: 70, y: 25, grows: { x: 214, y: -2 } },
  { x: 30, y: -117, grows: { x: 116, y: -150 } },
] as const;
/**
 * The numbers give both the picture and the node name of a flower. The dialog shows two of these
 * five at a time.
 */
const FLOWERS = [1, 2, 3, 4, 5] as const;
/** A flower. Its name counts: only `flower1` marks the right road. */
const flower = (n: number): Piece =>
  piece(() => {
    const node = picture(`game/fork/flower${n}`, { x: 0, y: 0 }).build();
    node.name = `flower${n}`;
    // Hidden until the dialog draws this flower for a round.
    node.active = false;
    return node;
  });
/**
 * The sign hangs to the upper left of the road's spot: road 1 at (0, 135) has its sign at (-118,
 * 159).
 */
const walk = <const N extends 1 | 2 | 3>(n: N) => sign(`buttonPao${n}`, '走这条', { x: roads[n - 1]!.x - 118, y: roads[n - 1]!.y + 24 });
/**
 * Used twice in the same place: the red hearts cover the white ones, so hiding a red heart
 * uncovers a white one as a lost chance.
 */
const hearts = (which: string) =>
  area(
    { x: 0, y: 0 },
    [-35, 0, 35].map((x) => icon(which, 30, { x, y: 0 })),
  );
/**
 * Seven knots from -114 to 114 in steps of 38, centred on the progress bar. Their number must
 * match the rounds in the dialog.
 */
const knots = Array.from({ length: 7 }, (_, i) => i * 38 - 114);

export default stage(
  { ground: 'game/fork/ground' },
  [
    group('nodeDusk', picture('game/fork/dusk'), { x: 0, y: 188 }),
    thing('nodeHouse', 'game/fork/farmhouse', { x: 70, y: 132 }),
    picture('game/fork/trees', { x: 0, y: 0 }),
    group('nodeElement2', picture('game/fork/cow'), { x: 420, y: -150 }),
    spot('nodeFind', { x: -210, y: -164 }),
    group('nodeFlowers', area({}, FLOWERS.map(flower)), { x: 0, y: 0 }),
    spot('nodeFlowerPos1', roads[0].grows),
    spot('nodeFlowerPos2', roads[1].grows),
    spot('nodeFlowerPos3', roads[2].grows),
    spot('nodeRoad1', roads[0]),
    spot('nodeRoad2', roads[1]),
    spot('nodeRoad3', roads[2]),
    person('nodeRole', { x: -560, y: -6 }),
    person('nodeBird', { x: -330, y: 170 }),
  ],
  [walk(1), walk(2), walk(3)],
  [
    plate('看花认路', { x: -410, y: 246 }),
    group(
      'nodeChances',
      bubble('pill', [area({ width: 104, height: 34 }, [hearts('white-heart'), group('nodeHps', hearts('red-heart'), { x: 0, y: 0 })])], {
        padding: { left: 12, right: 12, top: 4, bottom: 8 },
      }),
      { x: -232, y: 246 },
    ),
    group(
      'nodeWay',
      bubble(
        'pill',
        [
          area({ width: 290, height: 34 }, [
            bar('progressBar', { width: 262, height: 12, x: 0, y: 0 }),
            group(
              'nodePoints',
              area(
                {},
                knots.map((x) => icon('check-mark-button', 25, { x, y: 0 })),
              ),
              { x: 0, y: 0 },
            ),
          ]),
          icon('house', 40),
        ],
        { row: true, gap: 4, padding: { left: 8, right: 8, top: 4, bottom: 8 } },
      ),
      { x: 16, y: 246 },
    ),
    ...hints('buttonBird', 'blue-bird', '放小鸟'),
  ],
);
