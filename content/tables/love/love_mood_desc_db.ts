/*
 * Hands the imported `moods` unchanged to `rows` for `love_mood_desc_db`.
 */
import { moods } from '#content/goods/love/moods';
import { rows } from '@/cfg';

export default rows('love_mood_desc_db', 'later', moods);
