import { rows } from '@/cfg';
import { person } from '../town/fix_NPC_feedback_db';

export default rows('fix_NPC_feedback_db', 'common', [
  person(57, 'NPCVillageHead', '马村长'),
  person(182, 'PigFarmBus', '回城班车', { bCanLoveFlyer: false, interactiveDisX: 90 }),
]);
