/*
 * Builds a table of icon names and SVG strings for the things that a player can fit to a car,
 * drawn for a field of 32 × 32. Side views of the cars are shrunk to fit, one can is drawn per
 * paint, and the rest mix emoji with shapes drawn here. The table is filled once, on loading. Car
 * shapes take their paint by position, so there must be at least as many paints as shapes. Names
 * written out further down replace generated ones that are equal: a shape called `door` would lose
 * its icon to `car-door`.
 */
import { dark, g, light, line, oval, path, rect } from '../gen/svg';
import { fromSide, PAINTS, type Paint, SHAPES } from '../vehicles/ownCars';
import { emoji } from './emoji';

/** Draws an emoji of 32 × 32 with its middle at x, y. */
const small = (name: string, x: number, y: number, scale: number, turn = 0): string => g(x, y, g(-16, -16, emoji(name) ?? ''), turn, scale);

/**
 * The layers go from back to front: handle, tin, its bright left side, the rim, and then the paint
 * with its drips. Only the paint takes the given colour, so the cans differ in nothing else.
 */
const can = (paint: string): string =>
  line('M7 13C7 3 25 3 25 13', '#8a98b8', 1.8) +
  rect(5, 12, 22, 17, '#dcdbe6', 3) +
  rect(5, 12, 7, 17, '#ffffff', 3, 'opacity=".6"') +
  oval(16, 12.5, 11, 3.6, '#b3b0c4') +
  oval(16, 12.3, 9.4, 2.8, paint) +
  path('M5 17C9 15 10 23 13 19C15 16 17 26 20 21C22 17 25 20 27 17V23H5Z', paint) +
  path('M6 13C8 12 9 17 8 20C7 21 6 20 6 19Z', dark(paint, 0.15));
/**
 * The mouth is at the right end, at 21, 22. The icons with a pipe add their emoji after it, so
 * that the duck or the flame covers the mouth.
 */
const pipe = rect(2, 18, 19, 8, '#8a98b8', 4) + rect(2, 18, 19, 3.2, '#c6cde0', 2) + oval(21, 22, 3.2, 4, '#45405f');
/**
 * The middle is at 16, 16, not at the origin, so whoever shrinks it must allow for that: at scale
 * 0.53 and x -0.5 the middle lands at -0.5 + 16 × 0.53, which is about 8.
 */
const tyre = oval(16, 16, 13, 13, '#45405f') + oval(16, 16, 8.5, 8.5, '#dcdbe6') + oval(16, 16, 2.6, 2.6, '#6d6890');
/**
 * The point x, y lies on the shaft, not in the middle of the key. Before the turn the loops reach
 * about 80 to the left of it and the shaft only 16 to the right, so at scale 0.32 the key needs
 * about 25 of free space on its left. The thinner, brighter loops lie one up and one left of the
 * dark ones, which leaves a dark edge. The turn of -20 lifts the right end.
 */
const key = (x: number, y: number, scale: number): string =>
  g(
    x,
    y,
    rect(-34, -6, 50, 12, '#b8741a', 5) +
      rect(-34, -6, 50, 5, '#ffd76a', 3) +
      '<g fill="none" stroke="#dd9322" stroke-width="17"><ellipse cx="-54" cy="-27" rx="17" ry="20"/><ellipse cx="-54" cy="27" rx="17" ry="20"/></g>' +
      '<g fill="none" stroke="#ffc53a" stroke-width="12"><ellipse cx="-55" cy="-28" rx="17" ry="20"/><ellipse cx="-55" cy="26" rx="17" ry="20"/></g>',
    -20,
    scale,
  );
/** An electric fan, which is built into a car as a propeller. */
const fan = g(
  16,
  14,
  rect(-2.4, 9, 4.8, 8, '#5b6c9c', 1.5) +
    rect(-8, 15, 16, 3.4, '#45405f', 1.7) +
    oval(0, 0, 13, 13, '#45557f') +
    oval(0, 0, 11, 11, '#dff0f8') +
    [0, 120, 240].map((turn) => g(0, 0, path('M0 0C-5-3-6-9-1.500-10.500C3.500-10.500 4.500-4 0 0Z', '#38a8c8'), turn)).join('') +
    oval(0, 0, 2.6, 2.6, '#ffc53a'),
);

/** Parts that are built into cars. */
export const carParts: Record<string, string> = {
  ...Object.fromEntries(SHAPES.map((shape, i) => [`car-${shape}`, g(16, 25, fromSide(shape, (Object.keys(PAINTS) as Paint[])[i]!), 0, 0.071)])),
  ...Object.fromEntries((Object.keys(PAINTS) as Paint[]).map((paint) => [`paint-${paint}`, can(PAINTS[paint])])),
  'duck-pipe': pipe + small('duck', 21, 13, 0.62),
  'flame-pipe': pipe + small('fire', 25, 17, 0.5, 90),
  'note-horn': small('postal-horn', 14, 18, 0.8) + small('musical-note', 25, 8, 0.42),
  'petal-basket': small('basket', 15, 19, 0.78) + small('cherry-blossom', 11, 9, 0.36) + small('cherry-blossom', 20, 8, 0.42),
  'rainbow-flap':
    rect(8, 3, 16, 8, '#45405f', 2) +
    ['#ff6f61', '#ffb02e', '#ffe27a', '#6fcf6f', '#5ab4f0', '#b48af0']
      .map((paint, i) => rect(6 + i * 3.4, 10, 3.4, 19, paint, i === 0 || i === 5 ? 1.2 : 0))
      .join(''),
  'wind-up-key': key(25, 12, 0.32),
  'double-spring': key(22, 7, 0.2) + key(27, 19, 0.2),
  'thin-tyre': tyre + oval(16, 16, 11, 11, 'none', 'stroke="#6d6890" stroke-width="1.200" stroke-dasharray="2.400 2"'),
  'workshop-fan': fan,
  'rooster-horn': small('rooster', 14, 15, 0.84) + line('M26 6Q30 8 28 12M24 10Q26 11 25 13', '#ffc53a', 1.8),
  'warm-lunch-box': small('bento-box', 16, 20, 0.74) + line('M10 9Q8 6 10 3M16 9Q14 6 16 3M22 9Q20 6 22 3', '#ffb02e', 1.8),
  'tractor-belt':
    '<rect x="3" y="9" width="26" height="14" rx="7" fill="none" stroke="#45405f" stroke-width="3.600"/><rect x="3" y="9" width="26" height="14" rx="7" fill="none" stroke="#8f8da6" stroke-width="1" stroke-dasharray="1.600 1.600"/>' +
    oval(10, 16, 4, 4, '#e8492f') +
    oval(22, 16, 4, 4, '#57a34a'),
  'worn-map':
    small('world-map', 16, 16, 0.9, -8) +
    path('M5 24L9 21L11 26Z', '#fff8e9') +
    line('M11 20L15 15L21 17L25 10', '#e8492f', 1.8, 'stroke-dasharray="2.200 2"'),
  'old-propeller':
    path('M16 16C10 10 10 3 14 2C18 2 19 9 16 16ZM16 16C22 22 22 29 18 30C14 30 13 23 16 16Z', '#b98354') +
    path('M16 16C22 10 29 10 30 14C30 18 23 19 16 16ZM16 16C10 22 3 22 2 18C2 14 9 13 16 16Z', light('#b98354', 0.3)) +
    oval(16, 16, 3.4, 3.4, '#ffc53a'),
  'star-badge':
    oval(16, 16, 14, 14, '#6a55b8') +
    oval(16, 16, 11.5, 11.5, '#8a76d8') +
    path('M16 6L18.800 13H26L20.500 17.500L22.500 25L16 20.500L9.500 25L11.500 17.500L6 13H13.200Z', '#ffe27a'),
  'star-piston':
    rect(8, 3, 16, 12, '#c6cde0', 2) +
    rect(8, 6, 16, 2, '#8a98b8') +
    rect(8, 10, 16, 2, '#8a98b8') +
    rect(13, 14, 6, 12, '#8a98b8', 2) +
    '<circle cx="16" cy="26" r="3.600" fill="#fff" stroke="#6a55b8" stroke-width="2.400"/>',
  'star-seat':
    path('M9 4C9 2 20 2 20 4L22 18H10Z', '#6a55b8') +
    rect(7, 17, 20, 7, '#8a76d8', 3) +
    rect(9, 24, 3, 5, '#45405f', 1) +
    rect(22, 24, 3, 5, '#45405f', 1) +
    line('M13 6L14 15M17 6L18 15', '#ffe27a', 1.2),
  'star-dial':
    oval(16, 16, 14, 14, '#45405f') +
    oval(16, 16, 11.5, 11.5, '#fff8e9') +
    line('M8 20A9 9 0 0 1 24 20', '#6a55b8', 2.4) +
    line('M16 18L22 10', '#e8492f', 2.2) +
    oval(16, 18, 2, 2, '#45405f'),
  'star-key':
    small('key', 16, 16, 0.86) +
    oval(25, 8, 5, 5, '#6a55b8') +
    path('M25 4.600L26 7H28.400L26.500 8.600L27.200 11L25 9.600L22.800 11L23.500 8.600L21.600 7H24Z', '#ffe27a'),
  'car-engine':
    rect(4, 11, 24, 15, '#8a98b8', 3) +
    rect(4, 11, 24, 5, '#c6cde0', 3) +
    rect(8, 6, 5, 6, '#5b6c9c', 1.5) +
    rect(15, 6, 5, 6, '#5b6c9c', 1.5) +
    oval(10, 21, 3, 3, '#45405f') +
    oval(22, 21, 3, 3, '#45405f') +
    rect(27, 15, 4, 6, '#5b6c9c', 1),
  'car-door':
    path('M5 15L14 4H25C27 4 28 5 28 7V27H8C6 27 5 26 5 24Z', '#f0563f') +
    path('M9 15L15.500 7H24V15Z', '#bfe8f4') +
    rect(20, 18, 5, 2, dark('#f0563f', 0.3), 1),
  'four-tyres': g(-0.5, 14, tyre, 0, 0.53) + g(15.5, 14, tyre, 0, 0.53) + g(7.5, 1, tyre, 0, 0.53),
};
