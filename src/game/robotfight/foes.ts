import { cfg } from '@/cfg';
import { isPlain } from '@/zvframework/tools/shape';
import { getPropLevelConfig } from './props';
import type { FightProp, RobotData } from './record';
import { getRobotLevelConfig } from './robot';
import { DUMMY } from './rows';

/** Most props of a robot: one for each cell of its bag. */
const MOST_PROPS = 36;
const MAX_NAME_LENGTH = 12;

/** Checks the data of a robot that came from the host and leaves out what is unknown. Returns null if it couldn't fight. */
export function soundRobot(data: unknown): RobotData | null {
  if (!isPlain(data)) return null;
  const [robotId, robotLevel] = [Number(data.robotId), Number(data.robotLevel)];
  if (!cfg.get_robot_db(robotId) || !getRobotLevelConfig(robotId, robotLevel)) return null;
  const props = (Array.isArray(data.props) ? data.props.slice(0, MOST_PROPS) : []).flatMap((prop): FightProp[] => {
    const [propId, level] = isPlain(prop) ? [Number(prop.propId), Number(prop.level)] : [0, 0];
    return getPropLevelConfig(propId, level) ? [{ propId, level }] : [];
  });
  return {
    base64Name: typeof data.base64Name === 'string' ? [...data.base64Name].slice(0, MAX_NAME_LENGTH).join('') : '',
    robotId,
    robotLevel,
    props,
  };
}
/** Like `soundRobot`, but null for the training dummy, which is no opponent. */
export const soundFoe = (data: unknown): RobotData | null => {
  const robot = soundRobot(data);
  return robot?.robotId === DUMMY ? null : robot;
};
