/*
 * Supplies the audience, whose names may have up to eight characters.
 */
import { audienceRows } from '#content/goods/streams/audience';
import { rows } from '@/cfg';

export default rows('live_streaming_audience_db', 'screens', audienceRows);
