import { routes } from '#content/city/plan';
import { rows } from '@/cfg';

export default rows(
  'build_map_event_config_db',
  'common',
  routes.flatMap(({ table, id, points }) =>
    table === 'build_map_event_config_db' ? [{ id: Number(id), refreshFrequency: 1, fightEventPoints: points }] : [],
  ),
);
