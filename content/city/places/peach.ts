import type { Place } from '../things';

/** 桃源. Off the city: first mining ground. */
export const peach1: Place[] = [
  { name: 'CaveWall', id: 1, kind: 'decorate', body: 'solid', x: 11400, y: 4760, width: 2800, height: 140, look: 'wall', ours: true },
];

/** 桃源深处. Off the city: second mining ground. */
export const peach2: Place[] = [
  { name: 'CaveWall', id: 2, kind: 'decorate', body: 'solid', x: 16000, y: 4760, width: 2800, height: 140, look: 'wall', ours: true },
];
