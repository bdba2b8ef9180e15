/*
 * Checks the tables of the town against the map and the drawn wardrobe, and tells which items
 * vehicles and clothes give or want.
 */
import { wardrobe } from '#art/people/wardrobe';
import { checks } from '#content/checks';
import { people, places } from '#content/city/plan';

const onMap = new Set([...Object.values(people), ...Object.values(places)].flat().map(({ name }) => name));
/** Whether a name is missing on the map. Names that end in a number aren't looked for, because those people come and go. */
const isMissing = (tag: string): boolean => /^NPC[a-z]+$/i.test(tag) && !onMap.has(tag);

export default checks({
  fix_NPC_feedback_db: {
    // A missing name is reported first. `keeps` must be the `npcTag` of another row in the same
    // table, such as BuildingHotel for NPCHotel.
    rule: ({ keeps, npcTag, npcName }, content) =>
      (!npcName && `${npcTag} has no name: no house in content/city stands there with a sign`) ||
      (isMissing(npcTag) && `${npcTag} stands nowhere: give him a place in content/city/people.ts`) ||
      (keeps && !content.rows('fix_NPC_feedback_db').some((row) => row.npcTag === keeps) && `keeps ${keeps}, which answers nobody`),
  },
  vehicle_db: { gives: ['fragmentIds[]', 'itemId'], wants: ['fragmentIds[]', 'itemId', 'repairCost[].0', 'upNeedItems[].0'] },
  role_cloth_db: {
    // Clothes count as given when they have a price or a video. With neither, the id is still
    // wanted and has to come from elsewhere.
    gives: ({ id, price, adEventId }) => (price > 0 || adEventId ? [id] : []),
    wants: ['id'],
    'buffIds[]': 'buff_db',
    adEventId: 'ad_event_db',
    rule: ({ skinName }) => !(skinName in wardrobe) && `wants the skin ${skinName}: draw it in art/people/wardrobe.ts`,
  },
  role_cloak_db: { wants: ['id'] },
  role_headwear_db: { wants: ['id'] },
});
