/*
 * Supplies the posts that `love_event_db` refers to by `afterFriendCycleShow`.
 */
import { lovePosts } from '#content/goods/love/lines';
import { rows } from '@/cfg';

export default rows('love_friend_cycle_show_db', 'later', lovePosts);
