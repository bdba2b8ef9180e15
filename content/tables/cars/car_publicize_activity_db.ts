import { rows } from '@/cfg';

/** A cloth, a guess, a curtain, and then it is sold: an hour after the licence has dried. */
export default rows(
  'car_publicize_activity_db',
  'common',
  [0.15, 0.6, 0.25, 72].map((duration, i) => ({ id: i + 1, duration })),
);
