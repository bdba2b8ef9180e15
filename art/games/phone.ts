/*
 * Provides the pictures of a phone and its incoming call screen. Each entry states its own size,
 * and bleed gives room for paint beyond it in the order left, top, right, bottom: the shadow of
 * callRim ends at y 242 in a picture 236 high, so its last number is 6.
 */
import { g, line, oval, path, rect } from '../gen/svg';
import { C } from '../gen/tokens';
import { button, phoneBody } from '../gen/ui';
import type { Drawing } from '../picture';

/**
 * Some entries depend on each other's numbers. callGlass is 14 smaller than callRim, which leaves
 * a rim of seven units when both are centred. The notch repeats the colour of newBody. In
 * callGround the lower wave ends in arcs of radius 20, like the background, so that it does not
 * stick out at the corners.
 */
export default {
  // The background of an incoming call
  callGround: {
    width: 308,
    height: 534,
    svg:
      rect(0, 0, 308, 534, '#3d5f9e', 20) +
      [150, 118, 88].map((radius) => oval(154, 170, radius, radius, '#ffffff', 'opacity=".08"')).join('') +
      path('M0 420Q154 360 308 420V514A20 20 0 0 1 288 534H20A20 20 0 0 1 0 514Z', '#34528b'),
  },
  // The white rim around the picture of the caller
  callRim: {
    width: 236,
    height: 236,
    bleed: [0, 0, 0, 6],
    svg: oval(118, 124, 118, 118, C.shade, 'opacity=".26"') + oval(118, 118, 118, 118, '#ffffff'),
  },
  callGlass: {
    width: 222,
    height: 222,
    svg: oval(111, 111, 111, 111, '#3d5f9e') + [92, 70, 48].map((radius) => oval(111, 101, radius, radius, '#ffffff', 'opacity=".08"')).join(''),
  },
  slide: { width: 52, height: 48, bleed: [1, 1, 1, 3], svg: button(52, 48, 'main', false, 24) + line('M20 16L29 24L20 32', '#5c3510', 5) },
  receiver: {
    width: 38,
    height: 38,
    svg: g(
      21,
      17,
      path('M-17 4C-17-11 17-11 17 4L7 4C7-1-7-1-7 4Z', '#ffffff') +
        rect(-19, -1, 13, 12, '#ffffff', 4, 'transform="rotate(-6 -13 5)"') +
        rect(6, -1, 13, 12, '#ffffff', 4, 'transform="rotate(6 13 5)"'),
      -135,
      0.95,
    ),
  },
  chevron: { width: 40, height: 20, svg: line('M5 15L20 5L35 15', '#ffffff', 6) },
  // The body of the phone. It lies over the screen, and is open where the glass is
  newBody: phoneBody('new', '#35305a'),
  oldBody: phoneBody('old', '#5b6c9c'),
  notch: { width: 76, height: 17, svg: rect(0, 0, 76, 17, '#35305a', 8.5) },
  keyOff: {
    width: 96,
    height: 34,
    bleed: [1, 1, 1, 3],
    svg:
      rect(0, 3, 96, 34, '#3d4a6b', 17) +
      rect(0, 0, 96, 34, '#e6e9f4', 17) +
      `<g transform="translate(48 17)">${line('M-6 -6A8.5 8.5 0 1 0 6 -6M0 -10V-1', C.tomato, 3.6)}</g>`,
  },
} satisfies Record<string, Drawing>;
