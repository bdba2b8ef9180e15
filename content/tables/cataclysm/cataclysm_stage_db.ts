import { rows } from '@/cfg';

// In the second stage it rains every other day; during the rebuilding once a week or less.
export default rows('cataclysm_stage_db', 'slot1', [
  { id: 1, startRainstormRatio: 0.15, dailyAddRainstormRatio: 0.1 },
  { id: 2, startRainstormRatio: 0.5, dailyAddRainstormRatio: 0.2 },
  { id: 3, startRainstormRatio: 0.1, dailyAddRainstormRatio: 0.05 },
  { id: 4, startRainstormRatio: 0.05, dailyAddRainstormRatio: 0.05 },
]);
