/*
 * Registers the shared pigKinds list as rows of pig_anim_db.
 */
import { pigKinds } from '#content/goods/pigs';
import { rows } from '@/cfg';

export default rows('pig_anim_db', 'common', pigKinds);
