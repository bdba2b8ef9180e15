import { rows } from '@/cfg';

// A player who works full days and opens the page reaches the end in two and a half weeks; with five videos a day, in one.
export default rows('dragon_boat_config_db', 'common', [
  {
    id: 1,
    activityDesc: '干完活就有船桨，一支划一尺',
    adRewardPaddleCount: 10,
    adLimitCount: 5,
    workRewardLimit: 40,
    loginPaddleCount: 5,
  },
]);
