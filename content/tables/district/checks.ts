import { checks } from '#content/checks';
import { MAP_EVENT_OPTION } from '@/game/district/rows';

export default checks({
  build_map_build_db: {
    wants: ['materialItems[].0'],
    theme: 'build_map_build_type_name_db',
    'linkID[]': 'build_map_link_db',
    'optionIds[]': 'fix_NPC_option_db',
    rule: ({ buildId, lv }, content) =>
      content.rows('build_map_commodity_db').filter((goods) => goods.buildId === buildId && goods.level <= lv).length < lv + 1 &&
      'a shop begins with two kinds of goods and gets one more with each level',
  },
  build_map_decorate_db: { wants: ['id'], type: 'build_map_decorate_type_name_db', linkID: 'build_map_link_db' },
  build_map_commodity_db: {
    wants: ['materialItems[].0'],
    'materialItems[].0': 'build_map_supply_db',
    rule: ({ income, materialItems }, content) => {
      const cost = materialItems.reduce((sum, [id, amount]) => sum + amount * (content.row('build_map_supply_db', id)?.price ?? 0), 0);
      return income <= cost && `brings ${income} 元 and takes things for ${cost}`;
    },
  },
  build_map_supply_db: {
    id: 'item_template_db',
    rule: ({ id, price }, content) => {
      const back = content.row('item_template_db', id)?.sellItemAmount ?? 0;
      return price < back && `can be sold for ${back}: nobody brings it for less`;
    },
  },
  build_map_market_db: {
    rule: ({ des }) => /[nm]/.test(des.replace('n', '').replace('m', '')) && 'each letter n and m in des stands for a value',
  },
  build_map_config_db: {
    limitTaskId: 'base_task_db',
    outTimeTaskId: 'base_task_db',
    openTaskId: 'plot_main_task_db',
    agencyAwayTaskId: 'plot_main_task_db',
  },
  build_map_environ_db: {
    wants: ['itemNeed[].0'],
    'itemReward1[].0': 'item_template_db',
    'itemReward2[].0': 'item_template_db',
    rule: ({ option1Effect, option2Effect, bAdGetItems, refreshRound }, content) => {
      if (bAdGetItems && option1Effect !== MAP_EVENT_OPTION.items) return 'a video answers with the first answer: that one has to ask for the things';
      const bFight = [option1Effect, option2Effect].includes(MAP_EVENT_OPTION.fight);
      const others = content.rows('build_map_environ_db').filter((row) => [row.option1Effect, row.option2Effect].includes(MAP_EVENT_OPTION.fight));
      return bFight && others.some((row) => row.refreshRound !== refreshRound) && 'fights stand in one round: only the newest can be settled';
    },
  },
  event_fight_pre_dialogue_db: { nextId: 'event_fight_pre_dialogue_db' },
  pedestrain_new_map_db: {
    spineId: 'spine_db',
    rule: ({ says }) => says.some((line) => [...line].length > 16) && 'what is said in passing has at most 16 signs',
  },
});
