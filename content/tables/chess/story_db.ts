/*
 * Adds one narrated line, without a speaker, under id 50160.
 */
import { rows } from '@/cfg';

export default rows('story_db', 'later', [{ id: 50160, overDelay: 3, narrator: '棋已经摆好了，红的那边空着。对面的人看看你，又看看石凳。' }]);
