/*
 * Describes the four kinds of logs, their sizes and where flaws may appear. `stretches` gets the
 * greatest width: for 560 it yields floor(490 / 120) = 4 stretches, 70–155, 190–275, 310–395 and
 * 430–515, with 35 between them.
 */
import { rows } from '@/cfg';

/** Stretches with at most one flaw each. None is so near the left end that the last piece couldn't be clean. */
const stretches = (length: number): [number, number][] =>
  Array.from({ length: Math.floor((length - 70) / 120) }, (_, i): [number, number] => [70 + i * 120, 155 + i * 120]);

/**
 * The weights add up to 100, so each reads as a percentage. `flawNum` must not exceed the four
 * stretches, as each holds one flaw at most.
 */
export default rows('wood_workshop_wood_db', 'common', [
  {
    id: 1,
    prefab: 'woodPoplar',
    weight: 50,
    width: [420, 560],
    height: [84, 110],
    flawNum: [1, 2],
    flawRanges: stretches(560),
    flawIds: [1, 2],
    flawScale: [0.8, 1.2],
  },
  {
    id: 2,
    prefab: 'woodPine',
    weight: 30,
    width: [460, 620],
    height: [84, 112],
    flawNum: [1, 3],
    flawRanges: stretches(620),
    flawIds: [1, 2, 3],
    flawScale: [0.8, 1.3],
  },
  {
    id: 3,
    prefab: 'woodElm',
    weight: 15,
    width: [460, 640],
    height: [90, 116],
    flawNum: [2, 3],
    flawRanges: stretches(640),
    flawIds: [2, 3],
    flawScale: [0.8, 1.3],
  },
  {
    id: 4,
    prefab: 'woodWalnut',
    weight: 5,
    width: [480, 640],
    height: [90, 118],
    flawNum: [2, 4],
    flawRanges: stretches(640),
    flawIds: [1, 2, 3],
    flawScale: [0.7, 1.2],
  },
]);
