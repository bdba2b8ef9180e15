/*
 * Draws the ground of one square map view as an SVG string. Map y grows upwards, but picture y
 * grows downwards from the view's upper left corner, so two converters translate, and a box is
 * drawn from its upper edge, y plus height. Layers follow in a fixed order: grass, sand, fields,
 * water, waves, paths, paved grounds, streets, bridges and outlying areas; each may cover those
 * before it. The helpers for the last three receive the converters and a test that skips what lies
 * outside the view.
 */
import * as plan from '#content/city/plan';
import * as city from '../gen/city';
import { line, oval, path, rect, rng } from '../gen/svg';

/** The part of the map that a picture shows; x, y is its upper left corner. */
export interface View {
  x: number;
  y: number;
  size: number;
}

const surfaces: Record<string, string> = { stone: '#e6d8c3', dirt: '#dfc08f', gravel: '#e3d6c2', wood: '#d9a86c', paving: '#f1e1c6' };
/**
 * Being listed here is also what makes a kind of ground get furrows.
 */
const fields: Record<string, [ground: string, rows: string, ears: string]> = {
  wheat: ['#e8cf74', '#d8b955', '#f4e29a'],
  rice: ['#a8d7b8', '#7cc08f', '#c9ecd0'],
  rape: ['#c9d75a', '#a8c048', '#ffe066'],
  vegetables: ['#c79f6d', '#6fb04f', '#8fcf5a'],
  tea: ['#86bf62', '#5f9c46', '#a4d37c'],
  orchard: ['#a9d672', '#8fbf58', '#ff9f8a'],
};

export function groundSvg({ x: left, y: top, size }: View): string {
  // Rounds to tenths to keep the SVG short: with left = 100, x = 130.26 becomes 30.3.
  const X = (x: number) => Math.round((x - left) * 10) / 10;
  const Y = (y: number) => Math.round((top - y) * 10) / 10;
  const right = left + size;
  const bottom = top - size;
  // Expects the lower left corner and sizes that are not negative. The margin keeps shapes whose
  // edges or strokes reach into the picture: with left = 0, a box ending at x = -50 still counts.
  const meets = (x: number, y: number, w: number, h: number, more = 60) =>
    x < right + more && x + w > left - more && y < top + more && y + h > bottom - more;
  const outline = (points: readonly plan.Pt[], fill: string, more = '') =>
    path(`M${points.map(([x, y]) => `${X(x)} ${Y(y)}`).join('L')}Z`, fill, more);

  // The last number depends on the view's corner alone, so the same view passes the same one: left
  // 100 and top 50 give 753.
  let svg = city.grass(0, 0, size, size, Math.abs(Math.round(left * 7 + top)) + 3);
  svg += outline(plan.sand, '#f7e2a6');
  // Paved and stone grounds match no branch here; they wait for the second loop, after water and
  // paths, so that a path does not run over them.
  for (const ground of plan.grounds) {
    if (!meets(ground.x, ground.y, ground.width, ground.height)) continue;
    const field = fields[ground.kind];
    if (field) svg += furrows(X(ground.x), Y(ground.y + ground.height), ground.width, ground.height, field);
    else if (ground.kind === 'lawn') svg += rect(X(ground.x), Y(ground.y + ground.height), ground.width, ground.height, '#aede78', 18);
    else if (ground.kind === 'asphalt') svg += rect(X(ground.x), Y(ground.y + ground.height), ground.width, ground.height, '#a9a8c0', 8);
  }
  // The shore is the first outline with a stroke of 34, so it reaches 17 past the water's edge.
  // The second covers the inside and 5 of that, which leaves 12 of sand visible.
  for (const water of Object.values(plan.water)) {
    svg +=
      outline(water, '#f4dfae', 'stroke="#f4dfae" stroke-width="34" stroke-linejoin="round"') +
      outline(water, '#79c6e6', 'stroke="#fff4dc" stroke-width="10" stroke-linejoin="round"');
  }
  svg += ripples(left, top, size);
  for (const { points, surface, width } of plan.paths) {
    const way = `M${points.map(([x, y]) => `${X(x)} ${Y(y)}`).join('L')}`;
    // The wider line below shows as an edge of 5 on both sides. A surface that is not listed is
    // drawn as dirt.
    svg += line(way, '#cdb58e', width + 10) + line(way, surfaces[surface] ?? surfaces.dirt!, width);
  }
  for (const ground of plan.grounds) {
    if (/paving|stone/.test(ground.kind) && meets(ground.x, ground.y, ground.width, ground.height)) {
      svg += city.pavement(X(ground.x), Y(ground.y + ground.height), ground.width, ground.height, 'tblr', 9);
    }
  }
  return svg + streets(X, Y, meets) + bridges(X, Y, meets) + areas(X, Y, meets);
}

function furrows(x: number, y: number, width: number, height: number, [ground, rows, ears]: [string, string, string]): string {
  let svg = rect(x, y, width, height, '#cdb58e', 10) + rect(x + 5, y + 5, width - 10, height - 10, ground, 8);
  // A field 120 high gets rows at 24, 58 and 92; the next, at 126, would pass the limit of 110.
  // The ears are dashes of 3 with round ends.
  for (let at = 24; at < height - 10; at += 34) {
    svg += line(`M${x + 16} ${y + at}H${x + width - 16}`, rows, 9);
    svg += `<path d="M${x + 20} ${y + at - 5}H${x + width - 16}" stroke="${ears}" stroke-width="6" stroke-dasharray="3 19" stroke-linecap="round" fill="none"/>`;
  }
  return svg;
}

/** Small waves, in the water only. */
function ripples(left: number, top: number, size: number): string {
  const random = rng(Math.abs(left * 3 + top));
  const inside = (x: number, y: number, ring: readonly plan.Pt[]) => {
    let odd = false;
    for (const [i, [ax, ay]] of ring.entries()) {
      const [bx, by] = ring[(i + 1) % ring.length]!;
      // Counts the edges to the right of the point; an odd number means inside. In a square from 0
      // to 10, the point 5, 5 meets one edge, at x = 10. The first test also drops level edges, so
      // by - ay is not zero in the division.
      if (ay > y !== by > y && x < ((bx - ax) * (y - ay)) / (by - ay) + ax) odd = !odd;
    }
    return odd;
  };
  let svg = '';
  for (let i = 0; i < 60; i++) {
    const x = random() * size;
    const y = random() * size;
    const long = 16 + random() * 26;
    // Both ends of a wave must be in water, with the picture's y turned back into map y by top -
    // y. So 60 is the number of tries, and a view without water gets no waves.
    const ends = [0, long].every((dx) => Object.values(plan.water).some((ring) => inside(left + x + dx, top - y, ring)));
    if (ends) svg += line(`M${x} ${y}q${long / 4}-6 ${long / 2} 0t${long / 2} 0`, '#c9ecf8', 3.5, 'opacity=".8"');
  }
  return svg;
}

type Meets = (x: number, y: number, w: number, h: number, more?: number) => boolean;
type Map = (at: number) => number;

function streets(X: Map, Y: Map, meets: Meets): string {
  // Roads are sorted by the coordinate their ends share; a slanting road would be in neither list.
  // Lengths are computed as to minus from, so from has to be the left or lower end.
  const across = plan.roads.filter(({ from, to }) => from[1] === to[1]);
  const upright = plan.roads.filter(({ from, to }) => from[0] === to[0]);
  let svg = '';
  for (const { from, to, width, pavement } of upright) {
    const [west, east] = pavement;
    const x = from[0] - width / 2 - west;
    if (meets(x, from[1], width + west + east, to[1] - from[1])) svg += city.pavement(X(x), Y(to[1]), width + west + east, to[1] - from[1], 'lr', 4);
  }
  for (const { from, to, width, pavement } of across) {
    // The pair means north and south here, but west and east for upright roads.
    const [north, south] = pavement;
    if (!meets(from[0], from[1] - width / 2 - south, to[0] - from[0], width + north + south)) continue;
    svg +=
      city.pavement(X(from[0]), Y(from[1] + width / 2 + north), to[0] - from[0], north, 'b', 2) +
      city.pavement(X(from[0]), Y(from[1] - width / 2), to[0] - from[0], south, 't', 5);
  }
  // All pavements are down before the first road, so a road covers the pavement of another where
  // they cross.
  for (const { from, to, width } of upright) {
    if (meets(from[0] - width / 2, from[1], width, to[1] - from[1])) svg += city.road(X(from[0] - width / 2), Y(to[1]), width, to[1] - from[1], 8);
  }
  for (const { from, to, width } of across) {
    if (meets(from[0], from[1] - width / 2, to[0] - from[0], width)) svg += city.road(X(from[0]), Y(from[1] + width / 2), to[0] - from[0], width, 3);
  }
  for (const h of across) {
    for (const v of upright) {
      const [x, y] = [v.from[0], h.from[1]];
      // The ends of a road count, so a junction where one road stops at the other is included.
      if (x < h.from[0] || x > h.to[0] || y < v.from[1] || y > v.to[1] || !meets(x - 120, y - 120, 240, 240)) continue;
      const [a, b] = [v.width / 2, h.width / 2];
      // A plain patch hides the markings where the roads meet. Each of the four zebras is drawn if
      // its road goes on past that side of the patch.
      svg += rect(X(x - a), Y(y + b), v.width, h.width, '#8f90ad');
      if (y + b < v.to[1]) svg += city.zebra(X(x - a) + 4, Y(y + b + 44), v.width - 8, 32);
      if (y - b > v.from[1]) svg += city.zebra(X(x - a) + 4, Y(y - b) + 10, v.width - 8, 32);
      if (x - a > h.from[0]) svg += city.zebra(X(x - a) - 46, Y(y + b) + 6, 34, h.width - 12);
      if (x + a < h.to[0]) svg += city.zebra(X(x + a) + 12, Y(y + b) + 6, 34, h.width - 12);
    }
  }
  return svg;
}

function bridges(X: Map, Y: Map, meets: Meets): string {
  let svg = '';
  for (const { what, x, y, width, height } of plan.crossWater) {
    if (!meets(x, y, width, height)) continue;
    // This kind gets its own deck, with boards every 22: a height of 100 gives lines at 12, 34, 56
    // and 78. The other kinds add just rails over what is already drawn.
    if (what === '栈桥') {
      svg += rect(X(x), Y(y + height), width, height, '#d9a86c', 4);
      for (let at = 12; at < height; at += 22) svg += line(`M${X(x) + 4} ${Y(y + height) + at}h${width - 8}`, '#b98a5c', 2.5);
    }
    svg += rect(X(x), Y(y + height) - 10, width, 12, '#e6dcc8', 5) + rect(X(x), Y(y) - 4, width, 14, '#d9cfbc', 5);
    for (let at = 30; at < width; at += 60) svg += oval(X(x) + at, Y(y) - 2, 6, 6, '#fff8e6');
  }
  return svg;
}

/** Places off the city: each with a floor of its own kind. */
function areas(X: Map, Y: Map, meets: Meets): string {
  let svg = '';
  for (const { name, x, y, width, height } of plan.areas) {
    if (!meets(x, y, width, height)) continue;
    // as const keeps a tuple of four, which TypeScript needs to accept it spread as separate
    // arguments.
    const at = [X(x), Y(y + height), width, height] as const;
    if (name === 'AreaMuseum') svg += rect(...at, '#c9a27a') + city.pavement(at[0] + 20, at[1] + 60, width - 40, height - 80, 'tblr', 12);
    else if (name === 'AreaCollapse') svg += rect(...at, '#6b5f78') + rect(at[0] + 30, at[1] + 30, width - 60, height - 60, '#8a7c90', 60);
    else if (name === 'AreaYear2024') svg += city.pavement(...at, 'tblr', 21);
    else svg += rect(...at, '#a9d672') + rect(at[0], at[1] + height * 0.45, width, 130, '#dfc08f', 40);
  }
  return svg;
}
