/*
 * Poses skeletons at evenly spaced moments and joins the poses into one SVG, which is rendered to
 * a PNG. The engine supplies the place of each part, but the pictures come from the vector
 * drawings, matched by path. The arguments become entries of `shown`, each with one or more
 * layers, and `stand` turns a layer and a moment into markup. Every pose is made twice, because
 * the first pass only starts the loading of pictures.
 */
import { mkdirSync, writeFileSync } from 'node:fs';
import { Resvg } from '@resvg/resvg-js';
import { outlineText } from '#art/gen/outline';
import type { Drawing } from '#art/picture';
import { assets } from '@/engine/assets';
import { Node } from '@/engine/node';
import { NodePlatform } from '@/engine/platform/nodePlatform';
import { usePlatform } from '@/engine/platform/platform';
import { Skeleton } from '@/engine/skeleton';
import { assetFolder } from '../assetOutput';
import { makeFigures } from './drawFigures';

// Draws moments of motions to shots/motions.png, after the asset build:
//   npx tsx tools/art/lookAtMotions.ts [figures,…] [motions that begin with,…]
// Figures that belong together, back to front: vehicleBack:bike_walk+role:ride
const [figures = 'role', wanted = ''] = process.argv.slice(2);
const MOMENTS = 5;
const COLUMNS = 4;
const [width, height] = [150, 200];

usePlatform(new NodePlatform({ files: assetFolder }));
await assets.start();
const drawings: Record<string, Drawing> = Object.assign({}, ...makeFigures().flatMap(({ sheets }) => sheets.map((sheet) => sheet.drawings)));

type Layer = { skeleton: Skeleton; motion: string };
const load = async (figure: string): Promise<Skeleton> => {
  const skeleton = new Node('figure').addComponent(Skeleton);
  await new Promise<void>((done) => skeleton.load(`spine/${figure}`, done));
  return skeleton;
};
const shown: { name: string; layers: Layer[] }[] = [];
for (const name of figures.split(',')) {
  if (name.includes(':')) {
    const layers = name.split('+').map(async (layer): Promise<Layer> => {
      const [figure = '', motion = ''] = layer.split(':');
      return { skeleton: await load(figure), motion };
    });
    // Promise.all keeps the order of the names, so later layers are painted over earlier ones.
    shown.push({ name, layers: await Promise.all(layers) });
    continue;
  }
  const skeleton = await load(name);
  const motions = Object.keys(skeleton.data?.animations ?? {}).filter((motion) => wanted.split(',').some((start) => motion.startsWith(start)));
  // All motions of a figure share one skeleton, which is why `stand` resets it before each pose.
  shown.push(...motions.map((motion) => ({ name: `${name} ${motion}`, layers: [{ skeleton, motion }] })));
}

const stand = ({ skeleton, motion }: Layer, part: number): string => {
  skeleton.reset();
  skeleton.setSkin('normal');
  skeleton.setAnimation(motion, false);
  // `part` runs from 0 to 0.8, so the end of a motion isn't shown: a length of 2 is advanced by
  // 0.8 for the third moment.
  skeleton.advance(skeleton.lengthOf(motion) * part);
  return skeleton.parts
    .map(({ frame, matrix: { a, b, c, d, e, f }, alpha }) => {
      const { width: w, height: h, svg } = drawings[frame.path]!;
      // The matrix has y upward and SVG has it downward, so b, c and f change sign while a and d
      // stay. The last translate puts the middle of the drawing on the origin of the part.
      return `<g transform="matrix(${a} ${-b} ${-c} ${d} ${e} ${-f}) translate(${-w / 2} ${-h / 2})" opacity="${alpha}">${svg}</g>`;
    })
    .join('');
};
// Pictures only begin to load when they are missing for the first time.
for (const { layers } of shown) for (const layer of layers) for (let m = 0; m < MOMENTS; m++) stand(layer, m / MOMENTS);
await new Promise((done) => setTimeout(done, 100));

const cell = MOMENTS * width;
const svg = shown
  .map(({ name, layers }, i) => {
    const [x, y] = [(i % COLUMNS) * cell, Math.floor(i / COLUMNS) * height];
    const moments = Array.from(
      { length: MOMENTS },
      (_, m) =>
        `<g transform="translate(${x + (m + 0.5) * width} ${y + 172}) scale(.52)">${layers.map((layer) => stand(layer, m / MOMENTS)).join('')}</g>`,
    );
    return `<rect x="${x + 4}" y="${y + 4}" width="${cell - 8}" height="${height - 8}" rx="8" fill="#fffaf0"/>${moments.join('')}<text x="${x + cell / 2}" y="${y + 190}" font-size="17" fill="#4a3346">${name}</text>`;
  })
  .join('');
/**
 * Six entries make 4 columns and 2 rows of cells 750 wide: 3000 by 400.
 */
const size = [Math.min(COLUMNS, shown.length) * cell, Math.ceil(shown.length / COLUMNS) * height];
const whole = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${size.join(' ')}"><rect width="100%" height="100%" fill="#ffe9bd"/>${outlineText(svg)}</svg>`;
mkdirSync('shots', { recursive: true });
writeFileSync('shots/motions.png', new Resvg(whole, { fitTo: { mode: 'width', value: 2000 }, font: { loadSystemFonts: false } }).render().asPng());
// The file is written synchronously, so nothing is lost by ending the process here.
process.exit(0);
