import { theKey } from '#content/goods/series/home';
import { supperQuestions } from '#content/goods/suppers';
import { rows } from '@/cfg';

export default rows('story_db', 'later', [...theKey, ...supperQuestions]);
