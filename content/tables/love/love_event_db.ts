/*
 * Hands the imported `loveEvents` unchanged to `rows` for `love_event_db`.
 */
import { loveEvents } from '#content/goods/love/lines';
import { rows } from '@/cfg';

export default rows('love_event_db', 'common', loveEvents);
