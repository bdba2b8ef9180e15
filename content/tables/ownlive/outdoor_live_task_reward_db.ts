import { rows } from '@/cfg';

const [MEGAPHONE, SPARKLES, RAINBOW] = [128_011_001, 128_011_002, 128_011_003];
const [BUN, NOODLES, LUNCH, SUGAR_FIGURE] = [104_001_002, 104_001_014, 104_001_016, 104_001_201];

// Three tasks take about an hour beside another job. They bring a meal, or an effect for the next stream.
export default rows('outdoor_live_task_reward_db', 'screens', [
  { id: 1, reward: [BUN, 5] },
  { id: 2, reward: [MEGAPHONE, 2] },
  { id: 3, reward: [NOODLES, 2] },
  { id: 4, reward: [SPARKLES, 2] },
  { id: 5, reward: [LUNCH, 1] },
  { id: 6, reward: [SUGAR_FIGURE, 4] },
  { id: 7, reward: [RAINBOW, 1] },
]);
