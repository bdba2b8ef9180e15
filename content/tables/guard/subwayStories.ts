import { passengerStories } from '#content/goods/passengerRows';
import { subwayStories } from '#content/goods/series/subway';
import { rows } from '@/cfg';

export default rows('story_db', 'later', [...passengerStories, ...subwayStories]);
