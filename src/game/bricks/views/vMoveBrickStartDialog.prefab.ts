import { workStart } from '@/world/work/workStart';

export default workStart('搬砖工', 'site', '将砖搬运到指定的地方！', '无基础工资, 多劳多得');
