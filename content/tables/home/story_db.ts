import { theKey } from '#content/goods/series/home';
import { rows } from '@/cfg';

export default rows('story_db', 'later', theKey);
