import { LIMITED, ON_TIME, OPENING, UNHURRIED } from '#content/tables/district/district.story';
import { rows } from '@/cfg';

// The income that the task with a time limit asks for is slightly more than one ordinary shop earns in three days. A shop with good neighbours and
// full shelves earns it.
export default rows('build_map_config_db', 'common', [
  {
    id: 1,
    hasten: 30,
    limitTaskId: LIMITED,
    outTimeTaskId: UNHURRIED,
    limitDay: 3,
    taskNeedCount: 600,
    openTaskId: OPENING,
    agencyAwayTaskId: ON_TIME,
  },
]);
