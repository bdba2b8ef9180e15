/*
 * Ties each production line to one brick and a pace. Stages list these ids, and may list one
 * twice.
 */
import { rows } from '@/cfg';

export default rows('move_brick_product_line_db', 'common', [
  { id: 1, brickId: [1], pace: 0.8 },
  { id: 2, brickId: [2], pace: 0.9 },
  { id: 3, brickId: [3], pace: 1 },
]);
