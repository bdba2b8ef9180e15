/*
 * Draws people of the cast in one pose and with one face, side by side with their names, and
 * renders them to a PNG.
 */
import { mkdirSync, writeFileSync } from 'node:fs';
import { Resvg } from '@resvg/resvg-js';
import { outlineText } from '#art/gen/outline';
import { type Face, person } from '#art/gen/person';
import { cast } from '#art/people/cast';

// Draws everybody to shots/people.png: npx tsx tools/art/lookAtPeople.ts [face] [names,…]
const [face = 'smile', names = Object.keys(cast).join(',')] = process.argv.slice(2);
const chosen = names.split(',');
const columns = Math.min(14, chosen.length);
const [width, height] = [180, 330];
const svg = chosen
  .map((name, i) => {
    const [x, y] = [(i % columns) * width, Math.floor(i / columns) * height];
    const look = cast[name]!;
    // Scaling happens round the point at 300, so people of different sizes keep their origin on
    // the same line.
    return `<g transform="translate(${x + 90} ${y + 300}) scale(${look.size ?? 1})">${person(look, {}, face as Face)}</g><text x="${x + 90}" y="${y + 324}" font-size="17" fill="#4a3346">${name}</text>`;
  })
  .join('');
const size = [columns * width, Math.ceil(chosen.length / columns) * height];
const whole = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${size.join(' ')}"><rect width="100%" height="100%" fill="#fff4dd"/>${outlineText(svg)}</svg>`;
mkdirSync('shots', { recursive: true });
// A full row is 2520 wide and is shrunk to 1800; a single person keeps the width of 180.
writeFileSync(
  'shots/people.png',
  new Resvg(whole, { fitTo: { mode: 'width', value: Math.min(1800, size[0]!) }, font: { loadSystemFonts: false } }).render().asPng(),
);
