import { sisterLaterStories } from '#content/goods/series/sisterLater';
import { sonLaterStories } from '#content/goods/series/sonLater';
import { rows } from '@/cfg';

export default rows('story_db', 'common', [...sonLaterStories, ...sisterLaterStories]);
