/*
 * Joins the talks of the stall and the web shop as story rows.
 */
import { stallMeetings } from '#content/goods/series/stall';
import { webShopMeeting } from '#content/goods/series/webShop';
import { rows } from '@/cfg';

export default rows('story_db', 'later', [...stallMeetings, ...webShopMeeting]);
