import { answers } from '#content/goods/answering';
import { rows } from '@/cfg';

// The son's family. They take no leaflets from the player.
export default rows('fix_NPC_feedback_db', 'common', [
  answers(1, 'NPCFather', '爸爸'),
  answers(2, 'NPCMother', '妈妈'),
  answers(3, 'NPCSister', '小禾'),
]);
