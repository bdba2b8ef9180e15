/*
 * Passes the supper talks on unchanged as table rows, in the "later" group.
 */
import { supperTalks } from '#content/goods/suppers';
import { rows } from '@/cfg';

export default rows('supper_talk_db', 'later', supperTalks);
