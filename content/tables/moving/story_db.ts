import { doorStories } from '#content/goods/moving';
import { moversMeeting } from '#content/goods/series/moving';
import { rows } from '@/cfg';

export default rows('story_db', 'later', [...doorStories, ...moversMeeting]);
