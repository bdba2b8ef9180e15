import { stallMeetings } from '#content/goods/series/stall';
import { rows } from '@/cfg';

export default rows('story_db', 'common', stallMeetings);
