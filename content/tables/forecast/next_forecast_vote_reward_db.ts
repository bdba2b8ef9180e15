import { forecast } from '#content/town/forecast';
import { rows } from '@/cfg';

const GOLD = 2;

// `voteCnt`: votes needed for each reward. The tasks of a real day bring up to six.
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
