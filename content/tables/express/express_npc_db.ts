/*
 * Registers the station's people, whose comment ids point into express_comment_db.
 */
import { stationPeople } from '#content/goods/stationPeople';
import { rows } from '@/cfg';

export default rows('express_npc_db', 'later', stationPeople);
