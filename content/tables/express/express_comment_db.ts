/*
 * Registers the customers' comments, which express_npc_db names by id.
 */
import { stationComments } from '#content/goods/stationPeople';
import { rows } from '@/cfg';

export default rows('express_comment_db', 'later', stationComments);
