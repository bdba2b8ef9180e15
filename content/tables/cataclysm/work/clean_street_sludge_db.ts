import { rows } from '@/cfg';

// Ten at a hit, five hits a second: one to four seconds for a lump.
export default rows('clean_street_sludge_db', 'slot1', [
  { id: 1, hp: 60, dropId: 716_111_011, addCleanValue: 8 },
  { id: 2, hp: 120, dropId: 716_111_012, addCleanValue: 16 },
  { id: 3, hp: 200, dropId: 716_111_013, addCleanValue: 28 },
]);
