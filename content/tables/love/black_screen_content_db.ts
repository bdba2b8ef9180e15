/*
 * Hands the narrations of the journey to `rows` for `black_screen_content_db`.
 */
import { journeyNarrations } from '#content/goods/love/journey';
import { rows } from '@/cfg';

export default rows('black_screen_content_db', 'later', journeyNarrations);
