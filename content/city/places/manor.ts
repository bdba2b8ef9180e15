import type { Place } from '../things';

/** 家园. The manor land; a road block closes its lane until the story gives it. */
export const manor: Place[] = [
  {
    name: 'ManorAreas',
    kind: 'building',
    body: 'flat',
    x: -5616,
    y: -2950,
    width: 2400,
    height: 1700,
    anchor: [0.5, 1],
    look: 'manor land',
    note: 'Woodland child from x -6600 to -4630 and y -4250 to -3050, so that the north side towards the lane stays free of trees.',
  },
  {
    name: 'luzhangb',
    id: 1,
    kind: 'building',
    body: 'over',
    x: -5060,
    y: -2840,
    width: 60,
    height: 240,
    look: 'road block',
    note: 'Closes the lane to the manor from the start of the game.',
  },
];
