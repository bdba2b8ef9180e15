/*
 * Adds the village head and the bus back to town as characters the player can approach.
 */
import { person } from '#content/goods/answering';
import { rows } from '@/cfg';

export default rows('fix_NPC_feedback_db', 'common', [
  person(57, 'NPCVillageHead', '马村长'),
  person(182, 'PigFarmBus', '回城班车', { bCanLoveFlyer: false, interactiveDisX: 90, deed: ['bus', '坐车'] }),
]);
