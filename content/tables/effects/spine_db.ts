import { cast } from '#art/people/cast';
import { rows } from '@/cfg';

/** Figures that go by another name than the person. */
const named: Record<string, string> = {
  father: 'NPCFather',
  mother: 'NPCMother',
  sister: 'NPCSister',
  npc_22: 'FirstAidDoctor',
};

export default rows('spine_db', 'common', [
  ...Object.keys(cast).map((id) => ({ id, jsonFileName: `spine/${id}` })),
  ...Object.entries(named).map(([id, person]) => ({ id, jsonFileName: `spine/${person}` })),
]);
