/*
 * Gives the robots' skills their names, icons and descriptions, under the ids that robot_db uses
 * as `initSkill`. The chances and counts stand here as mere text, so changing them alters what
 * players read, not a fight.
 */
import { rows } from '@/cfg';
import { robot_skill } from '@/game/robotfight/rows';

export default rows('happy_fight_robot_skill_db', 'common', [
  { id: robot_skill.delivery_arrive, icon: 'icon/package', name: '外卖到了', desc: '打中对手时，有一半的机会掉下一份外卖，再砸一下。' },
  { id: robot_skill.act_cute, icon: 'icon/pleading-face', name: '撒娇', desc: '开打之前，跟对手要走最多三样道具。' },
  { id: robot_skill.sky_sound, icon: 'icon/loudspeaker', name: '天籁之音', desc: '每挨打、打人七次，白得一件顶级道具，马上用掉。' },
  { id: robot_skill.knowledge_is_power, icon: 'icon/television', name: '知识就是力量', desc: '每回合有一半的机会，想起电视里教过的一招。' },
  { id: robot_skill.money_is_power, icon: 'icon/money-bag', name: '有钱就是力量', desc: '打人重一成。你每有十万，再重百分之一，最多两成。' },
]);
