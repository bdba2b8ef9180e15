/*
 * Lists the rewards for going to the sea, from the first outing to the twentieth, each as an item
 * and its amount.
 */
import { BAIT } from '#content/goods/fish';
import { rows } from '@/cfg';

/**
 * MASK is also the greatRewardId of go_sea_base_config_db, so a new id has to be entered in both
 * places.
 */
const [GOLD, DRIED_FISH, LUCKY_PEARL, MASK] = [2, 4001, 8111, 10003391];

export default rows('go_sea_reward_db', 'common', [
  { id: 1, goSeaCount: 1, reward: [DRIED_FISH, 2], desc: '鞋湿了一次' },
  { id: 2, goSeaCount: 3, reward: [BAIT.corn, 6], desc: '沙子认得你的脚' },
  { id: 3, goSeaCount: 5, reward: [GOLD, 60], desc: '被浪骗过，没被骗怕' },
  { id: 4, goSeaCount: 8, reward: [LUCKY_PEARL, 1], desc: '螃蟹见了你绕道' },
  { id: 5, goSeaCount: 12, reward: [GOLD, 150], desc: '潮水表可以摘了' },
  { id: 6, goSeaCount: 16, reward: [LUCKY_PEARL, 2], desc: '海螺里有你的消息' },
  { id: 7, goSeaCount: 20, reward: [MASK, 1], desc: '鲁伯叫你一声老海' },
]);
