import * as city from '#art/gen/city';
import { halo, lightDefs } from '#art/gen/svg';
import { paintGround } from '#art/ground/paintGround';
import type { Box } from '#art/ground/TileCanvas';
import type { Drawing } from '#art/picture';
import { type PlaceArt, placeArt } from '#art/scenes/places';
import { treeArt } from '#art/scenes/trees';
import * as plan from '#content/city/plan';

const overlap = (a: Box, b: Box): boolean => a[0] < b[2] && b[0] < a[2] && a[1] < b[3] && b[1] < a[3];
/** Map units by which a drawing may reach above and beside its place. */
const AROUND = 260;

interface Standing {
  left: number;
  top: number;
  y: number;
  art: PlaceArt;
}
/** Returns the houses and things of the plan that reach into a part of the town. */
function* standingIn(view: Box): Generator<Standing> {
  for (const [i, place] of Object.values(plan.places).flat().entries()) {
    const [ax, ay] = place.anchor ?? [0.5, 0];
    const left = place.x - place.width * ax;
    const top = place.y + place.height * (1 - ay);
    if (place.body === 'over' || !overlap([left - AROUND, top - place.height, left + place.width + AROUND, top + AROUND], view)) continue;
    const art = placeArt(place, i + 3);
    if (art) yield { left, top, y: place.y, art };
  }
}
const put = ({ left, top }: Standing, { svg }: Drawing): string => `<g transform="translate(${left} ${-top})">${svg}</g>`;

/**
 * Returns a part of the town with everything in it, as an SVG in map units with y turned round. `fine`: also draws small things, down to blades of
 * grass.
 */
export function paintTown(view: Box, fine: boolean): string {
  const ground: string[] = [];
  paintGround({ fine, add: (box, svg) => overlap(box, view) && ground.push(svg) });

  const things: { y: number; svg: string }[] = [];
  const stand = (x: number, y: number, scale: number, draw: () => string): void => {
    if (overlap([x - AROUND, y - AROUND, x + AROUND, y + AROUND], view))
      things.push({ y, svg: `<g transform="translate(${x} ${-y}) scale(${scale})">${draw()}</g>` });
  };
  for (const one of standingIn(view)) things.push({ y: one.y, svg: put(one, one.art.day) });
  for (const [kind, x, y] of plan.trees) stand(x, y, 1.1, () => treeArt(kind));
  for (const [i, [x, y]] of plan.shakeTrees.entries()) stand(x, y, 1.1, () => treeArt(plan.shakenLook(i)));
  if (fine) {
    for (const [x, y] of plan.bushes) stand(x, y, 1, () => city.bush());
    for (const [x, y] of plan.lamps) stand(x, y, 1.1, () => city.lamp());
    for (const [x, y] of plan.benches) stand(x - 30, y, 0.8, () => city.bench());
  }
  things.sort((a, b) => b.y - a.y);
  return [...ground, ...things.map(({ svg }) => svg)].join('');
}

/** Returns what the evening lays over a part of the town: darkness, and everything that shines. */
export function paintEvening(view: Box): string {
  const [left, bottom, right, top] = view;
  const dark = `<rect x="${left}" y="${-top}" width="${right - left}" height="${top - bottom}" fill="#998ade" style="mix-blend-mode:multiply"/>`;
  const windows = [...standingIn(view)].flatMap((one) => (one.art.lit ? put(one, one.art.lit) : []));
  const lamps = plan.lamps.filter(([x, y]) => overlap([x - AROUND, y, x + AROUND, y + AROUND], view)).map(([x, y]) => halo(x + 31, -y - 128, 120));
  return [`<defs>${lightDefs('night')}</defs>`, dark, ...windows, ...lamps].join('');
}
