/*
 * Registers `movingFriends`, whose rows link a moving task to an NPC.
 */
import { movingFriends } from '#content/goods/moving';
import { rows } from '@/cfg';

export default rows('love_house_moving_db', 'common', movingFriends);
