import { cfg } from '@/cfg';
import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { picture } from '@/kit/build';
import { MapData } from '@/world/MapData';
import { buildingNameToId, getRebuildingTotalProgress, isMuddy } from '../rebuilding/buildings';
import type { YellowRiverRow } from '../rows';
import { isShowing } from '../work/sludge';
import { getCataclysmStage, isAterCataclysm } from './stage';

const NORTH = Math.PI / 2;
const PIECE = { width: 300, height: 100 } as const;
/** On a picture of the whole town a lump is drawn larger than it is, or nobody would see it. */
const LUMP = 0.85;
/** How much lower traces lie: names stand above them. */
const LOWER = 56;

export function lay(parent: Node, picture: string, x: number, y: number): Node {
  const node = parent.addChild(new Node()).setPosition(x, y);
  node.addComponent(Sprite).loadSpriteFrame(`game/flood/${picture}`);
  return node;
}

/** Where the water flows from at a point of the course; it meets bridges squarely. */
function headingAt(course: readonly YellowRiverRow[], i: number): number {
  const [before, here, after] = [course[i - 1], course[i]!, course[i + 1]];
  if (!after || here.bBridge || before?.bBridge) return NORTH;
  const from = before ?? here;
  return Math.atan2(after.y - from.y, after.x - from.x);
}
/** The river in its other coat, from bank to bank, from one height of the map to another. */
export function layYellowRiver(node: Node, from = Number.NEGATIVE_INFINITY, to = Number.POSITIVE_INFINITY): void {
  const course = Object.values(cfg.get_yellow_river_db_map());
  for (const [i, { x, y, width, bBridge }] of course.entries()) {
    const next = course[i + 1];
    if (!next || bBridge || y < from || y >= to) continue;
    const [dx, dy] = [next.x - x, next.y - y];
    const long = Math.hypot(dx, dy);
    const count = Math.ceil(long / PIECE.height);
    const heading = headingAt(course, i);
    const turn = headingAt(course, i + 1) - headingAt(course, i);
    // Long enough for the outer bank of a bend.
    const tall = (long + (Math.abs(turn) * width) / 2) / count + 1;
    for (let n = 0; n < count; n++) {
      const at = (n + 0.5) / count;
      const piece = lay(node, 'yellow', x + at * dx, y + at * dy);
      piece.angle = ((heading + at * turn - NORTH) * 180) / Math.PI;
      piece.scaleX = (width + at * (next.width - width)) / PIECE.width;
      piece.scaleY = tall / PIECE.height;
    }
  }
}

/** Walls that have lost their colour, down to the name on the house. */
const DULL = { color: 0x6b5a48, opacity: 130 } as const;
function dullHouses(node: Node): void {
  for (const name of Object.keys(buildingNameToId).filter(isMuddy))
    for (const { xMin, yMin, width, height } of Object.values(MapData.buildingDatas[MapData.mapId]?.[name] ?? {})) {
      const veil = node.addChild(picture('2d/ui/kit/fill', { width, height: height - LOWER }, 'sliced'));
      Object.assign(veil.setPosition(xMin + width / 2, yMin + (height + LOWER) / 2), DULL);
    }
}

/** How wide the mud is drawn that lies before a door. */
const DOOR = 320;
/** A house that is seen from the street: the middle of its foot, and its width. */
interface Seen {
  x: number;
  y: number;
  width: number;
  /** Its name on the map, where one can read whose it is. */
  of?: string;
}
/** Mud before houses that are seen from the street: before those that have it on the map, too, and of all others before as many as the town has still to build. */
export function layMud(node: Node, houses: readonly Seen[]): void {
  const others = houses.filter(({ of }) => !of);
  const open = isAterCataclysm() ? Math.ceil(others.length * (1 - getRebuildingTotalProgress())) : 0;
  const muddy = [...houses.filter(({ of }) => of && isMuddy(of)), ...others.slice(0, open)];
  for (const { x, y, width } of muddy) lay(node, 'stain2', x, y).setAnchorPoint(0.5, 0).scale = width / DOOR;
}

/**
 * What the water does to a picture of the town, in the units of its map: the yellow river, the houses that nobody has put in order yet, and the mud
 * that lies there now.
 */
export function paintTraces(node: Node): void {
  if (getCataclysmStage() >= 2) layYellowRiver(node);
  if (!isAterCataclysm()) return;
  dullHouses(node);
  cfg.forDb_clean_street_sludge_pos_db((_, { id, type }) => {
    const at = MapData.buildingDatas[MapData.mapId]?.[`CleanItemType${type}`]?.[id];
    if (at && isShowing(id)) lay(node, 'asleep', at.x, at.y - LOWER).scale = LUMP;
  });
}
