/*
 * Lays out the left part of a ticket: a box with the big multiplier, eight cells in two rows of
 * four, and a sheet of silver of the same size as the whole area. The caller gives the picture,
 * the heading of the box and the place.
 */
import { here } from '@/kit/here';
import { area, bubble, say, text } from '@/kit/words';
import { cell, ink, silver } from './paper';
import { lotteryLeft } from './scratch/lotteryLeft';

/** The sheet of silver over eight cells and the spot beside them. `x`, `y`: its middle on the ticket. */
const [WIDTH, HEIGHT] = [530, 258] as const;
/**
 * The index runs row by row: 0 gives (-67, 65), and 5, the second of the lower row, gives (25,
 * -55).
 */
const cellAt = (i: number) => ({ x: -65 + (i % 4) * 92 - 2, y: i < 4 ? 65 : -53 - 2 });

export const sleepers = (path: string, spot: string, place: { x: number; y: number }) =>
  area({ width: WIDTH, height: HEIGHT, ...place }, [
    bubble('inset', [], { width: 138, height: 104, x: -196, y: -71 }),
    say(spot, 'name', { size: 18, color: ink, x: -196, y: -38 }),
    text('labelMultiple', 'bigNumber', { size: 46, lineHeight: 50, color: ink, x: -196, y: -80 }),
    cell('node01', cellAt(0)),
    cell('node02', cellAt(1)),
    cell('node03', cellAt(2)),
    cell('node04', cellAt(3)),
    cell('node05', cellAt(4)),
    cell('node06', cellAt(5)),
    cell('node07', cellAt(6)),
    cell('node08', cellAt(7)),
    silver('areaLeft', lotteryLeft, { width: WIDTH, height: HEIGHT, path, ...here }),
  ]);
