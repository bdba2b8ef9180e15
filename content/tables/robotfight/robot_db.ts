/*
 * Introduces the five robots a player can choose and the dummy for training. Their strength is
 * kept apart, in robot_level_db, under the same ids.
 */
import { rows } from '@/cfg';
import { DUMMY, robot_skill } from '@/game/robotfight/rows';

/**
 * One body name gives both pictures: `fridge` becomes `head-fridge` and `robot-fridge`. The second
 * must be an id in spine_db, which builds it the same way.
 */
const robot = (id: number, name: string, body: string, initSkill: number, introduction: string) => ({
  id,
  name,
  header: `game/robotfight/head-${body}`,
  spine: `robot-${body}`,
  initSkill,
  introduction,
});

// Household machines that were thrown away and that 小光 has repaired.
export default rows('robot_db', 'common', [
  robot(1, '阿冻', 'fridge', robot_skill.delivery_arrive, '退休冰箱。冷静了二十年，夜里<color=#c8562a>偷偷点外卖</c>。'),
  robot(2, '锅巴', 'cooker', robot_skill.act_cute, '电饭锅。一撒娇，<color=#c8562a>谁都肯把东西借给它</c>。'),
  robot(3, '大声', 'speaker', robot_skill.sky_sound, '广场舞音箱。挨打也跟着拍子，<color=#c8562a>越打越响</c>。'),
  robot(4, '雪花', 'set', robot_skill.knowledge_is_power, '老电视。什么课都播过，<color=#c8562a>时不时想起一招</c>。'),
  robot(5, '找零', 'till', robot_skill.money_is_power, '收银机。<color=#c8562a>你兜里越鼓</c>，它腰板越直。'),
  robot(DUMMY, '旧床垫', 'mattress', 0, '打不坏。也打不醒。'),
]);
