import { workStart } from '@/world/work/workStart';

export default workStart('餐厅跑堂', 'restaurant', '哪桌喊饿，就往哪桌端！', '无基础工资, 多劳多得');
