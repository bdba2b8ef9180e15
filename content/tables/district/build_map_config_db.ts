import { LIMITED, ON_TIME, OPENING, UNHURRIED } from '#content/tables/district/district.story';
import { rows } from '@/cfg';

// One ordinary shop just doesn't bring so much in three days; one with good neighbours and a full shelf does.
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
