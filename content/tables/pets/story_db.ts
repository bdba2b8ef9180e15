import { chaseMeetings } from '#content/goods/series/chase';
import { strayMeetings } from '#content/goods/series/strays';
import { rows } from '@/cfg';

export default rows('story_db', 'common', [...strayMeetings, ...chaseMeetings]);
