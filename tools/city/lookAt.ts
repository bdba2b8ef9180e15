/*
 * Paints one part of the town and lays the wanted layers over it, as a tool for the command line.
 * Everything is added to one SVG string in map units, so what comes later covers what came before.
 * `town` holds the mesh of the whole city, `triangles` only that of the chosen area. The string is
 * wrapped and rendered once, at the end.
 */
import { mkdirSync, writeFileSync } from 'node:fs';
import { Resvg } from '@resvg/resvg-js';
import { outlineText } from '#art/gen/outline';
import * as plan from '#content/city/plan';
import type { Point } from '@/engine/geometry';
import { NodePlatform } from '@/engine/platform/nodePlatform';
import { usePlatform } from '@/engine/platform/platform';
import { layGround } from '@/world/nav/layGround';
import { PolygonGrid } from '@/world/nav/PolygonGrid';
import { paintTown } from './paintTown';
import { Pretreatment } from './pretreat';
import { cutGround } from './walkable';

// Draws any part of the map to shots/city.png:
//   npx tsx tools/city/lookAt.ts [left,bottom,right,top] [pixels a unit] [mesh] [points] [triangles] [x,y] [x,y:x,y]
// `mesh` is the ground on which the game walks, `triangles` the same worked out from the outlines. One point shows the piece of ground
// below it with its neighbours; two ask for the way between them.
const [area = '-1250,-480,250,560', scale = '0.9', ...layers] = process.argv.slice(2);
const [left = 0, bottom = 0, right = 0, top = 0] = area.split(',').map(Number);
/**
 * A comma tells points from the names of layers. `10,20` gives a list of one point, so `to` is
 * undefined below; `10,20:30,40` gives both ends of a way.
 */
const asked = layers.filter((layer) => layer.includes(',')).map((layer) => layer.split(':').map(pointOf));

/**
 * Has to stay a function declaration, since the line above calls it before this place is reached.
 */
function pointOf(text: string): Point {
  const [x = 0, y = 0] = text.split(',').map(Number);
  return { x, y };
}
/**
 * In the plan y grows upward, in an SVG downward, so each y is turned round when it is drawn.
 */
const line = (points: readonly Point[]): string => `M${points.map(({ x, y }) => `${x} ${-y}`).join('L')}`;
const shape = (points: readonly Point[], color: string, width = 2): string =>
  `<path d="${line(points)}Z" fill="${color}" fill-opacity=".18" stroke="${color}" stroke-width="${width}"/>`;
const label = ({ x, y }: Point, text: string, size = 22): string => `<text x="${x}" y="${-y}" font-size="${size}" fill="#4a3346">${text}</text>`;
const [BLOCKED, FREE, NEXT, CHOSEN] = ['#e8492f', '#48a338', '#2f74c0', '#ffc53a'];

usePlatform(new NodePlatform());
let svg = paintTown([left, bottom, right, top], Number(scale) > 0.3);
const allPolygons = layGround(cutGround());
const town = new PolygonGrid(plan.size.rootWidth, plan.size.rootHeight, 250, allPolygons);
const triangles = layers.includes('triangles') ? new Pretreatment([left, bottom, right, top]) : null;

if (layers.includes('mesh')) svg += allPolygons.map(({ points, bObstacle }) => shape(points, bObstacle ? BLOCKED : NEXT)).join('');
if (triangles) {
  // The builder counts from the middle of the area. For the default area that is -500, 40, so a
  // corner at 100, -20 belongs at -400, 20.
  const { x, y } = triangles.middle;
  for (const { pointA, pointB, pointC, bObstacle } of triangles.builder.delaunay.triangles) {
    const corners = [pointA, pointB, pointC].map((corner) => ({ x: corner.x + x, y: corner.y + y }));
    svg += shape(corners, bObstacle ? BLOCKED : FREE);
  }
}
if (layers.includes('points')) {
  for (const [name, [x, y]] of Object.values(plan.points).flatMap((group) => Object.entries(group)))
    svg += `<circle cx="${x}" cy="${-y}" r="9" fill="${BLOCKED}"/>${label({ x, y: y + 14 }, name)}`;
}
for (const [from, to] of asked) {
  if (to) {
    // With `triangles` the way is sought on them, and otherwise on the mesh of the whole town.
    const way = (triangles ?? town).findPath(from!, to);
    svg += `<path d="${line(way)}" fill="none" stroke="#ffffff" stroke-width="8"/>`;
    svg += way.map(({ x, y }) => `<circle cx="${x}" cy="${-y}" r="8" fill="${NEXT}"/>`).join('');
    continue;
  }
  // A single point is looked up in the town's mesh even when `triangles` is given. Without ground
  // there the tool stops before it writes a picture.
  const here = town.findPolygon(from!);
  if (!here) throw new Error(`there is no ground at ${from!.x}, ${from!.y}`);
  // The chosen piece comes after its neighbours, so that its border lies on top of theirs.
  svg += here.neighbours.map(({ points }) => shape(points, NEXT, 5)).join('') + shape(here.points, CHOSEN, 8);
  svg += here.points.map((point, k) => label(point, `[${k + 1}]`)).join('') + label(here.centerOfGravity, `[${here.UUID}]`, 34);
}
const size = [right - left, top - bottom];
/**
 * The view begins at the upper left corner, which is `left`, `-top` once y is turned round. The
 * default area measures 1500 by 1040 and becomes 1350 by 936 pixels at 0.9.
 */
const whole = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${left} ${-top} ${size.join(' ')}" width="${size[0]}" height="${size[1]}">${outlineText(svg)}</svg>`;
mkdirSync('shots', { recursive: true });
writeFileSync(
  'shots/city.png',
  new Resvg(whole, { fitTo: { mode: 'zoom', value: Number(scale) }, font: { loadSystemFonts: false } }).render().asPng(),
);
console.log('shots/city.png');
