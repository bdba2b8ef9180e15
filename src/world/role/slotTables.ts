import { changeRows, type TableSet } from '@/cfg';
import { onceForAll } from '@/engine/platform/onceForAll';
import { ItemConst } from '@/zvframework/ItemConst';

type Row = Record<string, unknown>;

const thing = ({ id, name, icon, desc, itemType, attributionType, access, travelerType }: Row): Row => ({
  ...{ id, name, icon, desc, itemType, attributionType, access, travelerType },
  ...{ quality: 0, flag: ItemConst.ITEM_FLAG_GOODS, defaultAmount: 0, useTypes: [], useParam: '' },
  ...{ mapIcon: '', wearingType: 0, autoSellMinAmount: 0, sellItemId: 0, sellItemAmount: 0, buySource: 0, scaleForGarbage: 1 },
});
/** Tables whose rows are also items, and the item that a row becomes. */
export const alsoItems: Record<string, (row: Row) => Row> = {
  manor_building_db: thing,
  manor_core_db: thing,
  manor_house_db: (row) => ({ ...thing(row), desc: row.desc ?? '', defaultAmount: row.defaultAmount }),
  go_sea_creature_db: (row) => ({ ...thing(row), travelerType: 0 }),
  pig_food_db: (row) => ({ ...thing(row), quality: row.quality, flag: row.flag, useTypes: row.useTypes, useParam: row.useParam, travelerType: 0 }),
  pig_anim_db: (row) => ({
    ...thing(row),
    ...{ icon: row.headIcon, flag: ItemConst.ITEM_FLAG_NO_SHOW, itemType: 0, attributionType: 0, access: '', travelerType: 0 },
  }),
};

export function addItemRows(tables: TableSet): void {
  const others = Object.keys(alsoItems).map((name) => tables[name]);
  tables.item_template_db = onceForAll('things', [tables.item_template_db, ...others], () => {
    const items: Record<string, object> = { ...tables.item_template_db };
    for (const [table, asItem] of Object.entries(alsoItems)) {
      for (const row of Object.values(tables[table] ?? {}) as Row[]) {
        const id = String(row.id);
        if (Object.hasOwn(items, id)) console.error(`物品冲突 ${table}:${id}`);
        else items[id] = asItem(row);
      }
    }
    return items;
  });
}

/** Fields whose texts speak of scratch cards. */
const fields: Record<string, string[]> = {
  achievement_db: ['title'],
  cat_item_db: ['desc', 'name'],
  fate_db: ['desc1', 'desc2'],
  gpt_question_db: ['questionTitle', 'questionContent'],
  house_buy_event_db: ['desc'],
  learn_test_question_db: ['content'],
  love_quarrel_option_db: ['optionSay'],
  love_treat_dialogue_db: ['dialogue'],
  npc_shop_db: ['name'],
  phone_qiandu_db: ['name', 'desc1', 'desc2', 'desc3'],
  plot_chat_db: ['content'],
  plot_main_task_db: ['shortDesc', 'desc', 'tip', 'title'],
  security_post_npc_db: ['job'],
  security_post_wrong_certificate_db: ['job'],
  security_quarrel_dialogue_db: ['dialogue'],
  special_event_db: ['desc'],
  story_db: ['conversation', 'textOptions', 'textOptionTitles'],
  subway_check_npc_db: ['normalWards'],
  the_war_order_task_db: ['taskDesc'],
  tree_drop_db: ['name'],
  tree_item_db: ['name'],
  update_notice_db: ['update', 'bug', 'optimize'],
};
/** Fields whose texts also speak of scratching the card. In these texts the box is opened instead. */
const scratched = new Set(['achievement_db.title', 'plot_main_task_db.shortDesc', 'plot_main_task_db.desc', 'plot_main_task_db.tip']);

const BOX = { name: '幸运宝箱', icon: '2d/treeItemIcon/lotteryBox' };

/** Replaces scratch cards by lucky boxes, in all texts too, where the cards aren't allowed. */
export function replaceLottery(tables: TableSet): void {
  changeRows(tables, 'item_template_db', (row) => (row.id === ItemConst.ITEM_ID_LOTTERY ? { ...row, ...BOX, mapIcon: BOX.icon } : row));
  for (const [table, names] of Object.entries(fields)) {
    changeRows(tables, table, (row) => {
      const renamed = { ...row };
      for (const name of names) renamed[name] = boxFor(row[name], scratched.has(`${table}.${name}`));
      if (table === 'npc_shop_db' && renamed.name !== row.name) renamed.icon = BOX.icon;
      return renamed;
    });
  }
}
function boxFor(text: unknown, bScratched: boolean): unknown {
  if (Array.isArray(text)) return text.map((part) => boxFor(part, bScratched));
  if (typeof text !== 'string' || !text.includes('刮刮乐')) return text;
  const renamed = text.replaceAll('刮刮乐', BOX.name);
  return bScratched ? renamed.replaceAll('刮', '打开') : renamed;
}
