/*
 * Fills story_db with the stories of joining, followed by those told after work.
 */
import { afterWorkStories, joining } from '#content/goods/crew/stories';
import { rows } from '@/cfg';

export default rows('story_db', 'later', [...joining, ...afterWorkStories]);
