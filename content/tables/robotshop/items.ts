/*
 * Builds the item rows of the robot shop: salvaged parts, the lucky screw, and then the shop's own
 * goods, with modules and their plans derived from `modules`.
 */
import { goods } from '#content/goods/goods';
import { BLIND_BOX, LUCKY_SCREW, MODULE, moduleNames, modules, parts, WISDOM } from '#content/goods/robotshop';
import { rows } from '@/cfg';

const SHOP = '机器人小铺';

/**
 * Kept apart from the other goods because `npc_shop_db` needs these same rows for a second
 * counter.
 */
export const luckyScrew = goods('part', `赶海驿、${SHOP}`, [[LUCKY_SCREW, '幸运螺丝', 'gold-nut-and-bolt', 12, '潮水送上来的。拧哪儿，哪儿就顺。']]);

export default rows('item_template_db', 'common', [
  ...goods('part', '旧货里拆出来的', parts),
  ...luckyScrew,
  ...goods('part', SHOP, [
    [WISDOM, '一智', 'brain', 0, '吃一堑，长一智。这就是长出来的那个。小光收。'],
    [BLIND_BOX, '摇一摇盒子', 'violet-package', 8, '里面有东西。是什么，它自己也想知道。'],
    ...moduleNames.map((name): Parameters<typeof goods>[2][number] => [MODULE[name], modules[name].name, `module-${name}`, 0, modules[name].about]),
    ...moduleNames.flatMap((name): Parameters<typeof goods>[2] => {
      // A module without `planDesc` yields an empty list, which `flatMap` drops, so it gets no
      // plan item.
      const { plan, planDesc, name: says } = modules[name];
      return planDesc ? [[plan, `${says}图纸`, `plan-module-${name}`, 0, planDesc]] : [];
    }),
  ]),
]);
