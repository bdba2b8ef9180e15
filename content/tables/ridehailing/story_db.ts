import { passengerStories } from '#content/goods/ridehailing/passengers';
import { placeStories } from '#content/goods/ridehailing/places';
import { didiMeeting } from '#content/goods/series/didi';
import { rows } from '@/cfg';

export default rows('story_db', 'later', [...didiMeeting, ...placeStories, ...passengerStories]);
