import { color } from '@/kit/style';
import { area, flat, group, plainButton, text } from '@/kit/words';

const bar = { width: 3200, height: 60 } as const;

/** The frame of a scene in the street: black bars, its title, and a button to skip it. */
export const sceneFrame = [
  group('nodeSceneTop', area(bar, [flat(color.ink, bar), text('labelScene', 'name', { color: color.white, x: 0, y: -4 })]), {
    x: 0,
    y: 262,
    anchor: 'LT',
    hidden: true,
  }),
  group('nodeSceneBottom', flat(color.ink, bar), { x: 0, y: -262, anchor: 'LB', hidden: true }),
  plainButton('buttonSkipPerform', '跳过', { width: 96, height: 44, x: 448, y: 254, anchor: 'LRT', hidden: true }),
] as const;
