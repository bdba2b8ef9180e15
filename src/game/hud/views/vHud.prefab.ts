import { area, spot } from '@/kit/words';
import { emergency, thumbButtons, topButtons } from '../pieces/buttons';
import { bigFish, fishing } from '../pieces/fishing';
import { sceneFrame } from '../pieces/sceneFrame';
import { seriesTip } from '../pieces/seriesTip';
import { buffDetails, states } from '../pieces/states';
import { taskPanel } from '../pieces/taskPanel';

/** The screen over the town. Each part is anchored to its own edge of the screen. */
export default area({ width: 1024, height: 576 }, [
  states,
  taskPanel,
  ...topButtons,
  ...thumbButtons,
  fishing,
  ...bigFish,
  spot('nodeBtnQuickPocket', { x: 258, y: -250, anchor: 'LRB' }),
  emergency,
  seriesTip,
  buffDetails,
  ...sceneFrame,
]);
