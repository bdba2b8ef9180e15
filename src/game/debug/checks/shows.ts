/*
 * Follows the ids in radio news and tower floors into other tables. News leads to effects, a first
 * conversation and up to two hosts, and a floor leads to a robot level, props with their levels
 * and two lists of rewards. An id without a row is reported, and the check goes on with the next
 * entry.
 */
import { holds, type Inspection, isSet, listOf, pairsOf, type TableCheck } from './check';

export const radioNews: TableCheck = {
  heading: '广播新闻',
  run({ rows, row, report }) {
    for (const { id, effects, conversationId, hosts } of rows('radio_station_news_db')) {
      for (const [effect, place] of pairsOf(effects)) {
        const about = `id${id} 对应的效果Id:${effect} 在radio_station_effect_db中不存在`;
        const found = row('radio_station_effect_db', effect);
        if (!found) {
          report(about);
          continue;
        }
        // Places count from 1 and lists from 0: place 2 reads index 1, which is undefined in a
        // list with a single kind.
        const at = Number(place) - 1;
        const mold = listOf(found.mold)[at];
        if (!isSet(mold)) report(`${about}第${place}个类型`);
        // A SPECIAL kind needs no param. For the others a param of 0 counts as absent, because
        // isSet refuses 0.
        if (mold !== 'SPECIAL' && !isSet(listOf(found.params)[at])) report(`${about}第${place}个参数`);
      }
      if (conversationId === 0) report(`id${id} 的新闻 起始故事id为0`);
      else if (!row('radio_station_conversation_db', conversationId))
        report(`id${id} 的新闻 起始故事id:${conversationId}在 radio_station_conversation_db 表中不存在`);
      // The line has numerals for two hosts only, so later ones are cut off. An empty list passes.
      for (const [at, host] of listOf(hosts).slice(0, 2).entries())
        if (!row('radio_station_host_db', host)) report(`id${id} 的新闻 第${'一二'[at]}位主持人id:${host}在 radio_station_host_db 表中不存在`);
    }
  },
};

const PROP_LEVELS = ['happy_fight_effect_prop_level_db', 'happy_fight_throw_prop_level_db', 'happy_fight_closer_prop_level_db'];

export const robotTower: TableCheck = {
  heading: '机器人爬塔',
  run(inspection) {
    const { rows, row, report } = inspection;
    // Levels are looked up by owner and level instead of by row id, so each pair becomes a text
    // such as "robot 3 5". The word in front keeps a robot from matching a prop with the same
    // numbers.
    const levels = new Set([
      ...rows('robot_level_db').map(({ robotId, level }) => `robot ${robotId} ${level}`),
      ...PROP_LEVELS.flatMap((table) => rows(table).map(({ propId, level }) => `prop ${propId} ${level}`)),
    ]);
    for (const floor of rows('happy_fight_tower_db')) {
      const { id, robotId, level, props } = floor;
      if (!levels.has(`robot ${robotId} ${level}`)) report(`不存在机器人等级配置,id:${id}`);
      for (const [prop, propLevel] of pairsOf(props)) {
        if (!row('happy_fight_prop_db', prop)) report(`不存在道具id:${prop}, ${id}`);
        else if (!levels.has(`prop ${prop} ${propLevel}`)) report(`不存在道具等级配置:${prop},${propLevel}`);
      }
      for (const field of ['firstRewards', 'repeatRewards']) checkRewards(id, field, floor[field], inspection);
    }
  },
};

function checkRewards(id: unknown, field: string, rewards: unknown, { row, report }: Inspection): void {
  for (const [at, reward] of listOf(rewards).entries()) {
    // The item is looked up even if the length is wrong: [9] gives this line, and a second one if
    // there is no item 9.
    if (!holds(reward, 2)) report(`${field} id:${id}  index:${at} len 错误`);
    const [item] = listOf(reward);
    if (!row('item_template_db', item)) report(`${field} id:${id} index:${at}  itemId:${item} 错误`);
  }
}
