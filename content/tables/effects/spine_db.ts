import { beasts } from '#art/animals/beasts';
import { cast } from '#art/people/cast';
import { rows } from '@/cfg';

/** Figures that go by another name than the person or the thing. */
const named: Record<string, string> = {
  father: 'NPCFather',
  mother: 'NPCMother',
  sister: 'NPCSister',
  npc_07: 'NPCStealPeople',
  npc_21: 'DeliveryPerson',
  npc_22: 'FirstAidDoctor',
  npc_42: 'ExpressChief',
  zhujue_lifa: 'hair',
  zhujue_maozi: 'headwear',
  zhujue_biaoqing: 'face',
};
/** What people ride, push and pull, and what moves by itself. */
const things = 'vehicleBack vehicleFront slc tuiche gouwuche mianbaoche fishRod magnet zhanglang anmo_bq bq_xinqing cj_feng nongzuowu chongzi'.split(
  ' ',
);

export default rows('spine_db', 'common', [
  ...[...Object.keys(cast), ...Object.keys(beasts), ...things].map((id) => ({ id, jsonFileName: `spine/${id}` })),
  ...Object.entries(named).map(([id, figure]) => ({ id, jsonFileName: `spine/${figure}` })),
]);
