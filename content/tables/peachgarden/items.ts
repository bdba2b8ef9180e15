/*
 * Adds the hoe and the mined things as items; 9301 is also the hoe's row in farm_tool_db.
 */
import { goods } from '#content/goods/goods';
import { minedThings } from '#content/goods/ores';
import { rows } from '@/cfg';

export default rows('item_template_db', 'common', [
  ...goods('tool', '有福杂货、助农中心', [[9301, '采矿锄', 'pick', 40, '石头最怕的不是锄头，是有耐心的人。']]),
  ...minedThings,
]);
