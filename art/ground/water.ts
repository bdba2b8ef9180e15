import * as plan from '#content/city/plan';
import { boundsOf, type Point } from '@/engine/geometry';
import { isPointInPolygon } from '@/zvframework/tools/geometry';
import { line, oval, path, rect } from '../gen/svg';
import { boards, OLD_STONE, sandGrains, slabs } from './surfaces';
import { type Box, forCells, type GroundCanvas, noise } from './TileCanvas';

const [HALF_WIDTH, HALF_HEIGHT] = [plan.size.mapWidth / 2, plan.size.mapHeight / 2];

/** Moves points at the edge of the city outward, so that the water goes on beyond the edge. */
const beyond = ([x, y]: plan.Pt): Point => ({
  x: Math.abs(x) >= HALF_WIDTH - 10 ? Math.sign(x) * (HALF_WIDTH + 300) : x,
  y: Math.abs(y) >= HALF_HEIGHT - 10 ? Math.sign(y) * (HALF_HEIGHT + 300) : y,
});
const waters = Object.values(plan.water).map((outline) => outline.map(beyond));
const boxAround = (points: readonly Point[], more: number): Box => {
  const { x, y, width, height } = boundsOf(points);
  return [x - more, y - more, x + width + more, y + height + more];
};
const drawn = (points: readonly Point[]): string => `M${points.map(({ x, y }) => `${x} ${-y}`).join('L')}`;

const STEP = 150;
/** Cuts a line into short steps, so that each picture of the ground gets only the steps near it. */
const inSteps = (line: readonly Point[]): Point[] =>
  line.flatMap((from, i) => {
    const to = line[i + 1] ?? from;
    const steps = Math.max(1, Math.ceil(Math.hypot(to.x - from.x, to.y - from.y) / STEP));
    return Array.from({ length: steps }, (_, k) => ({
      x: from.x + ((to.x - from.x) * k) / steps,
      y: from.y + ((to.y - from.y) * k) / steps,
    }));
  });

/** The shores: outlines of the rivers and the sea, without the parts where one flows into another. */
const shores: Point[][] = waters.flatMap((outline, own) => {
  const pieces: Point[][] = [];
  let piece: Point[] = [];
  for (const [i, from] of outline.entries()) {
    const to = outline[(i + 1) % outline.length]!;
    const middle = { x: (from.x + to.x) / 2, y: (from.y + to.y) / 2 };
    const open = waters.some((other, j) => j !== own && isPointInPolygon(middle, other));
    if (open) {
      if (piece.length > 0) pieces.push(piece);
      piece = [];
    } else piece = piece.length > 0 ? [...piece, to] : [from, to];
  }
  return (piece.length > 0 ? [...pieces, piece] : pieces).map(inSteps);
});

const along = (canvas: GroundCanvas, color: string, width: number, more = ''): void => {
  for (const shore of shores) {
    // Drawn in short pieces, because each picture of the ground would hold the whole river otherwise.
    for (let i = 0; i + 1 < shore.length; i += 6) {
      const part = shore.slice(i, i + 8);
      canvas.add(boxAround(part, width), line(drawn(part), color, width, more));
    }
  }
};

export function beach(canvas: GroundCanvas): void {
  const sand = plan.sand.map(([x, y]) => ({ x, y }));
  const box = boxAround(sand, 0);
  canvas.add(boxAround(sand, 30), path(`${drawn(sand)}Z`, '#f7e2a6', 'stroke="#f7e2a6" stroke-width="40" stroke-linejoin="round"'));
  sandGrains(canvas, [box[0] + 40, box[1], box[2] - 60, box[3] - 40]);
}

export function water(canvas: GroundCanvas): void {
  along(canvas, '#f3dca0', 56);
  along(canvas, '#e8ca8a', 30);
  const outlines = waters.map((outline) => `${drawn(outline)}Z`).join('');
  // The water is light along the shore and dark in the middle. The clip path keeps it off the land.
  for (const outline of waters) canvas.add(boxAround(outline, 4), path(`${drawn(outline)}Z`, '#79c6e6'));
  const clip = `<clipPath id="water"><path d="${outlines}"/></clipPath>`;
  const everywhere: Box = [-HALF_WIDTH - 300, -HALF_HEIGHT - 300, HALF_WIDTH + 300, HALF_HEIGHT + 300];
  canvas.add(everywhere, clip);
  const inside = 'clip-path="url(#water)" style="stroke-linecap:butt"';
  along(canvas, '#93d4ec', 110, inside);
  along(canvas, '#b4e4f3', 52, inside);
  along(canvas, '#fffaf0', 8);
  if (canvas.fine) waves(canvas);
}

function waves(canvas: GroundCanvas): void {
  for (const outline of waters) {
    forCells(boxAround(outline, 0), 150, 84, (x, y) => {
      if (noise(x, y, 21) > 0.55) return;
      const cx = Math.round(x + 100 * noise(x, y, 22));
      const cy = Math.round(y - 60 * noise(x, y, 23));
      const long = 18 + Math.round(26 * noise(x, y, 24));
      const inside = [-24, long + 24].every((dx) => isPointInPolygon({ x: cx + dx, y: cy }, outline));
      if (!inside) return;
      const light = noise(x, y, 25) < 0.7;
      const wave = line(`M${cx} ${-cy}q${long / 4}-6 ${long / 2} 0t${long / 2} 0`, light ? '#c4eaf7' : '#63b5da', 3.5);
      canvas.add([cx - 4, cy - 8, cx + long + 4, cy + 8], wave);
    });
  }
}

/** Paints the bridges. The streets on them are painted later. */
export function bridges(canvas: GroundCanvas): void {
  for (const { x, y, width, height } of plan.crossWater) {
    const box: Box = [x, y, x + width, y + height];
    canvas.add([x, y - 40, x + width, y + 10], rect(x, -y - 4, width, 36, '#3b2a6b', 0, 'opacity=".16"'));
    if (height > width) boards(canvas, box, true);
    else slabs(canvas, box, OLD_STONE);
  }
}

/** Paints the walls at both sides of the bridges, after the streets. */
export function parapets(canvas: GroundCanvas): void {
  for (const { x, y, width, height } of plan.crossWater) {
    if (height > width) {
      for (let at = y + 10; at < y + height; at += 96) {
        for (const side of [x + 7, x + width - 7])
          canvas.add([side - 8, at - 8, side + 8, at + 8], oval(side, -at, 6, 6, '#8a5a3c') + oval(side, -at - 2, 5, 4, '#b98a5c'));
      }
      continue;
    }
    for (const edge of [y + height, y]) {
      canvas.add([x, edge - 10, x + width, edge + 14], rect(x, -edge - 10, width, 12, '#fff4dc', 4) + rect(x, -edge + 1, width, 9, '#c9b8a8', 3));
      for (let at = x + 20; at < x + width; at += 80)
        canvas.add([at - 8, edge - 12, at + 8, edge + 18], rect(at - 7, -edge - 16, 14, 26, '#e6dcc8', 4));
    }
  }
}
