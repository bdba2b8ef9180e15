import { mkdirSync, writeFileSync } from 'node:fs';
import { Resvg } from '@resvg/resvg-js';
import { outlineText } from '#art/gen/outline';
import * as plan from '#content/city/plan';
import type { Point } from '@/engine/geometry';
import { NodePlatform } from '@/engine/platform/nodePlatform';
import { usePlatform } from '@/engine/platform/platform';
import { buildMesh } from './buildMesh';
import { paintTown } from './paintTown';
import { Pretreatment } from './pretreat';

// Draws any part of the map to shots/city.png:
//   npx tsx tools/city/lookAt.ts [left,bottom,right,top] [pixels a unit] [mesh] [points] [triangles] [x,y:x,y]
// `mesh` is the ground on which the game walks, `triangles` the same worked out from the outlines; two points ask for a way between them.
const [area = '-1250,-480,250,560', scale = '0.9', ...layers] = process.argv.slice(2);
const [left = 0, bottom = 0, right = 0, top = 0] = area.split(',').map(Number);

usePlatform(new NodePlatform());
let svg = paintTown([left, bottom, right, top], Number(scale) > 0.3);
if (layers.includes('mesh')) {
  const { allPointDatas, allPolygonDatas = [] } = buildMesh();
  for (const { points, bObstacle } of allPolygonDatas) {
    const outline = points.map((index) => `${allPointDatas[index]!.x} ${-allPointDatas[index]!.y}`).join('L');
    svg += `<path d="M${outline}Z" fill="${bObstacle ? '#e8492f' : '#2f74c0'}" fill-opacity=".16" stroke="${bObstacle ? '#e8492f' : '#2f74c0'}" stroke-width="2"/>`;
  }
}
if (layers.includes('points')) {
  for (const [name, [x, y]] of Object.values(plan.points).flatMap((group) => Object.entries(group))) {
    svg += `<circle cx="${x}" cy="${-y}" r="9" fill="#e8492f"/><text x="${x}" y="${-y - 14}" font-size="22" fill="#4a3346">${name}</text>`;
  }
}
const asked = layers.find((layer) => layer.includes(':'));
if (layers.includes('triangles') || asked) {
  const ground = new Pretreatment([left, bottom, right, top]);
  const { x, y } = ground.middle;
  const line = (points: readonly Point[], dx = 0, dy = 0) => points.map((point) => `${point.x + dx} ${-(point.y + dy)}`).join('L');
  if (layers.includes('triangles')) {
    for (const { pointA, pointB, pointC, bObstacle } of ground.builder.delaunay.triangles) {
      const color = bObstacle ? '#e8492f' : '#48a338';
      svg += `<path d="M${line([pointA, pointB, pointC], x, y)}Z" fill="${color}" fill-opacity=".2" stroke="${color}" stroke-width="2"/>`;
    }
  }
  const [from, to] = (asked ?? '').split(':').map((point) => point.split(',').map(Number));
  if (from && to) {
    const way = ground.findPath({ x: from[0]!, y: from[1]! }, { x: to[0]!, y: to[1]! });
    svg += `<path d="M${line(way)}" fill="none" stroke="#ffffff" stroke-width="8"/>`;
    svg += way.map((point) => `<circle cx="${point.x}" cy="${-point.y}" r="8" fill="#2f74c0"/>`).join('');
  }
}
const size = [right - left, top - bottom];
const whole = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${left} ${-top} ${size.join(' ')}" width="${size[0]}" height="${size[1]}">${outlineText(svg)}</svg>`;
mkdirSync('shots', { recursive: true });
writeFileSync(
  'shots/city.png',
  new Resvg(whole, { fitTo: { mode: 'zoom', value: Number(scale) }, font: { loadSystemFonts: false } }).render().asPng(),
);
console.log('shots/city.png');
