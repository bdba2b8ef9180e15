import { rounds } from '#content/goods/anniversary/balloons';
import { rows } from '@/cfg';

export default rows(
  'anniversary2024_lottery_round_db',
  'common',
  rounds.map((prizes, i) => ({
    id: i + 1,
    bigRewardId: prizes[0]![0],
    ...Object.fromEntries(prizes.map((prize, k) => [`reward${k + 1}`, prize] as const)),
  })),
);
