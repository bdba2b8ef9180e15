import { type ParticleData, POSITION } from '@/engine/particleData';

const sun = [0xffc53a, 0xffe066, 0xfff3dc];
const party = [0xf0563f, 0xffc53a, 0x58b8a8, 0x7cc0e8, 0xff8fa8];

/** Little clouds of pictures, by the names under which the game plays them. */
export const particles: Record<string, ParticleData> = {
  // Something is done or full: a handful of stars, once.
  Zint_star_once_01_1: {
    pictures: ['2d/particle/star'],
    duration: 0.1,
    rate: 0,
    burst: 14,
    life: [0.5, 0.9],
    angle: [0, 360],
    speed: [160, 420],
    drag: 0.05,
    gravity: [0, -160],
    size: [[0.6, 1.2], 0],
    turn: [0, 90],
    spin: [-180, 180],
    alpha: [1, 1, 0.8],
    colors: sun,
  },
  // The same for larger moments, with ribbons that fall slowly.
  Quor_star_once_01: {
    pictures: ['2d/particle/star', '2d/particle/ribbon', '2d/particle/ribbon'],
    duration: 0.15,
    rate: 0,
    burst: 36,
    life: [1, 1.8],
    angle: [20, 160],
    speed: [300, 760],
    drag: 0.12,
    gravity: [0, -520],
    size: [[0.6, 1.1], 0.5],
    turn: [0, 360],
    spin: [-360, 360],
    alpha: [1, 1, 1, 0],
    colors: party,
  },
  // Sawdust beside a saw.
  sawdust: {
    pictures: ['2d/particle/chip'],
    duration: 0,
    rate: 40,
    life: [0.3, 0.6],
    area: [20, 6],
    angle: [40, 140],
    speed: [80, 220],
    gravity: [0, -700],
    size: [[0.3, 0.8], 0.3],
    turn: [0, 360],
    spin: [-500, 500],
    alpha: [1, 1, 0],
    colors: [0xe8c878, 0xd8a860, 0xf2d89c],
  },
  // Behind cars and over stoves.
  smoke: {
    pictures: ['2d/particle/puff'],
    duration: 0,
    rate: 9,
    life: [0.8, 1.3],
    area: [6, 4],
    angle: [70, 110],
    speed: [20, 50],
    size: [[0.2, 0.3], 1],
    alpha: [0, 0.5, 0.3, 0],
    colors: [0xf6f2ea],
  },
  // Round something that wants to be seen.
  glitter: {
    pictures: ['2d/particle/star'],
    duration: 0,
    rate: 5,
    life: [0.6, 1.1],
    area: [90, 70],
    angle: 90,
    speed: [4, 16],
    size: [[0.3, 0.7], 0.1],
    turn: [0, 45],
    alpha: [0, 1, 1, 0],
    colors: sun,
    position: POSITION.grouped,
    blend: 'add',
  },
};
