import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { Resvg } from '@resvg/resvg-js';
import { outlineText } from '#art/gen/outline';
import { cast } from '#art/people/cast';
import { assets } from '@/engine/assets';
import { Node } from '@/engine/node';
import { NodePlatform } from '@/engine/platform/nodePlatform';
import { usePlatform } from '@/engine/platform/platform';
import { Skeleton } from '@/engine/skeleton';
import type { SkeletonData } from '@/engine/skeletonData';
import { assetFolder } from '../assetOutput';
import { figure, shared } from './figures';

// Draws moments of motions to shots/motions.png, after the asset build: npx tsx tools/art/lookAtMotions.ts [person] [names that begin with,…]
const [who = 'role', wanted = ''] = process.argv.slice(2);
const MOMENTS = 5;
const COLUMNS = 4;
const [width, height] = [150, 200];

usePlatform(new NodePlatform({ files: assetFolder }));
await assets.start();
const drawings = { ...shared(), ...figure(who, cast[who]!) };
const { animations } = JSON.parse(readFileSync(`${assetFolder}spine/person.json`, 'utf8')) as SkeletonData;
const names = Object.keys(animations).filter((name) => wanted.split(',').some((start) => name.startsWith(start)));

const skeleton = new Node('figure').addComponent(Skeleton);
await new Promise<void>((done) => skeleton.load(`spine/${who}`, done));
skeleton.setSkin('normal');
const stand = (name: string, part: number): string => {
  skeleton.reset();
  skeleton.setSkin('normal');
  skeleton.setAnimation(name, false);
  skeleton.advance(animations[name]!.duration * part);
  return skeleton.parts
    .map(({ frame, matrix: { a, b, c, d, e, f }, alpha }) => {
      const { width: w, height: h, svg } = drawings[frame.path]!;
      return `<g transform="matrix(${a} ${-b} ${-c} ${d} ${e} ${-f}) translate(${-w / 2} ${-h / 2})" opacity="${alpha}">${svg}</g>`;
    })
    .join('');
};
// Pictures come as soon as they were missing once.
for (const name of names) for (let m = 0; m < MOMENTS; m++) stand(name, m / MOMENTS);
await new Promise((done) => setTimeout(done, 100));

const cell = MOMENTS * width;
const svg = names
  .map((name, i) => {
    const [x, y] = [(i % COLUMNS) * cell, Math.floor(i / COLUMNS) * height];
    const moments = Array.from(
      { length: MOMENTS },
      (_, m) => `<g transform="translate(${x + (m + 0.5) * width} ${y + 172}) scale(.52)">${stand(name, m / MOMENTS)}</g>`,
    );
    return `<rect x="${x + 4}" y="${y + 4}" width="${cell - 8}" height="${height - 8}" rx="8" fill="#fffaf0"/>${moments.join('')}<text x="${x + cell / 2}" y="${y + 190}" font-size="17" fill="#4a3346">${name}</text>`;
  })
  .join('');
const size = [Math.min(COLUMNS, names.length) * cell, Math.ceil(names.length / COLUMNS) * height];
const whole = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${size.join(' ')}"><rect width="100%" height="100%" fill="#ffe9bd"/>${outlineText(svg)}</svg>`;
mkdirSync('shots', { recursive: true });
writeFileSync('shots/motions.png', new Resvg(whole, { fitTo: { mode: 'width', value: 2000 }, font: { loadSystemFonts: false } }).render().asPng());
process.exit(0);
