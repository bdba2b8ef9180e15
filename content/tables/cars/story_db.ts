import { coachStories } from '#content/goods/driving/coach';
import { carStories } from '#content/goods/series/cars';
import { drivingMeeting } from '#content/goods/series/driving';
import { rows } from '@/cfg';

export default rows('story_db', 'later', [...coachStories, ...drivingMeeting, ...carStories]);
