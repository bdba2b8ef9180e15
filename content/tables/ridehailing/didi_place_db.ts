import { AT_RENTAL, AT_STATION } from '#content/goods/ridehailing/places';
import { rows } from '@/cfg';

export default rows('didi_place_db', 'screens', [
  { id: 1, nodeName: 'carRentTip', storyId: AT_RENTAL },
  { id: 2, nodeName: 'gasStationTip', storyId: AT_STATION },
]);
