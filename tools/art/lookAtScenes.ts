/*
 * Sets rooms and outdoor places in a grid of up to four columns and renders it to a PNG.
 */
import { mkdirSync, writeFileSync } from 'node:fs';
import { Resvg } from '@resvg/resvg-js';
import { outlineText } from '#art/gen/outline';
import type { Drawing } from '#art/picture';
import { outdoorDrawings } from '#art/scenes/outdoors';
import { roomDrawings } from '#art/scenes/rooms';

// Draws rooms and places to shots/scenes.png: npx tsx tools/art/lookAtScenes.ts [names…]
const all: Record<string, Drawing> = { ...roomDrawings, ...outdoorDrawings };
const asked = process.argv.slice(2);
const names = asked.length > 0 ? asked : Object.keys(all);
const columns = Math.min(4, names.length);
const svg = names
  .map((name, i) => {
    const { width, height, svg: body } = all[name]!;
    // Scenes share one document, so `a` in the second scene becomes `s1a`, along with the
    // references to it.
    const own = body.replace(/id="([^"]+)"/g, `id="s${i}$1"`).replace(/url\(#/g, `url(#s${i}`);
    // The viewBox keeps the full size while the shown size is 12 smaller, which leaves a gap
    // between neighbours.
    return `<svg x="${(i % columns) * width}" y="${Math.floor(i / columns) * height}" width="${width - 12}" height="${height - 12}" viewBox="0 0 ${width} ${height}">${own}</svg>`;
  })
  .join('');
/**
 * Counts on scenes of 1440 by 576: five of them make 5760 by 1152.
 */
const size = [columns * 1440, Math.ceil(names.length / columns) * 576];
const whole = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${size.join(' ')}">${outlineText(svg)}</svg>`;
mkdirSync('shots', { recursive: true });
writeFileSync('shots/scenes.png', new Resvg(whole, { fitTo: { mode: 'width', value: 2000 }, font: { loadSystemFonts: false } }).render().asPng());
