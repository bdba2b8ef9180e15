import { area, spot } from '@/kit/words';
import { activities } from '../pieces/activities';
import { emergency, thumbButtons, topButtons } from '../pieces/buttons';
import { challenge } from '../pieces/challenge';
import { bigFish, fishing } from '../pieces/fishing';
import { sceneFrame } from '../pieces/sceneFrame';
import { seriesTip } from '../pieces/seriesTip';
import { states } from '../pieces/states';
import { taskPanel } from '../pieces/taskPanel';

/** All that lies over the town; each part keeps to its own edge of the screen. */
export default area({ width: 1024, height: 576 }, [
  states,
  taskPanel,
  ...topButtons,
  ...activities,
  ...thumbButtons,
  fishing,
  ...bigFish,
  spot('nodeBtnQuickPocket', { x: 262, y: -254, anchor: 'LRB' }),
  challenge,
  emergency,
  seriesTip,
  ...sceneFrame,
]);
