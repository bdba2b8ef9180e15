/*
 * Passes the stories of the greetings to `story_db`, under `common`.
 */
import { greetingStories } from '#content/goods/greetings';
import { rows } from '@/cfg';

export default rows('story_db', 'common', greetingStories);
