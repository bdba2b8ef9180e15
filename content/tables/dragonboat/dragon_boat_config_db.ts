import { rows } from '@/cfg';

// Who works a full day and looks in has rowed the whole way in two and a half weeks; five videos a day make it one.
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
