import type { Container } from 'pixi.js';
import { PartVisual } from '@/engine/partVisual';
import { Sprite } from '@/engine/sprite';
import type { Visual } from '@/engine/visual';

const WHITE = 0xffffff;

/** Multiplies two colours 0xrrggbb. */
export function multiplyColors(a: number, b: number): number {
  if (a === WHITE) return b;
  if (b === WHITE) return a;
  const red = Math.round(((a >> 16) * (b >> 16)) / 255);
  const green = Math.round((((a >> 8) & 255) * ((b >> 8) & 255)) / 255);
  return (red << 16) | (green << 8) | Math.round(((a & 255) * (b & 255)) / 255);
}

/** A colour between white and `color`; `part`: 0 is white, 1 the colour. */
function paler(color: number, part: number): number {
  const channel = (shift: number) => Math.round(255 - (255 - ((color >> shift) & 255)) * part) << shift;
  return channel(16) | channel(8) | channel(0);
}

/** A container that gives the colour of the daylight to everything in it. */
export interface Lit extends Container {
  daylight: number;
}

/** The colour that the daylight gives to a picture. */
export function daylightOn(mirror: Container, visual: Visual): number {
  const part =
    visual instanceof PartVisual ? visual.shade : visual instanceof Sprite && visual.material !== 'light' && visual.material !== 'add' ? 1 : 0;
  if (part === 0) return WHITE;
  let color = WHITE;
  for (let up: Container | null = mirror; up; up = up.parent) {
    const { daylight } = up as Lit;
    if (daylight !== undefined && daylight !== WHITE) color = multiplyColors(color, daylight);
  }
  return part === 1 ? color : paler(color, part);
}
