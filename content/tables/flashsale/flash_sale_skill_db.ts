/*
 * Lists the three tricks of the sale: rolling on the floor, beating a gong and taping off a rack.
 * Each has a `duration` well below its `cd`, such as 6 against 18.
 */
import { rows } from '@/cfg';

export default rows('flash_sale_skill_db', 'screens', [
  {
    id: 1,
    icon: 'icon/loudly-crying-face',
    name: '打滚',
    desc: '往地上一躺。大家都来看，谁还看货架？',
    cd: 18,
    duration: 6,
    words: ['我不起来！', '给我留一包！', '地上真凉！', '谁扶我我跟谁急！'],
  },
  {
    id: 2,
    icon: 'icon/long-drum',
    name: '敲锣',
    desc: '边走边敲，身边站不住人。',
    cd: 20,
    duration: 8,
    words: ['让一让，开水！', '咣！咣！咣！', '前面有免费的！', '借过借过！'],
  },
  {
    id: 3,
    icon: 'icon/construction',
    name: '拉线',
    desc: '给最近的货架拉条线，只有自己人能过。',
    cd: 20,
    duration: 10,
    words: ['施工重地！', '地滑，别过来！', '正在盘点！'],
  },
]);
