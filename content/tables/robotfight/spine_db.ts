/*
 * Names a spine file for each robot body, for the show and for each ring sign.
 */
import { robotBodies } from '#art/robots/bodies';
import { ringSigns } from '#art/robots/shows';
import { rows } from '@/cfg';

export default rows(
  'spine_db',
  'common',
  [...Object.keys(robotBodies).map((name) => `robot-${name}`), 'robotShow', ...Object.keys(ringSigns)].map((id) => ({
    id,
    jsonFileName: `spine/${id}`,
  })),
);
