import { pool } from '#content/goods/drops';
import { rows } from '@/cfg';

const RARE = 5;

// Small boxes for every occasion, worth about an hour's pay. Chances: 70 % for a common item, 24 % for a fine one, 6 % for a rare one.
export default rows('drop_db', 'common', [
  // 704003001: something to eat
  pool(704003001, 704003001, [
    [104001002, 2, 4, 30],
    [104001008, 1, 3, 20],
    [104001501, 1, 2, 20],
    [104001306, 1, 1, 14],
    [104001707, 1, 1, 10],
    [104001206, 1, 1, RARE],
    [104001708, 3, 5, 1],
  ]),
  // 704003002: something to give
  pool(704003002, 704003002, [
    [104002002, 1, 1, 25],
    [104002101, 1, 1, 25],
    [104002206, 1, 1, 20],
    [104002008, 1, 1, 14],
    [104002103, 1, 1, 10],
    [104002201, 1, 1, RARE],
    [104002212, 1, 1, 1],
  ]),
  // 704003003: something for the hands
  pool(704003003, 704003003, [
    [104003201, 5, 10, 30],
    [104003013, 2, 4, 20],
    [104003202, 1, 2, 20],
    [104003001, 1, 1, 14],
    [104003203, 1, 2, 10],
    [104003207, 1, 1, RARE],
    [104003126, 1, 1, 1],
  ]),
]);
