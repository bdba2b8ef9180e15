import { rows } from '@/cfg';
import type { FixNpcFeedbackRow } from '@/game/town/rows';

/** The brother's family. Nobody takes leaflets from his own son. */
const relative = (id: number, npcTag: string, npcName: string): FixNpcFeedbackRow => ({
  id,
  npcTag,
  npcName,
  Condition: '',
  interactiveDisX: 100,
  interactiveDisY: 80,
  titleOffsetX: 0,
  titleOffsetY: 120,
  effX: 0,
  effY: 0,
  dialogueOffsetX: 0,
  dialogueOffsetY: 130,
  statisPoint: 20_000 + id,
  bCanPunish: false,
  category: [],
  bCanLoveFlyer: false,
  receiveFlyerRatio: 0,
  receiveFlyerDialuges: [],
  rejectFlyerDialogues: [],
});

export default rows('fix_NPC_feedback_db', 'common', [
  relative(1, 'NPCFather', '爸爸'),
  relative(2, 'NPCMother', '妈妈'),
  relative(3, 'NPCSister', '小禾'),
]);
