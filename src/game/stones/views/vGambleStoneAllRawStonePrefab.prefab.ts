/*
 * Builds a board with all kinds of raw stone from the table, six to a row, with an empty node
 * wherever the table puts a crack, blemish, jade dot or crack in the jade. The dialog of the same
 * name finds these nodes by paths such as `rock/jadeDot`, so the names given here must match the
 * ones it looks up.
 */
import { cfg } from '@/cfg';
import { Node } from '@/engine/node';
import { name, picture } from '@/kit/build';
import { piece } from '@/kit/piece';
import { area } from '@/kit/words';
import type { GambleRawStoneRow } from '../rows';

type Spot = readonly [x: number, y: number];
/** Distance from one stone to the next. */
const APART = 150;
/** Number of stones in a row. */
const ROW = 6;

const marker = (called: string, [x, y]: Spot, scale = 1): Node => Object.assign(new Node(called).setPosition(x, y), { scale });
const all = (called: string, children: readonly Node[]): Node => {
  const node = new Node(called);
  for (const child of children) node.addChild(child);
  return node;
};
/**
 * The markers are named from "1", in the order of the table's column.
 */
const spots = (called: string, places: readonly Spot[]): Node =>
  all(
    called,
    places.map((place, i) => marker(String(i + 1), place)),
  );
const stone = ({ id, icon, crackPos, defectPoses, jadePoses, jadeCrackPoses }: GambleRawStoneRow, i: number): Node => {
  // These markers carry the effect's id as their name and its scale as their own, since both are
  // printed again with the position.
  const cracks = jadeCrackPoses.map(([effectId, x, y, scale]) => marker(String(effectId), [x, y], scale));
  const rock = all('rock', [picture(icon), marker('crack', crackPos), spots('blemish', defectPoses), spots('jadeDot', jadePoses)]);
  const node = all(String(id), [rock, all('notch', [all('crack', cracks)])]);
  // Columns are centred on 0 and rows go downwards: stone 0 lies at (-375, 200), stone 5 at (375,
  // 200), and stone 6 starts the next row at (-375, 50).
  node.setPosition(((i % ROW) - (ROW - 1) / 2) * APART, 200 - Math.floor(i / ROW) * APART);
  node.scale = 0.62;
  return node;
};

/** Every kind of stone, with its markers where they lie on its picture. */
const stones = piece<{ nodeStones: Node }>(() => {
  const node = all('nodeStones', Object.values(cfg.get_gamble_raw_stone_db_map()).map(stone));
  return name(node, 'nodeStones', node);
});
export default area({ width: 1024, height: 576 }, [stones]);
