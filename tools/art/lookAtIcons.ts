/*
 * Lays out icons with their names in a grid of one SVG and renders it to a PNG.
 */
import { mkdirSync, writeFileSync } from 'node:fs';
import { Resvg } from '@resvg/resvg-js';
import { outlineText } from '#art/gen/outline';
import { drawnThings } from '#art/things/drawn';
import { findIcon } from './icons';

// Draws icons to shots/icons.png, the ones we drew ourselves or those that are named: npx tsx tools/art/lookAtIcons.ts [names…]
const asked = process.argv.slice(2);
const names = asked.length > 0 ? asked : Object.keys(drawnThings);
const columns = Math.min(16, names.length);
const svg = names
  .map((name, i) => {
    const [x, y] = [(i % columns) * 76, Math.floor(i / columns) * 88];
    // All icons share one document, so their ids have to differ: `a` in the fourth icon becomes
    // `i3a`, and `url(#a)` becomes `url(#i3a)`. Otherwise an icon could be painted with a
    // definition of another.
    const body = (findIcon(name)?.body ?? '').replace(/id="([^"]+)"/g, `id="i${i}$1"`).replace(/url\(#/g, `url(#i${i}`);
    return `<rect x="${x + 4}" y="${y + 4}" width="68" height="68" rx="14" fill="#fff5df"/><g transform="translate(${x + 8} ${y + 8}) scale(1.875)">${body}</g><text x="${x + 38}" y="${y + 83}" font-size="9.5" fill="#4a3346">${name}</text>`;
  })
  .join('');
/**
 * Twenty icons fill 16 columns and 2 rows, so the sheet is 1216 by 176.
 */
const size = [columns * 76, Math.ceil(names.length / columns) * 88];
const whole = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${size.join(' ')}"><rect width="100%" height="100%" fill="#fffaf0"/>${outlineText(svg)}</svg>`;
mkdirSync('shots', { recursive: true });
writeFileSync('shots/icons.png', new Resvg(whole, { fitTo: { mode: 'zoom', value: 1.5 }, font: { loadSystemFonts: false } }).render().asPng());
