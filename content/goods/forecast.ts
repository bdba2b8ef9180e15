/*
 * Gives names and descriptions to the candidates of each vote about the town's future. The town's
 * forecast supplies the turns and the ids of their candidates, and the lists here supply the
 * words, matched purely by position.
 */
import { forecast as turns } from '#content/town/forecast';
import type { NextForecastItemRow } from '@/game/forecast/rows';

type Wish = readonly [name: string, describe: string, bLove?: true];

/** Ideas for the town on which players vote, in a list for each season. Ideas that weren't chosen come again a year later. */
const seasons: readonly (readonly Wish[])[] = [
  [
    ['雨天共伞', '下雨的时候，伞下可以多站一个人。', true],
    ['情书代笔', '文老师帮忙改错别字，不改心意。', true],
    ['一起晨跑', '跑得慢的那个，决定吃什么。', true],
    ['修伞铺', '把风吹翻的伞，一把一把翻回来。'],
    ['夜班面馆', '给下班最晚的人留一碗。'],
    ['渡船', '过河的人说话，撑船的人听。'],
    ['养蜂', '蜂很忙，你也很忙，中间有糖。'],
    ['钟楼敲钟人', '准点敲，敲错了全城一起迟到。'],
    ['菜市场合唱团', '一边砍价，一边分声部。'],
    ['修鞋摊', '走过的路，鞋底都记得。'],
  ],
  [
    ['纳凉长椅', '晚饭后坐一会儿，谁也不急着说话。', true],
    ['一起看星星', '认错了星座，也没人纠正。', true],
    ['冰棍分你一半', '掰歪了，大的给对方。', true],
    ['西瓜摊', '敲一敲，听它说熟了没有。'],
    ['河边放映员', '幕布被风吹歪了，英雄也跟着歪。'],
    ['救生员', '坐得最高，晒得最黑。'],
    ['冷饮车', '铃一响，半条街都出来了。'],
    ['捉知了', '捉到，听它说完，放了。'],
    ['屋顶菜园', '离太阳近一点，黄瓜脾气也大一点。'],
    ['风扇医生', '它不转了，你来劝劝它。'],
  ],
  [
    ['一起捡落叶', '最好看的那片，夹在对方书里。', true],
    ['给他织围巾', '织到一半，冬天已经过了。', true],
    ['并排骑车', '上坡的时候，谁也不许先下来。', true],
    ['糖炒栗子', '先暖手，再暖别的。'],
    ['稻田收割机', '开过去是黄的，开回来是香的。'],
    ['酿酒坊', '它在睡觉，过年叫醒它。'],
    ['旧书修补', '少的那一页，问问最后借书的人。'],
    ['风筝师傅', '线放得越长，越舍不得收。'],
    ['晒秋', '把整个院子晒成一张画。'],
    ['蟋蟀乐队', '指挥一抬手，全跑了。'],
  ],
  [
    ['一起守岁', '说好不睡，十点就靠着睡着了。', true],
    ['雪地写名字', '写完退后三步，假装不是自己写的。', true],
    ['烤火说话', '火小了，话还没完，再添一根。', true],
    ['冰上钓鱼', '鱼和人，看谁先冷。'],
    ['扫雪队', '扫到谁家门口，谁家端碗汤出来。'],
    ['灯笼铺', '白天看着普通，晚上才知道贵在哪儿。'],
    ['写春联', '横批想了三天，浆糊干了两回。'],
    ['腊肠晾衣绳', '风一吹，整条巷子都饿了。'],
    ['温泉搓背', '搓下来的，都是去年。'],
    ['夜行巴士', '最后一个下车的人，要跟司机说晚安。'],
  ],
];

/**
 * The ids come from the town's forecast and the words from here, so moving an idea within its list
 * gives its words to another id.
 */
export const forecastItems: NextForecastItemRow[] = turns.flatMap(({ turn, candidates }) =>
  candidates.map((id, i) => {
    // Turns count from 1 and go round the four lists: turn 4 takes the last, turn 5 the first
    // again. A list has ten ideas, so an eleventh candidate would find nothing and throw while the
    // module loads.
    const [name, describe, bLove = false] = seasons[(turn - 1) % seasons.length]![i]!;
    return { id, turn, name, describe, bLove };
  }),
);
