import { wardrobe } from '#art/people/wardrobe';
import { checks } from '#content/checks';

export default checks({
  fix_NPC_feedback_db: {
    rule: ({ keeps, npcTag, npcName }, content) =>
      (!npcName && `${npcTag} has no name: no house in content/city stands there with a sign`) ||
      (keeps && !content.rows('fix_NPC_feedback_db').some((row) => row.npcTag === keeps) && `keeps ${keeps}, which answers nobody`),
  },
  vehicle_db: {
    itemId: 'item_template_db',
    'upNeedItems[].0': 'item_template_db',
    'repairCost[].0': 'item_template_db',
    'fragmentIds[]': 'item_template_db',
  },
  role_cloth_db: {
    id: 'item_template_db',
    'buffIds[]': 'buff_db',
    adEventId: 'ad_event_db',
    rule: ({ skinName }) => !(skinName in wardrobe) && `wants the skin ${skinName}: draw it in art/people/wardrobe.ts`,
  },
});
