import { robotBodies } from '#art/robots/bodies';
import { rows } from '@/cfg';

export default rows(
  'spine_db',
  'common',
  Object.keys(robotBodies).map((name) => ({ id: `robot-${name}`, jsonFileName: `spine/robot-${name}` })),
);
