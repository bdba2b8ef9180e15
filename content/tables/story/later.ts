import { threeYuanTalk } from '#content/goods/reminders';
import { rows } from '@/cfg';

export default rows('story_db', 'later', threeYuanTalk);
