/*
 * Passes the rows of the farm tools on to farm_tool_db.
 */
import { toolRows } from '#content/goods/farmTools';
import { rows } from '@/cfg';

export default rows('farm_tool_db', 'common', toolRows);
