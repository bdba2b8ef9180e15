/*
 * Checks the station's tables: ids must exist in the table they point to, and a rule gives false
 * for a good row or else the complaint.
 */
import { checks } from '#content/checks';

export default checks({
  express_title_db: {
    unlockAreaId: 'express_area_db',
    unlockMachineId: 'express_machine_db',
    unlockShelvesId: 'express_goods_shelves_db',
    rule: ({ openEndTime }) => openEndTime > 19 && 'a shift goes on for an hour after the last start, and the day ends at 21:00',
  },
  express_goods_shelves_db: {
    // Eighteen places in 6 columns pass; in 5 columns the last row would hold only 3.
    rule: ({ gridMaxCount, columns }) => gridMaxCount % columns !== 0 && 'shelves are filled to the end of each row',
  },
  express_machine_db: { spineId: 'spine_db' },
  express_customer_type_db: {
    // Three scanners call for four weights.
    rule: ({ weight }, content) =>
      weight.length !== content.rows('express_machine_db').length + 1 && 'name a weight without a scanner and one for each',
  },
  express_npc_db: {
    spineId: 'spine_db',
    'goodComment[]': 'express_comment_db',
    'badComment[]': 'express_comment_db',
    // Spreading counts an emoji of one code point once, where length could count two.
    rule: ({ mutters }) => mutters.some((line) => [...line].length > 16) && 'what is said in passing has at most 16 signs',
  },
  express_staff_role_db: { id: 'express_npc_db' },
  express_reaction_db: { rule: ({ lines }) => lines.some((line) => [...line].length > 16) && 'what is said in passing has at most 16 signs' },
});
