/*
 * Passes the shared list of invitation rewards on as table rows, without changing it.
 */
import { inviteRewards } from '#content/goods/invites';
import { rows } from '@/cfg';

export default rows('invite_reward_db', 'common', inviteRewards);
