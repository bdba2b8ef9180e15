/*
 * Joins the stories to which didi_place_db and didi_customer_db refer by id.
 */
import { passengerStories } from '#content/goods/ridehailing/passengers';
import { placeStories } from '#content/goods/ridehailing/places';
import { rows } from '@/cfg';

export default rows('story_db', 'later', [...placeStories, ...passengerStories]);
