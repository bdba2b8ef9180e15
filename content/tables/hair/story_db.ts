import { hairMeetings } from '#content/goods/series/hair';
import { rows } from '@/cfg';

export default rows('story_db', 'common', hairMeetings);
