import { forecast } from '#content/town/forecast';
import { rows } from '@/cfg';

const GOLD = 2;

// `voteCnt`: votes that each reward takes. A player can get three on a real day.
export default rows(
  'next_forecast_vote_reward_db',
  'common',
  forecast.map(({ turn }) => ({
    id: turn,
    rewards: [
      [104001002, 5],
      [GOLD, 30],
      [104002102, 1],
      [GOLD, 60],
      [104002208, 1],
    ] as [number, number][],
    voteCnt: [2, 6, 12, 20, 30],
    maxVote: 30,
  })),
);
