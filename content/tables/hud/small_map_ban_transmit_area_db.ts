import { rows } from '@/cfg';

// Areas that can't be reached by the small map until the story opens them, because the player would stand behind a gate.
export default rows('small_map_ban_transmit_area_db', 'common', [
  { id: 'newtown', x: -4100, y: -4900, width: 4700, height: 1990, condition: 'DISTRICT==1' },
  { id: 'manor', x: -7200, y: -4900, width: 2180, height: 2250, condition: 'MANOR==1' },
  { id: 'harbour', x: 4500, y: -4900, width: 1700, height: 3400 },
]);
