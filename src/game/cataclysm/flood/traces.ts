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
/** Scale of mud on a picture of the whole town: larger than in the street, so that it can be seen. */
const MUD_SCALE = 0.85;
/** Map units by which traces lie lower than usual, so that they don't cover the names of houses. */
const LOWER = 56;

export function lay(parent: Node, picture: string, x: number, y: number): Node {
  const node = parent.addChild(new Node()).setPosition(x, y);
  node.addComponent(Sprite).loadSpriteFrame(`game/flood/${picture}`);
  return node;
}

/** Returns the direction of the water at a point of the course, in radians. The water meets bridges at a right angle. */
function headingAt(course: readonly YellowRiverRow[], i: number): number {
  const [before, here, after] = [course[i - 1], course[i]!, course[i + 1]];
  if (!after || here.bBridge || before?.bBridge) return NORTH;
  const from = before ?? here;
  return Math.atan2(after.y - from.y, after.x - from.x);
}
/** Draws the yellow river from bank to bank, between two heights of the map. */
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
    // The pieces are long enough to cover the outer bank of a bend.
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

/** The veil that takes the colour from damaged walls. It ends above the name of the house. */
const DULL = { color: 0x6b5a48, opacity: 130 } as const;
function dullHouses(node: Node): void {
  for (const name of Object.keys(buildingNameToId).filter(isMuddy))
    for (const { xMin, yMin, width, height } of Object.values(MapData.buildingDatas[MapData.mapId]?.[name] ?? {})) {
      const veil = node.addChild(picture('2d/ui/kit/fill', { width, height: height - LOWER }, 'sliced'));
      Object.assign(veil.setPosition(xMin + width / 2, yMin + (height + LOWER) / 2), DULL);
    }
}

/** Width of a house, in map units, for which the picture of mud fits at scale 1. */
const DOOR = 320;
/** A house in a picture of the street: the middle of its foot, and its width. */
interface Seen {
  x: number;
  y: number;
  width: number;
  /** Name of the house on the map, if the picture shows a certain house. */
  of?: string;
}
/**
 * Draws mud in front of houses in a picture of the street. A house with a name is muddy until it is rebuilt. Of the other houses the same share is
 * muddy as in the whole town.
 */
export function layMud(node: Node, houses: readonly Seen[]): void {
  const others = houses.filter(({ of }) => !of);
  const open = isAterCataclysm() ? Math.ceil(others.length * (1 - getRebuildingTotalProgress())) : 0;
  const muddy = [...houses.filter(({ of }) => of && isMuddy(of)), ...others.slice(0, open)];
  for (const { x, y, width } of muddy) lay(node, 'stain2', x, y).setAnchorPoint(0.5, 0).scale = width / DOOR;
}

/** Draws the traces of the flood on a picture of the town, in map units: the yellow river, damaged houses, and the mud that lies there now. */
export function paintTraces(node: Node): void {
  if (getCataclysmStage() >= 2) layYellowRiver(node);
  if (!isAterCataclysm()) return;
  dullHouses(node);
  cfg.forDb_clean_street_sludge_pos_db((_, { id, type }) => {
    const at = MapData.buildingDatas[MapData.mapId]?.[`CleanItemType${type}`]?.[id];
    if (at && isShowing(id)) lay(node, 'asleep', at.x, at.y - LOWER).scale = MUD_SCALE;
  });
}
