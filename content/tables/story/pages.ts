import { everybodys, hers, his } from '#content/goods/pages/all';
import { rows } from '@/cfg';

export default rows('story_db', 'later', [...his.stories, ...hers.stories, ...everybodys.stories]);
