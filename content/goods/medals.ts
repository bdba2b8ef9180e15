/*
 * Describes the medals for seven kinds of work: their ids, the levels that earn them, and their
 * texts and effects. All three are found by the same method number from `play_method`. The levels
 * and the medals are parallel lists of four, so the first level belongs to the first medal, and a
 * fifth medal would need a fifth level in both lists of `medalLevels`.
 */
import type { MedalBuff } from '@/game/cataclysm/rows';
import { play_method } from '@/zvframework/Const';

/**
 * Gives each method a block of ten ids: method 3 with n = 2 is 116111032. Keep n between 0 and 9,
 * since n = 10 would give the first id of the next method.
 */
export const medalId = (method: number, n: number): number => 116_111_000 + 10 * method + n;

/**
 * `value` is the number for the game and `effect` the sentence for the player. They are written
 * separately, so change both together. The unit depends on the buff: mostly percent, but the 2 of
 * `fishing_buff4` means seconds.
 */
type Medal = readonly [name: string, icon: string, desc: string, buff: MedalBuff, value: number, effect: string];
/**
 * These numbers become the keys of `medals`, so they must differ from one another; of two equal
 * keys, the later entry would replace the earlier.
 */
const { clean, moveBrick, steel, wood, fishing, farm, ranch } = play_method;

/**
 * Returns the levels at which the player gets a medal. They are lower for washing away mud, because there is less of this work: only the mud of the
 * ruined houses.
 */
export const medalLevels = (method: number): readonly number[] => (method === clean ? [2, 3, 4, 5] : [5, 10, 18, 26]);

/** The medals by kind of work, in the order in which the player gets them. Each improves its work a little. */
export const medals: Readonly<Record<number, readonly Medal[]>> = {
  [clean]: [
    ['瓶盖章', 'medal-broom', '汽水瓶盖压平的。字是钉子敲的，敲反了。', 'cleam_buff2', 10, '水柱多冲掉 10% 的泥'],
    ['门牌章', 'medal-bucket', '谁家的门牌，只剩一个“福”。', 'cleam_buff1', 10, '清洁经验多 10%'],
    ['龙头章', 'medal-potable-water', '水龙头把手做的，能拧，别拧。', 'cleam_buff3', 8, '开水车快 8%'],
    ['彩砖章', 'medal-rainbow', '一小块洗干净的街。', 'cleam_buff2', 15, '水柱再多冲掉 15% 的泥'],
  ],
  [moveBrick]: [
    ['砖角章', 'medal-brick', '搬掉的第一个角，雷叔捡回来了。', 'move_brick_buff1', 6, '搬砖时走得快 6%'],
    ['手套章', 'medal-gloves', '一只手套的大拇指。', 'move_brick_buff3', 10, '搬砖经验多 10%'],
    ['铁锹章', 'medal-pick', '锹头磨到这么小，才肯退休。', 'move_brick_buff2', 10, '冲刺的力气多 10%'],
    ['安全帽章', 'medal-construction', '帽檐剪的，黄得很响亮。', 'move_brick_buff1', 9, '搬砖时再快 9%'],
  ],
  [steel]: [
    ['螺母章', 'medal-nut-and-bolt', '一颗螺母，等了三十年的螺丝。', 'steel_buff3', 8, '工人走得快 8%'],
    ['铁轨章', 'medal-railway-track', '火车跑过，它没动。', 'steel_buff1', 10, '炼钢经验多 10%'],
    ['炉门章', 'medal-fire', '摸着总觉得还热。', 'steel_buff2', 10, '钢水倒满得快 10%'],
    ['桥钉章', 'medal-bridge-at-night', '老桥上的。桥说，它那儿还有。', 'steel_buff3', 12, '工人再快 12%'],
  ],
  [wood]: [
    ['年轮章', 'medal-wood', '十一圈，有一圈特别窄，那年大家都窄。', 'wood_buff2', 8, '每刀有 8% 的机会多一根'],
    ['刨花章', 'medal-curly-loop', '一卷刨花，卷了一夜，不肯直。', 'wood_buff1', 10, '锯木经验多 10%'],
    ['锯齿章', 'medal-carpentry-saw', '掉下来的一颗牙。', 'wood_buff3', 10, '锯子落得快 10%'],
    ['松塔章', 'medal-evergreen-tree', '西山寄来的，邮票贴在松塔上。', 'wood_buff2', 12, '再多 12% 的机会多一根'],
  ],
  [fishing]: [
    ['浮漂章', 'medal-fishing-pole', '它动过一下，鲁伯记到现在。', 'fishing_buff1', 10, '赶海经验多 10%'],
    ['船钉章', 'medal-anchor', '船散了架，它没松手。', 'fishing_buff4', 2, '冰冻和声波多两秒'],
    ['灯塔章', 'medal-flashlight', '灯塔换下来的灯泡，还想亮。', 'fishing_buff3', 10, '宝箱来得快 10%'],
    ['鱼王章', 'medal-tropical-fish', '鱼自己挑的鳞。', 'fishing_buff2', 15, '大鱼多 15%'],
  ],
  [farm]: [
    ['田埂章', 'medal-seedling', '一小截田埂，里面有蚯蚓住过。', 'farm_buff2', 5, '收成多 5%'],
    ['谷仓章', 'medal-sheaf-of-rice', '谷仓门上的插销。', 'farm_buff3', 5, '庄稼长得快 5%'],
    ['草帽章', 'medal-sunflower', '帽檐编的，下雨会变大。', 'farm_buff1', 3, '长出稀奇庄稼的机会多 3%'],
    ['晒场章', 'medal-sun', '晒了一个秋天，背面是烫的。', 'farm_buff2', 8, '收成再多 8%'],
  ],
  [ranch]: [
    ['牛铃章', 'medal-bell', '一摇，有牛答应。', '', 0, ''],
    ['羊毛章', 'medal-ewe', '软的，别不住衣服。', '', 0, ''],
    ['奶桶章', 'medal-glass-of-milk', '桶底敲的，闻着还是甜。', '', 0, ''],
    ['牧场章', 'medal-cow', '牛投票选的。有一头弃权。', '', 0, ''],
  ],
};
