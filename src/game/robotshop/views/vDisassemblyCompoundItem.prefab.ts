/*
 * Adds a lock to the shared shelf cell, hidden until needed.
 */
import { group, icon } from '@/kit/words';
import { slotCell } from '../slotCell';

export default slotCell([group('nodeLock', icon('locked', 22), { x: 24, y: 23, hidden: true })]);
