import { opens } from '#content/goods/opens';
import { wayIn } from '#content/wayIn';

/** Id of the bell tower on the map. */
const BELL_TOWER = 117;

export default wayIn({
  offers: {
    townMap: { id: 531003010, name: '看看全城', Condition: 'LIFE==1', effects: [opens('vTimesNewsMapDialog')] },
  },
  talk: [[BELL_TOWER, '', [], ['townMap']]],
});
