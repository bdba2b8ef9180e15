/*
 * Joins the wardens' routes from the city plan with their lines by id.
 */
import { routes } from '#content/city/plan';
import { rows } from '@/cfg';
import type { FarmWardenRow } from '@/game/farm/rows';

/**
 * Each route for this table needs an entry here, with lines of at most sixteen signs.
 */
const lines: Record<number, string[]> = {
  8: ['苗不等人！人等苗！', '谁踩的这脚印？……哦，我的。', '这垄直，像砖缝。'],
  13: ['菜睡得不错，被子是我盖的。', '客满了，虫子请回。', '水够不够？不够也先坐。'],
  47: ['这块地，要得起。', '乌鸦走了，它压不过我。', '五棵一排，顺子。'],
};

export default rows(
  'farm_warden_db',
  'common',
  routes
    .filter(({ table }) => table === 'farm_warden_db')
    .map(({ id, points }): FarmWardenRow => ({ id, protoPathPoints: [...points], protoDialogues: lines[id]! })),
);
