import { rows } from '@/cfg';

// The water gun hits five times a second and takes 10 `hp` each time, so an ordinary heap of mud lasts two to six seconds. The town pays 1 元 for each
// point of `addCleanValue`.
export default rows('clean_street_sludge_db', 'slot1', [
  { id: 1, hp: 85, dropId: 716_111_011, addCleanValue: 5 },
  { id: 2, hp: 170, dropId: 716_111_012, addCleanValue: 9 },
  { id: 3, hp: 280, dropId: 716_111_013, addCleanValue: 16 },
  { id: 4, hp: 400, dropId: 716_111_014, addCleanValue: 30, bHuge: true },
]);
