/*
 * Lists the rental, the station and the return places, which are numbered from 3 in their own
 * order.
 */
import { AT_RENTAL, AT_STATION, returnPlaces } from '#content/goods/ridehailing/places';
import { rows } from '@/cfg';

export default rows('didi_place_db', 'screens', [
  { id: 1, nodeName: 'carRentTip', storyId: AT_RENTAL },
  { id: 2, nodeName: 'gasStationTip', storyId: AT_STATION },
  ...returnPlaces.map((place, i) => ({ id: 3 + i, nodeName: 'carRentTip', ...place })),
]);
