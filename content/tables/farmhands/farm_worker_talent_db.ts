/*
 * Builds the talent rows, one for each level of a talent. `talent` walks through a list of
 * amounts, and the position of an amount gives its level and row id. Workers' talents have three
 * levels, those of wardens one.
 */
import { TALENT } from '#content/goods/farmhands';
import { farmTools } from '#content/goods/farmTools';
import { rows } from '@/cfg';
import { FARM_WORKER_TALENT_EFFECT as EFFECT } from '@/game/farmhands/codes';
import type { FarmWorkerTalentRow } from '@/game/farmhands/rows';

type Amount = FarmWorkerTalentRow['parm1'][0];
/**
 * Looked up by name while the module loads, so renaming this tool without changing the name here
 * makes loading fail.
 */
const manure = farmTools.find(({ name }) => name === '农家肥')!.id;

/** `desc`: `%n` becomes the amount of the level. */
const talent = (
  talentId: number,
  effect: FarmWorkerTalentRow['effect'],
  of: Amount | null,
  amounts: readonly number[],
  desc: string,
): FarmWorkerTalentRow[] =>
  amounts.map((amount, i) => ({
    id: talentId * 10 + i + 1,
    talentId,
    level: i + 1,
    effect,
    parm1: (of === null ? [amount] : [of, amount]) as FarmWorkerTalentRow['parm1'],
    desc: desc.replace('%n', String(amount)),
  }));

/**
 * For `spareHoe`, level 2 gets the id `TALENT.spareHoe * 10 + 2`, `parm1` `['plow', 40]` and the
 * text `锄头少磨40%`. Only the `%n` is replaced, so the percent sign behind it stays. Where `of` is
 * `null`, `parm1` holds the amount alone. An eleventh level would take the first id of the next
 * talent number.
 */
export default rows('farm_worker_talent_db', 'common', [
  ...talent(TALENT.seeds, EFFECT.FREE_SEED_X_TIMES, null, [3, 6, 10], '每天自带种子%n粒'),
  ...talent(TALENT.bareHoe, EFFECT.FREE_X_CATEGORY_TOOL_Y, 'plow', [4, 8, 14], '每天空手翻土%n块'),
  ...talent(TALENT.bareWater, EFFECT.FREE_X_CATEGORY_TOOL_Y, 'water', [3, 6, 12], '每天空手浇水%n块'),
  ...talent(TALENT.bareSpray, EFFECT.FREE_X_CATEGORY_TOOL_Y, 'disinsection', [3, 6, 12], '每天喊走虫子%n块'),
  ...talent(TALENT.spareHoe, EFFECT.SUB_TOOLCATEGORY_DURABILITY_CONSUME, 'plow', [20, 40, 60], '锄头少磨%n%'),
  ...talent(TALENT.spareCan, EFFECT.SUB_TOOLCATEGORY_DURABILITY_CONSUME, 'water', [20, 40, 60], '水壶少磨%n%'),
  ...talent(TALENT.spareSpray, EFFECT.SUB_TOOLCATEGORY_DURABILITY_CONSUME, 'disinsection', [20, 40, 60], '喷壶少磨%n%'),
  ...talent(TALENT.longDay, EFFECT.ADD_WORK_DURATION, null, [0.5, 1, 2], '每天多干%n小时'),
  ...talent(TALENT.cheap, EFFECT.SUB_WORK_WAGES, null, [5, 10, 20], '工资少%n块'),
  ...talent(TALENT.focus, EFFECT.ADD_FOCUS, null, [10, 20, 35], '专心+%n'),
  ...talent(TALENT.manure, EFFECT.FREE_X_TOOL_Y, manure, [2, 4, 8], '每天自带农家肥%n份'),
  ...talent(TALENT.spareManure, EFFECT.SUB_TOOL_DURABILITY_CONSUME, manure, [30, 50, 70], '农家肥省%n%'),
  // Talents of wardens, which help all workers
  ...talent(TALENT.longerDays, EFFECT.ADD_TOTAL_WORK_DURATION, null, [1], '全体多干%n小时'),
  ...talent(TALENT.lowerWages, EFFECT.SUB_ALL_WAGES, null, [5], '全体工资少%n块'),
  ...talent(TALENT.allEars, EFFECT.ADD_ALL_FOCUS, null, [20], '全体专心+%n'),
  ...talent(TALENT.presents, EFFECT.ADD_SOME_TOOLS_EVERYDAY, null, [1], '每天捎来农具%n件'),
]);
