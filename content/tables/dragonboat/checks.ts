import { checks } from '#content/checks';
import { ItemConst as Item } from '@/zvframework/ItemConst';

/** Most characters in a neighbour's speech bubble, and on an answer's button. */
const [BUBBLE, ANSWER] = [14, 6];
const EACH = 50;
const MATERIALS = 3;

export default checks({
  inCode: { wants: [Item.ITEM_ID_PADDLE] },
  dragon_boat_event_db: {
    gives: ['typeParam1_1[].0'],
    spineId: 'spine_db',
    boat: 'spine_db',
    'typeParam1_2[].0': 'item_template_db',
    rule: ({ says, choices }) =>
      (says.length > BUBBLE && 'is too long for a bubble') ||
      (choices.some((one) => one.length > ANSWER) && 'has an answer that is too long for its button'),
  },
  dragon_boat_reward_db: {
    gives: ['rewardParams[].0'],
    rule: ({ id, dis }) => dis !== EACH * id && `lies at ${dis}: the strip is drawn with a gift every ${EACH} 尺`,
  },
  cookbook_db: {
    gives: ['id'],
    wants: ['materials[].0'],
    rule: ({ materials }) => materials.length > MATERIALS && `takes more than ${MATERIALS} materials: the list shows no more`,
  },
});
