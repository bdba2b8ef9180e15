import { rows } from '@/cfg';

// With each scrub the soap gets quicker and the green zone narrower, so that the player has to decide when to stop.
export default rows('peach_garden_purify_count_db', 'common', [
  { id: 1, duration: 1.9, operateBarWidth1: 66, operateBarWidth2: 84 },
  { id: 2, duration: 1.6, operateBarWidth1: 60, operateBarWidth2: 72 },
  { id: 3, duration: 1.35, operateBarWidth1: 54, operateBarWidth2: 60 },
  { id: 4, duration: 1.15, operateBarWidth1: 46, operateBarWidth2: 50 },
  { id: 5, duration: 1, operateBarWidth1: 40, operateBarWidth2: 42 },
  { id: 99, duration: 1.9, operateBarWidth1: 80, operateBarWidth2: 130 },
]);
