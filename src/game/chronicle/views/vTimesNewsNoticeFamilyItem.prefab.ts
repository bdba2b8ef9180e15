/*
 * Lays out a notice row: a 600 by 74 card behind its text.
 */
import { area, bubble, text } from '@/kit/words';

const SIZE = { width: 600, height: 74 } as const;

export default area(SIZE, [bubble('card', [], { ...SIZE, x: 0, y: 0 }), text('labelTaskDesc', 'body', { width: 560, x: 0, y: 0 })]);
