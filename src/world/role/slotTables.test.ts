import { expect, it, vi } from 'vitest';
import { addItemRows, replaceLottery } from './slotTables';

it('rows that can lie in the bag become items, one for each id', () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  const pig = { id: 3, name: '小花', headIcon: 'pig', icon: 'wrong', desc: '' };
  const tables = {
    item_template_db: { 2: { id: 2, name: '馒头' } },
    manor_core_db: { 2: { id: 2, name: '石狮子' } },
    manor_house_db: { 1: { id: 1, name: '凉亭', defaultAmount: 4 } },
    pig_anim_db: { 3: pig },
  };
  addItemRows(tables);
  expect(tables.item_template_db).toMatchObject({ 1: { defaultAmount: 4 }, 2: { name: '馒头' }, 3: { icon: 'pig' } });
  expect(error).toHaveBeenCalledExactlyOnceWith('物品冲突 manor_core_db:2');
});

it('all texts speak of lucky boxes where scratch cards are not allowed', () => {
  const tables = {
    item_template_db: { 5018: { id: 5018, name: '刮刮乐', icon: 'card' } },
    plot_main_task_db: { 1: { desc: '买张刮刮乐，刮一刮' }, 2: { desc: '给土豆刮皮' } },
    npc_shop_db: { 1: { name: '刮刮乐', icon: 'card' }, 2: { name: '馒头', icon: 'bun' } },
    story_db: { 1: { textOptions: ['买刮刮乐', '不买'] } },
    phone_qiandu_db: { 1: { name: '有福杂货', desc2: '雨伞、刮刮乐' } },
  };
  replaceLottery(tables);
  const icon = '2d/treeItemIcon/lotteryBox';
  expect(tables).toEqual({
    item_template_db: { 5018: { id: 5018, name: '幸运宝箱', icon, mapIcon: icon } },
    plot_main_task_db: { 1: { desc: '买张幸运宝箱，打开一打开' }, 2: { desc: '给土豆刮皮' } },
    npc_shop_db: {
      1: { name: '幸运宝箱', icon },
      2: { name: '馒头', icon: 'bun' },
    },
    story_db: { 1: { textOptions: ['买幸运宝箱', '不买'] } },
    phone_qiandu_db: { 1: { name: '有福杂货', desc2: '雨伞、幸运宝箱' } },
  });
});
