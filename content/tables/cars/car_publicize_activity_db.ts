import { rows } from '@/cfg';

/** Real hours of the four stages after the licence: covered cars, guesses, uncovered cars, and their sale. */
export default rows(
  'car_publicize_activity_db',
  'common',
  [0.15, 0.6, 0.25, 72].map((duration, i) => ({ id: i + 1, duration })),
);
