/*
 * Fills the shared work-start layout with the sorting job's texts.
 */
import { workStart } from '@/world/work/workStart';

export default workStart('物流分拣', 'warehouse', '将货送到正确的地方', '无基础工资, 多劳多得');
